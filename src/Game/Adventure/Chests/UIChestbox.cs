/*
 * Shows the player's chest slots and the stock of chests not yet placed in one. Init fetches the
 * status from the server, Show spreads it over the counts and the slots, and Assign moves one
 * chest from the stock into the first empty slot. The slots are UIChestboxItem objects that report
 * back by message while a chest opens, and call ShowRewardPanel with what was in it. As long as
 * _isOpeningBox isn't 0, placing a chest and leaving are refused.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;
using static Brightmere.Game.CrashReportToolWrapper;

namespace Brightmere.Game;

/// <summary>The chests that scouts have brought. Put into a slot, they open while the player is away.</summary>
public sealed class UIChestbox : BasePopup
{
    const int MostIcons = 3, PutOneIn = 112204, FromDriftwood = 112207, FromPearl = 112208, NoChest = 112209;

    int _normalChestboxID = Ids.DriftwoodChest, _rareChestboxID = Ids.PearlChest;
    /// <summary>
    /// The position in this array is the slot number: Show compares it with mSlotNo, and Assign
    /// sends it to the server.
    /// </summary>
    UIChestboxItem[] _chestBoxItems = [];
    int _normalChestboxCount, _rearChestboxCount;
    /// <summary>Chests that are just opening. Until they lie open, nothing else can be done here.</summary>
    byte _isOpeningBox;
    List<UIGameItemSimpleIconInfo>? _listRewardItem;

    Label _lblGuide = null!, _lblBoxSuits = null!, _lblNormalCount = null!, _lblRareCount = null!,
        _lblRewardTitle = null!;
    Node _goReward = null!, _goAddNormal = null!, _goAddRare = null!;
    Grid _gridReward = null!;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _isOpeningBox = 0;
        // The flag behind this is static and outlives the popup. Left set, it would make the slots
        // ignore clicks on their chests.
        UIChestboxItem.Release();
        _goReward.SetActive(false);
        var chests = NetModule.Chestbox_ViewStatusInfo();
        if (!NetModule.CheckResult(chests)) return false;
        LobbyMgr.Inst.Res_Chestbox_ViewStatusInfo = chests;
        return Guarded(() => Show(chests!));
    }

    /// <summary>What is just opening, or lies open, is seen first.</summary>
    protected override bool Refresh() => _isOpeningBox != 0 || _goReward.ActiveSelf || base.Refresh();

    void Show(Res_Chestbox_ViewStatusInfo chests)
    {
        (_normalChestboxCount, _rearChestboxCount) = (Held(_normalChestboxID), Held(_rareChestboxID));
        ShowCounts();
        for (int i = 0; i < _chestBoxItems.Length; i++)
        {
            // An assigned chest decides the slot's type; without one, the number of slots does.
            // With mMaxChestBoxSlot at 3, slots 0 to 2 are empty and slot 3 is locked.
            var chest = chests.mAssignChestboxList.Find(chest => chest.mSlotNo == i);
            int type = chest is null ? i < chests.mMaxChestBoxSlot ? UIChestboxItem.Empty : UIChestboxItem.Locked
                : TypeOf(chest.mChestboxItemID);
            _chestBoxItems[i].Init(this, type, (byte)i, chest?.mRemainTime ?? 0, chest?.mOpenUsingRuby ?? 0);
        }
        onUpdateGuideMsg();
        _lblBoxSuits.Text = GameUIMgr.WhomBoxSuits;

        // Adds up the entries of one kind: entries of 2 and 3 give 5, no entry gives 0.
        int Held(int kind) =>
            chests.mChestItemList.Where(chest => chest.mItemID == kind).Sum(chest => chest.mItemCount);
    }

    int TypeOf(int chest) => chest == _rareChestboxID ? UIChestboxItem.Rare : UIChestboxItem.Normal;

    void ShowCounts() =>
        (_lblNormalCount.Text, _lblRareCount.Text) = ($"x {_normalChestboxCount}", $"x {_rearChestboxCount}");

    /// <summary>
    /// UIChestboxItem also calls this by its name in a message, so a new name must be changed there
    /// too. The slots must be up to date before, since IsEmpty decides what is shown.
    /// </summary>
    void onUpdateGuideMsg()
    {
        bool room = Array.Exists(_chestBoxItems, slot => slot.IsEmpty);
        _lblGuide.Text = room ? Words.Of(_normalChestboxCount + _rearChestboxCount < 1 ? NoChest : PutOneIn) : "";
        _goAddNormal.SetActive(room && _normalChestboxCount > 0);
        _goAddRare.SetActive(room && _rearChestboxCount > 0);
    }

    void onStartOpeningBox() => _isOpeningBox++;
    /// <summary>
    /// At 0 a byte would wrap to 255, and the popup would stay blocked.
    /// </summary>
    void onCompleteOpeningBox() { if (_isOpeningBox > 0) _isOpeningBox--; }

    void OnClick_NormalBox() => Assign(_normalChestboxID, ref _normalChestboxCount);
    void OnClick_RareBox() => Assign(_rareChestboxID, ref _rearChestboxCount);

    /// <summary>
    /// The count comes by reference so that the matching field goes down, and only once the server
    /// has agreed.
    /// </summary>
    void Assign(int chest, ref int count)
    {
        if (_isOpeningBox != 0 || count < 1) return;
        int place = Array.FindIndex(_chestBoxItems, slot => slot.IsEmpty);
        if (place < 0) return;
        var reply = NetModule.Chestbox_Assign((byte)place, chest);
        if (!NetModule.CheckResult(reply)) return;
        var info = reply!.mChestboxInfo;
        _chestBoxItems[place].Init(this, TypeOf(chest), (byte)place, info.mRemainTime, info.mOpenUsingRuby);
        count--;
        ShowCounts();
        onUpdateGuideMsg();
    }

    /// <summary>
    /// Called by a slot when its opening effect is over. The type must be the one the chest had
    /// before the slot was emptied, because it picks the title.
    /// </summary>
    public void ShowRewardPanel(int boxType, Res_Chestbox_Open res)
    {
        _goReward.SetActive(true);
        _lblRewardTitle.Text = Words.Of(boxType == UIChestboxItem.Normal ? FromDriftwood : FromPearl);
        Player.TakeMoney(res);
        GlobalFunction.ShowRewardItemList(MostIcons, _gridReward.Node, ref _listRewardItem, 0, res.mItemVersion,
            res.mListAddItem_Equip, res.mListAddItem, res.mNewMask, res.mAddGold, res.mAddRuby);
        _gridReward.Reposition();
    }

    void OnClick_ConfirmReward() => _goReward.SetActive(false);

    /// <summary>
    /// With the reward panel open, the first call closes just the panel, and the next one leaves.
    /// </summary>
    public override void OnClick_Exit()
    {
        if (_isOpeningBox != 0) return;
        // what lay in a chest is seen first
        if (_goReward.ActiveSelf) { OnClick_ConfirmReward(); return; }
        LobbyMgr.Inst.Res_Chestbox_ViewStatusInfo = null;
        LobbyMgr.Inst.SendMessageToPopup(nameof(UIPopupSearch), "onRefreshUI");
        base.OnClick_Exit();
        GameUIMgr.Inst.CheckAutoEquipPopup();
    }
}
