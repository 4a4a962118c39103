/*
 * Fills the table book with skill data: lingering effects, the heroes' special skills, passives
 * and basic moves, the monsters' skills, the spirits that raise hero skills and the objects that
 * skills send out. Add is the way in for all of this and goes sheet by sheet, with effects first
 * because hero skills read finished effect rows back. Special skills, moves and monster skills all
 * pass through AddObject, which splits the damage between blows and object and finishes the skill
 * before it is stored. The methods share only the book and the id arithmetic, so a row and
 * whatever points to it must compute the id in the same way.
 */
using System.Globalization;
using Brightmere.GameData;
using static Brightmere.GameData.SKILLOBJECTTYPE;

namespace Brightmere.ContentBuilder;

/// <summary>Every skill in its levels and energy grades, the objects it sends out, the spirits that raise it,
/// and what it leaves on its victims.</summary>
static class SkillTables
{
    /// <summary>How much a full charge of energy, in three grades, adds to a skill.</summary>
    static readonly float[] charge = [1, 1.4f, 1.9f, 2.6f];

    /// <summary>How much longer a charged skill helps its owner.</summary>
    static readonly float[] longer = [1, 1.2f, 1.4f, 1.6f];

    /// <summary>What each victim of a plain blow adds to the charge; a hundred make a grade.</summary>
    const int EnergyOfBlow = 6;

    /// <summary>The classes' skills by the level that brings them.</summary>
    public static Dictionary<(CHARACTERCLASS, int), int> Learnt(TableBook book) =>
        new[] { (Sheet: "tables/skills", Active: true),
            (Sheet: "tables/passives", Active: false) }
        .SelectMany(kind => book.Sheet(kind.Sheet).Where(row => row.Int("level") > 1).Select(row =>
        {
            // Rows of level 1 or lower are already filtered out. Class and level form the key
            // across both sheets, so an active and a passive skill that come to one class at the
            // same level would make ToDictionary throw.
            var who = row.Member<CHARACTERCLASS>("class");
            return KeyValuePair.Create((who, row.Int("level")),
                kind.Active ? Ids.Active(who, row.Int("no")) : Ids.Passive(who, row.Int("no")));
        })).ToDictionary();

    /// <summary>Skills of monsters from the first number on belong to roles, from the second on to bosses.</summary>
    const int FirstRole = 10, FirstBoss = 40;

    /// <summary>
    /// Effects are stored as passive skills of the NPC class, so their numbers share one range with
    /// no hero's passives.
    /// </summary>
    static int Effect(int number) => Ids.Passive(CHARACTERCLASS.NPC, number);

    public static void Add(TableBook book)
    {
        // Skills name their effects by this key, so a name that occurs twice in the sheet throws
        // here. Any side other than ENEMY counts as helping the owner.
        var effects = book.Sheet("tables/effects")
            .ToDictionary(row => row["name"], row => (Id: Effect(row.Int("no")), Self: row["side"] != "ENEMY"));
        // This must run before the special skills: AddSpecial fetches the rows of helping effects
        // from book.Data to print their strength, and a missing one would be a null reference.
        foreach (var row in book.Sheet("tables/effects")) AddEffect(book, row);
        // These two ids are the labels that AddSpecial hands to Info for damage and duration; the
        // value fills the {0}.
        book.Text(109101, "Damage{0}", "피해{0}");
        book.Text(109102, "Lasts{0}", "지속{0}");
        foreach (var row in book.Sheet("tables/skills")) AddSpecial(book, row, effects);
        foreach (var row in book.Sheet("tables/passives")) AddPassive(book, row);
        foreach (var who in GearTables.Classes) foreach (var row in book.Sheet("tables/moves")) AddMove(book, row, who);
        foreach (var row in book.Sheet("tables/monster_skills")) AddMonsterSkill(book, row, effects);
    }

    static void AddEffect(TableBook book, SheetRow row)
    {
        // One text serves all grades and levels of the effect, both as its name and as the tag
        // over the head.
        int id = Effect(row.Int("no")), text = book.Text(id, row["name"], row["Korean"]);
        // what helps grows with the skill that brings it
        bool grows = row["side"] != "ENEMY";
        // A helping effect gets a row for each pair of grade and level, a harmful one only grade 0
        // and level 1. AddSpecial relies on this when it decides whether to shift an effect's id.
        for (int grade = 0; grade < (grows ? charge.Length : 1); grade++)
            for (int level = 1; level <= (grows ? GlobalConst.MaxSkillLevel : 1); level++)
                book.Add(new PassiveSkillData
                {
                    Index = Grown(id, grade, level), StringIndex = text, OnHeadTagIndex = text,
                    SkillType = SKILLTYPE.BUFF, SkillGroup = row.Int("no"), CharacterClass = CHARACTERCLASS.NPC,
                    UpgradeLevel = level, UpgradeMaxLv = GlobalConst.MaxSkillLevel, CodeName = FileName(row["name"]),
                    StructABILITYGROUP = [new() { Ability_Type = row.Member<ABILITY>("ability"), Ability_Arg = [
                        MathF.Round(row.Number("value") * Stronger(level), 3),
                        MathF.Round(row.Number("seconds") * longer[grade], 1),
                        row.Number("chance"), row.Number("interval")] }, Nothing]
                });
    }

    /// <summary>
    /// Grade 0 at level 1 is the plain id, which is why a harmful effect's single row is found
    /// without any shift. Grade 2 at level 3 is id + 2002. Levels have a thousand places before
    /// they would run into the next grade.
    /// </summary>
    static int Grown(int id, int grade, int level) => id + grade * 1000 + level - 1;
    /// <summary>
    /// Linear, not compound: level 1 gives 1, level 2 gives 1.15, level 3 gives 1.3.
    /// </summary>
    static float Stronger(int level) => 1 + 0.15f * (level - 1);

    /// <summary>
    /// Builds a new group at each use, so no two rows share one argument array.
    /// </summary>
    static PassiveSkillData.ABILITYGROUP Nothing => new() { Ability_Arg = [0, 0, 0, 0] };

    /// <summary>"Lion's Roar" is "lions_roar" in file and sprite names.</summary>
    static string FileName(string name) => name.ToLowerInvariant().Replace("'", "").Replace(' ', '_');

    /// <summary>
    /// The text takes its amounts from Spirits, as AmountSpiritForUpgrade does, so the promise and
    /// the price agree: 5 for level 2 and 10 for level 3. It spells out just these two steps, so a
    /// higher MaxSkillLevel needs a new text as well.
    /// </summary>
    static void AddSpirit(TableBook book, int id, string skill, string atlas) => book.Add(new SpiritItemData
    {
        Index = id, IsSell = true, SellingGold = 300, ItemType = ITEMTYPE.SPIRIT, AtlasName = atlas,
        ResourceName = "spirit_" + FileName(skill), StringIndex = book.Text(id, "Spirit of " + skill,
            book.Korean(skill) + "의 정령", $"Raises {skill}: {Spirits(1)} for level 2, {Spirits(2)} for level 3.",
            $"{book.Korean(skill)}: {Spirits(1)}개면 2레벨, {Spirits(2)}개면 3레벨로 올려요.")
    });

    /// <summary>How many spirits lead from a level to the next.</summary>
    static int Spirits(int level) => 5 * level;

    /// <summary>
    /// Turns one sheet row into a skill row and, unless the shape is NONE, an object row for each
    /// grade and level. Spirit and name text are made once, before the loops, and shared by them
    /// all.
    /// </summary>
    static void AddSpecial(TableBook book, SheetRow row, Dictionary<string, (int Id, bool Self)> effects)
    {
        var who = row.Member<CHARACTERCLASS>("class");
        int number = row.Int("no"), spirit = Ids.Spirit(who, true, number), hits = row.Int("hits");
        string name = row["name"], atlas = "skill_" + HeroTables.Resource(who),
            code = $"{HeroTables.Resource(who)}_{FileName(name)}";
        AddSpirit(book, spirit, name, atlas);
        int text = book.Text(Ids.Active(who, number), name, book.Korean(name), row["English"], row["Korean"]);
        var shape = row.Member<SKILLOBJECTTYPE>("object");
        // Numbers pads the list to five, so Grown, Strikes and BeginsAtOnce can index it without
        // checking its length.
        float[] numbers = Numbers(row);
        // counts down beside the button while the skill lasts
        if (shape is FURY or SHIELD or ICESHIELD or CHANGESTATUS)
            book.Text(Ids.Family(Ids.Active(who, number)), name + " {0}", book.Korean(name) + " {0}");
        for (int grade = 0; grade < charge.Length; grade++)
            for (int level = 1; level <= GlobalConst.MaxSkillLevel; level++)
            {
                int id = Ids.Active(who, number, 0, grade, level);
                // The sheet gives percent. 200 at grade 1 and level 2 becomes 2 * 1.4 * 1.15 =
                // 3.22 times.
                float damage = row.Int("damage") / 100f * charge[grade] * Stronger(level);
                var grown = Grown(shape, numbers, Stronger(level), grade);
                // An empty cell gives id 0 and Self false, which means no effect; a misspelt name
                // stops the build and points to the row.
                var effect = row["effect"] == "" ? default : effects.TryGetValue(row["effect"], out var known) ? known
                    : throw row.Wrong($"there is no effect {row["effect"]}");
                // Only helping effects have rows by grade and level, so only their id is shifted;
                // a harmful one would point to a row that doesn't exist. The tuple is a copy, so
                // the dictionary keeps the plain id for the next round.
                if (effect.Self) effect.Id = Grown(effect.Id, grade, level);
                // Only grade 0 is shown in the UI; the charged grades are rows of the same skill.
                // In the gold price number / 4 is a whole division: skills 1 to 3 pay the base, 4
                // to 7 twice that, so number 5 at level 2 costs 12000. The first info line shows
                // armour for ICESHIELD, else the helping effect's strength, else the damage.
                var skill = new ActiveSkillData
                {
                    Index = id, StringIndex = text, DisplayUI = grade == 0,
                    SkillType = SKILLTYPE.SPECIAL, CharacterClass = who,
                    RangeType = IsFar(shape) ? RANGETYPE.RANGE : RANGETYPE.MELEE, UpgradeLevel = level,
                    UpgradeMaxLv = GlobalConst.MaxSkillLevel, SpiritIndex = spirit,
                    AmountSpiritForUpgrade = Spirits(level),
                    GoldForUpgrade = 3000 * level * (1 + number / 4), StackAcquire = 1, SkillPriority = 3,
                    Skill_TargetType = TARGETTYPE.ENEMY, NumberOfTarget = 20, CoolTime = row.Int("cool"),
                    Element_Type = row.Member<ELEMENTTYPE>("element"), SelfStatus = [true, false], AtlasName = atlas,
                    ResourceName = "skill_" + FileName(name), CodeName = code,
                    StructENHANCEINFO = [
                        shape == ICESHIELD ? Info((int)ABILITY.INC_ARMOR, $"{grown[1]:0}")
                            : effect.Self ? Gift(book.Data.GetPassiveSkillData(effect.Id)!.StructABILITYGROUP[0])
                            : Info(109101, $"{damage * 100:0}%"),
                        grown[0] > 0 && Lasts(shape) ? Info(109102, $"{grown[0]:0}") : NoInfo, NoInfo,
                        NoInfo, NoInfo]
                };
                if (number <= 15) // the equipment's bonuses of single skills know fifteen
                {
                    // Relies on the ABILITY members standing in threes, damage, critical chance,
                    // critical damage, for one skill after the other: skill 1 starts at
                    // INC_SKILLDMGRATE1, skill 2 three members later. Reordering that enum would
                    // silently give bonuses to the wrong skills.
                    skill.SkillDmgRateAbility = ABILITY.INC_SKILLDMGRATE1 + (number - 1) * 3;
                    skill.CriticalHitChanceAbility = skill.SkillDmgRateAbility + 1;
                    skill.CriticalDamageAbility = skill.SkillDmgRateAbility + 2;
                }
                // Effect and target must be set before AddObject, which copies the effect to the
                // object and takes the skill's own blows away when the target is SELF.
                skill.PassiveSkill_Index = effect.Id;
                if (effect.Self) skill.Skill_TargetType = TARGETTYPE.SELF;
                // The object's id is the skill's plus 200,000,000, the same offset as for
                // monsters. AddObject still changes the skill, so it comes before the skill is
                // added.
                AddObject(book, skill, shape, grown, hits, damage, id + 200_000_000, code);
                book.Add(skill);
            }
    }

    /// <summary>What an object does besides its damage grows too: help is stronger by level and
    /// lasts longer by charge.</summary>
    static float[] Grown(SKILLOBJECTTYPE shape, float[] numbers, float stronger, int grade) => shape switch
    {
        FURY or CHANGESTATUS => [MathF.Round(numbers[0] * longer[grade], 1), .. numbers[1..]],
        ICESHIELD => [numbers[0] * longer[grade], MathF.Round(numbers[1] * stronger), .. numbers[2..]],
        SHIELD => [.. numbers[..2], MathF.Round(numbers[2] * stronger * charge[grade], 2), .. numbers[3..]],
        _ => numbers
    };

    static ActiveSkillData.ENHANCEINFO Info(int text, string value) =>
        new() { EnhanceInfoStringIndex = text, EnhanceInfoValue = value };
    /// <summary>
    /// Shows the first argument as a share: 0.2 becomes "20%".
    /// </summary>
    static ActiveSkillData.ENHANCEINFO Gift(PassiveSkillData.ABILITYGROUP ability) =>
        Info((int)ability.Ability_Type, $"{ability.Ability_Arg[0] * 100:0}%");
    static ActiveSkillData.ENHANCEINFO NoInfo => Info(0, "");
    /// <summary>
    /// Blank entries are dropped, so an empty cell gives an empty array. The invariant culture
    /// keeps "1.4" the same number on a machine that writes decimals with a comma.
    /// </summary>
    public static float[] Floats(string list) =>
        [.. list.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(n => float.Parse(n, CultureInfo.InvariantCulture))];
    /// <summary>A class's number in a cell that has one for all, or one for each.</summary>
    public static float Own(string cell, CHARACTERCLASS who) =>
        Floats(cell) is { Length: > 1 } each ? each[who - CHARACTERCLASS.LAMBAST] : Floats(cell)[0];
    /// <summary>
    /// Fills up with zeros to five, so an empty cell becomes five zeros. A sixth number would ask
    /// for an array of negative length and throw.
    /// </summary>
    static float[] Numbers(SheetRow row) =>
        Floats(row["numbers"]) is var numbers ? [.. numbers, .. new float[5 - numbers.Length]] : [];
    /// <summary>
    /// Decides between RANGE and MELEE for heroes and monsters alike; the object takes over the
    /// skill's answer. A shape that isn't listed, NONE included, is MELEE.
    /// </summary>
    static bool IsFar(SKILLOBJECTTYPE shape) =>
        shape is BULLETPROJECTILE or DEFAULTPROJECTILE or GUIDEDPROJECTILE or CANNONADE or DARKQUELM or CHAINLIGHTNING
            or DROPDELAYEDBOMB or DELAYEDRANGE;
    /// <summary>
    /// For these shapes the first number is shown to the player as a duration, so a new shape
    /// belongs here only if its first number is one.
    /// </summary>
    static bool Lasts(SKILLOBJECTTYPE shape) => shape is FURY or SHIELD or ICESHIELD or CHANGESTATUS or POISONEFFECT;

    /// <summary>How often an object strikes one victim; 0 when it only helps its owner.</summary>
    static float Strikes(SKILLOBJECTTYPE shape, float[] numbers, bool monster) => shape switch
    {
        FURY or ICESHIELD or CHANGESTATUS or SUMMON or FREEZINGAREA => 0,
        BULLETPROJECTILE or DEFAULTPROJECTILE => numbers[0] * Math.Max(1, numbers[4]),
        DARKQUELM => numbers[0],
        CHAINLIGHTNING => numbers[0],
        POISONEFFECT => numbers[0] / numbers[1],
        SHIELD => numbers[0] / numbers[1] + 2, // and what is left of it bursts
        DAMAGEZONE or MOONSLASH => 8,
        DELAYEDRANGE => monster ? 2 : 4,
        CANNONADE when !monster => 9,
        DROPDELAYEDBOMB when !monster => 1, // they fall in a ring
        CANNONADE or DROPDELAYEDBOMB => 3,
        _ => 1
    };

    /// <summary>
    /// For these shapes AddObject turns the target to SELF and leaves the skill no blows of its
    /// own. SHIELD is the one among them that still strikes, so its whole damage goes out through
    /// the object.
    /// </summary>
    static bool IsOnOwner(SKILLOBJECTTYPE shape) => shape is FURY or ICESHIELD or CHANGESTATUS or SHIELD;
    /// <summary>It carries or wraps its owner, so it begins with the cast and not with a blow.
    /// Monsters draw breath before they charge.</summary>
    static bool BeginsAtOnce(SKILLOBJECTTYPE shape, float[] numbers, bool monster) =>
        IsOnOwner(shape)
            || !monster && (shape is SHIELDRUSH or RUSH or MOONSLASH || shape == DAMAGEZONE && numbers[1] > 0);

    /// <summary>Shares the damage between the skill's own blows and its object, and writes the object's row.</summary>
    static void AddObject(TableBook book, ActiveSkillData skill, SKILLOBJECTTYPE shape, float[] numbers, int hits,
        float damage, int id, string code)
    {
        // Must be read before the next step overwrites FRIEND with SELF; the object's target and
        // the last step still need to know it.
        bool helps = skill.Skill_TargetType == TARGETTYPE.FRIEND;
        // who helps himself or others strikes nobody, himself least of all
        if (helps || IsOnOwner(shape)) skill.Skill_TargetType = TARGETTYPE.SELF;
        bool onSelf = skill.Skill_TargetType == TARGETTYPE.SELF;
        bool monster = skill.CharacterClass == CHARACTERCLASS.NPC;
        // 0 here means that the object does no damage. For a shape such as SUMMON the skill's own
        // blows then keep all of it.
        float strikes = shape == NONE ? 0 : Strikes(shape, numbers, monster);
        // what a monster sends out does all the harm, so that nothing hurts before it arrives;
        // a hero's run strikes ahead of him too, because his body alone would pass between his foes
        float own = onSelf || shape is LEAP or MOONSLASH or SHIELDRUSH
            || monster && shape != NONE || hits == 0 ? 0
            : shape == RUSH ? 0.7f : strikes == 0 || shape == CHAINLIGHTNING ? 1 : 0.3f;
        // The object gets what the blows leave, except for CHAINLIGHTNING, where a hero's blow and
        // the bolt each do the full damage. With damage 2 and 3 hits, a hero's RUSH gives 2 * 0.7
        // / 3 = 0.467 to each blow and 0.6 to the object.
        float sent = shape == CHAINLIGHTNING ? 1 : 1 - own;
        for (int hit = 0; hit < hits; hit++) skill.SkillDmgRate[hit] = MathF.Round(damage * own / hits, 3);
        // Basic moves and plain monster blows end here: no object is written, and a monster's
        // effect stays on the skill itself.
        if (shape == NONE) return;
        // The count of missiles comes from the first number and replaces the 20 that the callers
        // set.
        if (shape == GUIDEDPROJECTILE) skill.NumberOfTarget = (int)numbers[0]; // one flies at each target
        // bolts leap from the one who is struck to all others
        if (shape is DARKQUELM or SUMMON or CHAINLIGHTNING) skill.NumberOfTarget = 1;
        if (shape == CHANGESTATUS) skill.SelfStatus = [false, false]; // it doesn't work on those whom nothing shakes
        (skill.SkillObjectIndex, skill.SkillObjectStartType) = (id,
            onSelf && !monster || BeginsAtOnce(shape, numbers, monster) ? ATTACKSTARTTYPE.ATTACKSTART
                : ATTACKSTARTTYPE.ATTACKEVENT);
        // The rate is for a single strike, so that all strikes together give the object's share. A
        // hero's POISONEFFECT with numbers 6 and 2 strikes 3 times; of damage 3 the object has
        // 0.7, which is 2.1, or 0.7 a strike. SHIELD looks for enemies, though it surrounds its
        // owner.
        book.Add(new SkillObjectData
        {
            Index = id, SkillObjectType = shape, RangeType = skill.RangeType,
            SkillObjectTargetType = helps ? TARGETTYPE.FRIEND : shape is FURY or ICESHIELD or CHANGESTATUS
                ? TARGETTYPE.SELF : TARGETTYPE.ENEMY,
            NumberOfTarget = shape is FURY or ICESHIELD or CHANGESTATUS ? 1 : 20, SkillObject_Arg = numbers,
            SkillObjectDmgRate = strikes > 0 ? MathF.Round(damage * sent / strikes, 3) : 0,
            Element_Type = skill.Element_Type,
            PassiveSkill_Index = skill.PassiveSkill_Index, CodeName = code
        });
        // Has to follow the object's row, which has just copied this index. Left on both, the
        // effect would belong to the blow as well as to what it sends out.
        if (monster && !helps) skill.PassiveSkill_Index = 0; // that comes with the harm
    }

    /// <summary>
    /// Passives have levels but no charge grades and send out nothing, so one loop is enough and
    /// AddObject isn't needed.
    /// </summary>
    static void AddPassive(TableBook book, SheetRow row)
    {
        var who = row.Member<CHARACTERCLASS>("class");
        int number = row.Int("no"), spirit = Ids.Spirit(who, false, number);
        string name = row["name"], atlas = "skill_" + HeroTables.Resource(who);
        AddSpirit(book, spirit, name, atlas);
        int text = book.Text(Ids.Passive(who, number), name, book.Korean(name), row["English"], row["Korean"]);
        // Grows by a fixed step: value 0.1 and growth 0.05 make 0.2 at level 3. The arguments
        // stand in the order that AddEffect uses, value, seconds, chance, interval, so this is a
        // chance of 1 with no duration. The price rises with every second number, as number / 2 is
        // a whole division.
        for (int level = 1; level <= GlobalConst.MaxSkillLevel; level++)
            book.Add(new PassiveSkillData
            {
                Index = Ids.Passive(who, number, level), StringIndex = text, DisplayUI = true,
                SkillType = SKILLTYPE.SUPPORT, CharacterClass = who, UpgradeLevel = level,
                UpgradeMaxLv = GlobalConst.MaxSkillLevel, SpiritIndex = spirit, AmountSpiritForUpgrade = Spirits(level),
                GoldForUpgrade = 3000 * level * (1 + number / 2),
                StructABILITYGROUP = [new() { Ability_Type = row.Member<ABILITY>("ability"),
                    Ability_Arg = [row.Number("value") + row.Number("growth") * (level - 1), 0, 1, 0] }, Nothing],
                AtlasName = atlas, ResourceName = "skill_" + FileName(name),
                CodeName = $"{HeroTables.Resource(who)}_{FileName(name)}"
            });
    }

    /// <summary>The moves behind attack button, stick and swipes; every class has them all.</summary>
    static void AddMove(TableBook book, SheetRow row, CHARACTERCLASS who)
    {
        int number = row.Int("no"), variant = row.Int("variant");
        // The cells "next" and "fury" pack a move into one number, the last digit being the
        // variant: 21 is move 2, variant 1. 0 means there is none, and a variant above 9 can't be
        // written.
        var skill = new ActiveSkillData
        {
            Index = Ids.Active(who, number, variant), SkillType = row.Member<SKILLTYPE>("type"),
            CharacterClass = who, RangeType = RANGETYPE.MELEE, UpgradeLevel = 1, UpgradeMaxLv = 1,
            StackAcquire = EnergyOfBlow, SkillPriority = row.Int("priority"), Skill_TargetType = TARGETTYPE.ENEMY,
            NumberOfTarget = 20, CoolTime = row.Number("cool"), Arg = row.Number("gap"),
            NextSkill_Index = row.Int("next") is var next and not 0 ? Ids.Active(who, next / 10, next % 10) : 0,
            AlternativeSkillInFury = row.Int("fury") is var fury and not 0 ? Ids.Active(who, fury / 10, fury % 10) : 0,
            CodeName = $"{HeroTables.Resource(who)}_{row["name"]}"
        };
        // Sets both flags; a move with any other word keeps the defaults of SelfStatus.
        if (row["self"] == "unseen") skill.SelfStatus = [true, true];
        // Hits and damage may differ by class, so Own picks them. With NONE there is no object,
        // and the id 0 and the empty name are never used.
        AddObject(book, skill, NONE, [], (int)Own(row["hits"], who), Own(row["damage"], who) / 100, 0, "");
        book.Add(skill);
    }

    static void AddMonsterSkill(TableBook book, SheetRow row, Dictionary<string, (int Id, bool Self)> effects)
    {
        int number = row.Int("no"), variant = row.Int("variant");
        var element = row.Member<ELEMENTTYPE>("element");
        // One row becomes one skill if it belongs to a boss or to a number below the roles, is
        // variant 0, or does no damage. Only a role's damaging variants go on to be multiplied by
        // region.
        if (number is < FirstRole or >= FirstBoss || variant == 0 || row.Int("damage") == 0)
        {
            Add(variant, row["name"], element, row["effect"]);
            return;
        }
        // the same move, in each region's own way
        var regions = RoadRegion.Read(book);
        // The region's place replaces the row's variant in the id, and its element and effect
        // replace the row's own. A second damaging variant row with the same role number would
        // therefore get the same ids.
        for (int i = 0; i < regions.Length; i++)
            Add(i + 1, $"{regions[i].Key}_{row["name"]}", regions[i].Element, regions[i].Effect);

        // Effects are taken at their plain id, which is grade 0 and level 1, since monsters'
        // skills don't grow. An unknown name throws from the dictionary.
        void Add(int id, string name, ELEMENTTYPE element, string effect) =>
            AddMonsterSkill(book, row, (id, name, element), effect == "" ? default : effects[effect]);
    }

    static void AddMonsterSkill(TableBook book, SheetRow row,
        (int Variant, string Name, ELEMENTTYPE Element) own, (int Id, bool Self) effect)
    {
        var shape = row.Member<SKILLOBJECTTYPE>("object");
        // A helping effect makes the target FRIEND, not SELF as for heroes; AddObject recognises
        // helpers by that. The priority follows the sheet's variant, not the region's, so a move
        // ranks alike in all regions.
        var skill = new ActiveSkillData
        {
            Index = Ids.Active(CHARACTERCLASS.NPC, row.Int("no"), own.Variant),
            SkillType = SKILLTYPE.BASE, CharacterClass = CHARACTERCLASS.NPC,
            RangeType = IsFar(shape) ? RANGETYPE.RANGE : RANGETYPE.MELEE, UpgradeLevel = 1, UpgradeMaxLv = 1,
            SkillPriority = row.Int("variant") + 1, NumberOfTarget = 20,
            Skill_TargetType = effect.Self ? TARGETTYPE.FRIEND : TARGETTYPE.ENEMY, CoolTime = row.Number("cool"),
            Element_Type = own.Element, PassiveSkill_Index = effect.Id, CodeName = own.Name
        };
        // nothing breaks off what a boss has begun
        if (row.Int("variant") > 1 || row.Int("no") >= FirstBoss) skill.SelfStatus = [true, false];
        int id = skill.Index;
        // The numbers go in as the sheet has them, without the growth by level and charge that
        // hero skills get.
        AddObject(book, skill, shape, Numbers(row),
            row.Int("hits"), row.Int("damage") / 100f, id + 200_000_000, own.Name);
        book.Add(skill);
    }
}
