/*
 * Fills a tooltip with an item's icon, its name and, for kinds other than equipment, a line on its
 * use. The overload that takes the item's data calls the one that takes an id, then chooses
 * between the ability part and the description part and sets up the background. Describe picks the
 * sentence by the item's kind.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Tells what an item is good for. A tap beside it closes it.</summary>
public sealed class UITooltipItemDetailInfo : BackedTooltip
{
    /// <summary>
    /// Ids of the sentences that Describe looks up; RaisesSkill is a format that takes the skill's
    /// name.
    /// </summary>
    const int RaisesSkill = 108002, FitsSocket = 108069, ForGrowth = 108007, UseAtPicture = 108006,
        OpensSocket = 108005, RaisesGear = 108003, AddsStar = 108004;

    Label _name = null!, _lblItemDesc = null!, _statusGambleHammer = null!;
    UIBaseItemIconInfo _itemIconInfo = null!;
    Node _goEquipAbility = null!, _goItemDesc = null!;

    public void Init(int dataID, bool isGambleHammer)
    {
        _itemIconInfo.InitByDataID(dataID, false, true);
        // The name is read from the icon, so the icon must be filled first.
        _name.Text = _itemIconInfo.GetItemName();
    }

    public void Init(ItemBaseData itemBaseData, bool isGambleHammer)
    {
        Init(itemBaseData.Index, isGambleHammer);
        bool equipment = itemBaseData.ItemType == ITEMTYPE.EQUIPMENT;
        // Just one of the two parts is visible: a jewel shows the description, a piece of
        // equipment the abilities.
        _goEquipAbility.SetActive(equipment);
        _goItemDesc.SetActive(!equipment);
        if (!equipment && Describe(itemBaseData) is { } description) _lblItemDesc.Text = description;
        _statusGambleHammer.Show(isGambleHammer);
        // OnClick_Confirm is handed over as the background's callback, so both ways of closing end
        // in the same method.
        TakeBackground(dark: false, OnClick_Confirm);
    }

    /// <summary>Null for a kind that has no description.</summary>
    static string? Describe(ItemBaseData item) => item.ItemType switch
    {
        ITEMTYPE.SPIRIT => Words.Format(RaisesSkill, DataMgr.Inst.GetSkillNameBySpirit(item.Index)),
        ITEMTYPE.JEWEL => Words.Of(FitsSocket),
        ITEMTYPE.MATERIAL => Words.Of(ForGrowth),
        ITEMTYPE.GOODS => Words.Of(UseAtPicture),
        ITEMTYPE.DRILLINGTOOL => Words.Of(OpensSocket),
        ITEMTYPE.ENHANCESTONE => Words.Of(RaisesGear),
        ITEMTYPE.METEORPOWDER => Words.Of(AddsStar),
        _ => null
    };

    public void OnClick_Confirm() => Node.SetActive(false);
}
