using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The message box that needs no game data. It only writes into the log yet.</summary>
public partial class UISimpleMsgBox : Singleton<UISimpleMsgBox>
{
    public void Show(string msg, MODAL_TYPE type, DelegateMsgBoxResult? onDelegateMsgBoxResult) => Log.Info($"UISimpleMsgBox.Show {msg}");
    public void Show(int msgID, MODAL_TYPE type, DelegateMsgBoxResult? onDelegateMsgBoxResult) => Log.Info($"UISimpleMsgBox.Show {msgID}");
}
