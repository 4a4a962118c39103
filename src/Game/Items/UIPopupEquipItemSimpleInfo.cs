using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Tells about a piece of equipment over any screen. It shows nothing yet.</summary>
public partial class UIPopupEquipItemSimpleInfo : Component
{
    public bool Init(object[] paramList) => true;
    public void OnClick_Confirm() => Node.SetActive(false);
}
