using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Questions, notices and failures. There is one box: who shows it takes the place of whatever it
/// said before.</summary>
public sealed partial class GameUIMgr
{
    const int NoLink = 900025, NoConnection = 91001, Disconnected = 99997, AskReview = 101016, NoGold = 112013,
        NoFeathers = 104001;
    const string Boxes = "UI/msgbox/";
    const int NotBuilt = 105063, NothingSaved = 5057;
    public const string StorePage = "market://details?id=";

    static UIMsgBox? _uiMessageBox;
    static UISystemMessage? _uISystemMessage;

    /// <summary>The name under which stores know the game.</summary>
    public static string ApplicationIdentifier { get; set; } = "brightmere";

    public bool IsShowMessageBox() => IsShown(_uiMessageBox);
    UIMsgBox? MessageBox() => Shared(ref _uiMessageBox, Boxes, "UI/UIMsgBox");

    public void ShowMessageBox(string? contents, MODAL_TYPE type,
        DelegateMsgBoxResult? onDelegateMsgBoxResult, bool showBlackScreen)
    {
        if (MessageBox() is not { } box) return;
        OnCameraUse(false);
        box.Show(contents ?? "", type, onDelegateMsgBoxResult, showBlackScreen);
    }

    public void ShowMessageBox(int stringID, MODAL_TYPE type,
        DelegateMsgBoxResult? onDelegateMsgBoxResult, bool showBlackScreen) =>
        ShowMessageBox(Words.Of(stringID), type, onDelegateMsgBoxResult, showBlackScreen);

    /// <summary>Asks for a yes, and does what it allows.</summary>
    public void Ask(int stringID, Action yes) => ShowMessageBox(stringID, MODAL_TYPE.YESNO, OnYes(yes), false);
    internal static DelegateMsgBoxResult OnYes(Action next) => result => { if (result == MSGBOX_RESULT.YES) next(); };

    /// <summary>Says why something can't be done.</summary>
    public void Refuse(string? why) => Refuse(why, null);
    public void Refuse(int why) => Refuse(Words.Of(why));
    void Refuse(string? why, DelegateMsgBoxResult? then)
    {
        AudioMgr.Inst.PlayOnScreen("refused");
        ShowMessageBox(why, MODAL_TYPE.OK, then, false);
    }
    /// <summary>Says so in a line that goes by itself.</summary>
    public void RefuseInPassing(string why)
    {
        AudioMgr.Inst.PlayOnScreen("refused");
        SystemMessage(why);
    }

    public void ShowMessageBox(GameNotice notice)
    {
        ShowMessageBox(notice.Words(DataMgr.Inst.LanguageCode), MODAL_TYPE.OK, null, false);
    }

    /// <summary>Whether to leave the game. It says too how to go on with what the player can't close.</summary>
    public string LeaveQuestion()
    {
        const int leave = 900001, film = 900021, lesson = 900022, name = 900023;
        int way = MoviePlayer.IsPlay ? film : IsTutorialing() ? lesson
            : Scenes.FindFirst<UITitle>() is { IsNaming: true } ? name : 0;
        return way == 0 ? Words.Of(leave) : $"{Words.Of(leave)}\n{Words.Of(way)}";
    }

    /// <summary>Yes ends the game.</summary>
    public void ShowMessageBox_GameEnd(string msg, MODAL_TYPE type) =>
        ShowMessageBox(msg, type, ApplicationQuit, false);
    public void ShowMessageBox_GameEnd(int msgID, MODAL_TYPE type) => ShowMessageBox_GameEnd(Words.Of(msgID), type);

    /// <summary>What is said when no reply came. The server inside the game doesn't answer when it can't save: then
    /// nobody may promise that all is safe.</summary>
    internal static int Unanswered(int text, int whenFull = NothingSaved) => Preferences.CanSave ? text : whenFull;

    /// <summary>The server didn't answer; the player stays where he is, unless he must sign in again to
    /// hear anything.</summary>
    public void ShowAlertDisconnectedMsgbox()
    {
        if (NetModule.NET().mDualLogin) ShowSessionEndedMsgbox();
        // the line is there again, and the lobby is about to show what has come of it
        else if (!NetModule.NET().IsBehind || !Player.IsLobby()) Refuse(Unanswered(NoConnection));
    }

    /// <summary>The server knows this visit no more, since it was started anew or the account plays elsewhere:
    /// back to the title, which signs in again.</summary>
    public void ShowSessionEndedMsgbox() => ShowDisconnectedMsgbox(Words.Of(ERR_ID.ERR_INVALID_SESSIONKEY), false);

    /// <summary>The game can't go on without the server's answer: back to the title.</summary>
    public void ShowDisconnectedMsgbox(bool showBlackScreen) =>
        ShowDisconnectedMsgbox(Words.Of(Unanswered(Disconnected)), showBlackScreen);
    public void ShowDisconnectedMsgbox(string content, bool showBlackScreen)
    {
        destroyUI();
        ShowMessageBox(content, MODAL_TYPE.OK, onConfirmRestart, showBlackScreen);
    }

    /// <summary>The server refused, for the reason of that number. With restart the answer leads to the title in place
    /// of the callback.</summary>
    public void ShowServerErrorMessageBox(int errId, DelegateMsgBoxResult? onCallback,
        bool restart, bool showBlackScreen)
    {
        restart |= errId == ERR_ID.ERR_INVALID_SESSIONKEY;
        if (restart) destroyUI();
        AudioMgr.Inst.PlayOnScreen("refused");
        ShowMessageBox($"{Words.Of(errId)}\n[{errId}]", MODAL_TYPE.OK,
            restart ? onConfirmRestart : onCallback, showBlackScreen);
    }

    public void ShowReview() => Ask(AskReview, () => OpenLink(StorePage + ApplicationIdentifier));

    /// <summary>Opens a page or a mail program. Where that can't be done, the player reads the address.</summary>
    public void OpenLink(string url)
    {
        if (Device.Current.OpenLink(url)) return;
        string address = url.Replace("mailto:", "").Split('?')[0];
        ShowMessageBox(Words.Format(NoLink, address), MODAL_TYPE.OK, null, false);
    }

    public int GetMessageBoxDepth() =>
        MessageBox() is { } box && box.Node.GetComponent<Panel>() is { } panel ? panel.Depth : 0;

    public void ShowMsgBoxGoldInSufficient() => Refuse(Words.Of(NoGold), _ => OfferPackage(1));
    public void ShowMsgBoxStaminaInSufficient() => Refuse(Words.Of(NoFeathers), _ => OfferPackage(0));
    static void OfferPackage(int kind)
    {
        if (Player.IsLobby()) LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupShopSpecialPackage), [kind]);
    }

    /// <summary>A line that shows over everything and goes by itself.</summary>
    public void SystemMessage(string contents) => Toast(UISystemMessage.Types.Normal, contents);
    /// <summary>A tap has led to a part of the game that isn't there yet.</summary>
    public void TellNotBuilt() => RefuseInPassing(Words.Of(NotBuilt));
    public void SystemMessageSmall(string contents) => Toast(UISystemMessage.Types.Small, contents);
    void Toast(UISystemMessage.Types type, string contents)
    {
        if (Shared(ref _uISystemMessage, Boxes, "UI/UISystemMessage") is { } toast) toast.Show(type, contents);
    }
}
