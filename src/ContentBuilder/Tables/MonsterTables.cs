using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>What is struck, by the names that the game knows: flesh, wood and shell, cloth and wax, iron, stone.
/// </summary>
public enum CharMaterialType { SoftSkin, HardSkin, Ghost, Metal, Stone }

/// <summary>What strikes: something sharp, something heavy.</summary>
public enum WeaponMaterialType { Slash, Stike }

/// <summary>A kind of monster as its line in monsters.txt has it. Its skills are the rows of one number, the plain blow
/// first.</summary>
public sealed record Monster(SheetRow Row, RoadRegion Home)
{
    public int Region { get; } = Row.Int("region");
    public int Kind { get; } = Row.Int("kind");
    public string Name { get; } = Row["name"];
    public string Role { get; } = Row["role"];
    public MONSTERTYPE Type { get; } = Row.Member<MONSTERTYPE>("type");
    public string Element { get; } = Row["element"];
    readonly string[] joins = Row.List("joins");
    public int Skills { get; } = Row.Int("skills");

    /// <summary>The first great foe of a region's road, and the one at its end.</summary>
    public bool IsBoss => Role == "FirstBoss" || IsLastBoss;
    public bool IsLastBoss => Role == "LastBoss";

    /// <summary>It waits there, beside the battles that one can choose.</summary>
    public string Picture => $"{Ids.Regions[Region - 1]}_road_{Kind}";

    /// <summary>The first spot where it is met.</summary>
    public int Joins => int.Parse(joins[0].TrimEnd('+').Split(' ')[0]);
    /// <summary>Whether it comes from there on in turn with others.</summary>
    public bool TakesTurns => joins[0].EndsWith('+');
    public bool WaitsAt(int spot, int hour) => joins.Contains($"{spot}") || joins.Contains($"{spot} {Ids.Hours[hour]}");

    public static List<Monster> Read(TableBook book)
    {
        var regions = RoadRegion.Read(book);
        var spots = RoadSpot.Read(book);
        string[] roles = [.. book.Sheet("tables/roles").Select(row => row["role"])],
            skills = [.. book.Sheet("tables/monster_skills").Where(row => row.Int("variant") == 1)
                .Select(row => row["no"])];
        return [.. book.Sheet("tables/monsters").Select(row =>
        {
            int region = int.Parse(row.OneOf("region", Enumerable.Range(1, regions.Length).Select(no => $"{no}")));
            row.OneOf("role", roles);
            row.OneOf("element", Enum.GetNames<ELEMENTTYPE>().Except([nameof(ELEMENTTYPE.Max)]));
            row.OneOf("skills", skills);
            string[] joins = row.List("joins"), places = [.. spots.Where(spot => spot.Region == region)
                .SelectMany(spot => Ids.Hours.Select(hour => $"{spot.Number} {hour}").Append($"{spot.Number}"))];
            if (joins.Length == 0 || !joins.Skip(1).Prepend(joins[0].TrimEnd('+')).All(places.Contains))
                throw row.Wrong($"joins names no spots: {row["joins"]}");
            return new Monster(row, regions[region - 1]);
        })];
    }

    /// <summary>Bosses have all variants. Of common monsters' special moves each region has its own,
    /// unless the move helps others.</summary>
    public int[] SkillIds(DataMgr data)
    {
        int[] ids = [.. Enumerable.Range(0, 10).Select(variant => Ids.Active(CHARACTERCLASS.NPC, Skills, variant))
            .TakeWhile(data.IsActiveSkillData)];
        return IsBoss ? ids : [ids[0], ids.ElementAtOrDefault(Region) is not 0 and var own ? own : ids[1]];
    }
}

/// <summary>How much monsters bear and how hard they strike in each region at each hour, as a share of what their level
/// asks.</summary>
sealed class Strength(TableBook book)
{
    readonly Dictionary<(int, int), SheetRow> rows = book.Sheet("tables/strength")
        .ToDictionary(row => (row.Int("region"), Array.IndexOf(Ids.Hours, row["hour"])));

    public (float Life, float Blows) Of(Monster monster, int level)
    {
        var row = rows[(monster.Region, StagePlan.HourOf(monster.Region, level))];
        float blows = row.Int(monster.IsLastBoss ? "last boss" : monster.IsBoss ? "first boss" : "road") / 100f;
        return (monster.IsLastBoss ? row.Int("its life") / 100f : blows, blows);
    }
}

/// <summary>Every monster at every level, measured against the hero who meets it there.</summary>
static class MonsterTables
{
    public static void Add(TableBook book)
    {
        var roles = book.Sheet("tables/roles").ToDictionary(row => row["role"]);
        var strength = new Strength(book);
        foreach (var monster in Monster.Read(book))
        {
            int text = book.Name(Ids.MonsterName(monster.Region, monster.Kind), monster.Name);
            for (int level = 1; level <= Growth.TopMonsterLevel; level++)
            {
                var share = strength.Of(monster, level);
                book.Add(Row(monster, roles[monster.Role], text, level, share));
                if (!monster.IsBoss) book.Add(Elite(Row(monster, roles[monster.Role], text, level, share)));
            }
        }
        AddWarbands(book, roles);
        AddDreams(book, roles);
        // the hounds that Skull Call brings
        var hound = Monster.Read(book).First(m => m.Name == "Bone Hound");
        for (int level = 1; level <= Growth.TopMonsterLevel; level++)
        {
            var friend = Row(hound, roles["Heavy"], Ids.MonsterName(hound.Region, hound.Kind), level);
            // they stay for twenty seconds
            (friend.Index, friend.Faction, friend.LifePerSecond) =
                (Ids.Npc(9, 1, level), FACTIONTYPE.FRIEND, -friend.Life / 20);
            book.Add(friend);
        }
    }

    /// <summary>Raiders and their leader at the level of each rank.</summary>
    static void AddWarbands(TableBook book, Dictionary<string, SheetRow> roles)
    {
        for (var rank = CORPSBATTLERANK.RANK_E; rank < CORPSBATTLERANK.Max; rank++)
            foreach (var monster in Monster.Read(book))
            {
                var row = Row(monster, roles[monster.Role], Ids.MonsterName(monster.Region, monster.Kind),
                    WarbandTables.LevelOf(rank));
                row.Index += 20_000;
                row.MonsterType = MONSTERTYPE.CORPS;
                // whoever has just reached the rank beats its leader more often than not; the raiders come without end,
                // and he should outlast them
                var (life, attack) = monster.IsLastBoss ? (1.6f, 0.62f) : monster.IsBoss ? (2.3f, 0.7f) : (0.7f, 0.33f);
                if (monster.IsBoss) row.CharacterGrade = CHARACTERGRADE.BOSS;
                (row.Life, row.AttackMin, row.AttackMax) = (Growth.Round(row.Life * life),
                    MathF.Round(row.AttackMin * attack), MathF.Round(row.AttackMax * attack));
                book.Add(row);
            }
    }

    /// <summary>The level whose life and armour all dreams have, and how far their blows stay behind whom they fight.
    /// With the day's share of that, a hero who fights by himself loses half to three quarters of his life.</summary>
    const int Gentlest = 15;
    const float Behind = 0.65f;

    /// <summary>World bosses fight heroes of every level: each bears the same from all, and strikes a beginner no
    /// harder than he can stand for a while.</summary>
    static void AddDreams(TableBook book, Dictionary<string, SheetRow> roles)
    {
        var dreamers = WorldBossTables.Dreamers(book);
        var days = CaveTables.Weekdays(book);
        for (int weekday = 1; weekday <= dreamers.Count; weekday++)
        {
            var dreamer = dreamers[weekday - 1];
            float blows = days[(DAYTYPE)(weekday - 1)].Int("its blows") / 100f;
            int text = book.Text(Ids.DreamName(weekday), "Dream of " + dreamer.Name, book.Korean(dreamer.Name) + "의 꿈");
            var mildest = Row(dreamer, roles["LastBoss"], text, Gentlest);
            for (int hero = 0; hero <= GlobalConst.CharMaxLevel; hero++)
            {
                var row = Row(dreamer, roles["LastBoss"], text, Math.Max(1, (int)(hero * Behind)), (1, blows));
                (row.Index, row.LifePerSecond) = (Ids.Npc(6, weekday, hero), 0);
                (row.Life, row.Armor) = (mildest.Life, mildest.Armor);
                book.Add(row);
            }
        }
    }

    /// <summary>The life of a monster of the pack: about nine good blows.</summary>
    static float Life(int level) => 4 * Growth.Attack(level) * Growth.Mercy(level);
    /// <summary>A blow of the pack takes a thirtieth of a hero's life after his armour.</summary>
    static float Blow(int level) => Growth.Life(level) / 21 * Growth.Mercy(level);

    static NPCData Row(Monster monster, SheetRow role, int text, int level,
        (float Life, float Blows)? strength = null)
    {
        var (life, blows) = strength ?? (1, 1);
        float blow = Blow(level) * role.Number("attack") * blows, attack = blow;
        float element = monster.Element == "NONE" ? 0 : attack * 0.2f;
        // every blow carries fire, other elements only the skills that have them
        attack -= element * (monster.Element == "FIRE" ? 1.75f : 1);
        var row = new NPCData
        {
            Index = Ids.Npc(monster.Region, monster.Kind, level), StringIndex = text,
            CharacterType = CHARACTERTYPE.NPC, MonsterType = monster.Type, Level = level,
            CharacterGrade = role.Member<CHARACTERGRADE>("grade"),
            IsBossHP = monster.IsBoss, Faction = FACTIONTYPE.ENEMY,
            Life = Growth.Round(Life(level) * role.Number("life") * life), AttackMin = MathF.Round(attack * 0.9f),
            AttackMax = MathF.Round(attack * 1.1f), Armor = MathF.Round(Growth.Armour(level) * role.Number("armour")),
            Resist_CC = role.Number("stands"), CriticalHitChance = 0.05f + 0.002f * level,
            CiriticalDamage = 1.5f, MoveSpeed = role.Number("speed"), AttackSpeed = 1,
            BattleType = monster.Role is "Pack" or "Drummer" or "Healer"
                ? BATTLETYPE.AGGRESSIVEPARTY : BATTLETYPE.AGGRESSIVE,
            MoveType = monster.Role == "Flyer" ? MOVETYPE.SKY : MOVETYPE.GROUND,
            ColliderPassGrade = monster.IsBoss ? 3 : monster.Type == MONSTERTYPE.GIANT ? 2 : 1,
            ItemDrop_Condition = ITEMDROPCONDITION.DEATH,
            CodeName = monster.Name.Replace(" ", "")
        };
        // who lives by an element deals it and bears it
        switch (monster.Element)
        {
            case "FIRE":
                (row.ElementAttack_Fire, row.ElementResistance_Fire, row.ElementResistance_Ice) =
                    (element, 0.3f, -0.1f);
                break;
            case "ICE": (row.ElementAttack_Ice, row.ElementResistance_Ice) = (element, 0.3f); break;
            case "POISON": (row.ElementAttack_Poison, row.ElementResistance_Poison) = (element, 0.3f); break;
            case "ELECTRICITY":
                (row.ElementAttack_Electricity, row.ElementResistance_Electricity) = (element, 0.3f);
                break;
            case "DARK": (row.ElementAttack_Dark, row.ElementResistance_Dark) = (element, 0.3f); break;
            case "LIGHT": (row.ElementAttack_Light, row.ElementResistance_Light) = (element, 0.3f); break;
        }
        // and all of a region know its own
        float wild = MathF.Round(blow * 0.4f);
        switch (monster.IsBoss ? ELEMENTTYPE.NONE : monster.Home.Element)
        {
            case ELEMENTTYPE.POISON: row.ElementAttack_Poison = wild; break;
            case ELEMENTTYPE.DARK: row.ElementAttack_Dark = wild; break;
            case ELEMENTTYPE.ELECTRICITY: row.ElementAttack_Electricity = wild; break;
        }
        return row;
    }

    /// <summary>One that leads the others.</summary>
    static NPCData Elite(NPCData row)
    {
        row.Index += 10_000;
        row.CharacterGrade = CHARACTERGRADE.ELITE;
        (row.Life, row.AttackMin, row.AttackMax) =
            (Growth.Round(row.Life * 5), MathF.Round(row.AttackMin * 1.5f), MathF.Round(row.AttackMax * 1.5f));
        row.Resist_CC = Math.Max(row.Resist_CC, 0.5f);
        return row;
    }
}
