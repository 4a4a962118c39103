using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

public sealed class BadgeTests : PlayerTest
{
    static UIBadgeMgr Badges => UIBadgeMgr.Inst;

    public BadgeTests()
    {
        Preferences.Open(null);
        Player.BaseInfo = new() { mName = "abc", mActivePCID = SmallWorld.Swordhand };
        Player.SetCharacterList([new() { mCharID = SmallWorld.Swordhand, mLevel = 3 },
            new() { mCharID = SmallWorld.Lancehand, mLevel = 3 }]);
    }

    static void Hold(long idx, int id) => Player.GetItemMgr().AddItem_Etc(new() { mIdx = idx, mID = id, mCnt = 1 });

    [Fact]
    public void News_belongs_to_a_character_and_survives_a_restart()
    {
        Hold(6, SmallWorld.Shard);
        Badges.AddNewItemIdx(5);
        Badges.AddNewItemIdx(6);
        Badges.AddNewSkillID(SmallWorld.Skill);
        Badges.AddNewOpenContentID(FORMULA.OPEN_GAMBLEHAMMER);
        Badges.AddNewOpenContentID(FORMULA.OPEN_SEARCH);
        Badges.AddNewOpenContentID(FORMULA.OPEN_TOWER);
        Badges.AddGameFriends([new() { Info = new() { mUserIdx = 9 } }]);
        Assert.Equal(("5,6,", "OPEN_SEARCH,OPEN_TOWER,", "9,"),
            (Preferences.GetString("new_item_idx_abcLAMBAST"), Preferences.GetString("new_OpenContent_id_abcLAMBAST"),
                Preferences.GetString("old_game_friend_idx_abc")));

        // what the bag doesn't hold any more isn't news, and rubbish in the file is passed over
        Preferences.SetString("new_item_idx_abcLAMBAST", "5,six,6,");
        Badges.Load();
        Assert.Equal((false, true, 0, 1), (Badges.CheckNewItemIdx(5), Badges.CheckNewItemIdx(6),
            Badges.GetNewItemCount(), Badges.GetNewItemCountByMaskPiece()));

        Player.ActiveCharacterID = SmallWorld.Lancehand;
        Badges.Load();
        Assert.Equal((0, false, false), (Badges.GetNewSkilllCount(), Badges.CheckNewOpenContentID(FORMULA.OPEN_SEARCH),
            Badges.IsBadgeGameFriend(9)));
        Badges.AddNewItemIdx(6);
        Badges.ClearNewItemAll();
        Assert.Equal("", Preferences.GetString("new_item_idx_abcPHAEDRA", "never written"));
    }

    [Fact]
    public void What_was_seen_on_one_server_is_still_news_for_the_hero_of_the_same_name_on_another()
    {
        Badges.Load();
        Badges.See(NEWS.ROAD, 5);
        Player.SetCurrSpot(new SpotInfo_Client { Data = SmallWorld.Data.GetSpotData(SmallWorld.ThirdSpot)! });
        PrefsMgr.Inst.WriteFirstSelectClass();
        (bool, int, bool) Seen()
        {
            Badges.Load();
            return (Badges.IsUnseen(NEWS.ROAD, 5), Player.GetCurMySpotID(), PrefsMgr.Inst.IsFirstSelectClass());
        }
        var home = Seen();
        Servers.Name = "friend";
        var elsewhere = Seen();
        Servers.Name = "";
        Assert.Equal((false, SmallWorld.ThirdSpot, false), home);
        Assert.Equal((true, SmallWorld.Data.GetPCData(SmallWorld.Swordhand)!.StartSpotIndex, true), elsewhere);
        Assert.Equal(home, Seen());
    }

    [Fact]
    public void A_new_hero_hears_of_the_masks_that_others_have_opened_for_him()
    {
        Player.GetItemMgr().AddListItem_Mask([SmallWorld.Mask]);
        Player.SetExp(500);
        Badges.Load(); // one who has played elsewhere knows his masks
        Assert.Equal(0, Badges.GetNewMaskCount());
        Player.BaseInfo!.mName = "def";
        Player.SetExp(0);
        Badges.Load();
        Assert.Equal(1, Badges.GetNewMaskCount());
    }

    [Fact]
    public void What_came_while_nobody_was_told_is_marked_at_the_next_login_and_only_then()
    {
        Player.PresetInfo = new() { mPresetList = [new() { mActiveSkillID = [1, 1], mPassiveSkillID = [1, 1, 1] }] };
        Hold(6, SmallWorld.Shard);
        // a device that doesn't know the player takes all as seen
        Badges.Load();
        Assert.False(Badges.CheckNewItemIdx(6));

        int sword = SmallWorld.Equipment(SmallWorld.Swordhand, MINORPARTS.WEAPON, 1);
        DataMgr.Inst.GetEquipItemData(sword)!.ItemType = ITEMTYPE.EQUIPMENT;
        DataMgr.Inst.GetActiveSkillData(SmallWorld.Skill)!.CharacterClass = CHARACTERCLASS.LAMBAST;
        Player.GetItemMgr().AddItem_Equip(new ItemInfo_Equip { mIdx = 7, mID = sword });
        Player.SkillAdd(SmallWorld.Skill);
        foreach (bool seen in new[] { false, true })
        {
            Badges.Load();
            Assert.Equal((!seen, !seen, false),
                (Badges.CheckNewItemIdx(7), Badges.CheckNewSkillId(SmallWorld.Skill), Badges.CheckNewItemIdx(6)));
            // what nobody has offered yet outlives the game's end
            Assert.Equal([7], GameMgr.Inst.AcquiredNewEquipItemList);
            Badges.ClearNewItemAll();
            Badges.ClearNewSkilll();
        }
        GameMgr.Inst.ClearAquiredNewEquipItemList();
        Badges.Load();
        Assert.Empty(GameMgr.Inst.AcquiredNewEquipItemList);
    }

    [Theory]
    [InlineData(MINETYPE.DIGGING, MINETYPE.COMPLETE, true)]
    [InlineData(MINETYPE.COMPLETE, MINETYPE.COMPLETE, false)]
    [InlineData(MINETYPE.EMPTY, MINETYPE.DIGGING, false)]
    [InlineData(null, MINETYPE.EMPTY, true)]
    [InlineData(null, MINETYPE.DIGGING, false)]
    public void A_mine_is_news_when_it_has_changed_and_is_not_just_being_dug(MINETYPE? before, MINETYPE now, bool news)
    {
        var mine = new MineInfo { mMineIdx = 4 };
        LobbyMgr.Inst.Res_Mine_GetList = new() { mlistMineInfo = [mine] };
        if (before is { } seen)
        {
            mine.mMineType = (byte)seen;
            Badges.AddMineList();
        }
        mine.mMineType = (byte)now;
        Assert.Equal((news, news), (Badges.CheckMine(), Badges.IsNewMineIdx(mine)));
    }

    [Fact]
    public void A_battle_is_news_once_and_again_when_its_state_changes()
    {
        var battle = new CorpBattleInfo { mCorpBattleIdx = 8, mStatus = 3 };
        Assert.False(Badges.CheckCorpsBattle([battle]));
        battle.mStatus = 1;
        Assert.True(Badges.CheckCorpsBattle([battle]));
        Badges.AddCorpsBattlePlayingList([battle]);
        Assert.False(Badges.CheckCorpsBattle([battle]));
        battle.mStatus = 3;
        Assert.True(Badges.CheckCorpsBattle([battle]));
    }
}
