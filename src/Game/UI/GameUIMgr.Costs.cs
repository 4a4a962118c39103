/*
 * Opens the boxes that ask the player to buy, to spend or to watch an advertisement. A method
 * passes a static field by reference to Shared, gets the box back and hands it the texts, the
 * numbers and the callback. When Shared gives null, the method ends without showing anything and
 * without calling the callback, so a caller can't count on an answer. Purchases and priced
 * questions pick a method of the box by currency, while overloads that take a msgID look up the
 * words and go on to the overload with a string.
 */
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Boxes that ask for money or materials.</summary>
public sealed partial class GameUIMgr
{
    /// <summary>
    /// These fields are static, so the boxes don't belong to one manager. Several methods may work
    /// with the same box: purchases, priced questions, free offers and the shop refresh go through
    /// _uiMsgBoxBuyItem, rubies and gold through _uiMsgBoxGoods.
    /// </summary>
    static UIMsgBoxGoods? _uiMsgBoxGoods;
    static UIMsgBoxGoodsInSufficient? _uiMsgboxGoodsInSufficient;
    static UIMsgBoxBuyItem? _uiMsgBoxBuyItem;
    static UIMsgBoxBuyItemDouble? _uiMsgBoxBuyItemDouble;
    static UIMsgBoxMaterial? _uiMsgBoxMaterial;
    static UIMsgBoxRandomBoard? _uiMsgBoxRandomBoard;
    static UIMsgBoxAds? _uiMsgBoxAds;

    /// <summary>A price as its label shows it: red while the player can't pay it.</summary>
    public static string Price(CURRENCY currency, int price) =>
        GlobalFunction.CanPay(currency, price) ? Words.Amount(price) : SetColorBBCode(Words.Amount(price), false);

    /// <summary>Asks whether to buy something for a price.</summary>
    public void ShowMsgBoxBuyItem(CURRENCY currency, string productName, int price,
        DelegateMsgBoxResult? onMsgBoxResult)
    {
        if (Shared(ref _uiMsgBoxBuyItem, Boxes) is not { } box) return;
        // There is no default case: a currency that isn't listed, such as CORPSBATTLETICKET, opens
        // nothing and the callback stays uncalled. A new currency needs a case here and another in
        // ShowMsgBoxCurrency.
        switch (currency)
        {
            case CURRENCY.RUBY: box.ShowRubyMsg(productName, price, onMsgBoxResult); break;
            case CURRENCY.GOLD: box.ShowGoldMsg(productName, price, onMsgBoxResult); break;
            case CURRENCY.TOPAZ: box.ShowTopazMsg(productName, price, onMsgBoxResult); break;
            case CURRENCY.GUILDPOINT: box.ShowGuildPointMsg(productName, price, onMsgBoxResult); break;
            case CURRENCY.FRIENDSHIPPOINT: box.ShowFriendPointMsg(productName, price, onMsgBoxResult); break;
            case CURRENCY.EVENT_MONEY: box.ShowEventMoneyMsg(productName, price, onMsgBoxResult); break;
        }
    }

    /// <summary>Asks a question of the caller's own, with a price.</summary>
    public void ShowMsgBoxCurrency(CURRENCY currency, string productName, int price,
        DelegateMsgBoxResult? onMsgBoxResult)
    {
        // This is the same box that ShowMsgBoxBuyItem uses; the General methods make the
        // difference, and productName carries the caller's question.
        if (Shared(ref _uiMsgBoxBuyItem, Boxes) is not { } box) return;
        switch (currency)
        {
            case CURRENCY.RUBY: box.ShowRubyMsgGeneral(productName, price, onMsgBoxResult); break;
            case CURRENCY.GOLD: box.ShowGoldMsgGeneral(productName, price, onMsgBoxResult); break;
            case CURRENCY.TOPAZ: box.ShowTopazMsgGeneral(productName, price, onMsgBoxResult); break;
            case CURRENCY.GUILDPOINT: box.ShowGuildPointMsgGeneral(productName, price, onMsgBoxResult); break;
            case CURRENCY.FRIENDSHIPPOINT: box.ShowFriendPointMsgGeneral(productName, price, onMsgBoxResult); break;
            case CURRENCY.EVENT_MONEY: box.ShowEventMoneyMsgGeneral(productName, price, onMsgBoxResult); break;
        }
    }

    public void ShowMsgBoxFreeBuyItem(string msg, DelegateMsgBoxResult? onMsgBoxResult)
    {
        if (Shared(ref _uiMsgBoxBuyItem, Boxes) is { } box) box.ShowFreeMsg(msg, onMsgBoxResult);
    }
    /// <summary>
    /// The caller gives a price but no currency, so that choice lies with the box.
    /// </summary>
    public void ShowMsgBoxWanderShopRefresh(int price, DelegateMsgBoxResult? onMsgBoxResult)
    {
        if (Shared(ref _uiMsgBoxBuyItem, Boxes) is { } box) box.ShowWanderShopRefresh(price, onMsgBoxResult);
    }

    public void ShowMsgBoxBuyItemDouble(string productName, CURRENCY currency_1, int price_1,
        CURRENCY currency_2, int price_2,
        DelegateMsgBoxResult? onMsgBoxResult)
    {
        // The order changes here: this method takes pairs of currency and price, the box takes
        // both currencies and then both prices. RUBY, 100, GOLD, 5000 is passed on as RUBY, GOLD,
        // 100, 5000.
        if (Shared(ref _uiMsgBoxBuyItemDouble, Boxes) is { } box)
            box.ShowMsgCostume(productName, currency_1, currency_2, price_1, price_2, onMsgBoxResult);
    }

    /// <summary>Asks whether to spend: what there is and what is needed; below 0 only what there is.</summary>
    public void ShowMsgBoxRuby(string msg, int curGoodsCnt, int needGoodsCnt, DelegateMsgBoxResult? onMsgBoxResult)
    {
        // A negative needGoodsCnt is passed on as it is, since the box itself has to tell it from
        // a real need.
        if (Shared(ref _uiMsgBoxGoods, Boxes) is { } box)
            box.ShowRubyMsg(msg, curGoodsCnt, needGoodsCnt, onMsgBoxResult);
    }
    public void ShowMsgBoxRuby(int msgID, int curGoodsCnt, int needGoodsCnt, DelegateMsgBoxResult? onMsgBoxResult) =>
        ShowMsgBoxRuby(Words.Of(msgID), curGoodsCnt, needGoodsCnt, onMsgBoxResult);
    /// <summary>
    /// Takes its numbers as ShowMsgBoxRuby does and uses the same box, through its gold method.
    /// </summary>
    public void ShowMsgBoxGold(string msg, int curGoodsCnt, int needGoodsCnt, DelegateMsgBoxResult? onMsgBoxResult)
    {
        if (Shared(ref _uiMsgBoxGoods, Boxes) is { } box)
            box.ShowGoldMsg(msg, curGoodsCnt, needGoodsCnt, onMsgBoxResult);
    }
    public void ShowMsgBoxGold(int msgID, int curGoodsCnt, int needGoodsCnt, DelegateMsgBoxResult? onMsgBoxResult) =>
        ShowMsgBoxGold(Words.Of(msgID), curGoodsCnt, needGoodsCnt, onMsgBoxResult);

    /// <summary>Not enough rubies: leads to the shop.</summary>
    public void ShowMsgBoxRubyInSufficient()
    {
        // The sound comes before the box is fetched, so the player hears the refusal even when no
        // box can be shown.
        AudioMgr.Inst.PlayOnScreen("refused");
        if (Shared(ref _uiMsgboxGoodsInSufficient, Boxes) is { } box) box.ShowRubyMsg();
    }

    /// <summary>
    /// Four counts of the same type follow each other: material held and needed, then gold held and
    /// needed. The compiler can't notice a swapped pair, so keep this order in callers.
    /// </summary>
    public void ShowMsgBoxMaterial(int msgID, int matItemID, int curMatCnt, int needMatCnt, int curGoldCnt,
        int needGoldCnt, MODAL_TYPE type,
        DelegateMsgBoxResult? onMsgBoxResult)
    {
        // Here msgID goes to the box as a number, unlike the ruby and gold overloads, which look
        // up the words first.
        if (Shared(ref _uiMsgBoxMaterial, Boxes) is { } box)
            box.Show(msgID, matItemID, curMatCnt, needMatCnt, curGoldCnt, needGoldCnt, type, onMsgBoxResult);
    }

    public void ShowMsgBoxRandomBoard(int msgID, int buttonID1, DelegateMsgBoxResult? onMsgBoxResult)
    {
        if (Shared(ref _uiMsgBoxRandomBoard, Boxes) is { } box) box.Show(msgID, buttonID1, onMsgBoxResult);
    }
    /// <summary>
    /// The second button number selects this overload. Without an amount, rubies reaches the box as
    /// 0.
    /// </summary>
    public void ShowMsgBoxRandomBoard(int msgID, int buttonID1, int buttonID2, DelegateMsgBoxResult? onMsgBoxResult,
        int rubies = 0)
    {
        if (Shared(ref _uiMsgBoxRandomBoard, Boxes) is { } box)
            box.Show(msgID, buttonID1, buttonID2, onMsgBoxResult, rubies);
    }

    /// <summary>Offers something for watching an advertisement.</summary>
    public void ShowMsgBoxAds(string msg, DelegateMsgBoxResult? onMsgBoxResult)
    {
        if (Shared(ref _uiMsgBoxAds, Boxes) is { } box) box.Show(msg, onMsgBoxResult);
    }
    public void ShowMsgBoxAds(int msgID, DelegateMsgBoxResult? onMsgBoxResult) =>
        ShowMsgBoxAds(Words.Of(msgID), onMsgBoxResult);
}
