using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Lets something fall on the player whenever the ground shakes while he stands in its area.</summary>
public sealed class EffectAreaTrigger : Component
{
    public Template? EffectObj;
    bool _isAdded;
    BoxCollider? _collider;

    protected override void OnCreate()
    {
        _collider = Node.GetComponent<BoxCollider>();
        if (_collider == null) Log.Error("##[Error] No Exist Collider");
    }

    protected override void OnUpdate()
    {
        if (_collider == null || Camera.Main == null || !InGameMain.Inst.IsGameStart
            || InGameMain.Inst.GamePlayer is not { } player || player == null)
            return;
        float x = player.Node.LocalPosition.X;
        bool inside = _collider.Bounds.Min.X <= x && x <= _collider.Bounds.Max.X;
        if (inside == _isAdded) return;
        _isAdded = inside;
        if (inside) CameraController.Inst.AddEffectArea(this); else CameraController.Inst.DelEffectArea(this);
    }

    public void Fire()
    {
        if (_collider == null || InGameMain.Inst.GamePlayer is not { } player || player == null) return;
        var at = player.Node.Position with { Y = _collider.Bounds.Max.Y };
        if (ResourceMgr.Inst.LoadParticle(EffectObj, at, System.Numerics.Quaternion.Identity, null, null,
            true) is { } effect)
            effect.StartCountAutoDestroy(0);
    }

    protected override void OnDestroy()
    {
        if (_isAdded && CameraController.Inst is { } camera) camera.DelEffectArea(this);
        _collider = null;
    }
}
