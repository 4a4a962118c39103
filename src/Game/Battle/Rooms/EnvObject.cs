using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A thing in a room that is no character. Blows reach it by the same message as characters:
/// "OnApplyDamage".</summary>
public class EnvObject : Component
{
    public CHARACTERTYPE Subject;
    protected BoxCollider? _collider;

    protected override void OnStart() => _collider = Node.GetComponent<BoxCollider>();

    public virtual void OnApplyDamage(DamageInfo damageInfo) { }

    public virtual void OnDestroyObject()
    {
        Node.SetActive(false);
        _collider = null;
    }
}
