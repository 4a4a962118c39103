using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Asks whether to spend rubies or gold, and says so when there aren't enough.</summary>
public sealed class UIMsgBoxGoods : AskingBox
{
    const int Confirm = 99995, ToShop = 5046, NoRubies = 108073, NoGold = 112013;

    Label _msg = null!, _count = null!, _btnYesText = null!;
    Sprite _sprRuby = null!, _sprGold = null!;
    bool _notEnough;

    public void ShowRubyMsg(int msgID, int cur, int need, DelegateMsgBoxResult? answer) =>
        ShowRubyMsg(Words.Of(msgID), cur, need, answer);
    public void ShowRubyMsg(string msg, int cur, int need, DelegateMsgBoxResult? answer) =>
        Show(ruby: true, msg, NoRubies, cur, need, answer);
    public void ShowGoldMsg(int msgID, int cur, int need, DelegateMsgBoxResult? answer) =>
        ShowGoldMsg(Words.Of(msgID), cur, need, answer);
    public void ShowGoldMsg(string msg, int cur, int need, DelegateMsgBoxResult? answer) =>
        Show(ruby: false, msg, NoGold, cur, need, answer);

    void Show(bool ruby, string msg, int shortage, int cur, int need, DelegateMsgBoxResult? answer)
    {
        _sprRuby.Node.SetActive(ruby);
        _sprGold.Node.SetActive(!ruby);
        _notEnough = cur < need;
        _msg.Text = _notEnough ? Words.Of(shortage) : msg;
        _count.Text = _notEnough ? $"[FF0000]{Words.Amount(cur)}/[-]{Words.Amount(need)}"
            : need < 0 ? $"[FFFFFF]{Words.Amount(cur)}[-]" : $"[00FF00]{Words.Amount(cur)}/[-]{Words.Amount(need)}";
        _btnYesText.Text = _notEnough ? Words.Of(ToShop) : Words.Of(Confirm);
        Ask(answer);
    }

    public void OnClick_Yes() { if (_notEnough) Node.SetActive(false); else AnswerAndClose(MSGBOX_RESULT.YES); }
    public void OnClick_No() => AnswerAndClose(MSGBOX_RESULT.NO);
    public override void GoBack() => OnClick_No();
}
