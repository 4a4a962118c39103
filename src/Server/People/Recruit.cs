/*
 * Builds a hero without touching the caller's world: each call creates a world of its own with one
 * account, switches to the wanted class and trains it. Below the finest level only the enhancement
 * of the worn pieces is then set by level. At the finest level the trained hero goes through a
 * greedy search that tries masks, costumes, equipment sets and options in turn, keeping what gives
 * the most power.
 */
using Brightmere.Rules;

namespace Brightmere.Server;

/// <summary>A hero as players have them at a level, for battles that nobody's account takes part in.</summary>
public static class Recruit
{
    /// <summary>The level of the strongest that there can be: all has grown to its end, and the dice were kind.
    /// </summary>
    public const int Finest = GlobalConst.CharMaxLevel + 1;

    public static Player Make(DataMgr data, CHARACTERCLASS who, int level, int seed)
    {
        // The inner call asks for the top real level, one below Finest, so it recurses only once.
        if (level >= Finest) return Perfect(Make(data, who, GlobalConst.CharMaxLevel, seed));
        var account = new World(new() { Data = data, Seed = seed }, new(folder: null)).Create("");
        var hero = account.As(data.GetPCData(who)!.Index);
        Residents.Train(hero, level, taste: seed);
        // new equipment comes every seven levels; until then one raises what one has
        float raised = 0.25f + 0.6f * ((level + 6) % 7) / 6;
        // Replaces the enhancement that training rolled. Levels 1 and 8 give 0.25 of the maximum,
        // level 7 gives 0.85: with a maximum of 10 that is level 2 and level 8.
        foreach (var piece in hero.WornPieces.Select(hero.Join))
            piece.ItemInfo.mExp = GlobalFunction.GetItemEnhanceExpByLevel(piece.StarLevel,
                Math.Max(1, (int)(piece.EnhanceMaxLevel * raised)), data);
        return hero;
    }

    static Player Perfect(Player hero)
    {
        var (data, state, who) = (hero.Data, hero.Hero, hero.Class);
        foreach (int skill in state.Skills.ToList())
            for (int level = skill; data.IsActiveSkillData(level + 1) || data.IsPassiveSkillData(level + 1); level++)
                state.ReplaceSkill(level, level + 1);
        // the last that one learns do most
        state.Worn.mActiveSkillID = [.. state.Skills.FindAll(data.IsActiveSkillData)[^2..]];
        Choose(data._maskDataTable.Where(mask => mask.Limit_CharacterClass == who),
            mask => state.Mask = state.Worn.mMaskID = mask.Index);
        Choose(data._costumeDataTable.Where(costume => costume.Limit_CharacterClass == who),
            costume => state.Costume = state.Worn.mCostumeID = costume.Index);
        // Whole sets compete, not single pieces, each measured with the mask and costume already
        // chosen.
        Choose(data._equipItemDataTable.Where(row => row.CharacterClass == who && row.StarGrade == row.StarGrade_Max)
            .GroupBy(row => row.SetIndex), Wear);
        // Runs after the set is settled, since wearing a set forges new pieces with empty options.
        // Each slot is judged with the earlier ones filled.
        foreach (var piece in hero.WornPieces.Select(hero.Join))
            for (int slot = 0; slot < piece.RandomSubAbilityCount; slot++)
                Choose(hero.OptionsFor(piece.ItemInfo, piece.ItemData),
                    option => (piece.ItemInfo.mRandomAbilityID[slot], piece.ItemInfo.mRandomAbilityValue[slot]) =
                        (option.Index, option.Ability_MaxValue));
        return hero;

        void Choose<T>(IEnumerable<T> choices, Action<T> take)
        {
            // Measuring a choice means applying it, so afterwards the hero still has the last one
            // tried; the best must be taken again.
            if (choices.MaxBy(choice =>
            {
                take(choice);
                return Power.OfBlows(hero.Fighter, isPvP: true);
            }) is { } best) take(best);
        }

        void Wear(IEnumerable<EquipItemData> set)
        {
            hero.Gear.Pieces.Clear();
            foreach (var row in set)
            {
                var piece = hero.Forge(row);
                piece.mMainAbilityValue = row.MainAbility_Value_Max;
                for (int i = 0; i < piece.mSubAbilityValue.Length; i++)
                    piece.mSubAbilityValue[i] = row.StructSUBABILITY[i].SubAbility_Value_Max;
                piece.mReforgeID += data.GetReforgeData(row.ReforgeIndex)?.Max_Level ?? 0;
                piece.mExp = GlobalFunction.GetItemEnhanceExpByLevel(row.StarGrade, row.EnhanceLV_Max, data);
                // Without rolled options the sets are compared by their fixed values, not by luck.
                Array.Clear(piece.mRandomAbilityID);
                state.Worn.mEquipItem[(int)row.MinorParts] = piece.mIdx;
            }
        }
    }
}
