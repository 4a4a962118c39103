namespace Brightmere.GameData;

/// <summary>
/// The game's design data in memory: the tables, the lookups over them and the texts. Client and server each hold their
/// own. Lookups answer with the first row in table order, null or an empty list; rows are shared,
/// so nobody changes them.
/// </summary>
public sealed partial class DataMgr : Singleton<DataMgr>
{
    public BannedWords BannedWords { get; } = new();

    // numbers of the battle rules, copied from the tuning values at each load
    public float Factor_Armor, Factor_Armor_PvP, Factor_Element, Factor_PvP, Factor_WB, CriticalHitChance_Max,
        CriticalHitChance_Min, CriticalDamage_Min;

    /// <summary>Reads texts and tables, then copies the tuning values that the rules read all the time.
    /// False when a file is missing or damaged.</summary>
    public bool DataLoad()
    {
        int oldFormulas = _formulaDataTable.Count;
        bool texts = LoadStringDataFromResources(null), tables = LoadGameDataFromResources(null);
        if (!tables) GameHost.Info("##[error] Failed to load GameData");
        else _formulaDataTable.RemoveRange(0, oldFormulas);
        CopyTuningValues();
        return texts && tables;
    }

    public bool LoadStringDataFromResources(DefaultDelegate? onFailFunc) => Load("GameData/StringData", onFailFunc);
    public bool LoadGameDataFromResources(DefaultDelegate? onFailFunc)
    {
        bool loaded = Load("GameData/GameData", onFailFunc);
        if (loaded) CopyTuningValues();
        return loaded;
    }

    public void DataLoadBannedWords() => BannedWords.ReadAllFiles();

    bool Load(string path, DefaultDelegate? onFailFunc)
    {
        if (GameHost.ReadContent(path + ".bytes") is { } file) return readGameData(file);
        GameHost.Error("##[Error] AssetLoad Fail : " + path);
        onFailFunc?.Invoke();
        return false;
    }

    /// <summary>Reads the tables of a file. After an error, which is logged, the tables before it are new and those
    /// after it are as they were.</summary>
    public bool readGameData(byte[] fileData)
    {
        try
        {
            DataFile.Read(fileData, Tables);
            return true;
        }
        catch (InvalidDataException e)
        {
            GameHost.Error("The game data can't be read: " + e.Message);
            return false;
        }
    }

    void CopyTuningValues()
    {
        Factor_Armor = (float)GetFormulaValue(FORMULA.FACTOR_ARMOR);
        Factor_Armor_PvP = (float)GetFormulaValue(FORMULA.FACTOR_ARMOR_PVP);
        Factor_Element = (float)GetFormulaValue(FORMULA.FACTOR_ELEMENT);
        Factor_PvP = (float)GetFormulaValue(FORMULA.PVP_FACTOR);
        Factor_WB = (float)GetFormulaValue(FORMULA.WB_FACTOR);
        CriticalHitChance_Max = (float)GetFormulaValue(FORMULA.CRITICALHITCHANCE_MAX);
        CriticalHitChance_Min = (float)GetFormulaValue(FORMULA.CRITICALHITCHANCE_MIN);
        CriticalDamage_Min = (float)GetFormulaValue(FORMULA.CRITICALDAMAGE_MIN);
        GlobalConst.GOLD_MAX = (int)GetFormulaValue(FORMULA.GOLD_MAX);
        GlobalConst.RUBY_MAX = (int)GetFormulaValue(FORMULA.RUBY_MAX);
        GlobalConst.TOPAZ_MAX = (int)GetFormulaValue(FORMULA.TOPAZ_MAX);
        GlobalConst.FRIENDSHIPPOINT_MAX = (int)GetFormulaValue(FORMULA.FRIENDSHIPPOINT_MAX);
        GlobalConst.ACTIONPOINT_MAX = (int)GetFormulaValue(FORMULA.ACTIONPOINT_MAX);
        GlobalConst.EVENT_MONEY_MAX = (int)GetFormulaValue(FORMULA.EVENT_MONEY_MAX);
        GlobalConst.TICKET_CORPSBATTLE_MAX = (int)GetFormulaValue(FORMULA.CORPSBATTLETICKET_AUTORECOVERY_MAX);
        GlobalConst.DURATION_IN_BACKGROUND = (float)GetFormulaValue(FORMULA.DURATION_IN_BACKGROUND);
        GlobalConst.MASK_BUFF = (float)GetFormulaValue(FORMULA.MASK_BUFF);
        GlobalConst.SUB_CHAR_BUFF = (float)GetFormulaValue(FORMULA.SUB_CHAR_BUFF);
        GlobalConst.VIDEO_ADS_VIEW_ADD_RUBY = (int)GetFormulaValue(FORMULA.VIDEO_ADS_VIEW_ADD_RUBY);
        GlobalConst.VIDEO_ADS_VIEW_ADD_GOLD = (int)GetFormulaValue(FORMULA.VIDEO_ADS_VIEW_ADD_GOLD);
    }
}
