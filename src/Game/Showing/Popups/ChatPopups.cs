using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The chat over the city.</summary>
sealed class ChatPopups : PopupShows
{
    protected override void Register() => Add("chat", () =>
    {
        if (DataMgr.Inst.LanguageCode == DeviceLanguage.Unknown) DataMgr.Inst.LanguageCode = DeviceLanguage.English;
        GameUIMgr.Inst.StopRepeatRequestChat();
        GameUIMgr.Inst.CheckStartRequestChat();
        GameUIMgr.Inst.ShowChat(null);
    });
}
