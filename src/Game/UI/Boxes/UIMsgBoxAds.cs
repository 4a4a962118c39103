using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Offers something for watching an advertisement.</summary>
public sealed class UIMsgBoxAds : AskingBox
{
    const int Cancel = 99996;

    Label _contents = null!, _label_No = null!;

    public void Show(int msgID, DelegateMsgBoxResult? answer) => Show(Words.Of(msgID), answer);
    public void Show(string msg, DelegateMsgBoxResult? answer)
    {
        (_label_No.Text, _contents.Text) = (Words.Of(Cancel), msg);
        Ask(answer);
    }

    public void OnButtonYes() => CloseAndAnswer(MSGBOX_RESULT.YES);
    public void OnButtonNo() => CloseAndAnswer(MSGBOX_RESULT.NO);
    public override void GoBack() => OnButtonNo();
}
