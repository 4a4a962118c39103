/*
 * Raises a mask by one level for gold and shards of its own kind. OnClick_Enhance checks the
 * means, asks the server and keeps the answer while the clip plays. Then onResultEnhance lets
 * TakeOver write that answer into mask, bag and hero, redraws the window and plays the success
 * effect. Touches are held off from the request until that ends. A window closed in between still
 * takes the answer over, and OnClick_Exit tells the other popups by name that the mask has grown.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>A mask grows by a level from shards of its own.</summary>
public sealed class UIPopupMaskItemEnhance : BasePopup
{
    const string Clip = "mask_enhance";
    const int TooFewShards = 102202;

    /// <summary>
    /// The caller's own object: TakeOver changes it in place, so others that hold it see the new
    /// level too.
    /// </summary>
    MaskItem_Client _maskItemClient = null!;
    /// <summary>What it was when the window opened.</summary>
    int _oldMaskID, _oldCostume;
    List<MaterialItem_Client> _listMaskPieces = [];
    /// <summary>
    /// Set from the request until the effect ends; meanwhile a second request and OnClick_Exit are
    /// refused.
    /// </summary>
    bool _isProcessing;
    /// <summary>An answer that mask and bag don't know yet.</summary>
    Res_Mask_Upgrade? _res_Mask_Upgrade;
    UIGameMaskItemIconInfo icon = null!;
    Picture face = null!;
    Sprite piece = null!;
    /// <summary>Those that fly into the mask.</summary>
    Sprite[] flying = [];
    Label pieceName = null!, pieceCount = null!, levelNow = null!, levelNext = null!, cost = null!;
    UIGameAbilityContainer gains = null!;
    UIDraggableRecyclePanel pieces = null!;
    /// <summary>Stands where no shard lies.</summary>
    Label nothingHere = null!;
    UIAnimEffContainer? _animEffContainer;
    Node? success;
    ExUIEffect? successEffect;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    static ItemMgr Bag => Player.GetItemMgr();
    /// <summary>
    /// Follows the mask's present row, so after a growth it counts the shards which the new level
    /// asks for.
    /// </summary>
    int Held => Bag.GetItemCount(ITEMTYPE.MASKPIECE, _maskItemClient.ItemData.MaterialIndex);

    /// <summary>Takes the mask.</summary>
    public override bool Init(object[] paramList)
    {
        if (_animEffContainer != null) _animEffContainer.Init();
        success.Show(false);
        if (successEffect != null) successEffect.Stop();
        _maskItemClient = (MaskItem_Client)paramList[0];
        _oldMaskID = _maskItemClient.ItemID;
        _oldCostume = _maskItemClient.ItemData.CostumeIndex;
        (_isProcessing, _res_Mask_Upgrade) = (false, null);
        // A mask without shard data or a next level stops the opening here, before the list is
        // filled and the base is set up.
        if (!refreshUI()) return false;
        ListShards();
        return base.Init(paramList);
    }

    /// <summary>The mask's own shards come first.</summary>
    void ListShards()
    {
        int own = _maskItemClient.ItemData.MaterialIndex;
        _listMaskPieces = Bag.GetMaterialItemList(ITEMTYPE.MASKPIECE, 0, GlobalConst.MaxStarGrade);
        // False sorts before true, so own shards lead and the rest follow by id: with own 7, the
        // ids 3, 7, 9 become 7, 3, 9.
        _listMaskPieces.Sort((a, b) => (a.ItemID != own, a.ItemID).CompareTo((b.ItemID != own, b.ItemID)));
        pieces.Init(_listMaskPieces.Count, FillShard, null);
        nothingHere.Show(_listMaskPieces.Count == 0);
    }

    /// <summary>
    /// The cell is hidden first, so one without a shard or an icon stays hidden. The mask's own
    /// shards get the mark that the mask page gives to a chosen one.
    /// </summary>
    void FillShard(UIListItem cell, int index)
    {
        cell.Target.Show(false);
        if (_listMaskPieces.ElementAtOrDefault(index) is { } shard
            && cell.Target!.GetComponent<UIGameMaskPieceItemIconInfo>() is { } cellIcon)
            cell.Target.Show(cellIcon.Init(this, shard, shard.ItemID == _maskItemClient.ItemData.MaterialIndex));
    }

    /// <summary>False for a mask that can't grow any further.</summary>
    bool refreshUI()
    {
        var (mask, row) = (_maskItemClient, _maskItemClient.ItemData);
        icon.Init(this, mask, null, false, false, true);
        face.Image = ContentPackMgr.LoadAssetUI<Image>("UI/texture/mask/" + row.ResourceName, ".png");
        if (DataMgr.Inst.GetMaterialItemData(row.MaterialIndex) is not { } material)
        {
            Log.Error($"##[error] invalid MaskPiece index : {row.MaterialIndex}");
            return false;
        }
        foreach (var shard in flying.Append(piece))
            GameUIMgr.Inst.SetItemIcon(material.AtlasName, material.ResourceName, shard);
        pieceName.Text = Words.Of(material.StringIndex);
        int held = Held;
        // Too few shards turn the held number red: 3 of 5 becomes [FF0000]3[-]/5.
        pieceCount.Text = held < row.NoOfMaterial ? $"[FF0000]{held}[-]/{row.NoOfMaterial}"
            : $"{held}/{row.NoOfMaterial}";
        levelNow.Text = $"{mask.EnhanceLevel}/{mask.EnhanceMaxLevel}";
        // The next level is the row whose id is one higher. Returning here leaves next level,
        // gains and cost as they were last drawn, though the present level is already updated.
        if (DataMgr.Inst.GetMaskItemData(mask.ItemID + 1) is not { } next)
        {
            Log.Warning($"##[Warning] not found next level maskItem : {mask.ItemID}");
            return false;
        }
        levelNext.Text = $"{Ids.Level(next.Index)}/{next.EnhanceLV_Max}";
        ShowGains(row, next);
        cost.Text = GameUIMgr.Price(CURRENCY.GOLD, row.CostOfMaskUp);
        return true;
    }

    /// <summary>
    /// Pairs the main abilities of both rows by position, so the next row must have at least as
    /// many as the present one.
    /// </summary>
    void ShowGains(MaskItemData row, MaskItemData next)
    {
        gains.Init();
        for (int i = 0; i < row.StructMAINABILITYGROUP.Length; i++)
        {
            var now = row.StructMAINABILITYGROUP[i];
            gains.SetMainAbility(i, now.MainAbility_Type, now.MainAbility_Value, Color.White,
                next.StructMAINABILITYGROUP[i].MainAbility_Value, Color.White);
        }
        var (sub, then) = (row.StructSUBABILITYGROUP, next.StructSUBABILITYGROUP);
        gains.SetSubAbility(0, sub.SubAbility_Type, sub.SubAbility_Value, Color.White,
            then.SubAbility_Value, Color.White);
        gains.Sort();
    }

    public void OnClick_Enhance()
    {
        var (mask, row) = (_maskItemClient, _maskItemClient.ItemData);
        if (_isProcessing || mask.EnhanceLevel >= mask.EnhanceMaxLevel) return;
        if (Player.Gold < row.CostOfMaskUp) { GameUIMgr.Inst.ShowMsgBoxGoldInSufficient(); return; }
        if (Held < row.NoOfMaterial)
        {
            GameUIMgr.Inst.Refuse(TooFewShards);
            return;
        }
        // The request names the stack in the bag by its ItemIdx, not just the kind of shard. If
        // the list has no such stack, nothing is sent.
        if (_listMaskPieces.Find(shard => shard.ItemID == row.MaterialIndex) is not { } stack) return;
        // Set before the request and lifted at once if it fails. After a success it stays until
        // onResultEnhance or onFinishEffObj lifts it.
        SetBusy(true);
        var reply = NetModule.Mask_Upgrade(mask.ItemID, stack.ItemIdx, (short)row.NoOfMaterial, row.CostOfMaskUp);
        if (!NetModule.CheckResult(reply)) { SetBusy(false); return; }
        _res_Mask_Upgrade = reply;
        if (_animEffContainer != null) _animEffContainer.Play(Clip, onResultEnhance, true);
        else onResultEnhance();
    }

    /// <summary>Holds touches off, those on the top menu too.</summary>
    void SetBusy(bool busy)
    {
        _isProcessing = busy;
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityTopMenu), busy ? "disableMenu" : "enableMenu");
    }

    void onResultEnhance()
    {
        // Has to come first, because the redraw and the list below read the mask and the bag it
        // updates.
        TakeOver();
        refreshUI();
        ListShards();
        success.Show(true);
        if (success != null && successEffect != null) successEffect.Play(onFinishEffObj);
        else SetBusy(false);
    }

    /// <summary>Mask, bag and hero are now as the server has them.</summary>
    void TakeOver()
    {
        // Clearing the answer makes it count once, though both onResultEnhance and OnClosePopup
        // come through here.
        if (_res_Mask_Upgrade is not { } reply) return;
        _res_Mask_Upgrade = null;
        var mask = _maskItemClient;
        Player.Gold = reply.mRemainGameMoney;
        Bag.ConsumeMaterial(reply.mSpriteItemIdx, reply.mRemainSpriteItemCount, true);
        // Must be asked before the id changes: if worn mask 41 becomes 42, a later comparison with
        // the slot's 41 would fail and the hero would keep the old id.
        bool worn = Player.ActiveCharacterSlot is { } slot && slot.Info.mUseMaskID == mask.MaskID;
        (mask.MaskID, mask.ItemData) = (reply.mNewMaskID, DataMgr.Inst.GetMaskItemData(reply.mNewMaskID)!);
        // Counted after the shards are used up and the row is exchanged, since Held depends on
        // both.
        mask.MaskPieceCount = Held;
        if (!worn) return;
        Player.ActiveCharacterSlot!.Info.mUseMaskID = reply.mNewMaskID;
        if (Player.UsingPresetInfo is { } preset) preset.mMaskID = reply.mNewMaskID;
        ItemMgr.ApplyEquippedItemsToCharProp();
    }

    void onFinishEffObj()
    {
        success.Show(false);
        // Comes before the exit below, which OnClick_Exit would refuse while the window is busy.
        SetBusy(false);
        if (_maskItemClient.EnhanceLevel >= _maskItemClient.EnhanceMaxLevel) OnClick_Exit();
    }

    public override void OnClick_Exit()
    {
        if (_isProcessing) return;
        // A different id means that the mask has grown. The hero is dressed again only if the new
        // level brings another costume index; the lists and values are refreshed either way.
        if (_maskItemClient.ItemID != _oldMaskID)
        {
            if (_maskItemClient.ItemData.CostumeIndex != _oldCostume)
                LobbyMgr.Inst.SendMessageToAll("refreshMaskMannequin");
            LobbyMgr.Inst.SendMessageToAll("refreshMaskInfoToChild");
        }
        base.OnClick_Exit();
    }

    protected override bool Refresh()
    {
        ListShards();
        return refreshUI();
    }

    /// <summary>
    /// Covers a close that doesn't go through OnClick_Exit while the clip or effect still runs: the
    /// server's answer is not lost, and the top menu is enabled again.
    /// </summary>
    public override void OnClosePopup()
    {
        TakeOver();
        if (_isProcessing) SetBusy(false);
        base.OnClosePopup();
    }
}
