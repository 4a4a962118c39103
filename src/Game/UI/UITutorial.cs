using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Leads the player through a lesson. There are no lessons yet.</summary>
public partial class UITutorial : Component
{
    public bool IsTutorialing { get; protected set; }
    public bool IsStop;

    public void CheckBackButtonByTutorial() => GameUIMgr.Inst.ShowMessageBox_GameEnd(900001, MODAL_TYPE.YESNO);
    public void DestroyTemplateByTutorialPage() => IsTutorialing = false;
    public void StartByType(TUTORIALSTARTTYPE type, DefaultDelegate? onFinish) => Log.Info($"UITutorial.StartByType {type}");
}
