using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A room: its floor, its gates, and the triggers that bring its monsters and close the way back.</summary>
public sealed class StageRoom : Component
{
    EnvObjectWall? _startGate, _endGate;
    readonly List<TriggerSpawn> _spawnTriggerList = [];
    readonly List<TriggerGate> _triggerGateList = [];
    StageRoomMgr? _parentStageRoomMgr;
    BoxCollider? _box;
    float _roomHeight = 15;

    /// <summary>The place that is seen around it: "Places/forest-3".</summary>
    [Names("resource")] public string Scenery = "";

    /// <summary>What the hour lets through of that place's light.</summary>
    public Vector3 Hour = Vector3.One;

    /// <summary>Its key monsters are beaten.</summary>
    public bool IsClear;

    public EnvObjectWall? StartGate => _startGate != null ? _startGate : null;
    public EnvObjectWall? EndGate => _endGate != null ? _endGate : null;
    public List<TriggerSpawn> SpawnTriggerList => _spawnTriggerList;
    public BoxCollider? Box => _box != null ? _box : _box = Node.GetComponent<BoxCollider>();
    public float RoomHeight => _roomHeight;

    /// <summary>The ends of the floor along the stage and across it, nearest to the viewer first.</summary>
    public float Left { get; private set; }
    public float Right { get; private set; }
    public float Near { get; private set; }
    public float Far { get; private set; }

    public void Init(StageRoomMgr manager)
    {
        try
        {
            (IsClear, _parentStageRoomMgr) = (false, manager);
            InitGate();
            if (Box is { } box)
            {
                // only the place of the room counts: it is neither turned nor scaled
                var middle = Node.Position + box.Center;
                Left = middle.X - box.Size.X / 2;
                Right = middle.X + box.Size.X / 2;
                Near = middle.Z - box.Size.Z / 2;
                Far = middle.Z + box.Size.Z / 2;
                _roomHeight = box.Size.Y;
            }
            _spawnTriggerList.Clear();
            _triggerGateList.Clear();
            Node.GetComponentsInChildren(_spawnTriggerList);
            foreach (var trigger in _spawnTriggerList) trigger.InitSpawn(this);
            Node.GetComponentsInChildren(_triggerGateList);
            foreach (var trigger in _triggerGateList) trigger.Init(this);
        }
        catch (Exception e) { CrashReportToolWrapper.LogHandledException(e); }
    }

    public void InitGate()
    {
        if (StartGate is { } start) start.Open = false;
        if (EndGate is { } end) end.Open = false;
    }

    /// <summary>A gate closes behind the player: if it is the way in, he is in this room now.</summary>
    public void OnGateClose(EnvObjectWall gate)
    {
        gate.Open = false;
        if (gate == _startGate && _parentStageRoomMgr != null) _parentStageRoomMgr.SetCurrRoom(this);
    }

    public void OnActiveTriggerGate()
    {
        foreach (var trigger in _spawnTriggerList) if (trigger != null) trigger.ActiveTrigger(true);
        foreach (var trigger in _triggerGateList) if (trigger != null) trigger.ActiveTrigger(true);
    }

    /// <summary>The inner faces of the gates, or the floor's ends without them.</summary>
    public float GetStartGatePosX() => StartGate is { } gate ? gate.Node.Position.X + HalfWidth(gate) : Left;
    public float GetEndGatePosX() => EndGate is { } gate ? gate.Node.Position.X - HalfWidth(gate) : Right;
    static float HalfWidth(EnvObjectWall gate) => gate.BoxCollider is { } box ? box.Size.X / 2 : 0;

    public void AllDespawn() { foreach (var trigger in _spawnTriggerList) if (trigger != null) trigger.AllDespawn(); }
    public void CheckNextGroupSpawn()
    {
        foreach (var trigger in _spawnTriggerList) if (trigger != null) trigger.CheckNextGroupSpawn();
    }

    public int GetStandbyMobCount() => Sum(static trigger => trigger.GetStandbyMobCount());
    public int GetKeyMonsterCount() => Sum(static trigger => trigger.GetKeyMonsterCount());
    public int GetStandbyBigBossCount() => Sum(static trigger => trigger.GetStandbyBigBossCount());
    public int GetStandbyMiddleBossCount() => Sum(static trigger => trigger.GetStandbyMiddleBossCount());

    int Sum(Func<TriggerSpawn, int> count)
    {
        int sum = 0;
        foreach (var trigger in _spawnTriggerList) if (trigger != null) sum += count(trigger);
        return sum;
    }

    public StageRoom? GetCurStageRoom() => _parentStageRoomMgr != null ? _parentStageRoomMgr.CurrStageRoom : null;
    public StageRoom? GetPrevStageRoom() => _parentStageRoomMgr != null ? _parentStageRoomMgr.GetPrevStageRoom() : null;
    public int GetCommonNPCLevel() => _parentStageRoomMgr != null ? _parentStageRoomMgr.GetCommonNPCLevel() : 0;

    protected override void OnDestroy()
    {
        _spawnTriggerList.Clear();
        _triggerGateList.Clear();
        (_startGate, _endGate) = (null, null);
        (_parentStageRoomMgr, _box) = (null, null);
    }
}
