using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Asks whether to buy something, with its price.</summary>
public sealed class UIMsgBoxBuyItem : AskingBox
{
    const int Free = 102232, AskMerchant = 112308;

    Label _lblMsg = null!, _lblPrice = null!;
    Sprite _sprType = null!;
    /// <summary>The question: {0} is the currency, {1} the product.</summary>
    [Engine.Names("text")] int _defaultMsgID;

    public void ShowRubyMsg(string productName, int price, DelegateMsgBoxResult? answer) =>
        AskToBuy(CURRENCY.RUBY, productName, price, answer);
    public void ShowGoldMsg(string productName, int price, DelegateMsgBoxResult? answer) =>
        AskToBuy(CURRENCY.GOLD, productName, price, answer);
    public void ShowTopazMsg(string productName, int price, DelegateMsgBoxResult? answer) =>
        AskToBuy(CURRENCY.TOPAZ, productName, price, answer);
    public void ShowGuildPointMsg(string productName, int price, DelegateMsgBoxResult? answer) =>
        AskToBuy(CURRENCY.GUILDPOINT, productName, price, answer);
    public void ShowFriendPointMsg(string productName, int price, DelegateMsgBoxResult? answer) =>
        AskToBuy(CURRENCY.FRIENDSHIPPOINT, productName, price, answer);
    public void ShowEventMoneyMsg(string productName, int price, DelegateMsgBoxResult? answer) =>
        AskToBuy(CURRENCY.EVENT_MONEY, productName, price, answer);

    public void ShowRubyMsgGeneral(string productName, int price, DelegateMsgBoxResult? answer) =>
        Show(productName, CURRENCY.RUBY, price, answer);
    public void ShowGoldMsgGeneral(string productName, int price, DelegateMsgBoxResult? answer) =>
        Show(productName, CURRENCY.GOLD, price, answer);
    public void ShowTopazMsgGeneral(string productName, int price, DelegateMsgBoxResult? answer) =>
        Show(productName, CURRENCY.TOPAZ, price, answer);
    public void ShowGuildPointMsgGeneral(string productName, int price, DelegateMsgBoxResult? answer) =>
        Show(productName, CURRENCY.GUILDPOINT, price, answer);
    public void ShowFriendPointMsgGeneral(string productName, int price, DelegateMsgBoxResult? answer) =>
        Show(productName, CURRENCY.FRIENDSHIPPOINT, price, answer);
    public void ShowEventMoneyMsgGeneral(string productName, int price, DelegateMsgBoxResult? answer) =>
        Show(productName, CURRENCY.EVENT_MONEY, price, answer);

    public void ShowWanderShopRefresh(int price, DelegateMsgBoxResult? answer) =>
        Show(Words.Of(AskMerchant), CURRENCY.RUBY, price, answer);

    public void ShowFreeMsg(string msg, DelegateMsgBoxResult? answer)
    {
        Show(msg, CURRENCY.NONE, 0, answer);
        _lblPrice.Text = Words.Of(Free);
    }

    void AskToBuy(CURRENCY currency, string productName, int price, DelegateMsgBoxResult? answer) =>
        Show(Words.Format(_defaultMsgID, GlobalFunction.GetStringByGoods(currency), productName),
            currency, price, answer);

    void Show(string msg, CURRENCY currency, int price, DelegateMsgBoxResult? answer)
    {
        _lblMsg.Text = msg;
        _lblPrice.Text = Words.Amount(price);
        string? icon = GameUIMgr.CurrencyIcon(currency);
        _sprType.Node.SetActive(icon is not null);
        _sprType.Art = icon ?? "";
        Ask(answer);
    }

    public void OnClick_Yes() => AnswerAndClose(MSGBOX_RESULT.YES);
    public void OnClick_No() => AnswerAndClose(MSGBOX_RESULT.NO);
    public override void GoBack() => OnClick_No();
}
