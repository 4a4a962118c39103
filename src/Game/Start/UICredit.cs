using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Rolls the credits upwards, again and again. A finger on them holds them.</summary>
public sealed class UICredit : Component
{
    /// <summary>Units that stay empty before the text starts again.</summary>
    const float Gap = 300;

    int _stringID;
    /// <summary>1 moves 100 units a second.</summary>
    float _speed = .1f;
    Panel _pnlDrag = null!;
    Label _lblCredit = null!;
    Node? _pnlDragTransform;
    float _maxScrollHeight, _originPanelPosY;
    Vector2 _tmpClipOffset;
    Vector3 _tmpDragPanelPosition;
    bool _isOnPress;

    protected override void OnStart()
    {
        _pnlDragTransform = _pnlDrag.Node;
        _originPanelPosY = _pnlDragTransform.LocalPosition.Y;
        _lblCredit.Text = Words.Of(_stringID);
        _maxScrollHeight = _lblCredit.PrintedSize.Y + _pnlDrag.ClipRegion.W / 2 - _lblCredit.Node.LocalPosition.Y + Gap;
    }

    protected override void OnUpdate()
    {
        // the window around the text takes the press itself
        _isOnPress = Input.Touches.Length > 0;
        if (_isOnPress || _pnlDragTransform == null) return;
        if (_tmpDragPanelPosition.Y > _maxScrollHeight) _tmpClipOffset = default;
        _tmpClipOffset.Y -= Clock.SmoothDelta * _speed * 100;
        _tmpDragPanelPosition = _pnlDragTransform.LocalPosition with { Y = _originPanelPosY - _tmpClipOffset.Y };
        (_pnlDragTransform.LocalPosition, _pnlDrag.ClipOffset) = (_tmpDragPanelPosition, _tmpClipOffset);
    }
}
