using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Lets a picture glide over its surface.</summary>
public sealed class UvAnimation : Component
{
    public int MaterialIndex;
    /// <summary>Widths and heights of the picture a second of game time.</summary>
    public Vector2 AnimationRate;
    readonly string _textureName = "_MainTex";
    Vector2 _offset;
    Visual? _renderer;

    protected override void OnStart() => _renderer = Node.GetComponent<Visual>();

    protected override void OnLateUpdate()
    {
        _offset += AnimationRate * Clock.Delta;
        _offset = new(Wrap(_offset.X), Wrap(_offset.Y));
        if (_renderer != null && _renderer.Enabled) _renderer.Material.SetTextureOffset(_textureName, _offset);
    }

    static float Wrap(float x) => x > 1 ? x - 1 : x < -1 ? x + 1 : x;
}
