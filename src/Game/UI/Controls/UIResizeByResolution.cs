using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Makes its object smaller on screens wider than 16:9 and larger on narrower ones, once,
/// when it first appears.</summary>
public sealed class UIResizeByResolution : Component
{
    const float Usual = 1.7777778f;

    public bool IsStart;
    Vector3 _originScale = Vector3.One;

    protected override void OnCreate() => _originScale = Node.LocalScale;

    protected override void OnEnable()
    {
        if (IsStart) return;
        IsStart = true;
        Node.LocalScale = _originScale * (Usual / ((float)Screen.Width / Screen.Height));
    }
}
