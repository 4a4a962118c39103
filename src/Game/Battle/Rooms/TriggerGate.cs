/*
 * Sleeps after Init until its room arms it, then closes its gates at the first touch, whoever it
 * is, and sleeps again.
 */
using Brightmere.Engine;

namespace Brightmere.Game;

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
        // Closing a start gate makes the room current, which arms its triggers again from within
        // OnTrigger; without this the box would wake once more.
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
            // Done before OnGateClose, which may destroy the room left behind with what hangs
            // below it.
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
