using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Leads a stage from its first scene to its result: who fights, what is counted, and when it is won or lost.</summary>
public sealed partial class StageMgr : ImmortalComponentSingleton<StageMgr>
{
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
    public byte StageComboClear;
    public int StageComboMaxCount;
    public MainCameraActionCollection? MainCameraActionInfo;

    StageRoomMgr? _stageRoomMgr;
    readonly MonsterMgr _monsterMgr = new();
    readonly List<PC> _allyPCList = [], _enemyPCList = [];
    bool _isAutoBattleOn, _isAutoSkillOn;
    int _totalRoomCount, _currRoomIndex, _currStageIndex, _gainedExp, _monsterKillCount, _maxMultiKillCount, _maxComboCount;

    public StageRoomMgr? StageRoomMgr => _stageRoomMgr;
    public MonsterMgr MonsterMgr => _monsterMgr;
    public List<PC> AllyPCList => _allyPCList;
    public List<PC> EnemyPCList => _enemyPCList;
    public int TotalRoomCount => _totalRoomCount;
    public int CurrRoomIndex => _currRoomIndex;
    public int CurrStageIndex => _currStageIndex;
    public int TotalExp => _gainedExp;
    public int TotalMonsterKillCount { get => _monsterKillCount; set => _monsterKillCount = value; }
    public int MaxMultiKillCount => _maxMultiKillCount;
    public int MaxComboCount => _maxComboCount;
    public long TotalDamageToWorldBoss { get; set; }
    public bool IsAutoBattleOn { get => _isAutoBattleOn; set => _isAutoBattleOn = value; }
    public bool IsAutoSkillOn { get => _isAutoSkillOn; set => _isAutoSkillOn = value; }

    public IEnumerator<Wait> ResetStage() { yield break; }
    public void GameStart(bool isRevival) { }
    public void BattleEnd() { }
    public void OnPCDead(PC deadPC) { }
    public void ReviveGamePlayer() { }
    public bool OnEnterZoneTrigger(string nextSceneName, string stageTemplateName) => false;
    public void OnAIIAIPC(bool isOn) { }
    public void OnAllAIMonster(bool isOn) { }
    public void OnLull() { }
    public float ShowCinematicCamera(bool active, int cinematicIndex, DefaultDelegate? onFinished, Node? target, bool showUI, bool showScene) => 0;
    public float StageActionCamera(Node? target, STAGE_ACTION_CAMERA_TYPE type) => 0;
    public Vector3 GetAllyPCSpawnPointPos(int index) => default;
    public Vector3 GetEnemyPCSpawnPointPos(int index) => default;
    public int GetClearTimeForNetModule() => (int)(TotalClearTimeOfStage * 1000);
    public void MultiKillCount(int count) => _maxMultiKillCount = Math.Max(_maxMultiKillCount, count);
    public void ComboCount(int count) => _maxComboCount = Math.Max(_maxComboCount, count);
    public void ForceDestroy() { }
}
