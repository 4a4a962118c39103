using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Tells about an item over any screen. It shows nothing yet.</summary>
public partial class UIPopupItemSimpleInfo : Component
{
    public bool Init(object[] paramList) => true;
    public void OnClick_Confirm() => Node.SetActive(false);
}
