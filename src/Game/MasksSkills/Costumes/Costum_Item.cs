/*
 * Fills one costume card: name, abilities, a live figure and either a price or the state of an
 * owned costume. UIPopUpCostume calls Setup with a camera and a costume, and RefreshCostumeItem
 * then updates abilities, labels and figure in turn. Cards are used again for other pages, so each
 * refresh sets every switch anew. The buttons reach the server or another popup and work on the
 * costume last given to the card.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A costume on a live figure, with what it gives, and its price or whether it is worn.</summary>
public sealed partial class Costum_Item : Component
{
    /// <summary>
    /// Its info is null while the player does not own the costume; buying and equipping read it
    /// from here.
    /// </summary>
    Costume_Client? _costumeClient;
    UIPopUpCostume _popupcostume = null!;
    Node? _goCameraRenderTexture;
    /// <summary>The costume is just being put on.</summary>
    bool _isEquip;
    ManneguinChar _costumMannequin = null!;
    /// <summary>How high the figure's picture is, how high where it leaves room for special abilities, and where the
    /// costume gives nothing by itself.</summary>
    float figureHeight, lowFigureHeight, highFigureHeight;
    ExUIEffect _effect = null!;
    Label _costumName = null!, _costumAtk = null!, _costumDef = null!, _costumHp = null!;
    UIGameAbilitySimpleInfo[] _costumAbility = [];
    Node _goAblity = null!, _goAbilityBack = null!;
    Node _goHaveCostume = null!, _goUsingCostume = null!, _goNoneCostume = null!, _goRewardCostume = null!,
        _goCostByOne = null!, _goCostByTwo = null!;
    Node _goNewBadge = null!, _goHotBadge = null!, _goCompareButton = null!;
    Label _lbCostByOne = null!, _lbRewardPoint = null!;
    Sprite _spriteCostByOne = null!;
    Label[] _arrLbCostByTwo = [];
    Sprite[] _arrSpriteCostByTwo = [];

    static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>Fills the card; from now on that camera films its figure.</summary>
    public void Setup(Node? camera, Costume_Client costumeClient, UIPopUpCostume popup)
    {
        (_goCameraRenderTexture, _popupcostume) = (camera, popup);
        // Camera and popup are stored first, because the figure is set up with that camera.
        RefreshCostumeItem(costumeClient);
    }

    public void RefreshCostumeItem(Costume_Client costumeClient)
    {
        // a page that is turned meanwhile ends the show
        if (_costumeClient?.data != costumeClient.data) _isEquip = false;
        _costumeClient = costumeClient;
        // Stops an effect left from another costume but spares the one that is playing for this
        // same costume.
        if (!_isEquip) _effect.Stop();
        SetAblity(costumeClient.data);
        RefreshCostumeItemUI();
        _costumMannequin.SetupCostum(_goCameraRenderTexture, Player.ActiveCharacterClass, costumeClient.data, "");
        _costumMannequin.PlayIdleAnim();
    }

    void SetAblity(CostumeData row)
    {
        _costumName.Text = Words.Of(row.StringIndex);
        var main = row.StructMAINABILITYGROUP;
        // One main value other than 0 is enough to show the whole block, zeros included.
        _goAblity.SetActive(main.Any(one => one.MainAbility_Value != 0));
        (_costumAtk.Text, _costumDef.Text, _costumHp.Text) = (Number(0), Number(1), Number(2));
        var sub = row.StructSUBABILITYGROUP;
        bool special = sub.Any(one => one.SubAbility_Type != ABILITY.NONE);
        _goAbilityBack.SetActive(special);
        if (_costumMannequin.Node.GetComponentInChildren<Picture>() is { } figure)
        {
            // Special abilities need the most room and win; otherwise the height depends on
            // whether main values are shown, which is why _goAblity is switched before.
            figure.Height = special ? lowFigureHeight : _goAblity.ActiveSelf ? figureHeight
                : highFigureHeight;
            // Keeps the upper edge in place when the height changes. With 400 as the usual height
            // and 300 as the low one, the centre moves by 50, and 50 + 150 is again 200.
            figure.Node.LocalPosition = new(0, (figureHeight - figure.Height) / 2, 0);
        }
        // The row must have at least as many sub abilities as the card has places for them.
        for (int i = 0; i < _costumAbility.Length; i++)
            _costumAbility[i].InitFixedSubAbil(sub[i].SubAbility_Type, sub[i].SubAbility_Value, true);

        // At most two decimals and grouped thousands, so 0 stays 0. Entries 0, 1 and 2 are attack,
        // defence and health.
        string Number(int at) => main[at].MainAbility_Value.ToString("#,0.##", Words.Numbers);
    }

    void RefreshCostumeItemUI()
    {
        if (_costumeClient is not { data: var row, info: var owned }) return;
        // No owned entry means that the costume is still on offer. A first price without a
        // currency marks one that cannot be bought with a single kind of money.
        bool worn = owned?.mUse == 1, offered = owned is null, free = row.StructPRICEGROUP[0].Currency == CURRENCY.NONE;
        bool two = row.StructPRICEGROUP[1].Currency != CURRENCY.NONE;
        _goUsingCostume.SetActive(worn);
        _goHaveCostume.SetActive(!offered && !worn);
        // Comparing makes sense only if the hero wears some costume and it is not this one.
        _goCompareButton.SetActive(!worn && Player.ActiveCharacterSlot?.Info.mCostumeID is not (null or 0));
        _goNewBadge.SetActive(offered && row.ShopBadge == SHOPBADGE.NEW);
        _goHotBadge.SetActive(offered && row.ShopBadge == SHOPBADGE.HOT);
        _goNoneCostume.SetActive(offered);
        // Of the three price views exactly one is on for an offered costume. A second currency
        // wins; without it the first decides between price and reward text.
        _goCostByTwo.SetActive(offered && two);
        _goCostByOne.SetActive(offered && !two && !free);
        _goRewardCostume.SetActive(offered && !two && free);
        _lbRewardPoint.Text = DataMgr.Inst.GetStringDescData(row.StringIndex) ?? "";
        ShowPrice(row.StructPRICEGROUP[0], _lbCostByOne, _spriteCostByOne);
        // Texts are filled even where their node is hidden. The two-price labels may not outnumber
        // the prices of the row.
        for (int i = 0; i < _arrLbCostByTwo.Length; i++)
            ShowPrice(row.StructPRICEGROUP[i], _arrLbCostByTwo[i], _arrSpriteCostByTwo[i]);
    }

    static void ShowPrice(CostumeData.PRICEGROUP price, Label amount, Sprite kind)
    {
        amount.Text = Words.Amount(price.PriceValue);
        // Without an icon for the currency the sprite keeps the art it had.
        if (GameUIMgr.CurrencyIcon(price.Currency) is { } icon) kind.Art = icon;
    }

    public void OnClick_Compare()
    {
        // The worn costume comes first and this one second. Nothing opens if no row is found for
        // the worn one.
        if (_costumeClient is { } other
            && DataMgr.Inst.GetCostumeData(Player.UsingPresetInfo?.mCostumeID ?? 0) is { } worn)
            LobbyMgr.Inst.Enter(nameof(UIPopupCostumeCompare), [worn, other.data]);
    }
}
