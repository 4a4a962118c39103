using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The wishing board's question, with words of its own on the buttons.</summary>
public sealed class UIMsgBoxRandomBoard : AskingBox
{
    Label _contents = null!, _label_Confirm = null!, _label_Yes = null!, _label_No = null!;
    Label _question = null!, _lblPrice = null!;
    Node _goOneButton = null!, _goTweButtons = null!, _goPriced = null!;

    public void Show(int msgID, int buttonID1, DelegateMsgBoxResult? answer) =>
        Show(msgID, MODAL_TYPE.OK, buttonID1, 0, 0, answer);
    public void Show(int msgID, int buttonID1, int buttonID2, DelegateMsgBoxResult? answer, int rubies = 0) =>
        Show(msgID, MODAL_TYPE.YESNO, buttonID1, buttonID2, rubies, answer);

    void Show(int msgID, MODAL_TYPE type, int buttonID1, int buttonID2, int rubies, DelegateMsgBoxResult? answer)
    {
        setModalType(type, buttonID1, buttonID2);
        _contents.Show(rubies == 0);
        _goPriced.SetActive(rubies > 0);
        (_contents.Text, _question.Text, _lblPrice.Text) = (Words.Of(msgID), Words.Of(msgID), Words.Amount(rubies));
        Ask(answer);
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
