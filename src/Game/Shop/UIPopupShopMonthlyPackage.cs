using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>What a package brings today. Closing it sends for the goods, which come by mail.</summary>
public sealed class UIPopupShopMonthlyPackage : BasePopup
{
    const int InTheMail = 102185;

    Label _lblReceiveRuby = null!;
    int _shopID;

    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _shopID = (int)paramList[0];
        if (DataMgr.Inst.GetShopData(_shopID) is not { } product
            || DataMgr.Inst.GetShopSubscriptionData(product.Index_Min) is not { } contract) return false;
        ShowRubies(contract.daily_ruby);
        return true;
    }

    void ShowRubies(int amount) => _lblReceiveRuby.Text = $"x{Words.Amount(amount)}";

    public override void OnClick_Exit()
    {
        var reply = NetModule.Shop_RecvMonthlyItem(_shopID);
        if (NetModule.CheckResult(reply))
        {
            // there is more for today
            if (reply!.mRemainNextRecvTime == 0) { ShowRubies(reply.mAddRuby); return; }
            // the city may have asked meanwhile, and heard that it waits
            foreach (var package in LobbyInfo.ListMonthlyRemainInfo.Where(package => package.ShopID == _shopID))
                package.RemainNextRecvTime = reply.mRemainNextRecvTime;
            LobbyMgr.Inst.CountLetters(reply.mAddPostCount);
            GameUIMgr.Inst.SystemMessageSmall(Words.Of(InTheMail));
        }
        // the goods wait for the next visit to the city when they couldn't be had
        base.OnClick_Exit();
    }
}
