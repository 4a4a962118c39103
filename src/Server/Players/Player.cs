namespace Brightmere.Server;

/// <summary>An account with one of its characters: all that it has, and what everybody may do with their own.</summary>
public sealed partial class Player(World world, long account, int character)
{
    public World World => world;
    public DataMgr Data => world.Data;
    public DateTime Now => world.Now;
    public long Account => account;
    public int Character => character;

    public Identity Identity => world.Get<Identity>(account);
    public Purse Purse => world.Get<Purse>(account);
    public Energy Energy => world.Get<Energy>(account);
    public Tally Tally => world.Get<Tally>(account);
    public Bag Bag => world.Get<Bag>(account);
    public Hero Hero => Own<Hero>();
    public Gear Gear => Own<Gear>();
    public Journey Journey => Own<Journey>();
    public Battle Battle => Own<Battle>();

    /// <summary>The owner of a character's sections is the account times this, plus the character.</summary>
    internal const long HeroSections = 10_000;

    /// <summary>A section that each character has for itself.</summary>
    T Own<T>() where T : class, new() =>
        Class == CHARACTERCLASS.NONE ? throw new Refusal(Refusal.NoCharacter)
            : world.Get<T>(account * HeroSections + character);

    public CHARACTERCLASS Class => Data.GetPCData(character)?.CharacterClass ?? CHARACTERCLASS.NONE;
    public int Level => LevelAt(Hero.Experience);

    /// <summary>That of the account's best hero, whoever plays now.</summary>
    public int HighestLevel => Heroes.Max(hero => hero.Level);

    /// <summary>The level of a total of experience. Beyond the table's end it stays at the last level.</summary>
    public int LevelAt(int experience) =>
        Data.GetExpDataLevel(experience) is > 0 and var level ? Math.Min(level, GlobalConst.CharMaxLevel)
            : experience <= 0 ? 1 : GlobalConst.CharMaxLevel;

    /// <summary>The same account with another of its characters.</summary>
    public Player As(int other) => other == character ? this : new(world, account, other);
    /// <summary>The one who fought, as a record names him; in old ones nobody stands.</summary>
    public Player Fought(int other) => other == 0 ? this : As(other);
    /// <summary>All characters of the account, in the order of the classes.</summary>
    public IEnumerable<Player> Heroes => Data._pcDataTable.Select(row => As(row.Index));

    /// <summary>How far the VIP rank extends something; without such a privilege the rules' own value.</summary>
    public int Privilege(VIPREWARD kind, int otherwise)
    {
        int rank = VipRank;
        foreach (var row in Data._vipDataTable)
            if (row.Index <= rank)
                foreach (var grant in row.StructREWARDGROUP)
                    if (grant.Reward_Type == kind) otherwise = grant.Reward_Amount;
        return otherwise;
    }

    public int VipRank
    {
        get
        {
            int experience = Purse.VipExperience;
            return Data._vipDataTable.FindLast(row => row.Accumulate_VIPEXP <= experience)?.Index ?? 0;
        }
    }

    int Value(FORMULA formula) => (int)Data.GetFormulaValue(formula);

    /// <summary>Makes the three heroes of a new account, each with what its class begins with.</summary>
    public void Begin()
    {
        var first = Data._pcDataTable.FirstOrDefault();
        (Purse.Gold, Purse.Ruby) = (first?.StartGold ?? 0, first?.StartRuby ?? 0);
        Energy.Stamina = new() { Count = first?.StartActionPoint ?? 0, Since = Now };
        Identity.Badge = Data._faceDataTable.Where(face => face.Category == FACECATEGORY.FRAME)
            .Select(face => face.Index).DefaultIfEmpty().Min();
        foreach (var hero in Heroes) hero.BeginHero();
    }

    /// <summary>Gives an account that has lost a record what its heroes can't do without.</summary>
    internal void Mend()
    {
        var bag = Bag;
        // no new piece gets the number of one that is there
        foreach (var stack in bag.Stacks) bag.LastIndex = Math.Max(bag.LastIndex, stack.mIdx);
        foreach (var hero in Heroes)
            foreach (var piece in hero.Gear.Pieces) bag.LastIndex = Math.Max(bag.LastIndex, piece.mIdx);
        foreach (var hero in Heroes)
        {
            var (gear, presets) = (hero.Gear, hero.Hero.Presets);
            if (presets.Count == 0) hero.BeginHero();
            foreach (long worn in presets.SelectMany(preset => preset.mEquipItem).ToList())
                if (gear.Find(worn) is null) hero.Hero.TakeOff(worn);
            if (gear.Pieces.Count == 0) hero.Dress(hero.Hero.Worn);
            hero.Journey.Open(Data.GetPCData(hero.Character)!.StartSpotIndex);
        }
    }

    void BeginHero()
    {
        var row = Data.GetPCData(character)!;
        var hero = Hero;
        var preset = new PresetInfo();
        hero.Presets.Add(preset);
        foreach (int skill in row.DefaultActiveSkillIndex.Concat(row.DefaultPassiveSkill_Index))
            if (skill != 0) hero.Skills.Add(skill);
        preset.mActiveSkillID[0] = row.DefaultActiveSkillIndex[0];
        if (OpensSecondSkill) preset.mActiveSkillID[1] = row.DefaultActiveSkillIndex[1];
        row.DefaultPassiveSkill_Index.CopyTo(preset.mPassiveSkillID, 0);
        Dress(preset);
        if (Data._costumeDataTable.Find(costume =>
            costume.Limit_CharacterClass == row.CharacterClass && costume.Type == COSTUMETYPE.NORMAL
            && costume.StructPRICEGROUP[0].Currency == CURRENCY.NONE) is { } own)
        {
            hero.Costumes.Add(own.Index);
            hero.Costume = preset.mCostumeID = own.Index;
            preset.mCostumeVisable = 1;
        }
        Journey.Open(row.StartSpotIndex);
    }

    /// <summary>Puts on what the class begins with.</summary>
    void Dress(PresetInfo preset)
    {
        foreach (var worn in Data.GetPCData(character)!.StructDEFAULTEQUIP)
            if (Data.GetEquipItemData(worn.DefaultEquipIndex) is { } piece)
                preset.mEquipItem[(int)piece.MinorParts] = Forge(piece).mIdx;
    }

    /// <summary>The second place for an active skill comes with a level.</summary>
    public bool OpensSecondSkill => Level >= Value(FORMULA.OPEN_ACTIVESKILLSLOT2ND);
    public int PresetCount => Math.Max(1, Privilege(VIPREWARD.PRESET_NUMBEROFPRESET, 1));

    /// <summary>A preset by its number; the ones that a VIP rank has opened appear when they are first used.</summary>
    public PresetInfo Preset(byte number, int refusal)
    {
        var presets = Hero.Presets;
        if (number >= PresetCount) throw new Refusal(refusal);
        while (presets.Count <= number)
            presets.Add(new()
            {
                mPresetID = (byte)presets.Count, mMaskID = Hero.Mask, mCostumeID = Hero.Costume,
                mCostumeVisable = (byte)(Hero.HidesCostume ? 0 : 1)
            });
        return presets[number];
    }
}
