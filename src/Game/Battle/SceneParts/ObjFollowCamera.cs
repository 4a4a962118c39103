/*
 * Adds the camera's X movement since the start to the object's own starting X: a camera going from
 * 5 to 8 takes it from 10 to 13. Y and Z stay untouched.
 */
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Goes along with the camera.</summary>
public sealed class ObjFollowCamera : Component
{
    Camera? _camera;
    float _cameraX, _ownX;

    protected override void OnStart()
    {
        if ((_camera = Camera.Main) is { } camera) (_cameraX, _ownX) = (camera.Node.Position.X, Node.Position.X);
    }

    protected override void OnUpdate()
    {
        if (_camera != null) Node.Position = Node.Position with { X = _ownX + _camera.Node.Position.X - _cameraX };
    }
    protected override void OnDestroy() => _camera = null;
}
