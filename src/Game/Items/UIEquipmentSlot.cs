using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Told the server's index and the data id of the item in a tapped slot.</summary>
public delegate void EquipSlotClickDelegate(long itemIdx, int itemID);

/// <summary>A part of the body and what is worn there.</summary>
public sealed class UIEquipmentSlot : Component
{
    Sprite _sprIcon = null!, _sprIconBg = null!;
    Node _goEnhance = null!, _goReforge = null!;
    Label _lblEnhance = null!, _lblReforge = null!;
    Sprite? _sprEnableUpgrade;
    Node? _goSetItemBadge;
    Label? _lblSetItemBadge;
    ExUIEffect? _effEquip;
    EquipItem_Client? _equipItemClient;
    EquipItemData? _equipItemData;
    /// <summary>The item is the player's own.</summary>
    bool _isMine = true;
    EquipSlotClickDelegate? _onClickEquipSlot;

    public int StarGrade => _equipItemClient?.StarLevel ?? 1;
    /// <summary>-1 when empty, as the next one.</summary>
    public int EquipItemID => _equipItemData?.Index ?? -1;
    public int EquipSetIndex => _equipItemData?.SetIndex ?? -1;

    void Take(EquipItem_Client? item, bool isMine, EquipSlotClickDelegate? dele)
    {
        _equipItemClient = item;
        _equipItemData = item?.ItemData;
        _isMine = isMine;
        _onClickEquipSlot = dele;
        if (_effEquip != null) _effEquip.Stop();
        ShowSetItemBadge(false, Color.White);
    }

    public void InitAsEmpty(MINORPARTS parts, EquipSlotClickDelegate? dele)
    {
        Take(null, false, dele);
        _goEnhance.SetActive(false);
        _goReforge.SetActive(false);
        _sprEnableUpgrade.Show(false);
        GameUIMgr.Inst.SetItemIcon("main", $"icon_item_0{(int)parts + 1}", _sprIcon);
        GameUIMgr.Inst.SetImageStarGrade(ITEMTYPE.EQUIPMENT, 0, _sprIconBg);
    }

    public void Init(EquipItem_Client equipItemClient, bool isMine, EquipSlotClickDelegate? dele)
    {
        Take(equipItemClient, isMine, dele);
        var (item, row) = (equipItemClient, equipItemClient.ItemData);
        GameUIMgr.Inst.SetItemIcon(row.AtlasName, row.ResourceName, _sprIcon);
        GameUIMgr.Inst.SetImageStarGrade(row.ItemType, row.StarLevel, _sprIconBg);
        int level = item.EnhanceLevel;
        _goEnhance.SetActive(level > 0);
        if (level > 0)
            _lblEnhance.Text = item.ItemInfo.mAddReinforce < 1 ? GameUIMgr.Inst.GetTextEnhanceLevel(level)
                : GameUIMgr.Inst.GetTextReinforceLevel(level);
        var reforge = DataMgr.Inst.GetReforgeData(item.ItemInfo.mReforgeID);
        _goReforge.SetActive(reforge is { Level: > 0 });
        if (reforge is not null) _lblReforge.Text = GameUIMgr.Inst.GetTextReforgeLevel(reforge.Level);
        UpgradeMark.Show(_sprEnableUpgrade, _isMine && item.EnhanceMaxLevel != 0
            && level >= DataMgr.Inst.GetFormulaValue(FORMULA.ENABLESTARUP_ENHANCELVMIN)
            && item.StarLevel > 1 && UpgradeMark.HasNextStar(item));
    }

    /// <summary>The colour tells which of the worn pieces belong together.</summary>
    public void ShowSetItemBadge(bool show, Color color)
    {
        _goSetItemBadge.Show(show);
        if (_lblSetItemBadge != null) _lblSetItemBadge.Color = color;
    }

    public void PlayEquipEffect() { if (_effEquip != null) _effEquip.Play(null); }
    public void OnClick_Icon()
    {
        if (_equipItemClient is { } item) _onClickEquipSlot?.Invoke(item.ItemIdx, item.ItemID);
    }
}
