using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The ground behind a window: a tap beside the window closes it.</summary>
public sealed class UIScreenBackgound : UIButtonExDelegate
{
    public void ExitButtonDelegate(DelegateObject? onBtnDel, object? obj) => ConnectDelegate(onBtnDel, obj);
}
