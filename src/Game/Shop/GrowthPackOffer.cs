using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A pack that pays out again and again while its owner grows.</summary>
public abstract class GrowthPackOffer : ShopOffer
{
    int _shopID;
    /// <summary>What it brings at once, and then at each of its levels.</summary>
    Label[] _lblLv = [], _lblGetValue = [];

    private protected abstract int[] Levels { get; }
    private protected abstract FORMULA Gift { get; }
    /// <summary>Which levels announce it.</summary>
    private protected abstract FORMULA Alarm { get; }

    /// <summary>Takes whether to open even though it was shown today.</summary>
    public override bool Init(object[] paramList)
    {
        base.Init(paramList);
        if (!IsOffered(_shopID) || !(bool)paramList[0] && !PassGate(GetType().Name, Day) || !ShowProduct(_shopID)
            || _shopPackageData is null) return false;
        _lblGetValue[0].Text = Words.Amount(_shopPackageData.StructPRODUCTGROUP[0].Amount);
        for (int i = 0; i < Levels.Length; i++)
        {
            _lblLv[i + 1].Text = Words.Level(Levels[i]);
            _lblGetValue[i + 1].Text = GiftAt(Gift, Levels[i]);
        }
        return true;
    }

    private protected static string GiftAt(FORMULA gift, int level) =>
        Words.Amount((int)DataMgr.Inst.GetFormulaValueByLevel(gift, level));

    /// <summary>The announcement was answered; one on which the game closes comes again.</summary>
    public override void OnClosePopup()
    {
        UIBadgeMgr.Inst.SeePack(Alarm);
        base.OnClosePopup();
    }

    /// <summary>The field map waits until the player has decided.</summary>
    protected override void Leave()
    {
        base.Leave();
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onConfirmPopupShopBeginner");
    }
}
