namespace Brightmere.GameData;

/// <summary>The fixed limits of the game and those that the tuning values set when the data is loaded.</summary>
public static class GlobalConst
{
    public const int VIPMaxLevel = 13, CharMaxLevel = 50, MaxStarGrade = 7, MaxSkillLevel = 3;
    /// <summary>What everybody gets who came to a warband, for each rank above none.</summary>
    public const int TopazPerWarbandRank = 5;
    /// <summary>Asks for the places of the world boss's last day; 0 is today.</summary>
    public const byte YesterdaysRanking = 1;
    public const int matDrillingToolID = 602011000;
    /// <summary>Where a player without an active character is.</summary>
    public const int LeradSpotID = 1301010000;
    public const string AppID = "com.brightmere.game";
    public const string PathResourcePatch = "Content/Resources/", PathPatchContentPacks = "../../PatchContentPacks/",
        ContentPackListName = "ContentPackList.json";
    public const string BaseAtlasPath = "UI/atlas/";

    // the most that a player can hold
    public static int GOLD_MAX, RUBY_MAX, TOPAZ_MAX, FRIENDSHIPPOINT_MAX, TICKET_CORPSBATTLE_MAX,
        ACTIONPOINT_MAX, EVENT_MONEY_MAX;
    public static float DURATION_IN_BACKGROUND = 60;
    /// <summary>How much the abilities of worn masks count.</summary>
    public static float MASK_BUFF = 1;
    /// <summary>The share of the other characters' strength that the active one gains.</summary>
    public static float SUB_CHAR_BUFF = 0.1f;
    public static int VIDEO_ADS_VIEW_ADD_RUBY = 5, VIDEO_ADS_VIEW_ADD_GOLD = 1000;
    public static string PatchURL = "Patch/dev/";

    /// <summary>Where downloaded files lie: the folder chosen first, as long as it exists.</summary>
    public static string DataFolderPath
    {
        get
        {
            string stored = GameHost.GetPreference("dataFolderPath", "");
            if (stored != "" && (stored == GameHost.WritableFolder || Directory.Exists(stored))) return stored;
            Text.DebugStr("##[Info] local dataFolderPath is empty ... save new dataFolderPath to local : ",
                GameHost.WritableFolder);
            GameHost.SetPreference("dataFolderPath", GameHost.WritableFolder);
            return GameHost.WritableFolder;
        }
    }
}
