using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Asks whether to buy something that costs two currencies.</summary>
public sealed class UIMsgBoxBuyItemDouble : AskingBox
{
    Label _lblMsg = null!, _lblPrice1 = null!, _lblPrice2 = null!;
    Sprite _sprType1 = null!, _sprType2 = null!;
    /// <summary>The question: {0} is the product.</summary>
    [Engine.Names("text")] int _defaultMsgID;

    public void ShowMsgCostume(string productName, CURRENCY type_1, CURRENCY type_2, int price_1,
        int price_2, DelegateMsgBoxResult? answer)
    {
        Price(_lblPrice1, _sprType1, type_1, price_1);
        Price(_lblPrice2, _sprType2, type_2, price_2);
        _lblMsg.Text = Words.Format(_defaultMsgID, productName);
        Ask(answer);
    }

    static void Price(Label label, Sprite icon, CURRENCY currency, int price)
    {
        label.Node.SetActive(true);
        icon.Node.SetActive(true);
        label.Text = Words.Amount(price);
        if (currency is CURRENCY.RUBY or CURRENCY.TOPAZ or CURRENCY.GOLD) icon.Art = GameUIMgr.CurrencyIcon(currency)!;
    }

    public void OnClick_Yes() => AnswerAndClose(MSGBOX_RESULT.YES);
    public void OnClick_No() => AnswerAndClose(MSGBOX_RESULT.NO);
    public override void GoBack() => OnClick_No();
}
