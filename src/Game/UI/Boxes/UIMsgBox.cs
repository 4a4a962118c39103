using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The message box of the whole game: a text with one or two buttons.</summary>
public class UIMsgBox : AskingBox
{
    const int Confirm = 99995, Cancel = 99996, Yes = 99993, No = 99994, OpenBag = 102011;

    Label _contents = null!, _label_Confirm = null!, _label_Yes = null!, _label_No = null!;
    Node _button_OneCount = null!, _button_TwoCount = null!;
    Sprite _blackScreen = null!;

    public void Show(string msg, MODAL_TYPE type, DelegateMsgBoxResult? onDelegateMsgBoxResult, bool showBlackScreen)
    {
        Ask(onDelegateMsgBoxResult, costs: type != MODAL_TYPE.OK);
        _blackScreen.Node.SetActive(showBlackScreen);
        _contents.Text = msg;
        switch (type)
        {
            case MODAL_TYPE.OK:
                ShowButtons(one: true);
                _label_Confirm.Text = Words.Of(Confirm);
                break;
            case MODAL_TYPE.OKCANCEL: ShowButtons(Confirm, Cancel); break;
            case MODAL_TYPE.YESNO: ShowButtons(Yes, No); break;
            case MODAL_TYPE.INVENTORYCANCEL: ShowButtons(OpenBag, Cancel); break;
        }
    }

    void ShowButtons(int yes, int no)
    {
        ShowButtons(one: false);
        (_label_Yes.Text, _label_No.Text) = (Words.Of(yes), Words.Of(no));
    }

    void ShowButtons(bool one)
    {
        _button_OneCount.SetActive(one);
        _button_TwoCount.SetActive(!one);
    }

    public void OnButtonConfirm() => onMsgBoxResult(MSGBOX_RESULT.YES);
    public void OnButtonYes() => onMsgBoxResult(MSGBOX_RESULT.YES);
    public void OnButtonNo() => onMsgBoxResult(MSGBOX_RESULT.NO);
    public override void GoBack() => OnButtonNo();
    void onMsgBoxResult(MSGBOX_RESULT result) => CloseAndAnswer(result);
}
