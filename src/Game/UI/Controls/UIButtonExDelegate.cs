using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A button that hands an object to whoever is connected, and does nothing else.</summary>
public class UIButtonExDelegate : Button
{
    public object? Obj;
    DelegateObject? _onButtonDel;

    /// <summary>Where the button can be touched.</summary>
    public new TouchArea Box => Node.GetOrAddComponent<TouchArea>();

    public void ConnectDelegate(DelegateObject? onBtnDel, object? obj) => (_onButtonDel, Obj) = (onBtnDel, obj);

    protected override void OnClick()
    {
        Clicked.Clear();
        base.OnClick();
        if (Interactive) _onButtonDel?.Invoke(Obj!);
    }
}
