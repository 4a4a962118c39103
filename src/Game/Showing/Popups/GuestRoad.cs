using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>What the guest of a show has done before it opens.</summary>
static class GuestRoad
{
    const int QuickWin = 4000;

    static UserInfo Player => GameMgr.Inst.UserInfo;

    public static SpotInfo_Client Place() => Player.FindSpotAllByMainSpot()[0];

    public static QuestInfo_Client Offer(int quest) => Player.GetQuestListAcceptWithIng().Find(held => held.Data!.Index == quest)!;

    public static void Accept(int quest)
    {
        if (NetModule.Quest_Accept(quest) is not { mResult: 0 }) return;
        var taken = Offer(quest);
        (taken.Info, taken.IsNew) = (new() { mQuestID = quest, mStatus = 1, mRemainOpenTime = -1 }, true);
    }

    /// <summary>Plays a place in no time; false when the hero is too tired.</summary>
    public static bool Win(SpotInfo_Client place)
    {
        int stage = place.Data.MainStageIndex;
        Player.Stamina = NetModule.Stage_GetStamina()?.mStamnia ?? 0;
        if (NetModule.NET().fn_Stage_StartGame(new() { mSpotID = place.Data.Index, mStageID = stage }) is not { mResult: 0 }) return false;
        LobbyShow.Pass(QuickWin);
        NetModule.NET().fn_Stage_EndGame(new() { mStageID = stage, mClearTime = QuickWin });
        return true;
    }

    /// <summary>Wins the first places of the road and does what people ask for there, except for the last of them.</summary>
    public static void Travel(int places)
    {
        foreach (var place in Player.FindSpotAllByMainSpot().Take(places))
        {
            if (place.Data.StageNo2 < places)
            {
                Player.UpdateMyQuestList();
                foreach (var quest in Player.GetQuestListAcceptWithIng())
                    if (quest is { Info: null, Data.QuestGrade: QUESTGRADE.MAIN }) Accept(quest.Data.Index);
            }
            Win(place);
            Player.requestOpenSpotList();
            Player.RequestQuestList();
            foreach (var quest in Player.GetQuestListInComplete()) NetModule.Quest_Reward(quest.Data!.Index);
            Player.RequestQuestList();
        }
        Player.SetCurrSpot(Player.FindSpotAllByMainSpot()[places - 1]);
        var money = NetModule.GetMoneyInfo()!;
        (Player.Gold, Player.Ruby, Player.Topaz) = (money.mGameMoney, money.mRuby, money.mTopaz);
    }
}
