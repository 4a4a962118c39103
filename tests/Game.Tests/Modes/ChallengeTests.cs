using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

/// <summary>The menu of the ways to measure oneself against others.</summary>
public sealed class ChallengeTests : LobbyTest
{
    public ChallengeTests() => Enter(SmallWorld.Swordhand);

    static UIPopupChallenge Open()
    {
        Lobby.OpenUIPopup(nameof(UIPopupChallenge), []);
        return (UIPopupChallenge)Lobby.GetUIPopupBy(nameof(UIPopupChallenge))!;
    }

    [Fact]
    public void The_arena_waits_until_the_road_has_led_far_enough()
    {
        DataMgr.Inst.Add(new FormulaData { Name = FORMULA.OPEN_ARENA, Value = 300_000, MinLv = 0, MaxLv = 9999 });
        Open().Node.Send("OnClick_Arena");
        Assert.Equal(nameof(UIPopupChallenge), Lobby.GetPopupTypeByStackPopupIndex(0));
    }

    [Fact]
    public void The_towers_gold_chest_pays_whoever_has_left()
    {
        Lobby.OpenUIPopup(nameof(UIPopupInfiniteTower), []);
        int before = Player.Gold;
        Lobby.GetUIPopupBy(nameof(UIPopupInfiniteTower))!.Node.Send("OnClick_GoldChest");
        Answer("OnButtonYes");
        Lobby.CloseAllPopup();
        Frames(90);
        Assert.NotEqual(before, Player.Gold);
        Assert.Equal(NetModule.GetMoneyInfo()!.mGameMoney, Player.Gold);
    }

    [Fact]
    public void A_new_world_boss_is_news_once()
    {
        DataMgr.Inst.Add(new FormulaData { Name = FORMULA.WB_DISPLAYBADGE_LEVEL, Value = 1, MinLv = 0, MaxLv = 9999 });
        bool IsNews() => Open().Node.FindDeep("btnWorldBoss")!.GetComponent<ExUIBadgeButton>()!.IsShowBadge();
        LobbyInfo.General_CityInfo!.mWorldBossID = 203;
        Assert.Equal((true, false), (IsNews(), Reopen()));

        bool Reopen() { Lobby.CloseAllPopup(); return IsNews(); }
    }
}
