using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Triggers are boxes that characters feel on their way: whoever moves through one sends it "OnTrigger"
/// with his own object.</summary>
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
