namespace Brightmere.GameData;

/// <summary>The shared rules that read meaning out of ids, levels and the status word.</summary>
public static class GlobalFunction
{
    public static ITEMTYPE GetItemType(int itemID) => (ITEMTYPE)(itemID / 100000000);
    public static int GetItemStarLevel(int index) => Ids.Grade(index);
    public static int GetChangedItemStarLevel(int itemID, int starLevel) =>
        Ids.WithGrade(itemID, starLevel);
    public static int GetChangedItemEnhanceLevel(int itemID, int enhanceLevel) =>
        Ids.WithLevel(itemID, enhanceLevel);
    public static int GetSkillLevel(int index) => Ids.Level(index);
    public static int GetSkillStack(int index) => Ids.Grade(index);

    /// <summary>The lowest star grade among worn items, at most 7; 0 when nothing is worn.</summary>
    public static int CalcMinStarGrade(int[] equipItemIDlist) =>
        equipItemIDlist.Length == 0 ? 0 : Math.Min(GlobalConst.MaxStarGrade, equipItemIDlist.Min(GetItemStarLevel));

    public static bool IsCanEquipmentEnhance(int equippedItemID, int upgradeMaxLv) =>
        Ids.Level(equippedItemID) < upgradeMaxLv;
    public static bool IsCanEquipmentUpgrade(int equippedItemID, int upgradeMaxLv, int overMaxLv) =>
        Ids.Level(equippedItemID) >= upgradeMaxLv && GetItemStarLevel(equippedItemID) < overMaxLv;
    public static bool IsCanEqupmentTranscendence(int equippedItemID, int upgradeMaxLv, int overMaxLv) =>
        IsCanEquipmentUpgrade(equippedItemID, upgradeMaxLv, overMaxLv);

    /// <summary>The experience that an enhancement level of a star grade takes.
    /// The server passes its own data.</summary>
    public static int GetItemEnhanceExpPerStarGrade(int starGrade, DataMgr? data = null) =>
        (int)(data ?? DataMgr.Inst).GetFormulaValue(starGrade is >= 1 and <= 7 ? FORMULA.EXPPER_LV_1 + starGrade - 1
            : FORMULA.EXPPER_LV_1);
    public static int GetItemEnhanceLevel(int starGrade, int exp, DataMgr? data = null) =>
        exp < 1 ? 1 : exp / Math.Max(1, GetItemEnhanceExpPerStarGrade(starGrade, data)) + 1;
    /// <summary>The total experience at which a level begins.</summary>
    public static int GetItemEnhanceExpByLevel(int starGrade, int level, DataMgr? data = null) =>
        GetItemEnhanceExpPerStarGrade(starGrade, data) * (level - 1);

    const int Flags = 0xFF0000;

    /// <summary>The four bits of the word that a state shares with its likes.</summary>
    static int FieldOf(STATUS value)
    {
        for (int field = 0xF000; field != 0; field >>= 4) if (((int)value & field) != 0) return field;
        return 0;
    }

    /// <summary>Adds a flag, or puts a state in the place of the one that it excludes.</summary>
    public static void SetStatus(ref STATUS status, STATUS value)
    {
        if (((int)value & Flags) == 0 && FieldOf(value) is not 0 and var field)
            status = (STATUS)((int)status & 0xFFFFFF & ~field);
        status |= value;
    }

    /// <summary>Takes a state away; a character without an action is idle.</summary>
    public static void RemoveStatus(ref STATUS status, STATUS value)
    {
        status &= ~value;
        if (((int)value & 0xF0) != 0) status |= STATUS.IDLE;
    }

    public static bool IsStatus(STATUS status, STATUS value) =>
        ((int)value & Flags) != 0 ? (status & value) == value
            : FieldOf(value) is not 0 and var field && ((int)status & field) == (int)value;

    /// <summary>Pushed, pulled, in the air, down, falling, rolling, thrown or rushing.</summary>
    public static bool IsInCCStatus(STATUS status) => ((int)status & 0x80) != 0;

    /// <summary>The number under which the player's own other characters join a search.</summary>
    public static long GetMyUserIndexBySecondClass(CHARACTERCLASS charClass) =>
        charClass is CHARACTERCLASS.LAMBAST or CHARACTERCLASS.PHAEDRA or CHARACTERCLASS.REAPER
            ? (int)charClass + 99 : 0;
    public static CHARACTERCLASS GetMyClassBySecondUserIndex(long idx) =>
        idx is >= 101 and <= 103 ? (CHARACTERCLASS)(idx - 99) : CHARACTERCLASS.NONE;

    public static string MakeSkinResourcePath(CHARACTERCLASS charClass) => charClass switch
    {
        CHARACTERCLASS.LAMBAST => "Player/lambast",
        CHARACTERCLASS.PHAEDRA => "Player/phaedra",
        CHARACTERCLASS.REAPER => "Player/reaper",
        _ => "Monster"
    };

    public static string SpriteNameByStageCombo(STAGECOMBO stageCombo) => stageCombo switch
    {
        STAGECOMBO.GOOD => "c_good",
        STAGECOMBO.GREAT => "c_great",
        STAGECOMBO.AMAZING => "c_amazing",
        STAGECOMBO.PERFECT => "c_perfect",
        _ => ""
    };

    public static string ISO639_1_by_device_lang(DeviceLanguage lang) => CodesOf(lang).Code;
    public static string ISO639_2_by_device_lang(DeviceLanguage lang) => CodesOf(lang).LongCode;
    public static string ISO3166_1_by_device_lang(DeviceLanguage lang) => CodesOf(lang).Country;
    static GameLanguage CodesOf(DeviceLanguage lang) =>
        GameLanguage.Of(lang) ?? GameLanguage.Of(DeviceLanguage.Korean)!;

    public static bool GetPrefsBool(string? key, bool defaultValue) =>
        !string.IsNullOrEmpty(key) && GameHost.GetInt(key, defaultValue ? 1 : 0) != 0;
    public static void SetPrefsBool(string? key, bool value)
    {
        if (!string.IsNullOrEmpty(key)) GameHost.SetInt(key, value ? 1 : 0);
    }

    public static string GetVersionString() => "Ver " + GameHost.Version;
    public static string GetMacAddress() => "";

    /// <summary>The first part of a path that contains the extension; empty when none does.</summary>
    public static string GetFilePathToFileName(string filePath, string extension) =>
        filePath.Split('/').FirstOrDefault(part => part.Contains(extension)) ?? "";
}
