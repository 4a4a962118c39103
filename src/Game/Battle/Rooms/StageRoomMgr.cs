using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>
/// The rooms of a scene from left to right. One of them is the current one; from the gates that are closed follows how
/// far everybody may go and the camera may look. Rooms that were left are gone and only keep their places in the list.
/// </summary>
public sealed class StageRoomMgr : Component
{
    /// <summary>Where the area ends without a gate.</summary>
    const float Open = 2000;

    readonly List<StageRoom> _stageRoomList = [];
    readonly List<TriggerZone> _triggerZoneList = [];
    readonly List<Node> _pcSpawnPointList = [], _EnemyPCSpawnPointList = [];
    readonly int _commonNPCLevel;
    StageRoom? _currStageRoom;
    float _battleAreaStart, _battleAreaEnd = Open;

    public List<StageRoom> StageRoomList => _stageRoomList;
    /// <summary>The ways to the stage's next scene; the last scene has none.</summary>
    public List<TriggerZone> TriggerZoneList => _triggerZoneList;
    public List<Node> PCSpawnPointList => _pcSpawnPointList;
    public List<Node> EnemyPCSpawnPointList => _EnemyPCSpawnPointList;
    /// <summary>Added to the ids of all monsters here, whose rows go by levels.</summary>
    public int GetCommonNPCLevel() => _commonNPCLevel;

    /// <summary>The room where the player is; at first the one around the middle of the scene.</summary>
    public StageRoom? CurrStageRoom
    {
        get
        {
            if (_currStageRoom != null) return _currStageRoom;
            _currStageRoom = null;
            foreach (var room in _stageRoomList)
                if (room != null && room.Left <= 0 && room.Right >= 0) return _currStageRoom = room;
            return null;
        }
        set => _currStageRoom = value;
    }

    public void InitStageRoom()
    {
        foreach (var room in _stageRoomList) if (room != null) room.Init(this);
        _currStageRoom = null;
        if (CurrStageRoom is { } first) SetCurrRoom(first);
    }

    /// <summary>The player enters a room. One behind him that is cleared goes.</summary>
    public void SetCurrRoom(StageRoom room)
    {
        var previous = CurrStageRoom;
        _currStageRoom = room;
        room.OnActiveTriggerGate();
        (_battleAreaStart, _battleAreaEnd) = (CloseStartGatePosX(), CloseEndGatePosX());
        CameraController.Inst.SetFollowLimitPos(_battleAreaStart, _battleAreaEnd);
        if (previous != null && previous.IsClear) Destroy(previous.Node);
    }

    /// <summary>The nearest closed gate on the left of the current room's middle.</summary>
    public float CloseStartGatePosX()
    {
        float limit = -Open, middle = Middle;
        foreach (var room in _stageRoomList)
            if (room != null && room.StartGate is { Open: false } && room.GetStartGatePosX() is var x && x <= middle)
                limit = MathF.Max(limit, x);
        return limit;
    }

    public float CloseEndGatePosX()
    {
        float limit = Open, middle = Middle;
        foreach (var room in _stageRoomList)
            if (room != null && room.EndGate is { Open: false } && room.GetEndGatePosX() is var x && x >= middle)
                limit = MathF.Min(limit, x);
        return limit;
    }

    float Middle => CurrStageRoom is { } room ? (room.Left + room.Right) / 2 : 0;

    /// <summary>The current room is cleared: the way into the next one is free.</summary>
    public void OpenEndGateByMonsterClear()
    {
        if (CurrStageRoom is not { } room) return;
        room.IsClear = true;
        if (room.EndGate is { } end) end.Open = true;
        if (GetNextStageRoom() is { } next)
        {
            if (next.StartGate is { } start) start.Open = true;
            next.OnActiveTriggerGate();
        }
        _battleAreaEnd = CloseEndGatePosX();
        CameraController.Inst.SetFollowLimitPos(_battleAreaStart, _battleAreaEnd);
    }

    public int GetCurStageRoomIndex() => CurrStageRoom is { } room ? _stageRoomList.IndexOf(room) : -1;
    public StageRoom? GetNextStageRoom() => RoomAt(GetCurStageRoomIndex() + 1);
    public StageRoom? GetPrevStageRoom() => RoomAt(GetCurStageRoomIndex() - 1);
    StageRoom? RoomAt(int index) =>
        index >= 0 && index < _stageRoomList.Count && _stageRoomList[index] != null ? _stageRoomList[index] : null;

    public void AllDespawn() { foreach (var room in _stageRoomList) if (room != null) room.AllDespawn(); }
    public void CheckNextGroupSpawn() => CurrStageRoom?.CheckNextGroupSpawn();

    public int GetStandbyMobCount() => CurrStageRoom?.GetStandbyMobCount() ?? 0;
    public int GetKeyMonsterCount() => CurrStageRoom?.GetKeyMonsterCount() ?? 0;
    public int GetStandbyBigBossCount() => CurrStageRoom?.GetStandbyBigBossCount() ?? 0;
    public int GetStandbyMiddleBossCount() => CurrStageRoom?.GetStandbyMiddleBossCount() ?? 0;
    public int GetAllStandbyMobCount() => Sum(static room => room.GetStandbyMobCount());
    public int GetAllKeyMonsterCount() => Sum(static room => room.GetKeyMonsterCount());
    public int GetAllStandbyBigBossCount() => Sum(static room => room.GetStandbyBigBossCount());
    public int GetAllStandbyMiddleBossCount() => Sum(static room => room.GetStandbyMiddleBossCount());

    int Sum(Func<StageRoom, int> count)
    {
        int sum = 0;
        foreach (var room in _stageRoomList) if (room != null) sum += count(room);
        return sum;
    }

    /// <summary>Keeps a body of a half size within the area. Where that is too narrow the right end counts.</summary>
    public Vector3 CheckBattleArea(Vector3 pos, Vector3 halfSize)
    {
        if (CurrStageRoom is not { } room) return pos;
        pos.X = MathF.Min(MathF.Max(pos.X, _battleAreaStart + halfSize.X), _battleAreaEnd - halfSize.X);
        pos.Z = MathF.Min(MathF.Max(pos.Z, room.Near + halfSize.Z), room.Far - halfSize.Z);
        return pos;
    }

    protected override void OnDestroy()
    {
        _stageRoomList.Clear();
        _triggerZoneList.Clear();
        _pcSpawnPointList.Clear();
        _EnemyPCSpawnPointList.Clear();
        _currStageRoom = null;
    }
}
