using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Things that only stand there.</summary>
public abstract class EnvObjectStill : EnvObject
{
    Animation? _ani;

    protected override void OnStart()
    {
        base.OnStart();
        Node.Tag = "Untagged";
        _ani = Node.GetComponent<Animation>();
        if (_ani != null) _ani.Stop();
    }
}
