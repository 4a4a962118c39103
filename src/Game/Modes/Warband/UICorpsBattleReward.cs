using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>What a warband leaves behind. Opening it takes the reward, so it is never opened just to look.</summary>
public sealed class UICorpsBattleReward : BasePopup
{
    const int MostIcons = 3, GoneHome = 112115, Together = 112116, Band = 112130;

    CorpsBattleData _corpsBattleData = null!;
    Res_CorpsBattle_RewardGame _resRewardCorpBattle = null!;
    List<UIGameItemSimpleIconInfo>? _listRewardItem;
    Window window = null!;
    Label corpsName = null!, message = null!;
    Sprite bossIcon = null!;
    Grid rewards = null!;
    UIDraggableRecyclePanel partyList = null!;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>Takes the warband's row, and the battle's number at the server.</summary>
    public override bool Init(object[] paramList)
    {
        (_isFakePage, _isFilledOnce) = (false, true);
        var (row, battle) = ((int)paramList[0], (long)paramList[1]);
        if (DataMgr.Inst.GetCorpsBattleData(row) is not { } band) return false;
        var reply = NetModule.CorpsBattle_RewardGame(battle);
        if (!NetModule.CheckResult(reply)) return false;
        (_corpsBattleData, _resRewardCorpBattle) = (band, reply!);
        string boss = Warband.BossName(band);
        (window.Title, corpsName.Text, message.Text) = (Words.Format(GoneHome, boss), Words.Format(Band, boss),
            Words.Format(Together, boss));
        GameUIMgr.Inst.SetItemIcon(band.AtlasName, band.ResourceName, bossIcon);
        AudioMgr.Inst.PlayFind(2);
        Player.Gold = reply!.mRemainGold;
        GlobalFunction.ShowRewardItemList(MostIcons, rewards.Node, ref _listRewardItem, 0, reply.mItemVersion,
            reply.mListAddItem_Equip, reply.mListAddItem,
            reply.mNewMask, 0, 0);
        rewards.Reposition();
        Warband.ShowCompany(partyList, reply.mlistAttendUser, band);
        return true;
    }

    public override void OnClick_Exit()
    {
        LobbyMgr.Inst.CloseAllPopup();
        LobbyMgr.Inst.OpenUIPopup(nameof(UICorpsBattle), []);
        GameUIMgr.Inst.CheckAutoEquipPopup();
        // that window has just asked who is left
        if (LobbyMgr.Inst.ListCorpsBattle?.Exists(battle => battle.mCorpBattleIdx == _resRewardCorpBattle.mCorpBattleIdx
            && battle.mStatus == (byte)CORPSBATTLESTATUS.BOSS) == true) GameUIMgr.Inst.ShowUITooltipBoss();
    }
}
