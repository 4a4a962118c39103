/*
 * Tests over the wire how gear, masks, skills and presets grow and change, with the refusals as
 * well as the successes. Mailed stops the server, writes gifts straight into its store, starts it
 * again and logs the player in anew; Equip also opens the mail, and Gear, Stack and Gold ask the
 * server what the player has now. Most steps build on what earlier ones have spent, so amounts,
 * prices and order belong together. One test leaves the wire and works on a World of its own.
 */
using static Brightmere.Server.Tests.SmallWorld;

namespace Brightmere.Server.Tests;

/// <summary>Whatever a player grows, sells or wears. What they need beforehand lies ready in a mail.</summary>
public sealed class GrowthTests : ServerTest
{
    /// <summary>
    /// Stays null until Mailed or a test begins a player, and is replaced by a new client whenever
    /// Mailed restarts the server.
    /// </summary>
    TestClient player = null!;

    /// <summary>
    /// The client is closed before the server. It may still be null when a test fails early.
    /// </summary>
    public override void Dispose() { player?.Dispose(); base.Dispose(); }

    /// <summary>A player who gets these items, as if they had come by mail.</summary>
    void Equip(params (int Item, int Count)[] items)
    {
        var gifts = Mailed(items);
        player.Do<Res_Post_ReceiveGift>(CS_POST_RECEIVE_GIFT, gifts);
    }

    /// <summary>Sends them, and what it takes to open the mail.</summary>
    Req_Post_ReceiveGift Mailed(params (int Item, int Count)[] items)
    {
        // The first call creates the player; later ones keep the account and add to what it has.
        player ??= Begin();
        // Read before the server goes, for the rewards are addressed to this account and the
        // client is replaced later.
        long account = player.UserIdx;
        // The server must let go of the store before the test opens it, or two worlds would work
        // on the same files.
        Server.Dispose();
        using (var store = new Storage.Store(Folder))
        {
            var world = new World(new() { Data = SmallWorld.Data, Clock = () => Now, Seed = 1 }, store);
            foreach (var (item, count) in items)
                new Player(world, account, Swordhand).SendReward(0, REWARDTYPE.ITEM, item, count);
            // Commit writes what has been accepted, so Accept comes first. Both must be done
            // before the restart, which reads the gifts from the store.
            store.Accept();
            Assert.True(store.Commit(Faults.Add));
        }
        Restart();
        // The old connection ended with the old server. The new client has to log in and name its
        // character again.
        player.Dispose();
        player = LogIn("guest_Rosa");
        player.Character = Swordhand;
        // Leaves out mails that were opened earlier, so a second call of Equip doesn't ask for the
        // same gifts twice.
        var mails = player.Do<Res_Post_GetListSystem>(CS_POST_GET_LIST_SYSTEM,
            new Req_Post_GetListSystem { mType = 1 }).mListPost.FindAll(mail => mail.mTakeItem == 0);
        return new() { mPostListIdx = [.. mails.Select(mail => mail.mPostIdx)] };
    }

    /// <summary>
    /// Asks the server on each call and returns copies as they are then; a piece held in a variable
    /// doesn't change with later requests.
    /// </summary>
    List<ItemInfo_Equip> Gear(int item) =>
        player.Do<Res_Equip_GetList>(CS_EQUIP_GET_LIST).mListEquip.FindAll(piece => piece.mID == item);
    /// <summary>
    /// Throws unless there is exactly one stack of the item, so it can't be used for one that is
    /// used up.
    /// </summary>
    ItemInfo Stack(int item) => player.Do<Res_Item_GetList>(CS_ITEM_GETLIST, new Req_Item_GetList()).mItemList.Single(
        stack => stack.mID == item);
    int Gold => player.Do<Res_General_GetMoneyInfo>(CS_GENERAL_GET_MONEY_INFO).mGameMoney;

    [Fact]
    public void Equipment_eats_whetstones_and_its_like_and_grows_stars()
    {
        int head = Equipment(Swordhand, MINORPARTS.HEAD, 1), legs = Equipment(Swordhand, MINORPARTS.LEG, 1);
        Equip((head, 1), (legs, 2), (Whetstone, 9), (Powder, 12));
        var (piece, food, stones) = (Gear(head)[0], Gear(legs), Stack(Whetstone));
        // The gold must match the server's price: 100 for a one-star piece and 200 for a
        // whetstone, for each time it is listed.
        Req_Equip_Reinforce Feed(int gold, params long[] materials) =>
            new() { mItemIdx = piece.mIdx, mUseGameMoney = gold, mListMaterial = [.. materials] };
        // One whetstone costs 200, so an offer of 1 is refused.
        player.Refused(ERR_EQUIP_REINFORCE_NO_MATCH_MONEY, CS_EQUIP_REINFORCE, Feed(1, stones.mIdx));
        // The price is right for two pieces, so the refusal is due to the same piece being listed
        // twice.
        player.Refused(ERR_EQUIP_REINFORCE_NO_DUAL_EQUIPMENT_MATERIAL, CS_EQUIP_REINFORCE,
            Feed(200, food[0].mIdx, food[0].mIdx));
        // Locks the second leg piece and leaves the first free for the feeding that succeeds.
        player.Do<Res_Item_Lock>(CS_ITEM_LOCK, new Req_Item_Lock { mItemIdx = food[1].mIdx, mLock = 1 });
        player.Refused(ERR_EQUIP_REINFORCE_MATERIAL_LOCKED, CS_EQUIP_REINFORCE, Feed(100, food[1].mIdx));
        // One piece and two whetstones cost 100 + 200 + 200 = 500. A stack may be listed more than
        // once, unlike a piece.
        var fed = player.Do<Res_Equip_Reinforce>(CS_EQUIP_REINFORCE, Feed(500, food[0].mIdx, stones.mIdx, stones.mIdx));
        Assert.Equal((700, 99_500), (fed.mItemExp, fed.mGameMoney));
        // Each material comes back once with what is left: the piece is gone, and 9 - 2 = 7
        // whetstones remain.
        Assert.Equal([(food[0].mIdx, 0), (stones.mIdx, 7)],
            fed.mListMaterial.Select(left => (left.mIdx, (int)left.mCnt)));

        // Price and powder are right from the start, so the first refusal can only be due to the
        // level. The same request succeeds later.
        var star = new Req_Equip_UpgradeStar
        {
            mItemIdx = piece.mIdx, mMaterialItemIdx = Stack(Powder).mIdx, mMaterialCnt = 10, mUseGameMoney = 2000
        };
        player.Refused(ERR_EQUIP_UPGRADE_STAR_EXCEPTION, CS_EQUIP_UPGRADE_STAR, star); // not yet at level 10
        // never beyond the last level
        Assert.Equal(900, player.Do<Res_Equip_Reinforce>(CS_EQUIP_REINFORCE, Feed(200, stones.mIdx)).mItemExp);
        player.Refused(ERR_EQUIP_REINFORCE_ALREADY_MAX_LEVEL, CS_EQUIP_REINFORCE, Feed(200, stones.mIdx));
        // The piece keeps its own number, while its kind moves up by 1000 for the second star.
        var grown = player.Do<Res_Equip_UpgradeStar>(CS_EQUIP_UPGRADE_STAR, star);
        Assert.Equal((piece.mIdx, head + 1000), (grown.mEquipInfo.mIdx, grown.mEquipInfo.mID));
        // The experience stays at 900, and 12 - 10 = 2 powder remain.
        Assert.Equal((900, 2), (grown.mEquipInfo.mExp, grown.mMaterialInfo.mCnt));
        // as lucky as before
        Assert.InRange(grown.mEquipInfo.mMainAbilityValue, piece.mMainAbilityValue * 1.99f,
            piece.mMainAbilityValue * 2.01f);
    }

    [Fact]
    public void Seven_stars_are_reforged_rerolled_and_extended_and_lesser_ones_composed()
    {
        // Reforging, rerolling and extending are tried on seven-star pieces, composing on one-star
        // ones.
        int best = Equipment(Swordhand, MINORPARTS.HEAD, 7), small = Equipment(Swordhand, MINORPARTS.LEG, 1);
        Equip((best, 2), (small, 2), (Whetstone, 20), (Powder, 5), (SecondThought, 2));
        var (pieces, legs, stones) = (Gear(best), Gear(small), Stack(Whetstone));
        // Four whetstones at 200 each make 800 and bring a piece to its last level. Three pieces
        // use 12 of the 20.
        foreach (var piece in new[] { pieces[0], legs[0], legs[1] })
            player.Do<Res_Equip_Reinforce>(CS_EQUIP_REINFORCE,
                new Req_Equip_Reinforce
                {
                    mItemIdx = piece.mIdx, mUseGameMoney = 800, mListMaterial = [.. Enumerable.Repeat(stones.mIdx, 4)]
                });

        var forge = new Req_Equip_Reforge { mItemIdx = pieces[0].mIdx, mMaterialItemIdx = Stack(Powder).mIdx };
        player.Refused(ERR_EQUIP_REFORGE_INPUTDATA, CS_EQUIP_REFORGE, forge); // another price than the server's
        // The request is the same but for the price, so nothing else was wrong with it before.
        forge.mUseGameMoney = 800;
        Assert.Equal(2, player.Do<Res_Equip_Reforge>(CS_EQUIP_REFORGE, forge).mEquipInfo.mReforgeID);
        // The piece has had its one reforge, and a second is refused.
        player.Refused(ERR_EQUIP_REFORGE_NO_MORE_REFORGE, CS_EQUIP_REFORGE, forge);

        // Locking two abilities is too many, whereas one is allowed. The refusal must cost
        // nothing, as the 950 rubies below show.
        var reroll = new Req_Equip_ResetSubability
        {
            mItemIdx = pieces[0].mIdx, mMaterialItemIdx = Stack(SecondThought).mIdx, mLockSlot = [0, 1], mUseRuby = 50
        };
        player.Refused(ERR_EQUIP_RESET_RANDOM_ABILITY_OVER_HOLD_RANDOM_ABILITY, CS_EQUIP_RESET_SUBABILITY, reroll);
        reroll.mLockSlot = [1];
        var rolled = player.Do<Res_Equip_ResetSubability>(CS_EQUIP_RESET_SUBABILITY, reroll);
        // 1000 - 50 = 950 rubies, and the locked slot 1 keeps both its ability and its value.
        Assert.Equal((950, pieces[0].mRandomAbilityID[1], pieces[0].mRandomAbilityValue[1]),
            (rolled.mRemainRuby, rolled.mEquipInfo.mRandomAbilityID[1], rolled.mEquipInfo.mRandomAbilityValue[1]));
        // The new abilities must differ from each other and from the one that was kept.
        Assert.Equal(3, rolled.mEquipInfo.mRandomAbilityID.Distinct().Count());

        var extend = new Req_Equip_TransReinforce
        { mItemIdx1 = pieces[0].mIdx, mItemIdx2 = pieces[1].mIdx, mUseGameMoney = 700 };
        // The second piece is used up by this, which is why the same request fails on the next
        // line.
        Assert.Equal(5, player.Do<Res_Equip_TransReinforce>(CS_EQUIP_TRANS_REINFORCE, extend).mTransReinforceLv);
        player.Refused(ERR_EQUIP_TRANS_REINFORCE_NOT_EXIST_ITEM2, CS_EQUIP_TRANS_REINFORCE, extend);

        // Both legs were fed in the loop above. They go, and one of the next star comes, so none
        // of the small kind is left.
        var both = new Req_Equip_Compose { mItemIdx1 = legs[0].mIdx, mItemIdx2 = legs[1].mIdx, mUseGameMoney = 1000 };
        Assert.Equal(small + 1000, player.Do<Res_Equip_Compose>(CS_EQUIP_COMPOSE, both).mEquipInfo.mID);
        Assert.Empty(Gear(small));
    }

    [Fact]
    public void What_no_answer_can_tell_does_not_happen()
    {
        // So many pieces that the answer can't hold them. The mail is sent but not opened here,
        // because opening it is what must fail.
        var gift = Mailed((Equipment(Swordhand, MINORPARTS.HEAD, 1), 20_000));
        player.Refused(ERR_POST_RECEIVE_GIFT_EXCEPTION, CS_POST_RECEIVE_GIFT, gift);
        // The mail is still unopened: the refused request was undone as a whole, and the gift
        // isn't lost.
        Assert.Equal(0, player.Do<Res_Post_GetListSystem>(CS_POST_GET_LIST_SYSTEM,
            new Req_Post_GetListSystem { mType = 1 }).mListPost.Single().mTakeItem);
        // The failure is reported once. It is expected here, so it is taken off the list
        // afterwards.
        Assert.Contains("ends here", Assert.Single(Faults));
        Faults.Clear();
    }

    [Fact]
    public void Selling_refuses_what_is_worn_locked_or_not_there()
    {
        Equip((Equipment(Swordhand, MINORPARTS.HEAD, 1), 1), (Whetstone, 5), (Powder, 1));
        // The weapon wasn't sent by mail; the player has worn it from the beginning.
        var worn = Gear(Equipment(Swordhand, MINORPARTS.WEAPON, 1))[0];
        var spare = Gear(Equipment(Swordhand, MINORPARTS.HEAD, 1))[0];
        // Builds a sale from pairs of a thing's number and a count, so one request can have
        // several lines.
        Req_Item_Sell Sell(params (long Item, short Count)[] lines) =>
            new() { mSellItem = [.. lines.Select(line => new SellItem { mItemIdx = line.Item, mCount = line.Count })] };
        player.Refused(ERR_ITEM_SELL_INSTALLED, CS_ITEM_SELL, Sell((worn.mIdx, 1)));
        player.Refused(ERR_ITEM_SELL_NOT_SELL, CS_ITEM_SELL, Sell((Stack(Powder).mIdx, 1)));
        // A negative count must not add whetstones or take gold away.
        player.Refused(ERR_ITEM_SELL_OVER_ZERO_UNDER, CS_ITEM_SELL, Sell((Stack(Whetstone).mIdx, -5)));
        // The first line alone could be sold. The sale is refused as a whole because the second
        // asks for 6 of 5 whetstones.
        player.Refused(ERR_ITEM_SELL_OVER_COUNT, CS_ITEM_SELL, Sell((spare.mIdx, 1), (Stack(Whetstone).mIdx, 6)));
        // The piece is there for the first line but gone for the second, so it can't be paid for
        // twice.
        player.Refused(ERR_ITEM_SELL_NOT_EXIST_SELLITEM, CS_ITEM_SELL, Sell((spare.mIdx, 1), (spare.mIdx, 1)));
        // Nothing was paid for the refused sales, not even for their good lines.
        Assert.Equal(100_000, Gold);
        // The spare piece is still there to be sold, which shows that the refused sales didn't
        // take it.
        var sold = player.Do<Res_Item_Sell>(CS_ITEM_SELL, Sell((spare.mIdx, 1), (Stack(Whetstone).mIdx, 2)));
        // The piece and two whetstones bring 64 gold together. The changes come in the order of
        // the sale: 0 pieces and 5 - 2 = 3 whetstones are left.
        Assert.Equal((100_064, 0, 3),
            (sold.mGameMoney, sold.mListChangeItem[0].mCount, sold.mListChangeItem[1].mCount));
    }

    [Fact]
    public void A_face_of_the_moon_counts_once_however_many_heroes_wear_it()
    {
        // The goal is added to data built for this test, and the world below is made with it.
        var data = Build();
        // The goal of 9 lies well above what happens here, so the points are read while it is
        // still open.
        data.Add(new AchievementData
        {
            Index = 603, MissionType = MISSIONTYPE.ACHIEVEMENT, ObjectType = OBJECTTYPE.GET_MASK, GoalCount = 9,
            StructREWARDGROUP = [default, default], StructARGU1GROUP = [new() { Argu1_Value = "" }]
        });
        // Begin is needed for an account in the store; then the server must close so that the test
        // can open the store itself.
        player = Begin();
        Server.Dispose();
        using (var store = new Storage.Store(Folder))
        {
            var world = new World(new() { Data = data, Clock = () => Now, Seed = 1 }, store);
            var hero = new Player(world, player.UserIdx, Swordhand);
            // Two heroes of one account each get the mask of their own kind. Counted by hero the
            // goal would stand at 2, but the account has 1.
            new Gains(hero).Mask(Mask);
            new Gains(hero.As(Lancehand)).Mask(LanceMask);
            Assert.Equal(1, hero.StateOf(world.Goals.For(OBJECTTYPE.GET_MASK).Single()).Points);
        }
        Restart();
    }

    [Fact]
    public void Masks_open_with_enough_shards_and_skills_rise_with_spirits_everywhere_at_once()
    {
        // Nine shards are too few and twelve are enough, as the empty list here and the masks
        // further down show.
        Equip((Shard, 9), (Spirit, 12));
        Assert.Empty(player.Do<Res_Mask_GetList>(CS_MASK_GET_LIST).mMaskList);
        // A mask that hasn't opened can't be worn.
        player.Refused(ERR_PRESET_INSTALL_MASK_NOT_EXIST_MASK, CS_PRESET_INSTALL_MASK,
            new Req_Preset_InstallMask { mMaskID = Mask });
        Equip((Shard, 3));
        // a hero gets the masks that others have gathered shards for when he is chosen
        player.Do<ResBase>(CS_GENERAL_SELECT_CHARACTER, new Req_General_SelectCharacter { mCharID = Lancehand });
        player.Character = Lancehand;
        // The lance hero never received a shard himself: shards belong to the account, and each
        // hero gets his own mask for them.
        Assert.Equal([LanceMask], player.Do<Res_Mask_GetList>(CS_MASK_GET_LIST).mMaskList);
        player.Character = Swordhand;
        // Worn before the upgrade, so the preset can be seen to follow the mask to its next level.
        player.Do<Res_Preset_InstallMask>(CS_PRESET_INSTALL_MASK, new Req_Preset_InstallMask { mMaskID = Mask });
        var grown = player.Do<Res_Mask_Upgrade>(CS_MASK_UPGRADE,
            new Req_Mask_Upgrade { mMaskID = Mask, mSpriteItemIdx = Stack(Shard).mIdx });
        // An upgraded mask has the next number. 12 - 10 = 2 shards and 100,000 - 1000 = 99,000
        // gold remain.
        Assert.Equal((Mask + 1, 2, 99_000), (grown.mNewMaskID, grown.mRemainSpriteItemCount, grown.mRemainGameMoney));

        var raise = new Req_Skill_Upgrade { mSkillID = Skill, mMaterialIdx = Stack(Spirit).mIdx };
        // The request is sent inside the first part of the pair, which also names the answer for
        // the second part; the order of the two matters. 12 - 5 = 7 spirits remain.
        Assert.Equal((Skill + 1, 7), (player.Do<Res_Skill_Upgrade>(CS_SKILL_UPGRADE, raise) is var raised
            ? raised.mSkillID : 0, raised.mMaterialCnt));
        // The skill now has the next number, so the old one no longer exists for the player.
        player.Refused(ERR_SKILL_UPGRADE_NOT_EXIST_SKILL, CS_SKILL_UPGRADE, raise);
        // Nobody has put the new mask or skill into the preset, yet it shows both: an upgrade must
        // replace the old numbers wherever they are in use.
        var preset = player.Do<Res_Preset_GetInfo>(CS_PRESET_GET_INFO, new Req_Preset_GetInfo()).mPresetList.Single();
        Assert.Equal((Mask + 1, Skill + 1), (preset.mMaskID, preset.mActiveSkillID[0]));
        Assert.Equal(Mask + 1,
            player.Do<Res_General_GetCharacterlist>(CS_GENERAL_GET_CHARACTER_LIST).mCharacterList[0].mUseMaskID);
        Assert.Contains(251, player.Do<Res_Costume_GetList>(CS_COSTUME_GET_LIST,
            new Req_Costume_GetList()).mCostumeList.Select(costume => costume.mCostumeID));
    }

    [Fact]
    public void A_preset_takes_only_what_the_character_has_and_where_it_fits()
    {
        int head = Equipment(Swordhand, MINORPARTS.HEAD, 1);
        Equip((head, 1), (Equipment(Lancehand, MINORPARTS.HEAD, 1), 1));
        long piece = Gear(head)[0].mIdx;
        // A head piece belongs into slot 1, as the successful request below shows.
        player.Refused(ERR_PRESET_INSTALL_EQUIP_NOT_MATCH_SLOT, CS_PRESET_INSTALL_EQUIP,
            new Req_Preset_InstallEquip { mSlotID = 3, mEquipItemIdx = piece });
        player.Refused(ERR_PRESET_INSTALL_EQUIP_NOT_EXIST_EQUIPMENT, CS_PRESET_INSTALL_EQUIP,
            new Req_Preset_InstallEquip { mSlotID = 1, mEquipItemIdx = 999 });
        // Slot and piece are right, but the player has one preset, with the number 0.
        player.Refused(ERR_PRESET_INSTALL_EQUIP_OVERFLOW_PRESET_SLOT, CS_PRESET_INSTALL_EQUIP,
            new Req_Preset_InstallEquip { mPresetID = 1, mSlotID = 1, mEquipItemIdx = piece });
        // Counted through the view that others have of the player, which shows what is worn. Slot
        // 1 is still empty, so the number rises by exactly one.
        int before = player.Do<Res_General_GetOtherUserInfo>(CS_GENERAL_GET_OTHER_USER_INFO,
            new Req_General_GetOtherUserInfo { mUserIdx = player.UserIdx }).mOtherUserInfo.mListEquip.Count;
        player.Do<Res_Preset_InstallEquip>(CS_PRESET_INSTALL_EQUIP,
            new Req_Preset_InstallEquip { mSlotID = 1, mEquipItemIdx = piece });
        Assert.Equal(before + 1, player.Do<Res_General_GetOtherUserInfo>(CS_GENERAL_GET_OTHER_USER_INFO,
            new Req_General_GetOtherUserInfo { mUserIdx = player.UserIdx }).mOtherUserInfo.mListEquip.Count);

        // Type 1 stands for active skills and type 0 for passive ones in these requests.
        Req_Preset_InstallSkill Put(byte type, byte slot, int skill) =>
            new() { mSkillType = type, mSlotID = slot, mSkillID = skill };
        // comes with level 3
        player.Refused(ERR_PRESET_INSTALL_SKILL_OVERFLOW_PRESET_SLOT, CS_PRESET_INSTALL_SKILL, Put(1, 1, Skill));
        // Slot 0 is open, so the refusal is due to the skill, which the player hasn't learnt.
        player.Refused(ERR_PRESET_INSTALL_SKILL_NOT_EXIST_SKILL, CS_PRESET_INSTALL_SKILL, Put(1, 0, LearntSkill));
        // The player has this skill, but it is an active one and doesn't count among the passives.
        player.Refused(ERR_PRESET_INSTALL_SKILL_NOT_EXIST_PASSIVE_EXCEL, CS_PRESET_INSTALL_SKILL, Put(0, 0, Skill));
        // Skill 0 empties a slot. This is accepted even for slot 1, which refused a skill above.
        player.Do<Res_Preset_InstallSkill>(CS_PRESET_INSTALL_SKILL, Put(1, 1, 0));

        // the lance came too, and lies with the one who can wear it
        player.Do<ResBase>(CS_GENERAL_SELECT_CHARACTER, new Req_General_SelectCharacter { mCharID = Lancehand });
        // The gear list depends on the character that the client names, so it must change before
        // the lance hero's piece is looked for.
        player.Character = Lancehand;
        Assert.Single(Gear(Equipment(Lancehand, MINORPARTS.HEAD, 1)));
    }
}
