using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

// Triggers are boxes that characters feel on their way: whoever moves through one sends it "OnTrigger"
// with his own object.

/// <summary>Lets the waves of a room come when the player walks in: the next one starts when all of the one before
/// it are gone.</summary>
public sealed class TriggerSpawn : Component
{
    /// <summary>One wave: the places where it appears.</summary>
    public sealed class GroupSpawnMob : Component
    {
        public List<SpawnMob> ListGroupSpawnMob = [];
    }

    readonly List<GroupSpawnMob> _listGroupSpawnMob = [];
    BoxCollider? _box;
    bool _isUseTrigger;
    StageRoom? _parent;

    public BoxCollider? Box => TriggerBox.Of(this, ref _box);
    /// <summary>The waves that are left; the first is the present one.</summary>
    public List<GroupSpawnMob> GetGroupSpawnMobList() => _listGroupSpawnMob;
    public int GetCommonNPCLevel() => _parent != null ? _parent.GetCommonNPCLevel() : 0;

    /// <summary>Prepares the monsters of all waves. Without waves all places here are one.</summary>
    public void InitSpawn(StageRoom parent)
    {
        _parent = parent;
        Node.Tag = TriggerBox.Tag;
        _ = Box;
        if (_listGroupSpawnMob.Count == 0)
        {
            var all = Node.AddComponent<GroupSpawnMob>();
            Node.GetComponentsInChildren(all.ListGroupSpawnMob);
            _listGroupSpawnMob.Add(all);
        }
        foreach (var wave in _listGroupSpawnMob)
            foreach (var place in wave.ListGroupSpawnMob) if (place != null) place.CreateSpawnMonster(this);
    }

    /// <summary>Arms the trigger, once.</summary>
    public void ActiveTrigger(bool isActive)
    {
        if (_isUseTrigger) return;
        _isUseTrigger = true;
        if (Box is { } box) box.Enabled = true;
    }

    void OnTrigger(Node toucher)
    {
        if (toucher.Tag != "Player" || _listGroupSpawnMob.Count == 0) return;
        Start(_listGroupSpawnMob[0]);
        GameUIMgr.Inst.SendMessageTutorial("openEventByOnTrigger", Box);
        if (Box is { } box) box.Enabled = false;
    }

    static void Start(GroupSpawnMob wave)
    {
        foreach (var place in wave.ListGroupSpawnMob) if (place != null) place.OnSpawnMonster();
    }

    /// <summary>Starts the next wave when nobody of the present one is left or to come.</summary>
    public void CheckNextGroupSpawn()
    {
        if (_listGroupSpawnMob.Count == 0) return;
        foreach (var place in _listGroupSpawnMob[0].ListGroupSpawnMob)
            if (place != null && place.GetMonsterLiveCount() + place.GetStandbyMobCount() > 0) return;
        _listGroupSpawnMob.RemoveAt(0);
        if (_listGroupSpawnMob.Count > 0) Start(_listGroupSpawnMob[0]);
    }

    public void AllDespawn()
    {
        foreach (var wave in _listGroupSpawnMob)
            foreach (var place in wave.ListGroupSpawnMob) if (place != null) place.AllDespawn();
    }

    public int GetStandbyMobCount() => Sum(static place => place.GetStandbyMobCount());
    public int GetKeyMonsterCount() =>
        Sum(static place => place.GetKeyMonsterLiveCount() + place.GetStandbyKeyMobCount());
    public int GetStandbyBigBossCount() => Sum(static place => place.GetStandbyBigBossCount());
    public int GetStandbyMiddleBossCount() => Sum(static place => place.GetStandbyMiddleBossCount());

    int Sum(Func<SpawnMob, int> count)
    {
        int sum = 0;
        foreach (var wave in _listGroupSpawnMob)
            foreach (var place in wave.ListGroupSpawnMob) if (place != null) sum += count(place);
        return sum;
    }

    protected override void OnDestroy()
    {
        _listGroupSpawnMob.Clear();
        (_box, _parent) = (null, null);
    }
}

/// <summary>Closes gates behind whoever passes.</summary>
public sealed class TriggerGate : Component
{
    List<EnvObjectWall> _envObjectList = [];
    StageRoom? _parentStageRoom;
    BoxCollider? _box;
    bool _isUseTrigger;

    public List<EnvObjectWall> EnvObjectList { get => _envObjectList; set => _envObjectList = value; }
    public BoxCollider? Box => TriggerBox.Of(this, ref _box);

    public void Init(StageRoom stageRoom)
    {
        _parentStageRoom = stageRoom;
        Node.Tag = TriggerBox.Tag;
        _ = Box;
    }

    public void ActiveTrigger(bool isActive)
    {
        if (_isUseTrigger) return;
        _isUseTrigger = true;
        if (Box is { } box) box.Enabled = true;
    }

    void OnTrigger(Node toucher)
    {
        if (Box is { } box) box.Enabled = false;
        foreach (var gate in _envObjectList)
        {
            if (gate == null) continue;
            gate.Node.SetParent(Node);
            if (_parentStageRoom != null) _parentStageRoom.OnGateClose(gate);
        }
    }

    protected override void OnDestroy()
    {
        _envObjectList.Clear();
        (_parentStageRoom, _box) = (null, null);
    }
}

/// <summary>Knows that somebody has stepped on it.</summary>
public sealed class TriggerTrap : Component
{
    readonly float _duration;
    bool _isOnTrigger;

    protected override void OnCreate() => Node.Tag = TriggerBox.Tag;

    void OnTrigger(Node toucher)
    {
        if (_isOnTrigger) return;
        _isOnTrigger = true;
        if (_duration > 0) CallLater(nameof(TrapOff), _duration);
    }

    void TrapOff() { }
}

/// <summary>Leads to the stage's next scene once this one is cleared.</summary>
public sealed class TriggerZone : Component
{
    string _nextSceneName = "", _stageTemplateName = "";
    bool _isLoading;

    public string NextSceneName { get => _nextSceneName; set => _nextSceneName = value; }
    public string StageTemplateName { get => _stageTemplateName; set => _stageTemplateName = value; }

    protected override void OnCreate() => Node.Tag = TriggerBox.Tag;

    void OnTrigger(Node toucher)
    {
        if (!_isLoading) _isLoading = StageMgr.Inst.OnEnterZoneTrigger(_nextSceneName, _stageTemplateName);
    }
}

static class TriggerBox
{
    public const string Tag = "Trigger";

    /// <summary>A trigger's box, which sleeps from the moment when it is first asked for.</summary>
    public static BoxCollider? Of(Component trigger, ref BoxCollider? box)
    {
        if (box == null && trigger.Node.GetComponent<BoxCollider>() is { } found) (box = found).Enabled = false;
        return box;
    }
}
