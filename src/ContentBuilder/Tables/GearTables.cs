/*
 * Turns the sets sheet into equipment pieces and set bonuses, and adds reforging steps and random
 * options computed from the Growth curves. Add drives the work: AddSet runs for each sheet row and
 * class and calls Piece for each slot and star, then AddReforging and AddOptions write rows that
 * don't depend on the sheet. Piece and AddReforging both take their sizes from Expected, so a
 * change there moves main values and reforging gains together. Rows point to one another by
 * computed ids, so an id formula must stay the same where a row is written and where it is named.
 */
using System.Globalization;
using Brightmere.GameData;
using static Brightmere.GameData.MINORPARTS;

namespace Brightmere.ContentBuilder;

/// <summary>Equipment of three sets a star for each class, what makes it grow, and what it can roll.</summary>
static class GearTables
{
    /// <summary>
    /// The hero and mask tables loop over this list too. Names and factors are looked up by a
    /// class's distance from LAMBAST, so the enum values must follow one another in the order of
    /// those arrays.
    /// </summary>
    public static readonly CHARACTERCLASS[] Classes =
        [CHARACTERCLASS.LAMBAST, CHARACTERCLASS.PHAEDRA, CHARACTERCLASS.REAPER];

    /// <summary>The pieces' names for each class, in the order of the slots.</summary>
    static readonly string[][] pieces =
    [
        ["Sword", "Helm", "Cuirass", "Tassets", "Sabatons", "Necklace", "Earring", "Ring"],
        ["Lance", "Circlet", "Jacket", "Skirt", "Boots", "Necklace", "Earring", "Ring"],
        ["Scythe", "Hood", "Coat", "Breeches", "Treads", "Necklace", "Earring", "Ring"],
    ];

    /// <summary>
    /// Indexed by the star itself, so entry 0 only fills the place before star 1. The array must
    /// reach up to MaxStarGrade.
    /// </summary>
    static readonly ITEMGRADE[] grades = [ITEMGRADE.NONE, ITEMGRADE.NORMAL, ITEMGRADE.RARE, ITEMGRADE.RARE,
        ITEMGRADE.UNIQUE, ITEMGRADE.HERO, ITEMGRADE.HERO,
        ITEMGRADE.LEGENDARY];

    /// <summary>What a slot gives first, and its share of what all worn equipment gives of it.</summary>
    static (ABILITY Ability, float Share) MainOf(MINORPARTS part) => part switch
    {
        WEAPON => (ABILITY.INC_ATTACK, 0.6f),
        NECKLACE or RING => (ABILITY.INC_ATTACK, 0.2f),
        HEAD => (ABILITY.INC_ARMOR, 0.45f),
        LEG => (ABILITY.INC_ARMOR, 0.55f),
        CHEST => (ABILITY.INC_LIFE, 0.5f),
        _ => (ABILITY.INC_LIFE, 0.25f)
    };

    /// <summary>The slot's first ability at half of its way up, for the star's time.</summary>
    public static float Expected(MINORPARTS part, int star)
    {
        // The shares of the slots for one ability add up to 1, such as 0.6 + 0.2 + 0.2 for attack,
        // so a full outfit gives the whole Worn part of the curve. A weapon of star 1 stands at
        // level 4: attack is 86.4, and 0.6 * 0.55 of it is about 28.5.
        int level = Growth.LevelOfStar(star);
        var (ability, share) = MainOf(part);
        return share * Growth.Worn * (ability == ABILITY.INC_ATTACK ? Growth.Attack(level)
            : ability == ABILITY.INC_ARMOR ? Growth.Armour(level)
            : Growth.Life(level));
    }

    public static void Add(TableBook book)
    {
        // A set's number is its row's position, counted from 1, and goes into the ids of its
        // pieces. Moving rows therefore renumbers equipment. HeroTables dresses heroes from sets 1
        // to 3 at star 1 and from set 4 at star 2, so those rows must begin at such a star or
        // lower.
        var sets = book.Sheet("tables/sets");
        for (int number = 1; number <= sets.Count; number++)
            foreach (var who in Classes) AddSet(book, sets[number - 1], number, who);
        AddReforging(book);
        AddOptions(book);
    }

    static void AddSet(TableBook book, SheetRow set, int number, CHARACTERCLASS who)
    {
        // The set begins at this star, and its pieces exist from there up to the highest. The id
        // leaves two digits for the number, so a hundredth set would run into the next class.
        int first = set.Int("star"), id = (int)who * 100 + number;
        string name = set["set"], kind = set["kind"];
        // Max only closes the enum and is no slot. The query runs again for the set's slots below
        // and gives the same order.
        var parts = Enum.GetValues<MINORPARTS>().Where(part => part != Max);
        foreach (var part in parts)
        {
            // The slot's enum value picks the name, so each class's list needs one name per slot
            // in enum order.
            string piece = pieces[who - CHARACTERCLASS.LAMBAST][(int)part];
            string main = MainOf(part).Ability switch
            {
                ABILITY.INC_ATTACK => "Attack",
                ABILITY.INC_ARMOR => "Armour",
                _ => "Life"
            };
            // The text is stored once, under the id of the piece at its first star, and the rows
            // of the higher stars share it.
            int text = book.Name(Ids.Equipment(who, number, part, first), [name, piece],
                $"Adds {main}. {set["English"]}",
                $"{book.Korean(main)}이 올라요. {set["Korean"]}");
            // The stars of a piece keep the same set id, so one set row serves pieces of any star.
            for (int star = first; star <= GlobalConst.MaxStarGrade; star++)
                book.Add(Piece(who, number, part, star, kind, id, text,
                    $"equip_{piece.ToLowerInvariant()}_{name.ToLowerInvariant().Replace(' ', '_')}",
                    set.Int("region") > 0));
        }
        (ABILITY, float)[] bonuses = kind switch
        {
            _ when set.Int("region") > 0 => [.. set.List("bonuses").Select(Bonus)],
            "Attack" => [(ABILITY.MULTIPLY_ATTACK, 0.03f), (ABILITY.INC_CRITICALHITCHANCE, 0.03f),
                (ABILITY.MULTIPLY_ATTACK, 0.07f)],
            "Armour" => [(ABILITY.MULTIPLY_ARMOR, 0.05f), (ABILITY.INC_RESISTCC, 0.1f),
                (ABILITY.MULTIPLY_ARMOR, 0.12f)],
            _ => [(ABILITY.MULTIPLY_LIFE, 0.04f), (ABILITY.INC_CHANCETOBLOCK, 0.03f), (ABILITY.MULTIPLY_LIFE, 0.1f)]
        };
        // Three bonuses are read, for two, four and eight worn pieces. A region's set takes them
        // from its sheet whatever its kind, as cells with an ability's name, one space and a
        // number with a decimal point; it must list at least three, and a cell that can't be read
        // stops the build.
        book.Add(new SetData
        {
            Index = id, StringIndex = book.Name(800_100_000 + number, name), CharacterClass = who,
            StarGrade = first, ShowAlbum = first >= 2,
            // a slot names the piece without its level
            StructSLOT = [.. parts.Select(part => (SetData.SLOT)(Ids.Equipment(who, number, part, first) - 1))],
            StructSETABILITY = [Grant(2, bonuses[0]), Grant(4, bonuses[1]), Grant(8, bonuses[2])]
        });

        static SetData.SETABILITY Grant(int worn, (ABILITY Type, float Value) ability) =>
            new() { EquipAmount = worn, SetAbility_Type = ability.Type, SetAbility_Value = ability.Value };

        (ABILITY, float) Bonus(string cell) => cell.Split(' ') is [var name, var number]
            && Enum.TryParse<ABILITY>(name, out var ability)
            && float.TryParse(number, CultureInfo.InvariantCulture, out float value)
                ? (ability, value) : throw set.Wrong($"no bonus: {cell}");
    }

    static EquipItemData Piece(CHARACTERCLASS who, int set, MINORPARTS part, int star, string kind, int setId, int text,
        string icon, bool regional)
    {
        // A main value rolls 0.8 of this on average, and enhancing to the top adds 0.4, so half of
        // the way up gives just this amount, wherever growth isn't lifted to 1. For the weapon of
        // star 1 with 28.5, the roll is 20 to 26 and each level adds 1.3.
        float expected = Expected(part, star);
        // The top is at least 10, for star 1, so dividing the growth by the steps after the first
        // level can't meet a zero.
        int top = Growth.EnhanceMax(star), level = Growth.LevelOfStar(star);
        // a level at the forge shows at once, except where numbers are small: in armour and in a newcomer's gear
        float growth = MathF.Max(expected * 0.4f / (top - 1),
            star == 1 || MainOf(part).Ability == ABILITY.INC_ARMOR ? 0 : 1);
        // where finds have all their stars, a region's own set is rare and the best there is: each may beat the last
        var (least, most) = regional && star == GlobalConst.MaxStarGrade ? (0.75f, 1.4f) : (0.7f, 0.9f);
        // The lowest roll is 70% of the highest and isn't rounded: a highest penetration of 5 goes
        // with a lowest of 3.5.
        EquipItemData.SUBABILITY Sub(ABILITY type, float value) =>
            new()
            {
                SubAbility_Type = type, SubAbility_Value_Min = value * 0.7f,
                SubAbility_Value_Max = value
            };
        // Any kind besides Attack and Armour gets the last list. Regional sets go by their kind
        // here as well, although their set bonuses come from the sheet. Each list needs three
        // entries, for the loop below writes by position.
        EquipItemData.SUBABILITY[] subs = kind switch
        {
            "Attack" => [Sub(ABILITY.INC_CRITICALDAMAGE, 0.01f * star),
                Sub(ABILITY.INC_PENETRATEDMG, MathF.Round(Growth.Attack(level) * 0.01f)),
                Sub(ABILITY.INC_BOSSATTACK, MathF.Round(Growth.Attack(level) * 0.02f))],
            "Armour" => [Sub(ABILITY.DEC_CRITICALHITCHANCE, 0.002f * star),
                Sub(ABILITY.INC_BOSSARMOR, MathF.Round(Growth.Armour(level) * 0.03f)),
                Sub(ABILITY.INC_RESISTALLELEMENT, 0.02f)],
            _ => [Sub(ABILITY.INC_CHANCETOBLOCK, 0.001f * star),
                Sub(ABILITY.INC_LIFEPERSEC, MathF.Round(Growth.Life(level) * 0.0004f) + 1),
                Sub(ABILITY.MULTIPLY_LIFE, 0.01f)]
        };
        // The first ability opens at star 3, the second at 5, the third at 7. A piece of star 5
        // keeps two, and the last place stays empty, so the array's length doesn't change.
        for (int i = 0; i < 3; i++) if (star < 3 + 2 * i) subs[i] = default;
        // Accessories are told by part >= NECKLACE, which relies on their being last in the enum.
        // Random options grow with every second star: one at stars 1 and 2, two at 3 and 4, three
        // from 5 on. Below star 6 the reforge index is 0, because AddReforging writes no rows for
        // those stars.
        return new()
        {
            Index = Ids.Equipment(who, set, part, star), StringIndex = text, CharacterClass = who, IsSell = true,
            SellingGold = 15 * star * star,
            ItemType = ITEMTYPE.EQUIPMENT, ItemGrade = grades[star],
            MajorParts = part == WEAPON ? MAJORPARTS.WEAPON : part >= NECKLACE ? MAJORPARTS.ACCESSORY
                : MAJORPARTS.ARMOR, MinorParts = part,
            ReforgeIndex = star >= 6 ? Reforge(part, star) : 0, Compose_Probability = 100, StarGrade = star,
            StarGrade_Max = GlobalConst.MaxStarGrade, SetIndex = setId, MeteorPowderIndex = Ids.MeteorPowder,
            NeedMeteorPowder = 10 * star * star, EnhanceLV_Max = top,
            MainAbility_Type = MainOf(part).Ability, MainAbility_Value_Min = MathF.Round(expected * least),
            MainAbility_Value_Max = MathF.Round(expected * most),
            Enhance_Growth = MathF.Round(growth, 1), StructSUBABILITY = subs,
            NoOfRandomOption = Math.Min(3, (star + 1) / 2), AtlasName = "equip", ResourceName = icon
        };
    }

    /// <summary>
    /// Gives the id of level 0; AddReforging adds the level to it. Slot value 2 at star 7 has 3700
    /// to 3710, so levels must stay below 100 to keep clear of the next star.
    /// </summary>
    static int Reforge(MINORPARTS part, int star) => ((int)part + 1) * 1000 + star * 100;

    /// <summary>
    /// The stars here must match the condition for ReforgeIndex in Piece, or pieces would point to
    /// rows that don't exist.
    /// </summary>
    static void AddReforging(TableBook book)
    {
        // Levels run from 0 to 10 inclusive, eleven rows for a slot and star. Growth is the whole
        // gain at a level, not the step: nothing at 0, half of Expected at 10. Costs count from
        // level + 1, so level 0 already has a price: 1,500 gold at star 6, and 33,000 at level 10
        // of star 7.
        const int top = 10;
        foreach (var part in Enum.GetValues<MINORPARTS>().Where(part => part != Max))
            for (int star = 6; star <= 7; star++)
                for (int level = 0; level <= top; level++)
                    book.Add(new ReforgeData
                    {
                        Index = Reforge(part, star) + level, Level = level, Max_Level = top, MinorParts = part,
                        Reforge_Growth = MathF.Round(Expected(part, star) * 0.05f * level),
                        Reforge_Cost = (star - 5) * 1_500 * (level + 1),
                        MeteorPowderIndex = Ids.MeteorPowder, NeedMeteorPowder = (star - 5) * 15 * (level + 1)
                    });
    }

    /// <summary>What a piece can roll besides: plain numbers follow its star, rates grow slowly.</summary>
    static void AddOptions(TableBook book)
    {
        for (int star = 1; star <= GlobalConst.MaxStarGrade; star++)
        {
            // The number starts again for each star and gives the last two digits of the id, so
            // star 3 has 301 to 317.
            int level = Growth.LevelOfStar(star), number = 0;
            float attack = Growth.Attack(level) * 0.04f, armour = Growth.Armour(level) * 0.04f,
                life = Growth.Life(level) * 0.04f;
            // An option's id follows from its place in this list. A new one belongs at the end, or
            // those after it change their ids.
            foreach (var (ability, value) in new[]
            {
                (ABILITY.INC_ATTACK, attack), (ABILITY.INC_ARMOR, armour), (ABILITY.INC_LIFE, life),
                (ABILITY.INC_PENETRATEDMG, attack * 0.5f),
                (ABILITY.INC_CRITICALHITCHANCE, 0.004f * star),
                (ABILITY.INC_CRITICALDAMAGE, 0.015f * star), (ABILITY.INC_RESISTCC, 0.005f * star),
                (ABILITY.INC_PVPATTACK, attack * 1.3f),
                (ABILITY.INC_CORPSATTACK, attack * 1.3f),
                (ABILITY.INC_BOSSATTACK, attack * 1.3f), (ABILITY.DEC_CRITICALHITCHANCE, 0.004f * star),
                (ABILITY.DEC_CRITICALDAMAGE, 0.015f * star),
                (ABILITY.INC_RESISTFIRE, 0.005f * star),
                (ABILITY.INC_ALLELEMENTDAMAGE, attack * 0.6f), (ABILITY.INC_RESISTPOISON, 0.005f * star),
                (ABILITY.INC_RESISTELEC, 0.005f * star),
                (ABILITY.INC_RESISTDARK, 0.005f * star)
            })
                book.Add(new RandomOptionData
                {
                    Index = star * 100 + ++number, CharacterClass = CHARACTERCLASS.COMMON, Probability = 100,
                    StarGrade = star, Ability_Type = ability, Ability_MinValue = Tidy(value * 0.5f),
                    Ability_MaxValue = Tidy(value), Ability_Growth = Tidy(value * 0.12f), Ability_Rate = 1
                });
        }
        // Rates would vanish at one decimal, so values below 1 keep four. Each value is judged by
        // itself: attack at star 1 is 3.456, which gives a highest roll of 3.5, a lowest of 1.7
        // and a growth of 0.4147.
        static float Tidy(float value) => value < 1 ? MathF.Round(value, 4) : MathF.Round(value, 1);
    }
}
