using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Leads a stage from its first scene to its result: who fights, what is counted,
/// and what the next scene takes over.</summary>
public sealed partial class StageMgr : ImmortalComponentSingleton<StageMgr>
{
    const float LongestSearch = 2;

    /// <summary>The scene's rooms stand.</summary>
    public bool IsReady;
    /// <summary>Told the number of the room that comes next when one is cleared.</summary>
    public DelegateInt? UISetCurrRoom;
    /// <summary>What the player's character takes into the stage's next scene.</summary>
    public Dictionary<int, int>? GamePlayerEnergyTable;
    public float GamePlayerHP;
    public Dictionary<int, RestoreCoolStartTimeData>? GamePlayerSkillCoolStartTimeTable;
    /// <summary>Seconds of game time that the fight has taken.</summary>
    public float TotalClearTimeOfStage;
    public int RevivalCount;
    /// <summary>1 when the stage's goals of combos are reached.</summary>
    public byte StageComboClear;
    public int StageComboMaxCount;
    /// <summary>The camera moves of all kinds of battles.</summary>
    public MainCameraActionCollection? MainCameraActionInfo;

    StageRoomMgr? _stageRoomMgr;
    readonly MonsterMgr _monsterMgr = new();
    readonly List<PC> _allyPCList = [], _enemyPCList = [];
    bool _isAutoBattleOn, _isAutoSkillOn;
    int _totalRoomCount, _currRoomIndex, _currStageIndex, _roomsOfEarlierScenes, _gainedExp, _monsterKillCount,
        _maxMultiKillCount, _maxComboCount;

    /// <summary>The rooms of the current scene; null in one without any.</summary>
    public StageRoomMgr? StageRoomMgr => _stageRoomMgr != null ? _stageRoomMgr : null;
    public MonsterMgr MonsterMgr => _monsterMgr;
    /// <summary>The player's side, his own character first.</summary>
    public List<PC> AllyPCList => _allyPCList;
    /// <summary>The opponents in an arena.</summary>
    public List<PC> EnemyPCList => _enemyPCList;
    public int TotalRoomCount => _totalRoomCount;
    /// <summary>The current room, counted over all scenes of the stage.</summary>
    public int CurrRoomIndex => _currRoomIndex;
    /// <summary>The current scene of the stage.</summary>
    public int CurrStageIndex => _currStageIndex;
    public int TotalExp => _gainedExp;
    public int TotalMonsterKillCount { get => _monsterKillCount; set => _monsterKillCount = value; }
    public int MaxMultiKillCount => _maxMultiKillCount;
    public int MaxComboCount => _maxComboCount;
    public long TotalDamageToWorldBoss { get; set; }

    public bool IsAutoBattleOn
    {
        get => _isAutoBattleOn;
        set
        {
            _isAutoBattleOn = value;
            if (value) Device.Current.KeepAwake(true); else GameMgr.Inst.GameSetting.SleepTimeout();
        }
    }

    public bool IsAutoSkillOn { get => _isAutoSkillOn; set => _isAutoSkillOn = value; }

    /// <summary>The clear time that the server is told: whole milliseconds.</summary>
    public int GetClearTimeForNetModule() => (int)(TotalClearTimeOfStage * 1000);
    public void MultiKillCount(int count) => _maxMultiKillCount = Math.Max(_maxMultiKillCount, count);
    public void ComboCount(int count) => _maxComboCount = Math.Max(_maxComboCount, count);

    protected override void InitOnCreate()
    {
        if (_initialized) return;
        try
        {
            _monsterMgr.OnMobDead += OnMobDead;
            _monsterMgr.OnMobDestroy += OnMobDestroy;
            const string path = "Camera/MainCameraActionCollection";
            MainCameraActionInfo = ContentPackMgr.LoadAssetInStage<MainCameraActionCollection>(
                "content/resources/" + path.ToLowerInvariant(), path, ".asset");
            _initialized = true;
        }
        catch (Exception e) { CrashReportToolWrapper.LogHandledException(e); }
    }

    protected override void DestroyInSingleton()
    {
        _monsterMgr.MonsterList.Clear();
        _allyPCList.Clear();
        _enemyPCList.Clear();
        (_stageRoomMgr, MainCameraActionInfo, UISetCurrRoom) = (null, null, null);
        (GamePlayerEnergyTable, GamePlayerSkillCoolStartTimeTable) = (null, null);
    }

    /// <summary>Prepares the rooms of a new scene. They may come a few frames after it.</summary>
    public IEnumerator<Wait> ResetStage()
    {
        while (!_initialized) yield return Wait.Frame;
        IsReady = false;
        _allyPCList.Clear();
        _enemyPCList.Clear();
        double end = Clock.RealTime + LongestSearch;
        while ((_stageRoomMgr = Scenes.FindFirst<StageRoomMgr>()) == null && Clock.RealTime < end)
            yield return Wait.Frame;
        if (_stageRoomMgr == null) Log.Warning("##[Warning] Not Find StageRoomMgr");
        try
        {
            if (_stageRoomMgr != null)
            {
                _totalRoomCount = GameMgr.Inst.Mode.RoomCount(_stageRoomMgr);
                _stageRoomMgr.InitStageRoom();
            }
            IsReady = true;
        }
        catch (Exception e) { CrashReportToolWrapper.LogHandledException(e); }
    }

    /// <summary>Leaves the stage for good.</summary>
    public void ForceDestroy()
    {
        InGameMain.Inst.IsGameStart = false;
        InGameMain.Inst.TimeScaleMgr.InitTimeScale();
        Finished();
    }

    public Vector3 GetAllyPCSpawnPointPos(int index) =>
        StageRoomMgr is { PCSpawnPointList: { Count: > 0 } points } ? points[index].Position : Vector3.Zero;
    public Vector3 GetEnemyPCSpawnPointPos(int index) => StageRoomMgr!.EnemyPCSpawnPointList[index].Position;
}
