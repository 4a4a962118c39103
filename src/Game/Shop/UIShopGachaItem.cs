using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A card that lies face down until it is turned. The better what it holds,
/// the more light gets past its edges.</summary>
public sealed class UIShopGachaItem : Component
{
    const int Closed = 0, Item = 1, Ticket = 2, GlowsFrom = 4, ShinesFrom = 6, ScrapsFull = 102319;
    const float Hint = 0.75f;

    Node _goClose = null!, _goItem = null!, _goTicket = null!;
    Node? _goChange;
    ExUIEffect? _effOpenNormal, _effOpenRare;
    UIGameItemIconInfo _item = null!;
    Sprite? _imgCardBack;
    /// <summary>The light of the item's grade behind the card and on its closed face,
    /// and the rays of the best.</summary>
    Sprite? _sprGlow, _sprHint, _sprRays;
    /// <summary>Bursts out of the card when it turns.</summary>
    EffectView? _fxPrize;
    Animation? _animOpen;
    float _openDelayTime = 0.5f;
    /// <summary>The card of a deal that holds what was promised.</summary>
    bool _isFixedItemCard;
    TouchArea? _boxCollider;

    int _state, grade;
    byte _slotIndex;
    Node? _parentUI;
    CURRENCY _currency;
    bool _useTicket = true, _isShowingEffect, _ignoreInput;

    public bool IsOpen => _state != Closed;
    public bool IsTicket => _state == Ticket;
    public byte SlotIndex => _slotIndex;
    /// <summary>What the bag holds can be given back for a scrap of a ticket; money and masks can't.</summary>
    public bool CanBeScrap => _useTicket;

    /// <summary>Lays it down closed. The parent hears when it is open.</summary>
    public void Init(Node? parentUI, byte slotIndex, byte itemType, int itemID, int itemCount, CURRENCY currency,
        bool useTicket, bool isRareCard)
    {
        (_slotIndex, _parentUI, _currency) = (slotIndex, parentUI, currency);
        (_state, _ignoreInput, _isShowingEffect) = (Closed, true, false);
        if (_boxCollider == null) _boxCollider = Node.GetComponent<TouchArea>();
        StopAllRoutines();
        var item = itemType == (byte)PRODUCTTYPE.ITEM ? DataMgr.Inst.GetItemData(itemID) : null;
        grade = item?.StarLevel ?? 0;
        _useTicket = useTicket && item is not null
            && GlobalFunction.GetItemType(itemID) is ITEMTYPE.EQUIPMENT or ITEMTYPE.SPIRIT or ITEMTYPE.MATERIAL;
        ShowContent((PRODUCTTYPE)itemType, itemID, itemCount);
        ShowFace(Closed);
        if (_effOpenNormal != null) _effOpenNormal.Stop();
        if (_effOpenRare != null) _effOpenRare.Stop();
        _goChange.Show(_useTicket);
        SetRareBackImage(isRareCard);
        _fxPrize.Show(false);
        if (_animOpen != null) _animOpen.Sample("card-open", 0);
    }

    void ShowContent(PRODUCTTYPE type, int itemID, int count)
    {
        if (type == PRODUCTTYPE.ITEM) _item.InitByDataID(itemID, false, true);
        else
        {
            _item.InitEmpty();
            _item.SetIconAsItem("Shop", type switch
            {
                PRODUCTTYPE.RUBY => "shop_ruby_3",
                PRODUCTTYPE.ACTIONPOINT => "shop_wing_3",
                _ => "shop_gold_3"
            }, 0);
        }
        if (count > 1) _item.SetItemCount(count);
    }

    public void SetRareBackImage(bool isRare)
    {
        if (_imgCardBack != null) _imgCardBack.Art = isRare || _isFixedItemCard ? "shop_card_spe" : "shop_card";
    }
    public void IgnoreInput(bool flag) => _ignoreInput = flag;

    void ShowFace(int face)
    {
        _goClose.SetActive(face == Closed);
        _goItem.SetActive(face == Item);
        _goTicket.SetActive(face == Ticket);
        foreach (var light in (ReadOnlySpan<Sprite?>)[_sprGlow, _sprHint])
        {
            light.Show(face != Ticket && grade >= GlowsFrom);
            if (light != null) light.Color = GradeColor with { A = face == Closed ? Hint : 1 };
        }
        _sprRays.Show(face == Item && grade >= ShinesFrom);
    }

    Color GradeColor => GameUIMgr.Inst.GetTextColorBy(ITEMTYPE.EQUIPMENT, grade);

    /// <summary>Turns it, with a moment of suspense.</summary>
    public void Open(CURRENCY currency)
    {
        if (_isShowingEffect) return;
        _isShowingEffect = true;
        EnableTouch(false);
        if (_animOpen != null) _animOpen.Play("card-open");
        StartRoutine(Turn());
        var effect = _effOpenNormal != null ? _effOpenNormal : _effOpenRare;
        if (effect != null) effect.Play(onResultOpen); else onResultOpen();
    }

    IEnumerator<Wait> Turn()
    {
        yield return Wait.Seconds(_openDelayTime);
        Reveal();
    }

    void Reveal()
    {
        ShowFace(Item);
        AudioMgr.Inst.PlayFind(grade / 2 + 1);
        if (_fxPrize == null) return;
        _fxPrize.Tint = GradeColor.Rgb;
        _fxPrize.Show(true);
        _fxPrize.Play(() => _fxPrize.Show(false));
    }

    /// <summary>Shows the item at once, for a card that nobody needs to tap.</summary>
    public void OpenState()
    {
        _state = Item;
        _isShowingEffect = false;
        Reveal();
        if (_animOpen != null) _animOpen.Play("card-shown");
        EnableTouch(_useTicket);
    }

    void onResultOpen()
    {
        _state = Item;
        if (_parentUI != null) _parentUI.Send("onOpenGachaItem", 1);
        _isShowingEffect = false;
        EnableTouch(true);
    }

    void EnableTouch(bool enable) { if (_boxCollider != null) _boxCollider.Enabled = enable; }

    void OnClick()
    {
        if (_isShowingEffect) return;
        if (_ignoreInput) { if (_parentUI != null) _parentUI.Send("OnClick_Hurry"); }
        else if (_state == Closed) Open(_currency);
        else if (_useTicket) Change(_state == Item ? Ticket : Item);
    }

    /// <summary>Turns the item into scraps of a ticket, or back.</summary>
    void Change(int face)
    {
        if (face == Ticket && _parentUI != null && _parentUI.GetComponent<UIPopupShopGachaItemOpen>() is { } deal
            && !deal.HasRoomForScrap())
        {
            GameUIMgr.Inst.Refuse(ScrapsFull);
            return;
        }
        _state = face;
        ShowFace(face);
        AudioMgr.Inst.PlayOnScreen("card-turn");
        if (_parentUI != null) _parentUI.Send(face == Ticket ? "onChangeToTicketScrap" : "onChangeToItem");
    }
}
