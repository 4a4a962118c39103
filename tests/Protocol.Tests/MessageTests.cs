/*
 * Sends each message of Messages.All through the wire format both ways and collects the fields
 * that do not arrive. A request goes from MakePacket to FlushPacket and is read through
 * OpenRequest; a reply goes from StartReply to SealReply and is read through Decrypt and
 * ParsePacket. The same Wire and WireReply methods write and read, depending on the stream, so one
 * run tests both directions. Filler supplies the values and the comparison, and the unsent
 * patterns say which losses are expected. A second test checks the error code each message uses
 * for failures in the server.
 */
using System.Text.RegularExpressions;
using quorvane_netmodule;

namespace Brightmere.Protocol.Tests;

public class MessageTests
{
    /// <summary>The fields that stay at home; every other one must arrive.</summary>
    private static readonly string[] unsent =
    [
        @"mListAddItem_Jewel\.(mCnt|mLock|mInstallEquipIdx)$",
        @"Equip\w*\.(mCnt|mForceBonus)$",
        @"(mListAddItem_Equip(_Extra)?|UserInfo\.mListEquip)\.mAddReinforce$",
        @"^Res_Equip_(UpgradeStar|Compose)\.mEquipInfo\.mAddReinforce$",
        @"mListChar\.mListEquip\.(mIdx|mExp|mLock|mInstallPresetID|mSocketCnt|mInstallJewelIdx)$",
        @"^Res_Item_UseGacha\.mListGacha_Result\.",
        @"^Res_(Stage_Reward_TotalClearStar|Post_ReceiveGift|Mission_Reward)\.mListGacha_Result\.mFixType$",
        @"^Res_Friend_Get(Link|Recommand|RequestLink)List\.mListUserInfo\.mMetaData$",
        @"^Res_Friend_(GetRecommandList|GetRequestLinkList|SearchUser)\.mListUserInfo\.mPassGiftTime$",
        @"^Res_(Mine_PlunderStart|PVP_(B|Reb)rowsingUser)\..*\.mCountryCode$",
        @"^Res_PVP_RebrowsingUser\..*\.(mListMask|mListChar\.)",
        @"^Res_PVP_GetFriendRanking\.mListRank\.mRanking(Move)?$",
        @"^Res_PVP_Get\w+Ranking\.mListRank\.mUsingMaskID$",
        @"^Res_Mine_DigStart\.mMineInfo\.(mSearchMapID|mineDefenserInfo\.mLevel)$",
        @"^Res_WanderShop_\w+\.mListShopItem\.mShopItemIdx$",
        @"^Res_Preset_GetInfo\.mPresetList\.mUsing$",
        @"^Res_Skill_GetList\.mListSkill\.mSkillLevel$",
        @"^Res_Quest_Reward\.mRemainStamina$",
        @"^Res_Shop_BuyPackageItem\.mNewMask$",
    ];

    [Fact]
    public void Every_message_comes_back_as_it_was_sent()
    {
        var lost = new SortedSet<string>();
        // These two streams serve all messages in turn, so anything left over from one message
        // would spoil the next.
        var request = new PacketStream();
        var reply = new PacketStream();
        foreach (Message message in Messages.All)
        {
            IWire sent = (IWire)Filler.Fill(message.NewRequest());
            var prefix = new SessionPrefix { mUserIdx = 7, mSessionKey = "key", mPCID = 9 };
            var packet = new PacketStream();
            packet.MakePacket(message.Id);
            // The prefix goes between the header and the body and must be read back in that order,
            // with the same kind of prefix.
            prefix.Wire(packet, message.Prefix);
            sent.Wire(packet);
            Assert.True(packet.FlushPacket());
            Assert.True(request.OpenRequest(packet.mBuffer.AsSpan(0, packet.getWriteLength()), ""));
            var sender = new SessionPrefix();
            sender.Wire(request, message.Prefix);
            IWire received = message.NewRequest();
            received.Wire(request);
            Compare(sent, received, request, lost);

            ResBase answer = (ResBase)Filler.Fill(message.NewReply());
            reply.StartReply(message.Id, 5);
            answer.WireReply(reply);
            byte[] frame = reply.SealReply("").ToArray();
            Assert.True(packet.ParsePacket(PacketStream.Decrypt(frame, frame.Length, "")));
            // A reply carries the id of its request plus one, and the sequence number given to
            // StartReply.
            Assert.Equal((message.Id + 1, 5), (packet.mPacketId, packet.mSeqID));
            ResBase read = message.NewReply();
            read.WireReply(packet);
            Compare(answer, read, packet, lost);
        }
        // The list has to fit in both directions: an unlisted field that gets lost fails here, and
        // a pattern that matches no lost field fails on the next line, so the list cannot go
        // stale.
        Assert.DoesNotContain(lost, path => !unsent.Any(known => Regex.IsMatch(path, known)));
        Assert.DoesNotContain(unsent, known => !lost.Any(path => Regex.IsMatch(path, known)));
    }

    private static void Compare(object sent, object received, PacketStream read, SortedSet<string> lost)
    {
        // Bytes left over mean that the writer sent something the reader does not know, which
        // comparing fields alone could miss.
        Assert.True(read.Unread.IsEmpty, $"{sent.GetType().Name} was not read to its end");
        Dictionary<string, object> there = Filler.Values(received);
        foreach ((string path, object value) in Filler.Values(sent))
        {
            // A path missing on the other side yields null and counts as lost. Indexes are cut
            // out, so ".mListRank[0].mRanking" and ".mListRank[1].mRanking" become one entry that
            // the patterns can match.
            if (!value.Equals(there.GetValueOrDefault(path)))
                lost.Add(sent.GetType().Name + Regex.Replace(path, @"\[\d+\]", ""));
        }
    }

    [Fact]
    public void A_failure_inside_the_server_has_its_own_code_for_every_message()
    {
        // Several constants may share a number, and ToDictionary throws on a repeated key, so the
        // first name of each number is kept. A message whose code is not declared in ERR_ID then
        // fails at the lookup.
        Dictionary<int, string> names = typeof(ERR_ID).GetFields().DistinctBy(f => f.GetValue(null))
            .ToDictionary(f => (int)f.GetValue(null)!, f => f.Name);
        Assert.All(Messages.All,
            message => Assert.Matches("_EXCEPTION$|^ERR_SYSTEM_(PING|ECHO)$", names[message.Exception]));
    }
}
