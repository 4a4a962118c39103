/*
 * Stops the repeated chat requests and has them checked anew before the chat is shown.
 */
namespace Brightmere.Game;

/// <summary>The chat over the city.</summary>
sealed class ChatPopups : PopupShows
{
    protected override void Register() => Add("chat", () =>
    {
        GameUIMgr.Inst.StopRepeatRequestChat();
        GameUIMgr.Inst.CheckStartRequestChat();
        GameUIMgr.Inst.ShowChat(null);
    });
}
