using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The full icon of an item: its levels, its count, whether it is new,
/// better than what is worn or ready for its next star.</summary>
public sealed class UIGameItemIconInfo : HeldItemIcon
{
    Sprite? _sprStarGrade, _sprEnableUpgrade;
    Node? _goReforgeLv, _goNewBadge, _btnRemoveSelectedCount;
    Label? _itemReforgeLv, _lblMetaInfo;

    static ItemMgr Bag => GameMgr.Inst.UserInfo.GetItemMgr();

    public override void InitEmpty()
    {
        (_empty, _itemBaseClient, _itemBaseData) = (true, null, null);
        SetBlankBack();
        SetIconAsEmpty();
        SetItemSelected(false);
        _goEnhanceLv.Show(false);
        _goReforgeLv.Show(false);
        ShowMetaInfo(false);
        _itemCount.Show(false);
        SetActivateSubButton(false);
        _sprEnableUpgrade.Show(false);
        _goNewBadge.Show(false);
    }

    public override void InitByDataID(int itemID, bool showBadge, bool showDetailInfo)
    {
        if (!Find(itemID)) return;
        Draw(showBadge, showDetailInfo);
        _goNewBadge.Show(false);
    }

    public override void InitByIID(long itemIdx, bool showBadge, bool showDetailInfo)
    {
        if (Find(itemIdx)) Draw(showBadge, showDetailInfo);
    }

    void Draw(bool showBadge, bool showDetailInfo)
    {
        ShowPictureAndName(_itemBaseData!);
        SetActivateSubButton(false);
        if (_itemBaseData!.ItemType != ITEMTYPE.EQUIPMENT) DrawConsumable(showBadge, showDetailInfo);
        else if (_itemBaseClient is EquipItem_Client held) DrawEquipment(held, showBadge, showDetailInfo);
        else
        {
            _goReforgeLv.Show(false);
            _sprEnableUpgrade.Show(false);
            _itemCount.Show(false);
            if (_sprStarGrade != null)
                GameUIMgr.Inst.SetItemIcon("icon", $"icon_bg_{_itemBaseData.StarLevel}", _sprStarGrade);
            _itemEnhanceLv.Write("1");
            ShowMetaInfo(false);
        }
        SetItemSelected(false);
    }

    void DrawEquipment(EquipItem_Client held, bool showBadge, bool showDetailInfo)
    {
        SetReforgeLevel(held.ItemInfo.mReforgeID);
        SetGrade(_sprStarGrade, _itemBaseData);
        SetEnhanceLevel(held.EnhanceLevel, held.ItemInfo.mAddReinforce > 0);
        bool ready = showBadge && held.StarLevel >= 2 && held.EnhanceMaxLevel != 0
            && held.EnhanceLevel == held.EnhanceMaxLevel && UpgradeMark.HasNextStar(held);
        UpgradeMark.Show(_sprEnableUpgrade, ready);
        _goNewBadge.Show(showBadge && IsNew(held.ItemIdx));
        if (showDetailInfo) CompareWithWorn(held); else ShowMetaInfo(false);
        _itemCount.Show(false);
    }

    void DrawConsumable(bool showBadge, bool showDetailInfo)
    {
        SetGrade(_sprStarGrade, _itemBaseData);
        if (showDetailInfo)
        {
            int count = _itemBaseClient?.ItemCnt ?? 0;
            _itemCount.Show(count > 0);
            if (count > 0) _itemCount.Write($"× {count}");
        }
        _goNewBadge.Show(showBadge && _itemBaseClient is { } held && IsNew(held.ItemIdx));
        ShowMetaInfo(false);
        _goEnhanceLv.Show(false);
        _goReforgeLv.Show(false);
        _sprEnableUpgrade.Show(false);
    }

    void CompareWithWorn(EquipItem_Client held)
    {
        float worn = MathF.Round(Bag.GetEquippedItemClientBy(held.ItemData.MinorParts)?.MainAbilityValue ?? 0),
            own = MathF.Round(held.MainAbilityValue);
        ShowMetaInfo(own != worn);
        if (own == worn) return;
        var (color, sign) = own > worn ? (GameUIMgr.Inst.GetTextColorByGoodAbil(), "▲")
            : (GameUIMgr.Inst.GetTextColorByBadAbil(), "▼");
        _lblMetaInfo.Write(
            $"{color}{sign} {GlobalFunction.ChangeAbilityToString(held.MainAbilityType, MathF.Abs(own - worn))}[-]");
    }

    public void SetEnhanceLevel(int enhanceLevel, bool isReinforce)
    {
        if (_goEnhanceLv == null) return;
        _goEnhanceLv.SetActive(enhanceLevel > 0);
        _itemEnhanceLv.Write(isReinforce ? GameUIMgr.Inst.GetTextReinforceLevel(enhanceLevel)
            : GameUIMgr.Inst.GetTextEnhanceLevel(enhanceLevel));
    }

    public void SetReforgeLevel(int reforgeIndex)
    {
        if (_itemReforgeLv != null) ShowReforge(_goReforgeLv, _itemReforgeLv, reforgeIndex);
    }
    public void SetReforgeNextLevel(int reforgeIndex) =>
        SetReforgeLevel(DataMgr.Inst.GetReforgeData(reforgeIndex + 1) is null ? reforgeIndex : reforgeIndex + 1);

    public void SetItemCount(int count)
    {
        if (_itemBaseClient is { ItemType: ITEMTYPE.EQUIPMENT }) return;
        _itemCount.Show(count > 0);
        _itemCount.Write(count < 1 ? "" : $"× {Words.Amount(count)}");
    }

    public void SetBlankBack() => SetGrade(_sprStarGrade, null);
    public void ShowMetaInfo(bool show) => _lblMetaInfo.Show(show);
    public override void SetActivateSubButton(bool show) => _btnRemoveSelectedCount.Show(show);

    public void OnClick_Item() => Tell(OnClickItemIcon);
    public void OnClick_Sub() => Tell(OnClickSubItem);
}
