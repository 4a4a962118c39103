using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A box that asks the player and tells the answer to whoever showed it last.</summary>
public abstract class AskingBox : SharedWindow
{
    protected DelegateMsgBoxResult? _onDelegateMsgBoxResult;

    /// <summary>Holds the only button of a box that just tells something, and is hidden while there are two.</summary>
    protected virtual Node? OneButton => null;

    public abstract override void GoBack();

    /// <summary>Enter presses the only button. It does so late, so that the key isn't also for what lies below.
    /// </summary>
    protected override void OnLateUpdate()
    {
        if (OneButton is { ActiveSelf: true } only && Input.WentDown(Key.Enter) && !Touching.IsUnread)
            only.GetComponentInChildren<Button>()?.Clicked.Invoke();
    }

    /// <summary>Opens the box with a new question, which must be read before it can be answered.</summary>
    protected void Ask(DelegateMsgBoxResult? answer, bool costs = true)
    {
        _onDelegateMsgBoxResult = answer;
        Node.SetActive(true);
        Touching.Ask(Node, calm: GameMgr.Inst.UserInfo.MySpace != MYSPACE.InGame, costs);
    }

    /// <summary>Closes first, so that the answer may open the same box again.</summary>
    protected void CloseAndAnswer(MSGBOX_RESULT result)
    {
        Node.SetActive(false);
        _onDelegateMsgBoxResult?.Invoke(result);
    }

    /// <summary>Stays open until the answer has been dealt with.</summary>
    protected void AnswerAndClose(MSGBOX_RESULT result)
    {
        try { _onDelegateMsgBoxResult?.Invoke(result); }
        finally { Node.SetActive(false); }
    }
}
