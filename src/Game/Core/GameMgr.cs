using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>
/// Lives from the game's start to its end: it holds the player's model, the device's settings and what a battle must
/// know of how it was entered. Each mode sets its own fields before its battle; nothing resets them.
/// </summary>
public sealed class GameMgr : ImmortalComponentSingleton<GameMgr>
{
    /// <summary>The game is up, and keys and pauses mean something.</summary>
    public static bool IsExist;

    static GameMgr() => GameLoop.Resetting += () => IsExist = false;

    public UserInfo UserInfo = new();
    public GameSetting GameSetting = null!;

    /// <summary>The kind of the battle that is being entered or fought.</summary>
    public STAGE_TYPE StageType { get => Mode.Type; set => Mode = StageMode.Of(value); }
    public StageMode Mode { get; private set; } = StageMode.Of(STAGE_TYPE.Normal);
    /// <summary>The server's key for the running battle, which its result must carry.</summary>
    public string BattleSesssionKey = "";
    /// <summary>The quest for which the stage is played.</summary>
    public int QuestID;
    /// <summary>What the field map shows at its next entry: the packs that a new level announces, and advice.</summary>
    public bool ShowShopBeginnerPopUp => !IsRepeatBattle && UIBadgeMgr.Inst.HasNewPack(FORMULA.GROWTHPACK_ALARM);
    public bool ShowShopBeginnerPopUp2 => !IsRepeatBattle && UIBadgeMgr.Inst.HasNewPack(FORMULA.GROWTHPACK_2_ALARM);
    public bool IsShowInspectByStageFailed;
    /// <summary>In the lost battle the hero fought by himself, with the switch for special skills off.</summary>
    public bool LostWithoutSkills;
    /// <summary>The price of the next revival, and how many there are.</summary>
    public int SpecialStageNextContinueNeedRuby, SpecialStageRevivalCount;
    public int DailyDungeonGameStartLevel;
    /// <summary>What the monsters of the stage carry.</summary>
    public List<DropItemInfo> ListDropItemInfo = [];
    public int CorpsBattleIndex;
    public long CorpsBattleServerIdx;
    /// <summary>The raiders who were left when the battle began.</summary>
    public int CorpsBattleLeft;
    public List<CorpBattleUser> CorpsBattleUserList = [];
    public long PlunderIdx, MineIdx;
    /// <summary>The opponent of an arena battle: a player's loadout, or a made-up one.</summary>
    public bool IsPVPEnemyBOT;
    /// <summary>The points that a lost duel in the arena takes.</summary>
    public int PVPStake;
    public OtherUserPresetInfo? PVPEnemyCharInfo;
    public PVPBOTInfo? PVPBotCharInfo;
    public int WorldBossID, WorldBossMyRank;
    public long WorldBossFullHP, WorldBossHP;
    /// <summary>The thanks for striking a world boss, and for his end. They wait until the player has read them, also
    /// through a restart.</summary>
    public bool IsWorldBossFirstJoinReward { get => Waits("BossThanks"); set => SetWaits("BossThanks", value); }
    public bool IsWorldBossWinGift { get => Waits("BossEnd"); set => SetWaits("BossEnd", value); }
    static bool Waits(string news) => PrefsMgr.Inst.getPrefsBool(PrefsMgr.Inst.getUserName(news), false);
    static void SetWaits(string news, bool waits) => PrefsMgr.Inst.setPrefsBool(PrefsMgr.Inst.getUserName(news), waits);
    public bool IsRepeatBattle;

    double _nativeActivityElapseTime;

    /// <summary>Equipment that came in since the player was last offered to wear it.</summary>
    public IReadOnlyList<long> AcquiredNewEquipItemList => UIBadgeMgr.Inst.UnofferedItemIdx;
    public void AddAquiredNewEquipItem(long itemIdx) => UIBadgeMgr.Inst.AddUnofferedItemIdx(itemIdx);
    public void ClearAquiredNewEquipItemList() => UIBadgeMgr.Inst.ClearUnofferedItemIdx();

    public bool IsStageOfPVP() => StageType is STAGE_TYPE.PVP_PERSONAL or STAGE_TYPE.PVP_PLUNDER;
    public bool IsStageOfCorps() => Mode is WarbandMode or WarbandBossMode;

    protected override void InitOnCreate() => GameSetting = new();
    protected override void OnStart() => StartRoutine(BringUp());

    IEnumerator<Wait> BringUp()
    {
        Log.Info("##[info] GameMgr - Start !!!");
        GameUIMgr.Inst.UpdateRootParent();
        _ = AudioMgr.Inst;
        yield return Wait.Frame;
        IsExist = _initialized = true;
    }

    /// <summary>Runs a routine that goes on when the scene changes.</summary>
    public Routine? GMStartRoutine(IEnumerator<Wait> routine) => StartRoutine(routine);

    public static IEnumerator<Wait> RunWaitForRealSeconds(float time)
    {
        for (double end = Clock.RealTime + time; Clock.RealTime < end;) yield return Wait.Frame;
    }

    /// <summary>A shortcut of the device's home screen: 1 opens the field map, 2 the inventory, 3 the masks.</summary>
    public void GotoFromQuickAction(string MSG)
    {
        if (GameUIMgr.Inst.IsTutorialing() || !UserInfo.IsLobby()) return;
        if (MSG == "1") LobbyMgr.Inst.ShowFieldMap();
        else if (MSG == "2") LobbyMgr.Inst.Enter(nameof(UIPopupInventory), []);
        else if (MSG == "3") LobbyMgr.Inst.Enter(nameof(UIPopupMask), []);
    }

    public void LogFromNativeActivity(string action)
    {
        Log.Info($"##[Info] {nameof(LogFromNativeActivity)} : {action} "
            + $"[{DateTime.Now}({Clock.RealTime - _nativeActivityElapseTime})]");
        _nativeActivityElapseTime = Clock.RealTime;
    }

    /// <summary>Somebody has signed in: of who played before nothing is left, but the chat if he is the same.</summary>
    internal void Welcome(string vid)
    {
        if (UserInfo.MyVID != vid)
        {
            IsShowInspectByStageFailed = false;
            GameUIMgr.Inst.ForgetChat();
        }
        UserInfo = new() { MyVID = vid, MySpace = MYSPACE.Title };
    }

    /// <summary>Back to the first scene, with nobody signed in.</summary>
    public void RestartGame(bool isLoadingTip)
    {
        Clock.Scale = 1;
        GameUIMgr.Inst.ClearUITutorial();
        GameUIMgr.Inst.HideAllOpenedUI();
        AudioMgr.Inst.BGMStop();
        if (Scenes.FindFirst<StageMgr>() is { } stage) stage.Finished();
        UserInfo = new();
        Loading.Inst.LoadScene("Start", true, false, OPERATIONPOINT.Max, 0);
    }
}

/// <summary>An opponent that the game makes up.</summary>
public sealed class PVPBOTInfo
{
    public string Nickname = "";
    public CHARACTERCLASS CharClass;
    public int Level, MaskIndex, SpecialSkillIndex;
}
