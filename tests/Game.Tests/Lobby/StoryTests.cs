/*
 * Follows quests and battles through the lobby: a quest from its offer to its pay, the window that
 * starts a battle, and the quest markers on a place. Popups are opened by name and driven by
 * sending messages to their nodes. Battles aren't played; Win reports them straight to the test
 * server. Since that leaves the client's own records alone, the tests change these by hand where a
 * screen reads them.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

public sealed class StoryTests : LobbyTest
{
    const int QuickWin = 4000;

    static T Popup<T>() where T : BasePopup => (T)Lobby.GetUIPopupBy(typeof(T).Name)!;
    /// <summary>
    /// The answer tells whether the popup is showing afterwards, so a popup that refuses its
    /// parameters gives false.
    /// </summary>
    static bool Opens(string popup, params object?[] parameters)
    {
        Lobby.OpenUIPopup(popup, parameters!);
        return Lobby.IsShowUIPopupBy(popup);
    }

    static bool Shown(Component screen, string name) => screen.Node.FindDeep(name)!.ActiveSelf;

    /// <summary>
    /// The battle must be started before the server accepts its end, and the clock moves five
    /// seconds between the two.
    /// </summary>
    void Win(int spot, int stage)
    {
        Assert.Equal(0, NetModule.Stage_StartGame(spot, stage, 0, 0)!.mResult);
        Later += TimeSpan.FromSeconds(5);
        Assert.Equal(0, NetModule.NET().fn_Stage_EndGame(new() { mStageID = stage, mClearTime = QuickWin })!.mResult);
    }

    [Fact]
    public void A_quest_leads_from_the_offer_to_its_battles_and_its_reward()
    {
        GameLoop.Strict = false; // the small world has no map
        Enter(SmallWorld.Swordhand);
        Assert.True(Opens("UIPopupQuestAccept",
            Player.GetQuestListAcceptWithIng().Find(held => held.Data!.Index == SmallWorld.Quest), 0));
        Popup<UIPopupQuestAccept>().Node.Send("OnClickAccept");
        var quest = Player.GetQuestListIng().Single();
        // Accepting does several things at once: the quest is running and new, the player stands
        // at its first spot with the start window open, and the second spot has received its Info.
        Assert.Equal((1, true, SmallWorld.FirstSpot),
            (quest.Info!.mStatus, quest.IsNew, Player.GetCurrSpot()!.Data.Index));
        Assert.True(Lobby.IsShowUIPopupBy("UIPopupStartStage"));
        Assert.NotNull(Player.FindSpot(SmallWorld.SecondSpot)!.Info);
        Lobby.CloseAllPopup();

        Win(SmallWorld.FirstSpot, SmallWorld.FirstStage);
        // Win told only the server, so the quest held here has to learn of the cleared stage
        // separately.
        quest.Info.mClearStageID.Add(SmallWorld.FirstStage);
        // while the place is closed, the way there leads through the battle before it
        var (place, open) = (Player.FindSpot(SmallWorld.SecondSpot)!, Player.FindSpot(SmallWorld.SecondSpot)!.Info);
        // A place without Info counts as closed. With null the button leads to the first spot;
        // with the Info put back it leads to the second.
        foreach (var (info, aim) in new[] { (null, SmallWorld.FirstSpot), (open, SmallWorld.SecondSpot) })
        {
            place.Info = info;
            Assert.True(Opens("UIPopupQuestList"));
            Popup<UIPopupQuestList>().Node.Send("OnClick_GotoQuestSpot");
            Assert.Equal(aim, Player.GetCurrSpot()!.Data.Index);
            Lobby.CloseAllPopup();
        }
        Assert.False(quest.IsNew);

        // The second battle isn't won yet, so the server refuses the pay: a message appears and
        // the status stays at 1.
        Assert.True(Opens("UIPopupQuestClear", SmallWorld.Quest));
        var thanks = Popup<UIPopupQuestClear>();
        thanks.Node.Send("OnClick_Comfirm");
        Assert.NotEqual("", Box);
        Answer("OnButtonConfirm");
        Assert.Equal(1, quest.Info.mStatus);
        thanks.OnClick_Exit(); // who isn't paid can go on all the same
        Assert.False(Lobby.IsShowUIPopupBy("UIPopupQuestClear"));

        Win(SmallWorld.SecondSpot, SmallWorld.SecondStage);
        // The user info is fetched before Gold is read, so the sum compared below is the one held
        // just before the pay.
        int gold = NetModule.General_GetUserInfo() is not null ? Player.Gold : 0;
        // The popup's object is reused when it opens again, which is why thanks still serves.
        Assert.True(Opens("UIPopupQuestClear", SmallWorld.Quest));
        thanks.OnClick_Exit(); // the back key takes the pay too, and a second one shows it
        thanks.OnClick_Exit();
        Assert.True(Lobby.IsShowUIPopupBy("UIPopupQuestClear"));
        Assert.Equal(3, quest.Info.mStatus);
        Assert.True(Player.Gold > gold);
        // The following quest is offered now; its Info is null because it hasn't been accepted.
        Assert.Contains(Player.GetQuestListAcceptWithIng(),
            next => next.Data!.Index == SmallWorld.NextQuest && next.Info is null);
        Lobby.CloseAllPopup();
        Assert.False(Opens("UIPopupQuestClear", 99));
    }

    [Fact]
    public void The_start_window_tells_what_a_battle_costs_and_refuses_what_is_no_battle()
    {
        Enter(SmallWorld.Swordhand);
        Player.SetCurrSpot(SmallWorld.FirstSpot);
        var place = Player.GetCurrSpot()!;
        var stage = DataMgr.Inst.GetStageData(SmallWorld.FirstStage)!;
        // The price is TryAP and ClearAP together. Exactly that many feathers show the cost; one
        // fewer shows the advert instead.
        foreach (var (feathers, affordable) in new[]
        {
            (stage.TryAP + stage.ClearAP, true), (stage.TryAP + stage.ClearAP - 1, false)
        })
        {
            Player.Stamina = feathers;
            Assert.True(Opens("UIPopupStartStage", place, null, SmallWorld.FirstStage));
            Assert.Equal((affordable, !affordable),
                (Shown(Popup<UIPopupStartStage>(), "cost"), Shown(Popup<UIPopupStartStage>(), "advert")));
            // feathers can be bought in a popup above
            Assert.True(Opens("UIPopupShop"));
            // The window below must notice the new feathers once the shop above it has closed,
            // without being opened again.
            Player.Stamina = 100;
            Lobby.CloseUIPopup("UIPopupShop");
            Frames(1);
            Assert.True(Shown(Popup<UIPopupStartStage>(), "cost"));
            Lobby.CloseAllPopup();
        }
        // The hint "notYet" is shown with two stars and gone with three.
        foreach (byte stars in new byte[] { 2, 3 })
        {
            place.Info!.mClearLevel = stars;
            Assert.True(Opens("UIPopupStartStage", place, null, SmallWorld.FirstStage));
            Assert.Equal(stars < 3, Shown(Popup<UIPopupStartStage>(), "notYet"));
            Lobby.CloseAllPopup();
        }
        // Stage 0, an unknown stage and a missing place are each refused; below, a stage given as
        // text is refused too.
        Assert.False(Opens("UIPopupStartStage", place, null, 0));
        Assert.False(Opens("UIPopupStartStage", place, null, 99));
        Assert.False(Opens("UIPopupStartStage", null, null, SmallWorld.FirstStage));
        Failing(() => Assert.False(Opens("UIPopupStartStage", place, null, "1")));
    }

    [Fact]
    public void Markers_of_one_place_lie_in_a_pile_that_a_tap_spreads()
    {
        Enter(SmallWorld.Swordhand);
        var bag = new Node("quests", UIRoot.Current!.Node).AddComponent<UIQuestIndicatorBag>();
        // Three stages are objectives; the 0 is an empty place and isn't counted.
        var row = new QuestData
        {
            QuestGrade = QUESTGRADE.SUB, StructOBJECTIVE = [.. new[] { 11, 12, 13, 0 }.Select(
                stage => new QuestData.OBJECTIVE { ObjectiveStageIndex = stage })]
        };
        foreach (int stage in new[] { 11, 12, 13, 14 })
            bag.Add(null, new() { Data = row, Info = new() }, stage, null, null);
        var markers = bag.Node.GetComponentsInChildren<UIQuestIndicator>();
        // Each marker tells how many objectives remain from its own stage on: 3 for stage 11, 2
        // for 12, 1 for 13. Stage 14 is no objective of the quest, so its marker has no count.
        Assert.Equal(["3", "2", "1"],
            markers.Take(3).Select(marker => marker.Node.FindDeep("count")!.GetComponentInChildren<Label>()!.Text));
        Assert.False(Shown(markers[3], "count"));
        float[] Places() => [.. markers.Select(marker => marker.Node.LocalPosition.X)];
        // In the pile each marker is shifted by 10 so that those beneath can be seen. Spread out,
        // the four stand 100 apart around the middle, from 150 to -150.
        Assert.Equal([0, -10, -20, -30], Places());
        bag.Node.Send("OnClick");
        Assert.Equal([150, 50, -50, -150], Places());
        // A refresh folds the spread markers together again.
        bag.Node.Send("refreshUI");
        Assert.Equal([0, -10, -20, -30], Places());
        bag.Clear();
        Assert.False(bag.Node.ActiveSelf);
    }
}
