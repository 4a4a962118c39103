using Brightmere.Rules;

namespace Brightmere.Server;

public sealed partial class Player
{
    /// <summary>Makes a new piece with freshly rolled abilities and puts it into the gear of the class that
    /// can wear it.</summary>
    public ItemInfo_Equip Forge(EquipItemData row)
    {
        var bag = Bag;
        var piece = new ItemInfo_Equip { mIdx = ++bag.LastIndex };
        Roll(piece, row);
        var owner = row.CharacterClass is CHARACTERCLASS.COMMON or CHARACTERCLASS.NONE
            || Data.GetPCData(row.CharacterClass) is not { } hero ? this
            : As(hero.Index);
        owner.Gear.Pieces.Add(piece);
        bag.Version++;
        return piece;
    }

    /// <summary>Rolls a piece as one of this row. Values are kept without growth, which everyone computes.</summary>
    public void Roll(ItemInfo_Equip piece, EquipItemData row)
    {
        piece.mID = row.Index;
        piece.mReforgeID = row.ReforgeIndex;
        piece.mMainAbilityValue = Between(row.MainAbility_Value_Min, row.MainAbility_Value_Max);
        for (int i = 0; i < 3; i++)
            piece.mSubAbilityValue[i] = Between(row.StructSUBABILITY[i].SubAbility_Value_Min,
                row.StructSUBABILITY[i].SubAbility_Value_Max);
        RollOptions(piece, row, []);
    }

    /// <summary>Rolls the random abilities anew, except those in the kept slots. No ability comes twice,
    /// nor beside the main one.</summary>
    public void RollOptions(ItemInfo_Equip piece, EquipItemData row, List<byte> kept)
    {
        for (int slot = 0; slot < 3; slot++)
        {
            if (kept.Contains((byte)slot)) continue;
            (piece.mRandomAbilityID[slot], piece.mRandomAbilityValue[slot]) = (0, 0);
        }
        for (int slot = 0; slot < Math.Min(3, row.NoOfRandomOption); slot++)
        {
            if (kept.Contains((byte)slot)) continue;
            if (World.Dice.Pick(OptionsFor(piece, row), option => Math.Max(1, option.Probability)) is not { } option)
                return;
            (piece.mRandomAbilityID[slot], piece.mRandomAbilityValue[slot]) =
                (option.Index, Between(option.Ability_MinValue, option.Ability_MaxValue));
        }
    }

    /// <summary>What a piece may be rolled beside what it has.</summary>
    internal List<RandomOptionData> OptionsFor(ItemInfo_Equip piece, EquipItemData row) =>
        Data._randomOptionDataTable.FindAll(option =>
            (option.CharacterClass == row.CharacterClass || option.CharacterClass == CHARACTERCLASS.COMMON)
            && (option.StarGrade == 0 || option.StarGrade == row.StarGrade)
            && option.Ability_Type != row.MainAbility_Type && !piece.mRandomAbilityID.Contains(option.Index));

    float Between(float low, float high) => low + (high - low) * World.Dice.NextSingle();

    /// <summary>An own piece joined with its row, whose growth is the same for client and server.</summary>
    public EquipItem_Client Join(ItemInfo_Equip piece) =>
        new(Data)
        {
            ItemInfo = piece, ItemData = Data.GetEquipItemData(piece.mID)
                ?? throw new InvalidDataException($"there is no equipment {piece.mID}")
        };

    /// <summary>
    /// Uses up material from the stack that the client named. Refuses with a code each when there is no such stack,
    /// when it holds something else, or too little.
    /// </summary>
    public ItemInfo Use(long index, int item, int amount, int missing, int other, int few)
    {
        if (Bag.Find(index) is not { } stack) throw new Refusal(missing);
        if (stack.mID != item) throw new Refusal(other);
        if (stack.mCnt < amount) throw new Refusal(few);
        Bag.Take(stack, amount);
        return stack;
    }

    /// <summary>Takes a piece out of the character's gear and off its presets.</summary>
    public void Drop(ItemInfo_Equip piece)
    {
        Gear.Pieces.Remove(piece);
        Hero.TakeOff(piece.mIdx);
        Bag.Version++;
    }

    /// <summary>Whether the bag shows as full; worn equipment doesn't count.</summary>
    public bool IsBagFull
    {
        get
        {
            var hero = Hero;
            int shown = Gear.Pieces.Count(piece => !hero.Wears(piece.mIdx));
            foreach (var stack in Bag.Stacks) if (Data.TakesPlace(stack.mID)) shown++;
            return shown >= Value(FORMULA.DISPLAYINVENTORY_MAX);
        }
    }

    /// <summary>Whether a thing can come into the bag, which may be full.</summary>
    public bool HasRoomFor(int item) => !Data.TakesPlace(item, Bag.OfKind(item) is not null) || !IsBagFull;
}
