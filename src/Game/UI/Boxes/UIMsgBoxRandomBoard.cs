using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The wishing board's question, with words of its own on the buttons.</summary>
public sealed class UIMsgBoxRandomBoard : AskingBox
{
    Label _contents = null!, _label_Confirm = null!, _label_Yes = null!, _label_No = null!;
    Node _goOneButton = null!, _goTweButtons = null!;

    public void Show(int msgID, int buttonID1, DelegateMsgBoxResult? answer) =>
        Show(msgID, MODAL_TYPE.OK, buttonID1, 0, answer);
    public void Show(int msgID, int buttonID1, int buttonID2, DelegateMsgBoxResult? answer) =>
        Show(msgID, MODAL_TYPE.YESNO, buttonID1, buttonID2, answer);

    void Show(int msgID, MODAL_TYPE type, int buttonID1, int buttonID2, DelegateMsgBoxResult? answer)
    {
        setModalType(type, buttonID1, buttonID2);
        _contents.Text = Words.Of(msgID);
        _onDelegateMsgBoxResult = answer;
        Node.SetActive(true);
    }

    void setModalType(MODAL_TYPE type, int buttonID1, int buttonID2)
    {
        if (type is not (MODAL_TYPE.OK or MODAL_TYPE.YESNO)) return;
        bool one = type == MODAL_TYPE.OK;
        _goOneButton.SetActive(one);
        _goTweButtons.SetActive(!one);
        (one ? _label_Confirm : _label_Yes).Text = Words.Of(buttonID1);
        if (!one) _label_No.Text = Words.Of(buttonID2);
    }

    public void OnButtonConfirm() => CloseAndAnswer(MSGBOX_RESULT.YES);
    public void OnButtonYes() => CloseAndAnswer(MSGBOX_RESULT.YES);
    public void OnButtonNo() => CloseAndAnswer(MSGBOX_RESULT.NO);
    public override void GoBack() => OnButtonNo();
}
