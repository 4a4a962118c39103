using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Offers to wear new pieces that are better than what is worn.</summary>
public sealed class UIPopupAutoEquip : BasePopup
{
    UIGameItemIconInfo[] _equipItemIcons = [];
    Grid _equipItemGrid = null!;
    List<long> _newEquipItemIdxList = [];

    static ItemMgr Bag => GameMgr.Inst.UserInfo.GetItemMgr();

    /// <summary>Takes the indices of what has come in. Refuses when none of it is better.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _newEquipItemIdxList = Best((List<long>?)paramList[0] ?? []);
        if (_newEquipItemIdxList.Count == 0) return false;
        onChangeNewEquipItem();
        return true;
    }

    /// <summary>The best new piece for each part of the body, if it beats the worn one by a whole point.</summary>
    static List<long> Best(List<long> received)
    {
        var best = new OrderedDictionary<MINORPARTS, EquipItem_Client>();
        foreach (long itemIdx in received)
        {
            if (Bag.GetEquipItemByItemIdx(itemIdx) is not { } piece) continue;
            var part = piece.ItemData.MinorParts;
            if (Bag.GetEquippedItemClientBy(part) is { } worn
                && (int)worn.MainAbilityValue >= (int)piece.MainAbilityValue)
                continue;
            if (!best.TryGetValue(part, out var other) || piece.MainAbilityValue > other.MainAbilityValue)
                best[part] = piece;
        }
        return [.. best.Values.Select(piece => piece.ItemIdx)];
    }

    void onChangeNewEquipItem()
    {
        for (int i = 0; i < _equipItemIcons.Length; i++)
        {
            bool used = i < _newEquipItemIdxList.Count;
            _equipItemIcons[i].Show(used);
            if (used) _equipItemIcons[i].InitByIID(_newEquipItemIdxList[i], false, true);
        }
        _equipItemGrid.Reposition();
    }

    public void OnClick_Confirm()
    {
        base.OnClick_Exit();
        LobbyMgr.Inst.Enter(nameof(UIPopupItemAutoChange), [_newEquipItemIdxList]);
        if (!LobbyMgr.Inst.IsShowUIPopupBy(nameof(UIPopupItemAutoChange))) GoOn();
    }

    public void OnClick_Cancel() => OnClick_Exit();

    public override void OnClick_Exit()
    {
        base.OnClick_Exit();
        GoOn();
    }

    /// <summary>The field map waits until the offer was taken or turned down.</summary>
    static void GoOn() => LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onConfirmAutoEquip");
}
