using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

// The board is larger than its window: two fingers zoom, and a chosen door comes close.
public sealed partial class UIShopRandomBoard
{
    const float ZoomPerPixel = 0.001f;

    ScrollView _scrollView = null!;
    float _minZoomFactor = 0.4f, _maxZoomFactor = 1;
    float _zoomScaleFactor;
    /// <summary>What the fingers have set; a chosen door comes closer for a while.</summary>
    float playersZoom;
    Vector3 _oldPanelScrollViewPos;
    float fingersApart;

    void Zoom(float factor)
    {
        _zoomScaleFactor = factor;
        _goRBItems.LocalScale = new(factor, factor, 1);
        _scrollView.BoundsStale = true;
        _scrollView.RefreshShouldMove();
    }

    void ZoomOnto(Node door)
    {
        var place = door.LocalPosition * _maxZoomFactor;
        _scrollView.Panel.ClipOffset = new(place.X, place.Y);
        _scrollView.Node.LocalPosition = -place;
        Zoom(_maxZoomFactor);
    }

    void updateZoom()
    {
        if (Input.Touches is not [var one, var other]
            || one.Phase == TouchPhase.Stationary && other.Phase == TouchPhase.Stationary)
        {
            _scrollView.CanDrag = true;
            return;
        }
        float apart = Vector2.Distance(one.Position, other.Position);
        if (one.Phase == TouchPhase.Began || other.Phase == TouchPhase.Began)
        {
            _scrollView.CanDrag = false;
            _oldPanelScrollViewPos = _goRBItems.LocalPosition / _zoomScaleFactor;
        }
        else if (one.Phase == TouchPhase.Moved || other.Phase == TouchPhase.Moved)
        {
            float wanted = _zoomScaleFactor + (apart - fingersApart) * ZoomPerPixel;
            playersZoom = Math.Clamp(wanted, _minZoomFactor, _maxZoomFactor);
            Zoom(playersZoom);
            _goRBItems.LocalPosition = _oldPanelScrollViewPos * _zoomScaleFactor;
        }
        fingersApart = apart;
    }
}
