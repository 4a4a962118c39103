using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A button with the number of a door; a question mark before one is chosen.</summary>
public sealed class UIShopRandomBoardBuyClick : Component
{
    Node? _target;
    string _functionName = "";
    short _index = -1;
    Label _lblNumber = null!;
    int _slotIndex = -1;

    public short Index => _index;

    protected override void OnCreate() => SetSlot(-1);

    public void SetSlot(int slotIndex)
    {
        _slotIndex = slotIndex;
        _lblNumber.Text = slotIndex == -1 ? "?" : $"{slotIndex + 1}";
    }

    void OnClick() { if (_target != null && _slotIndex != -1) _target.Send(_functionName, _index); }
}
