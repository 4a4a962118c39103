/*
 * Covers RequestData, which fills the player's state from the server after a login. LoadingTests
 * does it against a GameServer with the small world's data: its constructor logs in, names the
 * player, picks a character and fetches the user, and each test then loads and looks.
 * LoadingFailureTests does it against a PlayServer that refuses or hangs up, and reads from the
 * recorded requests how far the loading came.
 */
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Server;
using Brightmere.Server.Tests;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>A player of the small world, signed in at a real server.</summary>
public sealed class LoadingTests : PlayerTest
{
    /// <summary>
    /// The server logs into this list, and Dispose fails the test if anything is in it.
    /// </summary>
    readonly List<string> faults = [];
    readonly GameServer server;

    public LoadingTests()
    {
        // The client's address is set from the port that the running server reports, so the server
        // has to start first.
        server = GameServer.Start(new() { Data = SmallWorld.Data, Seed = 7, Log = faults.Add });
        (NetModule.ServerIP, NetModule.ServerPort) = ("127.0.0.1", server.Port);
        Assert.Equal(0, NetModule.General_Login_Pravok("guest_rosa", "", "", 1, "test", "KR_Korean", 0)!.mResult);
        Assert.Equal(0, NetModule.ChangeUserName("Rosa")!.mResult);
        Assert.Equal(0, NetModule.SetSelectCharacter(SmallWorld.Swordhand)!.mResult);
        SignIn();
    }

    static void SignIn()
    {
        Player.BaseInfo = NetModule.General_GetUserInfo();
        Assert.True(NetModule.GetCharacterList());
    }

    public override void Dispose()
    {
        base.Dispose();
        // Stopping the server before looking at the faults lets those logged while it shuts down
        // count too.
        server.Dispose();
        Assert.Empty(faults);
    }

    static int Load()
    {
        // A value that no result here has, so it shows when the callback wasn't called. The
        // loading is expected to finish before RequestData returns.
        int result = -99;
        Player.RequestData(code => result = code);
        return result;
    }

    [Fact]
    public void After_the_login_everything_is_there()
    {
        Assert.Equal(0, Load());
        Assert.Equal(("Rosa", SmallWorld.Swordhand, CHARACTERCLASS.LAMBAST, 1),
            (Player.GetName(), Player.ActiveCharacterID, Player.ActiveCharacterClass, Player.GetLevel()));
        Assert.Equal((100_000, 1000, 60), (Player.Gold, Player.Ruby, Player.Stamina));
        Assert.Equal(60, Player.ActionPoint_AutoRecovery_Max);
        Assert.True(Player.IsObtainActiveSkill(SmallWorld.Skill));
        Assert.True(Player.IsObtainPassiveSkill(SmallWorld.Passive));
        Assert.Equal(3, Player.FindSpotAllByMainSpot().Count);
        Assert.NotNull(Player.FindSpot(SmallWorld.FirstSpot)!.Info);
        // An unopened spot is still found, since its row exists; a null Info is what tells that
        // the player can't enter it yet.
        Assert.Null(Player.FindSpot(SmallWorld.SecondSpot)!.Info);
        // The quest lists are built by this call, so it has to come before they are asked for.
        Player.UpdateMyQuestList();
        Assert.Contains(Player.GetQuestListAcceptWithIng(), quest => quest.Data!.Index == SmallWorld.Quest);
        Assert.True(Player.RequestMissionList());
        Assert.Single(Player.GetListMissionDetail(MISSIONTYPE.DAILY));
        Assert.InRange(Player.RemainDailyReset, 1, 86400);
        Assert.NotNull(Player.GetItemMgr().GetEquippedItemClientBy(MINORPARTS.WEAPON));
    }

    [Fact]
    public void A_place_opens_before_it_is_cleared_and_keeps_its_best_result()
    {
        Assert.Equal(0, Load());
        (int, int)? After(int spot, byte level, byte combo)
        {
            Player.SetSpotClearLevel(spot, level, combo);
            return Player.FindSpot(spot)?.Info is { } info ? (info.mClearLevel, info.mComboClear) : null;
        }
        Assert.Equal((2, 1), After(SmallWorld.FirstSpot, 2, 1));
        // The lower level 1 doesn't replace the 2, but the combo value follows the latest call and
        // falls from 1 to 0.
        Assert.Equal((2, 0), After(SmallWorld.FirstSpot, 1, 0));
        Assert.Null(After(SmallWorld.SecondSpot, 3, 1));
        // Level 0 is what opens a spot, and the combo given with it isn't kept. The level 3 before
        // it was ignored because the spot wasn't open; the same call after it counts.
        Assert.Equal((0, 0), After(SmallWorld.SecondSpot, 0, 1));
        Assert.Equal((3, 1), After(SmallWorld.SecondSpot, 3, 1));
        Assert.Null(After(5, 0, 0));
    }

    [Fact]
    public void What_is_worn_is_known_to_the_server_and_makes_the_character_strong()
    {
        Assert.Equal(0, Load());
        var items = Player.GetItemMgr();
        var weapon = items.GetEquippedItemClientBy(MINORPARTS.WEAPON)!;
        float Attack()
        {
            ItemMgr.ApplyEquippedItemsToCharProp();
            return Player.ActiveCharacterSlot!.CharProp!.GetAttackPower(false, false, false);
        }
        // Read before Attack applies the pieces again, so equality proves that the loading had
        // already applied them.
        float loaded = Player.ActiveCharacterSlot!.CharProp!.GetAttackPower(false, false, false), armed = Attack();
        Assert.Equal(armed, loaded);

        items.UnequipEquipment(weapon.ItemIdx);
        Assert.Null(items.GetEquippedItemClientBy(MINORPARTS.WEAPON));
        // Taking the weapon off costs exactly its main value; the last argument compares to two
        // decimals.
        Assert.Equal(armed - weapon.MainAbilityValue, Attack(), 2);
        Assert.Equal([weapon], items.GetEquipItemList(MINORPARTS.WEAPON, false, 0, 1, 99, 1, 7, 0));
        // Loading again asks the server, so the empty slot shows that it was told of the change
        // and not just the client.
        Assert.Equal(0, Load());
        Assert.Null(Player.GetItemMgr().GetEquippedItemClientBy(MINORPARTS.WEAPON));

        items.EquipEquipment(weapon.ItemIdx);
        Assert.Equal(armed, Attack(), 2);
        Assert.Equal(0, Load());
        Assert.Equal(weapon.ItemIdx, Player.GetItemMgr().GetEquippedItemClientBy(MINORPARTS.WEAPON)!.ItemIdx);
    }
}

/// <summary>What the loading does when the server refuses or falls silent.</summary>
public sealed class LoadingFailureTests : PlayerTest
{
    readonly PlayServer server = new();

    public LoadingFailureTests()
    {
        // The login needs a reply with user, key and counters, which SessionAnswer fills in and
        // the default answer doesn't.
        server.Answer = (message, _) => server.SessionAnswer(message);
        (NetModule.ServerIP, NetModule.ServerPort) = ("127.0.0.1", server.Port);
        NetModule.NET().setDirectConnect(true);
        Assert.Equal(0, NetModule.General_Login_Fake("guest", "", "", 1, "test", "KR_Korean", 0)!.mResult);
        // Forgets the login, so that what is recorded from here on belongs to the loading.
        server.Asked.Clear();
    }

    public override void Dispose()
    {
        base.Dispose();
        server.Dispose();
    }

    [Theory]
    [InlineData(MSG_ID.CS_EQUIP_GET_LIST, false, 77, MSG_ID.CS_EQUIP_GET_LIST)]
    [InlineData(MSG_ID.CS_ITEM_GETLIST, false, 0, MSG_ID.CS_TUTORIAL_GET_COMPLETE_LIST)]
    [InlineData(MSG_ID.CS_QUEST_GET_LIST, false, 0, MSG_ID.CS_TUTORIAL_GET_COMPLETE_LIST)]
    [InlineData(MSG_ID.CS_MASK_GET_LIST, true, -1, MSG_ID.CS_MASK_GET_LIST)]
    public void A_refused_list_is_passed_over_but_not_the_equipment_nor_silence(short failing,
        bool silent, int result, short last)
    {
        // Just the failing message is treated differently: null hangs up, otherwise it is refused
        // with 77.
        server.Answer = (message, _) => message.Id != failing ? server.SessionAnswer(message) : silent ? null
            : new ResBase { mResult = 77 };
        int finished = -99;
        Player.RequestData(code => finished = code);
        // The last request shows where the loading stopped. A refused item or quest list is
        // skipped, and the loading runs on to the tutorial list and gives 0; refused equipment
        // ends it with the server's 77, and a lost line with -1.
        Assert.Equal((result, last), (finished, server.Asked[^1].Id));
    }
}
