using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Turns the first finger on the city's characters into taps and turns.
/// A finger beside them moves the view a little.</summary>
public sealed class LobbyCharRotController : Component
{
    const float DragStart = 10, Reach = 100;
    /// <summary>How far the view goes to a side, in units of the world and in degrees,
    /// and how fast it follows.</summary>
    const float MostAside = 1.6f, MostTurn = 5, AsidePerPixel = .006f, Haste = 7;

    Vector2 _firstPos, _prevPos;
    Node? _curSelectedObj;
    bool _dragMode;
    bool movesView;
    float aside, wanted;
    Camera? view;
    Vector3 home;
    Quaternion turned;

    protected override void OnUpdate()
    {
        if (Input.Touches is [var touch, ..]) Follow(touch);
        MoveView();
    }

    void Follow(in Touch touch)
    {
        switch (touch.Phase)
        {
            case TouchPhase.Began: Begin(touch.Position); break;
            case TouchPhase.Moved: Drag(touch.Position); break;
            case TouchPhase.Ended or TouchPhase.Canceled:
                if (touch.Phase == TouchPhase.Ended && !_dragMode && _curSelectedObj != null)
                    _curSelectedObj.Send("onSelect");
                (_dragMode, _curSelectedObj, movesView) = (false, null, false);
                break;
        }
    }

    void Begin(Vector2 pixel)
    {
        (_dragMode, movesView) = (false, false);
        // buttons lie over the characters; the city's own ground doesn't
        if (UIRoot.HitAt(pixel) is { } widget && widget.GetComponent<UICity>() is null) return;
        (_firstPos, _prevPos) = (pixel, pixel);
        if (Camera.Main is not { } camera) return;
        var ray = camera.ScreenToRay(pixel);
        if (Physics.Raycast(ray.Origin, ray.Direction, Reach) is { } hit)
        {
            Log.Info("##[Info] LobbyCharController - touch object is founded !!!");
            if (hit.Node.Layer == Layers.Number("PC")) _curSelectedObj = hit.Node;
        }
        else
        {
            Log.Info("##[Info] LobbyCharController - touch object is null !!!");
            _curSelectedObj = null;
        }
        movesView = _curSelectedObj == null;
    }

    void Drag(Vector2 pixel)
    {
        if (movesView) wanted = Math.Clamp(wanted - (pixel.X - _prevPos.X) * AsidePerPixel, -MostAside, MostAside);
        else if (_curSelectedObj == null) return;
        else if (_dragMode) _curSelectedObj.Send("onRotate", -(pixel.X - _prevPos.X));
        else if (MathF.Abs(pixel.X - _firstPos.X) < DragStart) return;
        else _dragMode = true;
        _prevPos = pixel;
    }

    void MoveView()
    {
        if (view == null)
        {
            if (Camera.Main is not { } camera) return;
            (view, home, turned) = (camera, camera.Node.LocalPosition, camera.Node.LocalRotation);
        }
        if (MathF.Abs(wanted - aside) < .0005f) return;
        aside += (wanted - aside) * (1 - MathF.Exp(-Haste * Clock.SmoothDelta));
        view.Node.LocalPosition = home + new Vector3(aside, 0, 0);
        view.Node.LocalRotation =
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, -aside / MostAside * MostTurn * MathF.PI / 180) * turned;
    }
}
