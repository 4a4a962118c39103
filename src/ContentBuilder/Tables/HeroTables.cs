/*
 * Writes the experience and statistics of each level, and for each class its starting hero, face
 * and tutorial hero. Add first fetches the skills learnt by level, then fills the level rows
 * through Statistics, and then the class rows, whose equipment and moves are named by ids.
 * Statistics gives the part of the Growth curves that equipment leaves over, so it and GearTables
 * together make up the whole hero.
 */
using Brightmere.GameData;
using static Brightmere.GameData.MINORPARTS;

namespace Brightmere.ContentBuilder;

/// <summary>The three classes: their levels, what they begin with, and the moves behind the buttons.</summary>
static class HeroTables
{
    /// <summary>What sets the classes apart, as factors on the common curves.</summary>
    sealed record Temper(float Life, float Attack, float Armour, float Speed, float Pace, float Critical, float Block,
        float Recovery);

    /// <summary>
    /// One entry per class, in enum order from LAMBAST. Life, attack, armour and recovery multiply
    /// a curve, while speed, pace, critical and block go into the row as they stand. The arguments
    /// are all floats, so two in the wrong order would still compile.
    /// </summary>
    static readonly Temper[] tempers =
    [
        // who mows stands among his foes, and needs more to bear them than who keeps them at a lance's length
        new(1.08f, 0.96f, 1.15f, 4.8f, 1, 0.05f, 0.06f, 1),
        new(0.82f, 1, 0.8f, 5.4f, 1.06f, 0.07f, 0.03f, 0.5f),
        new(1.25f, 1.05f, 1.2f, 5, 1, 0.06f, 0.03f, 2.5f),
    ];

    static readonly string[] names = ["Swordhand", "Lancehand", "Scythehand"];
    static readonly string[] resources = ["lambast", "phaedra", "reaper"];

    /// <summary>The class's folder and file names.</summary>
    public static string Resource(CHARACTERCLASS who) => resources[who - CHARACTERCLASS.LAMBAST];

    public static void Add(TableBook book)
    {
        // Maps a class and level to the skill learnt there. A level without one gives 0 in the
        // row.
        var learnt = SkillTables.Learnt(book);
        int total = 0;
        // Goes one past the top level for a closing row. That row repeats the statistics of the
        // top level, since the curves are asked for no more than TopLevel.
        for (int level = 1; level <= Growth.TopLevel + 1; level++)
        {
            book.Add(new EXPData
            {
                // the last level is one that nobody reaches
                Index = level, Accumulate_EXP = level > Growth.TopLevel ? 2_000_000_000 : total,
                StructCLASSSTATGROUP = [.. GearTables.Classes.Select(
                    who => Statistics(who, Math.Min(level, Growth.TopLevel),
                        learnt.GetValueOrDefault((who, level))))]
            });
            // Added after the row is written, so a row holds what is needed to reach its level: 0
            // for level 1, 60 for level 2, 160 for level 3.
            total += Growth.ToNextLevel(level);
        }

        foreach (var who in GearTables.Classes)
        {
            // One id for each of the eight slots, in slot order. The three accessories start
            // empty, as 0. The pieces are of star 1, so the sets named here must begin at that
            // star.
            int[] worn =
            [
                Gear(who, 1, WEAPON), Gear(who, 2, HEAD), Gear(who, 2, CHEST),
                Gear(who, 2, LEG), Gear(who, 3, FOOT), 0, 0, 0
            ];
            // One text serves the hero, the face and the tutorial hero.
            int name = book.Name(800_200_000 + (int)who, names[who - CHARACTERCLASS.LAMBAST]);
            book.Add(new PCData
            {
                Index = (int)who * 1000 + 1, StringIndex = name, CharacterType = CHARACTERTYPE.PC, CharacterClass = who,
                CharacterGrade = CHARACTERGRADE.NORMAL, StartSpotIndex = GlobalConst.LeradSpotID, StartGold = 2000,
                StartRuby = 50, StartActionPoint = 60,
                ColliderGrade = 1, StructDEFAULTEQUIP = [.. worn.Select(id => (PCData.DEFAULTEQUIP)id)],
                DefaultActiveSkillIndex = [Ids.Active(who, 1), Ids.Active(who, 2)],
                DefaultPassiveSkill_Index = [Ids.Passive(who, 1), 0, 0], Dash_Skill_Index = Move(28),
                BackDash_Skill_Index = Move(28, 1), GroundCombo_Skill_Index = Chain(21, 5, 10),
                AirborneCombo_Skill_Index = Chain(25, 2, 2), MountCombo_Skill_Index = Chain(22, 2, 5),
                RangeCombo_Skill_Index = Chain(23, 2, 4), AirCombo_Skill_Index = Chain(24, 3, 3),
                SwipeUpGround_Skill_Index = Move(26), SwipeUpAirborne_Skill_Index = Move(26, 1),
                SwipeUpAir_Skill_Index = Move(26, 2), SwipeDownGround_Skill_Index = Move(27),
                SwipeDownAirborne_Skill_Index = Move(27, 1), SwipeDownAir_Skill_Index = Move(27, 2),
                AirCombo_Gravity_Rate = 0.3f, RushAttack_Skill_Index = Move(29), ResourceName = Resource(who),
                DefaultSkinName = "Classic"
            });
            book.Add(new FaceData
            {
                Index = (int)who, StringIndex = name, Category = FACECATEGORY.FACE, CharacterClass = who,
                Reward_Type = FACEREWARDTYPE.NORMAL, ResourceName = "face_" + Resource(who)
            });
            // for the lesson at the beach everyone is a little stronger
            book.Add(new TutorialPCData
            {
                Index = (int)who * 1000 + 1, StringIndex = name, CharacterClass = who, PCLevel = 10,
                MaskIndex = Ids.Mask(who, 1, 1),
                ActiveSkillIndex = [Ids.Active(who, 1), Ids.Active(who, 2)],
                StructDEFAULTEQUIP = [.. Enum.GetValues<MINORPARTS>().Where(part => part != Max).Select(part =>
                    (TutorialPCData.DEFAULTEQUIP)Ids.Equipment(who, 4, part, 2))]
            });

            // Moves share the id scheme of the active skills but use numbers from 21 to 29, with
            // the variant telling steps or stances apart. Chain fills the first places with the
            // steps and the rest with 0, because the columns have a fixed length: Chain(21, 5, 10)
            // gives five ids and five zeros.
            int Move(int number, int variant = 0) => Ids.Active(who, number, variant);
            int[] Chain(int number, int steps, int slots) =>
                [.. Enumerable.Range(0, slots).Select(step => step < steps ? Move(number, step) : 0)];
        }
    }

    static int Gear(CHARACTERCLASS who, int set, MINORPARTS part) => Ids.Equipment(who, set, part, 1);

    static EXPData.CLASSSTATGROUP Statistics(CHARACTERCLASS who, int level, int skill)
    {
        var t = tempers[who - CHARACTERCLASS.LAMBAST];
        // What equipment doesn't give, 0.45 of the curve. If Worn changes, both sides follow and
        // still add up to 1.
        const float own = 1 - Growth.Worn;
        // Life, attack and armour take the own share: LAMBAST at level 4 has 86.4 * 0.45 * 0.96,
        // rounded to 37 attack. Life per second and per kill are measured on the whole life curve,
        // equipment included, and leave out the class's life factor.
        return new()
        {
            CharacterClass = who, GetSkill = skill, Life = MathF.Round(Growth.Life(level) * own * t.Life),
            Attack = MathF.Round(Growth.Attack(level) * own * t.Attack),
            Armor = MathF.Round(Growth.Armour(level) * own * t.Armour), ChanceToBlock = t.Block,
            CriticalHitChance = t.Critical, CriticalDamage = 1.5f, MoveSpeed = t.Speed, AttackSpeed = t.Pace,
            LifePerSec = MathF.Round(Growth.Life(level) * 0.001f * t.Recovery),
            LifePerKill = MathF.Round(Growth.Life(level) * 0.004f)
        };
    }
}
