/*
 * Tests the player's state without a server answering: money and its events, characters, quests,
 * skills and the remembered spot. Own sets the active class and the owned characters, and Wear
 * gives an empty preset; a test calls the one it needs before anything that reads that state. Rows
 * for levels, quests, skills and spots come from the tables that the base constructor has loaded.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

public sealed class UserInfoTests : PlayerTest
{
    static void Own(params int[] classes)
    {
        // The last class given becomes the active one, so at least one is needed.
        Player.BaseInfo = new() { mName = "Rosa", mActivePCID = classes[^1] };
        Player.SetCharacterList([.. classes.Select(id => new CharacterInfo { mCharID = id, mLevel = 1 })]);
    }

    static PresetInfo Wear()
    {
        Player.PresetInfo = new() { mPresetList = [new()] };
        return Player.UsingPresetInfo!;
    }

    [Fact]
    public void A_reward_changes_only_the_money_that_it_tells()
    {
        Player.BaseInfo = new();
        (Player.Stamina, Player.GetItemMgr().ItemVersion) = (40, 1);
        Player.Take(new Res_Mission_Reward
        {
            mRemainStamina = 25, mItemVersion = 2,
            mListAddItem = [new() { mIdx = 5, mID = SmallWorld.Powder, mCnt = 3 }]
        });
        // This reply tells no stamina, so the 25 from the one before must stay while the version
        // goes on to 3.
        Player.Take(new Res_Chestbox_Open { mItemVersion = 3 });
        Assert.Equal([25, 3, 3],
            new long[] { Player.Stamina, Player.GetItemMgr().GetItemCount(5), Player.GetItemMgr().ItemVersion });
    }

    [Fact]
    public void Each_amount_tells_its_own_listeners_once_until_a_battle_begins()
    {
        var heard = new List<string>();
        void Listen()
        {
            // Reflection listens to all public events of UserInfo, so a new one raised by these
            // setters shows up in the comparison by itself. The cast requires them to be of type
            // DefaultDelegate.
            foreach (var change in typeof(UserInfo).GetEvents())
                change.AddEventHandler(Player, (DefaultDelegate)(() => heard.Add(change.Name)));
        }
        void SetAll()
        {
            Player.Ruby = Player.Gold = Player.FriendPoint = Player.Topaz = Player.EventMoney =
                Player.GachaTicketScrapCount = -5;
            Player.Stamina = Player.TicketCropsBattle = Player.WorldBossTicket = Player.PVPPoint = 7;
        }
        Listen();
        SetAll();
        // Ten values are set but eight events are heard: GachaTicketScrapCount and PVPPoint raise
        // none. Sorting makes the order of the setters irrelevant.
        Assert.Equal(["OnCorpsBattleTicket", "OnEventMoney", "OnFriendPoint", "OnGold", "OnRuby", "OnStamina",
            "OnTopaz", "OnWorldBossTicket"], heard.Order());
        // no wallet has come from the server yet
        Assert.Equal((0, 7), (Player.Ruby, Player.Stamina));
        Player.GoodsDelegeteClear();
        heard.Clear();
        SetAll();
        Assert.Empty(heard);
    }

    [Fact]
    public void The_active_character_comes_first_and_grows_with_its_experience()
    {
        Own(SmallWorld.Swordhand, SmallWorld.Lancehand, SmallWorld.Scythehand);
        Assert.Equal(SmallWorld.Scythehand, Player.ActiveCharacterSlot!.Info.mCharID);
        Assert.Equal([SmallWorld.Scythehand, SmallWorld.Lancehand, SmallWorld.Swordhand],
            Player.CharacterList.Select(slot => slot.Info.mCharID));
        Player.ActiveCharacterID = SmallWorld.Swordhand;
        Assert.Equal(CHARACTERCLASS.LAMBAST, Player.ActiveCharacterClass);
        // The level is worked out from the total experience and has to reach both the character's
        // record and its CharProp. The largest int stops at the highest level.
        Player.SetExp(250);
        Assert.Equal((3, 3), (Player.GetLevel(), Player.ActiveCharacterSlot!.CharProp!.Level));
        Player.SetExp(int.MaxValue);
        Assert.Equal(GlobalConst.CharMaxLevel, Player.GetLevel());
        // A class that the player doesn't own gives no active slot, and no exception.
        Player.ActiveCharacterID = 99;
        Assert.Null(Player.ActiveCharacterSlot);
        // Each level asks a quarter more than the last, rounded down. The 1496 leads from level 3
        // with 100 to level 5 with 50: 687 - 100 = 587, then 859 for level 4, then 50.
        Assert.Equal([440, 550, 687, 1496],
            new[] { Player.GetMaxExp(1), Player.GetMaxExp(2), Player.GetMaxExp(3), Player.GetAddExp(3, 100, 5, 50) });
    }

    [Fact]
    public void A_quest_is_offered_when_those_before_it_are_finished()
    {
        Own(SmallWorld.Swordhand);
        int[] Offered()
        {
            Player.UpdateMyQuestList();
            // A quest without Info hasn't been taken yet. The side quest is left out so that only
            // the chain under test shows.
            return [.. Player.GetQuestListAcceptWithIng().Where(quest => quest.Info is null)
                .Select(quest => quest.Data!.Index).Except([SmallWorld.SideQuest])];
        }
        Assert.Equal([SmallWorld.Quest], Offered());
        // Changing the status of a quest that was never taken does nothing, so it is still
        // offered.
        Player.UpdateQuestStatus(SmallWorld.Quest, 3);
        Assert.Equal([SmallWorld.Quest], Offered());

        // With status 2 the quest is no longer offered, but the next one isn't yet either; that
        // takes the status 3 given below. A negative remaining time becomes a CloseTime of 0.
        Player.addQuestList([new() { mQuestID = SmallWorld.Quest, mStatus = 2, mRemainOpenTime = -5 }]);
        Assert.Equal(0, Player.GetQuestListInComplete().Single().CloseTime);
        Assert.Empty(Offered());
        Player.AddQuest(SmallWorld.Quest, 3);
        Assert.Equal([SmallWorld.NextQuest], Offered());
        Assert.DoesNotContain(Player.GetQuestListDoSomething(), quest => quest.Data!.Index == SmallWorld.Quest);
    }

    [Fact]
    public void Support_skills_are_chosen_at_their_highest_owned_level()
    {
        var preset = Wear();
        foreach (int id in new[]
        {
            SmallWorld.Passive + 1, SmallWorld.Passive + 2, SmallWorld.Skill + 1, SmallWorld.Skill + 1, 5
        }) Player.SkillAdd(id);
        // Five were added, but the repeated skill counts once and 5 isn't counted, which leaves
        // one active and two support skills.
        Assert.Equal((1, 2), (Player.GetActiveSkillCount(), Player.GetSupportSkillCount()));
        Player.AddSelectedSupportSkill([SmallWorld.Passive, 1_530_100_001, 0, 9]);
        // Passive is replaced by Passive + 2, the highest level owned, while 1_530_100_001 and 0
        // pass unchanged. The preset has three places, so the fourth entry is dropped.
        Assert.Equal([SmallWorld.Passive + 2, 1_530_100_001, 0], preset.mPassiveSkillID);
        Assert.Equal(SmallWorld.Skill + 1, Player.GetActiveSkillByID(SmallWorld.Skill)!.Data.Index);
        // This wants the exact ID, whereas GetActiveSkillByID also finds the skill at another
        // level.
        Assert.False(Player.IsObtainActiveSkill(SmallWorld.Skill));
        Assert.False(Player.ShouldEquipActiveSkill([0, 5]));
        Player.SkillAdd(SmallWorld.LearntSkill);
        // The same IDs gave false until LearntSkill was owned. Without a 0 among them, as in the
        // next line, the answer stays false.
        Assert.True(Player.ShouldEquipActiveSkill([0, 5]));
        Assert.False(Player.ShouldEquipActiveSkill([3, 5]));
    }

    [Fact]
    public void The_device_remembers_where_each_class_was()
    {
        Own(SmallWorld.Lancehand, SmallWorld.Swordhand);
        Player.SetCurrSpot(new SpotInfo_Client { Data = DataMgr.Inst.GetSpotData(SmallWorld.SecondSpot)! });
        Assert.Equal(SmallWorld.SecondSpot, Player.GetCurMySpotID());
        Assert.True(Player.IsCurrSpotByStageNo(1, 2));
        // The spot was stored for Swordhand alone, so Lancehand falls back to the start spot in
        // its row, and class 0 below to LeradSpotID.
        Player.ActiveCharacterID = SmallWorld.Lancehand;
        Assert.Equal(Player.ActiveCharacterSlot!.Data!.StartSpotIndex, Player.GetCurMySpotID());
        Player.ActiveCharacterID = 0;
        Assert.Equal(GlobalConst.LeradSpotID, Player.GetCurMySpotID());
        // Stored spots outlast the player object, so they are cleared for the tests that follow.
        Preferences.DeleteAll();
    }

    [Theory]
    [InlineData(THEME.EASTERNLERAD, THEME.LERAD)]
    [InlineData(THEME.SOUTHERNMELN, THEME.MELN)]
    [InlineData(THEME.REKLUSE, THEME.LERAD)]
    [InlineData(THEME.DIVINTAS, THEME.DIVINTAS)]
    public void Each_region_belongs_to_a_city(THEME region, THEME city) =>
        Assert.Equal(city, Player.GetCityTheme(region));
}
