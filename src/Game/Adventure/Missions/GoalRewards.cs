using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>The way from a reached goal to its reward, for missions and achievements alike.</summary>
sealed class GoalRewards
{
    const int ItsYours = 102329, Claim = 102030;
    const float LongestEffect = 2;

    /// <summary>What the cards show goes into the bag once they lie open.</summary>
    Res_Mission_Reward? cards;
    bool dealt;

    /// <summary>When the next claim may come: at the end of the last one's effect, which isn't told when its row
    /// has scrolled away.</summary>
    double freeAt;

    public bool IsBusy => Clock.RealTime < freeAt;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    /// <summary>Asks for a goal's reward and takes it over. False when there is no room, or the server refuses;
    /// that has been told.</summary>
    public bool Take(int goal, IEnumerable<(REWARDTYPE Type, int Amount)> rewards,
        Node screen, Action<int> claimed)
    {
        if (IsBusy || !HasRoom(rewards)) return false;
        var reply = NetModule.GetMission_Reward(goal);
        if (!NetModule.CheckResult(reply)) return false;
        freeAt = Clock.RealTime + LongestEffect;
        Player.TakeMoney(reply!);
        Rise(reply!);
        dealt = reply!.mListGacha_Result.Count > 0;
        if (dealt) Deal(reply, screen); else Player.Take(reply);
        foreach (int id in reply.mListMissionID) claimed(id);
        return true;
    }

    static bool HasRoom(IEnumerable<(REWARDTYPE Type, int Amount)> rewards)
    {
        int places = 0;
        foreach (var (type, amount) in rewards)
            if (type is REWARDTYPE.ITEM or REWARDTYPE.GACHA) places++;
            else if (GlobalFunction.CheckFullGoodsByTakeReward(type, amount)) return false;
        return places == 0 || !Player.GetItemMgr().CheckInventoryFullByAddCount(places - 1);
    }

    static void Rise(Res_Mission_Reward reply)
    {
        Player.VIPExp = reply.mChangeVIPExp;
        if (Player.VIPLevel < reply.mVIPLevel && Player.IsLobby())
            LobbyMgr.Inst.OpenUIPopup(nameof(UIPopupVIPLevelUp), [Player.VIPLevel, (int)reply.mVIPLevel]);
        Player.VIPLevel = reply.mVIPLevel;
        Player.ApplyVIPRewardByVIPLevel();
    }

    void Deal(Res_Mission_Reward reply, Node screen)
    {
        cards = reply;
        UIPopupShopGachaItemOpen.Deal(screen, reply, reply.mListGacha_Result);
    }

    /// <summary>All cards lie open.</summary>
    public void TakeCards()
    {
        if (cards is not null) Player.Take(cards);
        cards = null;
    }

    public void Free() => freeAt = 0;

    /// <summary>The claim's effect is over.</summary>
    public void Finish()
    {
        if (IsBusy && !dealt) GameUIMgr.Inst.SystemMessage(Words.Of(ItsYours));
        Free();
    }

    /// <summary>Tells the pages that less waits now, and offers better equipment.</summary>
    public static void Leave()
    {
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityTopMenu), "onRefreshUI");
        LobbyMgr.Inst.SendMessageToPage(nameof(UICityMenu), "onRefreshUI");
        LobbyMgr.Inst.SendMessageToPage(nameof(UIFieldMapMenu), "onRefreshTopMenuNewBadge");
        GameUIMgr.Inst.CheckAutoEquipPopup();
    }

    /// <summary>A row's button and mark, by the state of its goal.</summary>
    public static void ShowState(MISSIONREWARDSTATE state, Button button, Label caption, Node? taken)
    {
        bool ready = state == MISSIONREWARDSTATE.ENABLE, done = state == MISSIONREWARDSTATE.COMPLETE;
        button.Interactive = ready;
        button.Art = ready ? "btn_y" : done ? "bg_list" : "btn_b";
        caption.Text = Words.Of(done ? Claim + 1 : Claim);
        caption.Color = state == MISSIONREWARDSTATE.ING ? GameUIMgr.Inst.GetColorTextOff()
            : GameUIMgr.Inst.GetColorTextOn();
        taken.Show(done);
    }
}
