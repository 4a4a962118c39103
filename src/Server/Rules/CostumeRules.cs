namespace Brightmere.Server.Rules;

/// <summary>Costumes: buying and wearing them. Those of masks come with their masks.</summary>
static class CostumeRules
{
    public static void Add(RuleBook book)
    {
        book.Ask<Req_Costume_GetList, Res_Costume_GetList>(CS_COSTUME_GET_LIST, (visit, _, reply) =>
        {
            var hero = visit.Player.Hero;
            reply.mCostumeList.AddRange(hero.Costumes.Select(costume =>
                new CostumeInfo { mCostumeID = costume, mUse = (byte)(costume == hero.Costume ? 1 : 0) }));
            return ERR_OK;
        });
        book.On<Req_Costume_Buy, Res_Costume_Buy>(CS_COSTUME_BUY, Buy);
        book.On<Req_Costume_Use, Res_Costume_Use>(CS_COSTUME_USE, (visit, request, reply) =>
        {
            var hero = visit.Player.Hero;
            if (!hero.Costumes.Contains(request.mUseCostumeID)) return ERR_COSTUME_USE_NOT_EXIST_COSTUME;
            (hero.Costume, hero.HidesCostume) = (request.mUseCostumeID, request.mCostumeVisable == 0);
            (hero.Worn.mCostumeID, hero.Worn.mCostumeVisable) = (hero.Costume, request.mCostumeVisable);
            (reply.mUseCostumeID, reply.mCostumeVisable) = (request.mUseCostumeID, request.mCostumeVisable);
            return ERR_OK;
        });
    }

    static int Buy(Visit visit, Req_Costume_Buy request, Res_Costume_Buy reply)
    {
        var player = visit.Player;
        if (visit.Data.GetCostumeData(request.mBuyCostumeID) is not { } costume
            || costume.Type == COSTUMETYPE.MASK || costume.RewardCostume
            || costume.StructPRICEGROUP[0].Currency == CURRENCY.NONE
            || costume.Limit_CharacterClass != player.Class && costume.Limit_CharacterClass != CHARACTERCLASS.COMMON)
            return ERR_COSTUME_BUY_NOT_EXIST_COSTUME;
        if (player.Hero.Costumes.Contains(costume.Index)) return ERR_COSTUME_BUY_ALREADY_BUY;
        var prices = costume.StructPRICEGROUP.Where(price => price.Currency != CURRENCY.NONE).ToList();
        var offered = request.mListMoney.FindAll(money => money.mMoneyType != 0);
        if (offered.Count != prices.Count
            || !prices.TrueForAll(price => offered.Exists(
                money => money.mMoneyType == (int)price.Currency && money.mUseMoney == price.PriceValue)))
            return ERR_COSTUME_BUY_NO_MATCH_MONEY;
        foreach (var price in prices)
        {
            player.Pay(price.Currency, price.PriceValue, ERR_COSTUME_BUY_NOT_ENOUGH_MONEY);
            reply.mListMoney.Add(new()
            {
                mMoneyType = (int)price.Currency, mRemainMoney = player.Purse.Of(price.Currency)
            });
        }
        player.Hero.Costumes.Add(costume.Index);
        player.Did(OBJECTTYPE.GET_COSTUME);
        reply.mAddCostumeID = costume.Index;
        return ERR_OK;
    }
}
