using Brightmere.Rules;

namespace Brightmere.Server;

/// <summary>Lets the made-up players move in, grow a little each day, and welcome newcomers.</summary>
static class Residents
{
    /// <summary>Raise it when they should be stronger or weaker than before: in older stores they are trained anew.
    /// </summary>
    const int Schooling = 1;

    public static void Settle(World world)
    {
        foreach (var role in Cast.All)
        {
            // players have come before
            if (world.FindByName(role.Name) != 0) continue;
            var player = world.Create("");
            var identity = player.Identity;
            identity.Name = role.Name;
            identity.Country = role.Country;
            identity.Language = role.Language;
            identity.IsBot = true;
            identity.ActiveCharacter = world.Data.GetPCData(role.Class)?.Index ?? player.Character;
            identity.Badge += (int)role.Class;
            world.Remember(player.Account, identity);
            foreach (var hero in player.Heroes)
                if (hero.Class == role.Class) Train(hero, role.Level, taste: (int)player.Account, role.Mastery);
                else Train(hero, Math.Max(1, role.Level * 2 / 3), taste: (int)player.Account);
        }
        (world.Common<Town>().Day, world.Common<Town>().Schooling) = (world.Calendar.Day, Schooling);
    }

    /// <summary>Makes the strongest of an older store what they are in a new one.</summary>
    public static void Renew(World world)
    {
        if (world.Common<Town>().Schooling == Schooling) return;
        world.Common<Town>().Schooling = Schooling;
        foreach (long bot in world.Bots)
        {
            var player = world.Player(bot);
            if (Cast.Find(player) is not { Mastery: > 0 } role) continue;
            player.Hero.Masks.Clear();
            player.Hero.Mask = 0;
            player.Gear.Pieces.Clear();
            Train(player, player.Level, taste: (int)bot, role.Mastery);
        }
    }

    /// <summary>How many levels they gain beyond those they came with: there are always some for newcomers.</summary>
    const int Growth = 3;

    /// <summary>Each new day finds everybody a little more experienced, and now and then better dressed.</summary>
    public static void Wake(World world)
    {
        var town = world.Common<Town>();
        int today = world.Calendar.Day, days = Math.Min(30, today - town.Day);
        town.Day = today;
        if (days <= 0) return;
        foreach (long bot in world.Bots)
        {
            var player = world.Player(bot);
            if (Cast.Find(player) is not { } role) continue;
            int before = player.Level, next = world.Data.GetExpDataPureMaxExp(player.Hero.Experience);
            // the higher, the slower
            player.Hero.Experience = Math.Min(player.Hero.Experience + (int)((long)next * days / (4 + before)),
                world.Data.GetExpData(Math.Min(role.Level + Growth, GlobalConst.CharMaxLevel))?.Accumulate_EXP
                    ?? int.MaxValue);
            if (player.Level != before) Train(player, player.Level, taste: (int)bot, role.Mastery);
        }
    }

    /// <summary>Among so many of the lowest level a newcomer finds his first friends.</summary>
    const int FirstFriends = 12;

    /// <summary>Some low-level players are friends from the start, and some would like to be.</summary>
    public static void Welcome(Player newcomer)
    {
        var world = newcomer.World;
        var neighbours = world.Bots.OrderBy(bot => world.Player(bot).Level).Take(FirstFriends).ToList();
        world.Dice.Shuffle(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(neighbours));
        foreach (long friend in neighbours.Take(3)) newcomer.Befriend(friend);
        newcomer.Circle.Asking.AddRange(neighbours.Skip(3).Take(2));
        newcomer.Circle.Version++;
    }

    /// <summary>From so many skills one chooses those that one uses.</summary>
    const int Favourites = 6;

    /// <summary>Brings a hero to a level, with the skills, the mask and the equipment that one has by then, or as far
    /// beyond that as his mastery goes.</summary>
    internal static void Train(Player hero, int level, int taste, float mastery = 0)
    {
        var data = hero.Data;
        var state = hero.Hero;
        state.Experience = Math.Max(state.Experience, data.GetExpData(level)?.Accumulate_EXP ?? 0);
        foreach (var row in data._expDataTable)
            foreach (var group in row.StructCLASSSTATGROUP)
                if (row.Index <= level && group.CharacterClass == hero.Class && group.GetSkill != 0
                    && !state.Skills.Exists(skill => Ids.Family(skill) == Ids.Family(group.GetSkill)))
                    state.Skills.Add(group.GetSkill);
        // of the skills that he has learnt lately everybody likes others
        int[] active = [.. state.Skills.FindAll(data.IsActiveSkillData).TakeLast(Favourites)];
        new Random(taste).Shuffle(active);
        Fill(state.Worn.mActiveSkillID, active, hero.OpensSecondSkill ? 2 : 1);
        Fill(state.Worn.mPassiveSkillID, state.Skills.FindAll(data.IsPassiveSkillData), 3);

        var masks = data._maskDataTable.FindAll(
            mask => mask.Limit_CharacterClass == hero.Class && Ids.Level(mask.Index) == 1);
        if (level >= 5 && state.Mask == 0 && masks.Count > 0)
            state.Masks.Add(state.Mask = state.Worn.mMaskID =
                masks[hero.World.Dice.Next(Math.Min(masks.Count, 1 + level / 4))].Index);

        int star = GearGrowth.StarsAt(level);
        if (hero.Gear.Pieces.Exists(piece => GlobalFunction.GetItemStarLevel(piece.mID) == star)) return;
        hero.Gear.Pieces.Clear();
        Array.Clear(state.Worn.mEquipItem);
        var finds = data._equipItemDataTable.FindAll(row => row.CharacterClass == hero.Class && row.StarGrade == star);
        if (mastery > 0) finds = BestSet(finds, hero.World.Dice);
        foreach (var slot in finds.GroupBy(row => row.MinorParts))
        {
            var choices = slot.ToList();
            var piece = hero.Forge(choices[hero.World.Dice.Next(choices.Count)]);
            piece.mExp = GlobalFunction.GetItemEnhanceExpByLevel(star,
                1 + hero.World.Dice.Next(Math.Max(1, choices[0].EnhanceLV_Max / 2)), data);
            state.Worn.mEquipItem[(int)slot.Key] = piece.mIdx;
        }
        if (mastery > 0) Master(hero, mastery);
    }

    /// <summary>One of the sets that can be rolled highest.</summary>
    static List<EquipItemData> BestSet(List<EquipItemData> finds, Random dice)
    {
        var weapons = finds.Where(row => row.MinorParts == MINORPARTS.WEAPON)
            .GroupBy(row => row.MainAbility_Value_Max).MaxBy(alike => alike.Key)!.ToList();
        int set = weapons[dice.Next(weapons.Count)].SetIndex;
        return finds.FindAll(row => row.SetIndex == set);
    }

    /// <summary>What a month at the top makes of a hero's skills, his mask and what he wears: at 1 nearly all that can
    /// be done.</summary>
    static void Master(Player hero, float mastery)
    {
        const int rolls = 20, levels = 10;
        var (data, state) = (hero.Data, hero.Hero);
        foreach (int skill in state.Skills.ToList())
            for (int at = skill; at < skill + (int)(mastery * levels)
                && (data.IsActiveSkillData(at + 1) || data.IsPassiveSkillData(at + 1)); at++)
                state.ReplaceSkill(at, at + 1);
        for (int left = (int)(mastery * levels); left > 0 && data.GetMaskItemData(state.Mask + 1) is not null; left--)
            state.ReplaceMask(state.Mask, state.Mask + 1);
        foreach (var piece in hero.WornPieces.Select(hero.Join))
        {
            var (info, row) = (piece.ItemInfo, piece.ItemData);
            info.mMainAbilityValue = Math.Max(info.mMainAbilityValue,
                row.MainAbility_Value_Min + mastery * (row.MainAbility_Value_Max - row.MainAbility_Value_Min));
            info.mExp = GlobalFunction.GetItemEnhanceExpByLevel(row.StarGrade,
                (int)(row.EnhanceLV_Max * (1 + mastery) / 2), data);
            info.mReforgeID += (int)(mastery * (data.GetReforgeData(row.ReforgeIndex)?.Max_Level ?? 0));
            for (int roll = 0; roll < mastery * rolls; roll++)
                hero.RollOptions(info, row, [.. Enumerable.Range(0, piece.RandomSubAbilityCount)
                    .Where(piece.IsGoodRandomSubAbility).Select(slot => (byte)slot)]);
        }
    }

    /// <summary>The last skills come first.</summary>
    static void Fill(int[] slots, IReadOnlyList<int> skills, int open)
    {
        Array.Clear(slots);
        for (int i = 0; i < Math.Min(open, skills.Count); i++) slots[i] = skills[^(i + 1)];
    }
}
