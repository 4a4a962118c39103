using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The rooms of a scene from left to right, and how far everybody may go.</summary>
public sealed partial class StageRoomMgr : Component
{
    readonly List<StageRoom> _stageRoomList = [];
    readonly List<TriggerZone> _triggerZoneList = [];
    readonly List<Node> _pcSpawnPointList = [], _EnemyPCSpawnPointList = [];
    readonly int _commonNPCLevel;

    public List<StageRoom> StageRoomList => _stageRoomList;
    public List<TriggerZone> TriggerZoneList => _triggerZoneList;
    public List<Node> PCSpawnPointList => _pcSpawnPointList;
    public List<Node> EnemyPCSpawnPointList => _EnemyPCSpawnPointList;
    public StageRoom? CurrStageRoom { get; set; }
    public int GetCommonNPCLevel() => _commonNPCLevel;

    public void InitStageRoom() { }
    public Vector3 CheckBattleArea(Vector3 pos, Vector3 halfSize) => pos;
}

/// <summary>A room of a stage.</summary>
public sealed partial class StageRoom : Component;

/// <summary>Leads to the stage's next scene.</summary>
public sealed partial class TriggerZone : Component;
