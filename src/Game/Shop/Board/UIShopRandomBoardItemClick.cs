/*
 * Flips a door between a shut front with its number and an open back with a prize. SetSlotIndex
 * shuts it and clears its item type; Init opens it, hands the prize to the icon and sets the win
 * mark. That item type also decides whether a tap still counts.
 */
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A door of the wishing board. Open, it shows what was behind it.</summary>
public sealed class UIShopRandomBoardItemClick : Component
{
    /// <summary>Hears by this method which door was tapped.</summary>
    public Node? _target;
    public string _functionName = "";

    Label _lblNumber = null!;
    Node _goFront = null!, _goBack = null!;
    UIShopRandomBoardItemIconInfo _icon = null!;
    Sprite _sprSelect = null!;
    ExUIEffect? _effOpen;
    Node? _goWin;

    /// <summary>What was behind it; 0 while it is shut.</summary>
    short _itemType;
    short _slotIndex = -1;
    bool _selected;

    public void SetSlotIndex(short index)
    {
        (_slotIndex, _itemType) = (index, 0);
        _lblNumber.Text = $"{index + 1}";
        _goFront.SetActive(true);
        _goBack.SetActive(false);
        Select(false);
    }

    public void Init(short slotID, byte itemType, int itemID, int itemCount, bool wineffect)
    {
        if (_effOpen != null) _effOpen.Stop();
        _goFront.SetActive(false);
        _goBack.SetActive(true);
        (_slotIndex, _itemType) = (slotID, itemType);
        Select(false);
        _icon.InitData(itemType, itemID, itemCount);
        _goWin.Show(wineffect);
    }

    public void Select(bool select)
    {
        _selected = select;
        _sprSelect.Show(select);
    }

    public void PlayEffect() { if (_effOpen != null) _effOpen.Play(null); }

    /// <summary>
    /// A tap is passed on only while there is a listener, the item type is 0 and the door isn't
    /// selected. The slot sent counts from zero, so the door labelled 3 sends 2.
    /// </summary>
    void OnClick() { if (_target != null && _itemType == 0 && !_selected) _target.Send(_functionName, _slotIndex); }
}
