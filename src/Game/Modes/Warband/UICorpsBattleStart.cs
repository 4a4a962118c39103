using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>What awaits the player in a warband: its raiders, or their boss. From here the battle starts.</summary>
public sealed class UICorpsBattleStart : BattleOffer
{
    const int MostRewards = 8, Raiders = 103107, Boss = 103108, Hammer = 104008, AndMore = 112110, Rematch = 112117,
        BlowsTheHorn = 112126;

    CorpBattleInfo _corpsBattleInfo = null!;
    CorpsBattleData _corpsBattleData = null!;
    StageData _stageData = null!;
    /// <summary>What the two tabs show.</summary>
    ItemPocketData? _itemPocketData_1st, _itemPocketData_2st;
    List<UIGameItemSimpleIconInfo>? _listRewardItem;
    bool _isOnClick_GameStart;

    // the widths of the description, and where the comparison of strength stands
    float _normal_WidthStoryText = 360, _normal_WidthStoryBG = 626, _boss_WidthStoryText = 875,
        _boss_WidthStoryBG = 1139;
    Vector3 _normal_PosDifficult, _boss_PosDifficult;

    Label bossName = null!, description = null!, progress = null!, party = null!;
    Picture place = null!;
    Sprite bossIcon = null!, rankIcon = null!, descriptionBack = null!;
    ProgressBar progressBar = null!;
    Node partyGroup = null!, progressGroup = null!, difficult = null!, partyPanel = null!;
    Toggle firstTab = null!, secondTab = null!;
    Grid rewards = null!;
    UIDraggableRecyclePanel partyList = null!;

    CORPSBATTLESTATUS Status => (CORPSBATTLESTATUS)_corpsBattleInfo.mStatus;

    /// <summary>Takes the battle as the server described it.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _isOnClick_GameStart = false;
        _corpsBattleInfo = (CorpBattleInfo)paramList[0];
        if (DataMgr.Inst.GetCorpsBattleData(_corpsBattleInfo.mCorpBattleID) is not { } band) return false;
        if (Status is not (CORPSBATTLESTATUS.CORPS or CORPSBATTLESTATUS.BOSS))
        {
            Log.Warning($"##[Warning] No battle can start in the state {Status}.");
            return false;
        }
        bool boss = Status == CORPSBATTLESTATUS.BOSS;
        int index = boss ? band.StageIndex_Boss : band.StageIndex_Corps;
        if (DataMgr.Inst.GetStageData(index) is not { } stage)
        {
            Log.Warning($"##[Warning] Not Find SorpsBattle StageID : {index}");
            return false;
        }
        if (DataMgr.Inst.GetNPCData(band.BossIndex) is null) return false;
        (_corpsBattleData, _stageData) = (band, stage);
        ShowFoe(boss);
        ShowRewards(boss);
        ShowPower(stage);
        ShowCost(stage);
        partyPanel.SetActive(false);
        return true;
    }

    protected override bool Refresh()
    {
        ShowFoe(Status == CORPSBATTLESTATUS.BOSS);
        ShowPower(_stageData);
        ShowCost(_stageData);
        return true;
    }

    void ShowFoe(bool boss)
    {
        var (band, battle) = (_corpsBattleData, _corpsBattleInfo);
        bossName.Text = Warband.Title(band);
        description.Text = Words.Format(Rematch, Warband.BossName(band));
        GameUIMgr.Inst.SetItemIcon(band.AtlasName, band.ResourceName, bossIcon);
        Warband.ShowRank(band.Rank, rankIcon);
        ShowPlace(place, _stageData);
        (description.Width, descriptionBack.Width) = boss ? (_boss_WidthStoryText, _boss_WidthStoryBG)
            : (_normal_WidthStoryText, _normal_WidthStoryBG);
        difficult.LocalPosition = boss ? _boss_PosDifficult : _normal_PosDifficult;
        partyGroup.SetActive(!boss);
        progressGroup.SetActive(!boss);
        progress.Text = $"{battle.mRemainNPCCnt}/{band.MonsterNumber}";
        progressBar.Value = (float)battle.mRemainNPCCnt / band.MonsterNumber;
        party.Text = battle.mAttendUserCnt <= 1 ? Words.Format(BlowsTheHorn, battle.mOwnerNickname)
            : Words.Format(AndMore, battle.mOwnerNickname, battle.mAttendUserCnt - 1);
    }

    void ShowRewards(bool boss)
    {
        var (data, level) = (DataMgr.Inst, Player.GetLevel());
        var (band, stage) = (WarbandSpoils.Of(_corpsBattleData, level, data),
            WarbandSpoils.Of(_stageData, level, data));
        int place = Player.ActiveCharacterClass.Place();
        var ofBoss = PocketOf([band.BossRw_4La, band.BossRw_4Ph, band.BossRw_4Re]);
        (_itemPocketData_1st, _itemPocketData_2st) = boss
            ? (ofBoss, PocketOf([.. stage.StructFREEGH.Select(hammer => hammer.FreeGH_PocketIndex)]))
            : (PocketOf([band.CorpsRw_4La, band.CorpsRw_4Ph, band.CorpsRw_4Re]), ofBoss);
        (firstTab.Text, secondTab.Text) = boss ? (Words.Of(Boss), Words.Of(Hammer))
            : (Words.Of(Raiders), Words.Of(Boss));
        firstTab.SetQuietly(true);
        secondTab.SetQuietly(false);
        ShowPocket(_itemPocketData_1st);

        ItemPocketData? PocketOf(int[] pockets) => place >= 0 && place < pockets.Length
            ? DataMgr.Inst.GetItemPocketData(pockets[place]) : null;
    }

    void ShowPocket(ItemPocketData? pocket)
    {
        if (pocket is null) return;
        GlobalFunction.ShowAcquireItemList(MostRewards, rewards.Node, ref _listRewardItem, pocket.StructITEMGROUP);
        rewards.Reposition();
    }

    void OnClick_TabClearRewardItemInfo() => ShowPocket(_itemPocketData_1st);
    void OnClick_TabClearRewardItemInfoByBoss() => ShowPocket(_itemPocketData_2st);

    /// <summary>Asks who fights along; the battle shows them too.</summary>
    bool netModuleJoinUserList()
    {
        var reply = NetModule.CorpsBattle_GetJoinUserList(_corpsBattleInfo.mCorpBattleIdx);
        if (!NetModule.CheckResult(reply)) return false;
        GameMgr.Inst.CorpsBattleUserList = reply!.mlistAttendUser;
        return true;
    }

    void OnClick_PartyUserDetailInfo()
    {
        if (!netModuleJoinUserList()) return;
        partyPanel.SetActive(true);
        Warband.ShowCompany(partyList, GameMgr.Inst.CorpsBattleUserList, _corpsBattleData);
    }

    void OnClick_ExitPartyUserDetailInfo() => partyPanel.SetActive(false);

    /// <summary>The back key closes the party's list first.</summary>
    public override void OnClick_Exit()
    {
        if (partyPanel.ActiveSelf) OnClick_ExitPartyUserDetailInfo(); else base.OnClick_Exit();
    }

    void OnClick_GameStart() => Begin(_stageData, ads =>
    {
        netModuleJoinUserList();
        gameStart(ads);
    });

    void gameStart(byte ads)
    {
        if (_isOnClick_GameStart) return;
        _isOnClick_GameStart = true;
        bool begun = Warband.Start(_corpsBattleInfo, ads);
        _isOnClick_GameStart = false;
        if (!begun)
        {
            LobbyMgr.Inst.SendMessageToPopup(nameof(UICorpsBattle), "LookAgain");
            // what others have finished meanwhile can't be fought any more
            if (LobbyMgr.Inst.ListCorpsBattle?.Exists(battle => battle.mCorpBattleIdx == _corpsBattleInfo.mCorpBattleIdx
                && battle.mStatus == _corpsBattleInfo.mStatus) == false) base.OnClick_Exit();
            return;
        }
        if (Player.MySpace == MYSPACE.Lobby) LobbyInfo.NextLobbyPage = nameof(UICity);
        else if (Player.MySpace == MYSPACE.FieldMap) LobbyInfo.NextLobbyPage = nameof(UIFieldMapMenu);
        Open(ads, () =>
        {
            // it stays busy until the scene changes
            _isOnClick_GameStart = true;
            Loading.Inst.LoadStage(_stageData.BackGroundScene_Name, _stageData.Template_Name, true, OPERATIONPOINT.Max,
                0, 0);
        });
    }
}
