using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// The twelve masks of the hero's class, with the shards from which they grow. A chosen one is tried on at once.
/// Whoever changes something there tells it by name.
/// </summary>
public sealed partial class UIPopupMask : BasePopup
{
    /// <summary>The mask that is tried on, or else the worn one: what the worn mask's details compare
    /// themselves with.</summary>
    public static MaskItem_Client? SelectedMaskItemClient { get; private set; }

    static UIPopupMask() => GameLoop.Resetting += () => SelectedMaskItemClient = null;

    UIDraggableRecyclePanel masks = null!, shards = null!;
    Toggle maskTab = null!, shardTab = null!;
    ExUIBadgeButton btnMasks = null!;
    Label ownedMasks = null!;
    /// <summary>What the chosen shard is good for.</summary>
    Label aboutShard = null!;
    Button btnSell = null!;
    /// <summary>Stands where no shard lies.</summary>
    Label nothingHere = null!;
    /// <summary>The bag's own list: the order made here is the one in which others read it.</summary>
    List<MaskItem_Client> _listMask = [];
    List<MaterialItem_Client> _listMaskPiece = [];
    int _selectedMaskListIndex = -1, _selectedMaskPieceIndex = -1;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    static ItemMgr Bag => Player.GetItemMgr();
    MaskItem_Client? Worn => Player.ActiveCharacterSlot?.Info.mUseMaskID is not 0 and var worn
        ? _listMask.Find(mask => mask.ItemID == worn) : null;
    MaskItem_Client? Selected => _listMask.ElementAtOrDefault(_selectedMaskListIndex);

    public override bool Init(object[] paramList)
    {
        bool opens = base.Init(paramList);
        putOn.Stop();
        FindMasks();
        masks.RemoveAll();
        shards.RemoveAll();
        nameAndLevel.Text = GameUIMgr.Inst.GetStringUserInfoByLevel("Lv.", $"{Player.GetLevel()}", Player.GetName());
        ItemMgr.ApplyEquippedItemsToCharProp();
        DressHero();
        refreshCurMaskInfo();
        refreshCurMetaInfo(null);
        SelectedMaskItemClient = Worn;
        OnClick_Tab_Mask();
        btnMasks.ShowBadegeNew(UIBadgeMgr.Inst.GetNewMaskCount() > 0);
        SetCostumeButton(true);
        SetCostumeVisableButton();
        return opens;
    }

    protected override bool Refresh()
    {
        var (mask, shard) = (Selected, _listMaskPiece.ElementAtOrDefault(_selectedMaskPieceIndex)?.ItemIdx);
        FindMasks();
        _selectedMaskListIndex = _listMask.FindIndex(one => one == mask);
        _selectedMaskPieceIndex = _listMaskPiece.FindIndex(one => one.ItemIdx == shard);
        refreshCurMaskInfo();
        ItemMgr.ApplyEquippedItemsToCharProp();
        refreshCurMetaInfo(Selected);
        if (masks.Node.ActiveSelf) OnClick_Tab_Mask(); else ListShards();
        btnMasks.ShowBadegeNew(UIBadgeMgr.Inst.GetNewMaskCount() > 0);
        return true;
    }

    void FindMasks()
    {
        _listMask = Bag.GetMaskItemList();
        _listMask.Sort((a, b) => (a.IsLock, a.ItemID).CompareTo((b.IsLock, b.ItemID)));
        FindShards();
    }

    /// <summary>Looks for shards in the bag, and tells each mask how many of its own there are.</summary>
    void FindShards()
    {
        _listMaskPiece = Bag.GetMaterialItemList(ITEMTYPE.MASKPIECE, 0, GlobalConst.MaxStarGrade);
        _listMaskPiece.Sort((a, b) => a.ItemID.CompareTo(b.ItemID));
        foreach (var mask in _listMask)
            mask.MaskPieceCount = Bag.GetItemCount(ITEMTYPE.MASKPIECE, mask.ItemData.MaterialIndex);
    }

    public void OnClick_Tab_Mask()
    {
        ShowTab(true);
        masks.Show(nameof(masks), _listMask.Count, FillMask);
        refreshMaskCount();
    }

    void refreshMaskCount() => ownedMasks.Text = $"{_listMask.Count(mask => !mask.IsLock)}/{_listMask.Count}";

    public void OnClick_Tab_MaskPiece()
    {
        _selectedMaskPieceIndex = -1;
        ShowTab(false);
        ListShards();
    }

    void ShowTab(bool ofMasks)
    {
        (ofMasks ? maskTab : shardTab).Value = true;
        masks.Show(ofMasks);
        ownedMasks.Show(ofMasks);
        shards.Show(!ofMasks);
        aboutShard.Show(!ofMasks);
        btnSell.Show(!ofMasks);
        nothingHere.Show(false);
    }

    void ListShards()
    {
        shards.Show(nameof(shards), _listMaskPiece.Count, FillShard);
        ShowSelling();
    }

    void ShowSelling()
    {
        nothingHere.Show(shards.Node.ActiveSelf && _listMaskPiece.Count == 0);
        var chosen = _listMaskPiece.ElementAtOrDefault(_selectedMaskPieceIndex);
        btnSell.Interactive = chosen is not null;
        aboutShard.Text = chosen is null ? ""
            : $"[FFE7A6]{chosen.Name}[-]\n{DataMgr.Inst.GetStringDescData(chosen.ItemData.StringIndex)}";
    }

    void FillMask(UIListItem cell, int index)
    {
        if (_listMask.ElementAtOrDefault(index) is not { } mask || Icon<UIGameMaskItemIconInfo>(cell) is not { } icon)
            return;
        var worn = Worn;
        cell.Target.Show(icon.Init(this, mask, worn, mask == worn, UIBadgeMgr.Inst.CheckNewMaskId(mask.ItemID), true));
    }

    void FillShard(UIListItem cell, int index)
    {
        if (_listMaskPiece.ElementAtOrDefault(index) is { } shard
            && Icon<UIGameMaskPieceItemIconInfo>(cell) is { } icon)
            cell.Target.Show(icon.Init(this, shard, index == _selectedMaskPieceIndex));
    }

    static T? Icon<T>(UIListItem cell) where T : Component
    {
        cell.Target.Show(false);
        return cell.Target!.GetComponent<T>();
    }

    /// <summary>Tries a mask on; -1 puts the hero's own things back.</summary>
    void selectedMaskItem(int index)
    {
        _selectedMaskListIndex = index;
        StopAllRoutines();
        putOn.Stop();
        // a mask that was still on its way to the face goes with the old figure
        if (trying || Selected is null) DressHero();
        trying = Selected is not null;
        refreshCurMetaInfo(Selected);
        SelectedMaskItemClient = Selected ?? Worn;
        if (Selected is { } mask) StartRoutine(processShowMask(mask));
        SendMessageToChildAll("refreshUI");
    }

    void selectedMaskPieceItem(int index)
    {
        _selectedMaskPieceIndex = index;
        shards.Refresh();
        ShowSelling();
    }

    public void OnClick_Sell_MaskPiece()
    {
        if (_listMaskPiece.ElementAtOrDefault(_selectedMaskPieceIndex) is { } shard)
            LobbyMgr.Inst.Enter(nameof(UIPopupItemSell), [shard]);
    }

    // ---- what others tell ----

    void refreshMaskList() => masks.Refresh();
    /// <summary>Another mask is looked at; the worn one's card stays beside it.</summary>
    void closeMaskInfo()
    {
        foreach (var card in ChildPopups.Where(child => child is not UIPopupMaskItemInfoEquip).ToArray())
            card.OnClick_Exit();
    }

    void refreshMaskMannequin() { if (Node.ActiveInHierarchy) selectedMaskItem(_selectedMaskListIndex); }

    /// <summary>A mask has grown.</summary>
    void refreshMaskInfoToChild()
    {
        FindShards();
        refreshCurMaskInfo();
        refreshMaskList();
        refreshCurMetaInfo(Selected);
        SendMessageToChildAll("refreshUI");
    }

    /// <summary>Shards were sold.</summary>
    void refreshMaskPieceList()
    {
        FindShards();
        ListShards();
        refreshCurMaskInfo();
        SendMessageToChildAll("refreshUI");
    }

    public override void OnClick_Exit()
    {
        LobbyMgr.Inst.SendMessageToPage(nameof(UICity), "updateInfoByCharacter");
        UIBadgeMgr.Inst.ClearNewMaskAll();
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "onRefreshCharacter");
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onRefreshNewBadge");
        base.OnClick_Exit();
    }
}
