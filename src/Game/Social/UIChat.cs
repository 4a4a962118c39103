using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The chat window. It knows which languages the player reads; the window itself doesn't open yet.</summary>
public partial class UIChat : Component
{
    public const int TAB_NORMAL = 2, TAB_GUILD = 4, TAB_WHISPER = 8;

    readonly Req_Chat_GetMessage _request = new();
    DelegateBool? _finish;

    public int TabType { get; private set; } = TAB_NORMAL;

    public Req_Chat_GetMessage GetReq_Chat_GetMessage() => _request;
    public void SetMainChatLanguage() => _request.mLanguage = [DataMgr.Inst.LanguageCode.ToString()];
    public void GetMessageByNetModule(List<ChatInfo> queue) => Log.Info("UIChat.GetMessageByNetModule");
    public void SetGuildChatBadge(int count) { }
    public void SetWhisperChatBadge(int count) { }

    public void ShowChat(DelegateBool? deleFinish)
    {
        GameUIMgr.Inst.TellNotBuilt();
        _finish = deleFinish;
        OnClick_Exit();
    }

    public void OnClick_Exit()
    {
        _finish?.Invoke(true);
        Node.SetActive(false);
    }
}
