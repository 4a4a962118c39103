using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The quest markers of one place on the field map. Several lie in a pile, which a tap spreads.</summary>
public sealed class UIQuestIndicatorBag : Component
{
    const int PileStep = 10, PileDepth = 7, FirstDepth = 3, SpreadStep = 100, SpreadDepth = 10;

    Sprite? _sprArrow;
    readonly List<UIQuestIndicator> _listQuestIndicator = [];
    Node? _transform;
    TouchArea? _boxCollider;
    bool _isSpread;

    public void Add(SpotInfo_Client? fieldMapSpot, QuestInfo_Client questInfoClient, int targetStageID,
        UISpot? uiSpot, UISpotMgr? uiSpotMgr)
    {
        _transform = Node;
        if (_boxCollider == null)
        {
            _boxCollider = Node.GetComponent<TouchArea>();
            if (_boxCollider != null) _boxCollider.Enabled = false;
        }
        Node.SetActive(true);
        _sprArrow.Show(true);
        if (ResourceMgr.Inst.LoadQuestIndicatorInFieldMap(_transform) is not { } marker) return;
        marker.Init(fieldMapSpot, questInfoClient, targetStageID, uiSpot, uiSpotMgr);
        marker.SetReceiver(Node);
        marker.Node.SetActive(false);
        marker.Node.SetActive(true);
        _listQuestIndicator.Add(marker);
        if (refreshPosition()) CoverPile();
        else
            LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "addDragStartedToEvent",
                (Action)onDragStartedFieldMap);
    }

    public void Clear()
    {
        _isSpread = false;
        _sprArrow.Show(false);
        if (_listQuestIndicator.Count == 0) return;
        // one whose time ran out is back in the pool, and may mark another place by now
        foreach (var marker in _listQuestIndicator) if (marker != null && marker.Node.Parent == Node) marker.Clear();
        _listQuestIndicator.Clear();
        Node.SetActive(false);
    }

    /// <summary>Piles the markers up, the first on top. False when there is no pile.</summary>
    bool refreshPosition()
    {
        if (_listQuestIndicator.Count < 2) return false;
        for (int i = 0; i < _listQuestIndicator.Count; i++)
        {
            var marker = _listQuestIndicator[i];
            marker.EnableCollider(false);
            marker.SetDefaultDepth();
            marker.SetSubDepth(FirstDepth + PileDepth * i);
            marker.Node.LocalPosition = new(-PileStep * i, PileStep * i, 0);
        }
        return true;
    }

    /// <summary>One tap area over the whole pile.</summary>
    void CoverPile()
    {
        if (_boxCollider == null) return;
        var bounds = Widget.BoundsOf(Node, Node);
        (_boxCollider.Enabled, _boxCollider.Center, _boxCollider.Size) = (true, bounds.Center, bounds.Extents * 2);
    }

    void OnClick()
    {
        if (_isSpread) return;
        for (int i = 0; i < _listQuestIndicator.Count; i++)
        {
            var marker = _listQuestIndicator[i];
            marker.Node.LocalPosition = new((_listQuestIndicator.Count - 1) * SpreadStep / 2 - SpreadStep * i, 0, 0);
            marker.SetSubDepth(-SpreadDepth);
            marker.EnableCollider(true);
        }
        _isSpread = true;
    }

    void refreshUI()
    {
        if (!refreshPosition()) return;
        _isSpread = false;
        CoverPile();
    }

    /// <summary>The field map calls it when it is moved.</summary>
    void onDragStartedFieldMap() { if (_isSpread) refreshUI(); }
}
