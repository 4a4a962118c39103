/*
 * Sends 12,000 mostly random requests for two players and checks that the server reports no
 * faults, that no balance turns negative and that rubies stay within bounds. Each round picks a
 * message, Fill writes numbers and words into its request by reflection, and Learn stores what a
 * successful reply holds in seen and words. Later requests draw on those, so the players get
 * deeper into the game as the run goes on. Both players share this memory, and so each also tries
 * numbers and keys that belong to the other.
 */
using System.Collections;
using System.Reflection;

namespace Brightmere.Server.Tests;

/// <summary>Players who press everything, with numbers that they have seen in answers or that make no sense.</summary>
public sealed class ChaosTests : ServerTest
{
    /// <summary>
    /// The fixed seed makes the dice fall the same way in every run. Any draw added or removed
    /// shifts all that follow and so changes the whole course of the test.
    /// </summary>
    readonly Random dice = new(11);
    /// <summary>What a number of a name can be. It begins with what players read on their screens and grows with
    /// every answer.</summary>
    readonly Dictionary<string, List<long>> seen = new()
    {
        ["mStageID"] = [SmallWorld.FirstStage, SmallWorld.SecondStage, 302],
        ["mClearTime"] = [3000, 8000], ["mKillNPCCount"] = [9],
        ["mQuestID"] = [SmallWorld.Quest, SmallWorld.NextQuest, SmallWorld.SearchQuest],
        ["mCharID"] = [SmallWorld.Swordhand, SmallWorld.Lancehand], ["mSearchMapID"] = [900_101],
        ["mClearTutorialID"] = [SmallWorld.Lesson], ["mMoneyType"] = [1, 1, 5], ["mBuyCount"] = [1, 11],
        ["mBuyItemID"] = [SmallWorld.Package, SmallWorld.Box, SmallWorld.EventBox],
        ["mPersonGachaID"] = [SmallWorld.Board], ["mShopID"] = [SmallWorld.Subscription], ["mUseRuby"] = [0, 30],
        ["mUseGameMoney"] = [100, 200, 2000], ["mType"] = [1, 2, 4, 5, 8], ["mOpenRank_CorpsBattle"] = [1],
        ["mLevel"] = [1], ["mWin"] = [1], ["mClear"] = [1], ["mKillBoss"] = [1], ["mPVPResult"] = [1, 0],
        ["mPlunderSuccess"] = [1], ["mAddDamage"] = [1000], ["mDefeatNPCCount"] = [20],
        ["mBuyCostumeID"] = [SmallWorld.Costume], ["mUseMoney"] = [600], ["mEnterChannelID"] = [1, 2, 3],
        ["mUseGacha"] = [1], ["mOSType"] = [1, 2], ["mSkillType"] = [0, 1], ["mBadgeID"] = [1002]
    };
    /// <summary>
    /// The index of every row of every table, whatever it belongs to, so a request often names a
    /// thing of the wrong kind.
    /// </summary>
    readonly List<long> tables =
        [.. SmallWorld.Data.Tables.SelectMany(table => table.Records.Select(row => (long)row.Index)).Distinct()];

    [Fact]
    public void Nobody_breaks_the_server_or_gets_rich_out_of_nothing()
    {
        var messages = Messages.All.Where(message => !KeyText.IsEmptyFor(message.Id)).ToList();
        var answered = new HashSet<int>();
        var players = new[] { Begin("Rosa"), Begin("Otto") };
        Message? last = null;
        for (int i = 0; i < 12_000; i++)
        {
            // Players take turns of ten rounds. last is not cleared between turns, so one may try
            // to end what the other began.
            var player = players[i / 10 % 2];
            // Every 500 rounds the next of three characters plays, with ids 1000 apart; one
            // request in fifty names character 0 instead.
            player.Character = dice.Next(50) == 0 ? 0 : SmallWorld.Swordhand + 1000 * (i / 500 % 3);
            // who has begun something often ends it: the end's number follows the start's
            var message = last is not null && dice.Next(2) == 0 && Messages.Find(last.Id + 2) is { } end
                && !KeyText.IsEmptyFor(end.Id) ? end
                : messages[dice.Next(messages.Count)];
            var request = message.NewRequest();
            Fill(request);
            ResBase? reply = null;
            // NoFaults runs even when Ask throws, and what it throws itself then takes the place
            // of that exception, so a fault of the server is what gets reported.
            try { reply = player.Ask<ResBase>(message.Id, request); } finally { NoFaults(); }
            // Only a success can be followed up by its end; after a refusal the next message is
            // drawn freely.
            last = reply.mResult == 0 ? message : null;
            if (reply.mResult == 0) { answered.Add(message.Id); Learn(reply); }
            // Usually less than 20 seconds pass, but now and then over an hour, so that things
            // also run out or fill up.
            Pass(dice.Next(40) == 0 ? 4000 : dice.Next(20));
            if (i % 100 != 0) continue;
            var purse = player.Do<Res_General_GetMoneyInfo>(CS_GENERAL_GET_MONEY_INFO);
            // The smallest of the five balances stands for all of them.
            Assert.True(Math.Min(Math.Min(purse.mGameMoney, purse.mRuby),
                Math.Min(purse.mFriendPoint, Math.Min(purse.mTopaz, purse.mGachaTicket))) >= 0);
            Assert.InRange(purse.mRuby, 0, 30_000);
            Assert.True(player.Do<Res_Item_GetList>(CS_ITEM_GETLIST, new Req_Item_GetList()).mItemList.TrueForAll(
                stack => stack.mCnt > 0));
        }
        // the players have got far enough for this to mean something
        var never = messages.Select(message => (int)message.Id).Except(answered);
        // Without this a server that refused everything would pass. The ids that never succeeded
        // are listed to show where the requests fall short.
        Assert.True(answered.Count > 100, "these messages never succeeded: " + string.Join(' ', never));
        foreach (var player in players) player.Dispose();
    }

    static IEnumerable<FieldInfo> FieldsOf(object record) =>
        record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance);

    void Fill(object record)
    {
        // Arrays are ILists too, but Add would throw on them, so they keep what the new request
        // holds. So do floats, lists that are null and records outside of lists.
        foreach (var field in FieldsOf(record))
            if (field.GetValue(record) is IList list && !field.FieldType.IsArray)
            {
                var type = field.FieldType.GetGenericArguments()[0];
                // One entry as a rule, three in one case of eight.
                for (int i = dice.Next(8) is 7 ? 3 : 1; i > 0; i--)
                {
                    if (type.IsPrimitive) list.Add(Convert.ChangeType(Number(field.Name, type), type));
                    else if (type == typeof(string)) list.Add("English");
                    else { object item = Activator.CreateInstance(type)!; Fill(item); list.Add(item); }
                }
            }
            else if (field.FieldType == typeof(string)) field.SetValue(record, Word(field.Name));
            else if (field.FieldType.IsPrimitive && field.FieldType != typeof(float))
                field.SetValue(record, Convert.ChangeType(Number(field.Name, field.FieldType), field.FieldType));
    }

    /// <summary>Mostly what an answer has had under the same name, else an id of the tables or a small number,
    /// rarely nonsense.</summary>
    long Number(string name, Type type)
    {
        // Known numbers get 15 of 20 draws, taken from the last twelve in the list. A name without
        // any passes those draws on to the tables, which then get 16 of 20. A list in seen must
        // never be empty, or the index from the end would fail.
        var known = seen.GetValueOrDefault(name);
        long number = dice.Next(20) switch
        {
            < 15 when known is not null => known[^(1 + dice.Next(Math.Min(known.Count, 12)))],
            < 16 => tables[dice.Next(tables.Count)],
            < 17 => dice.Next(0, 60_000),
            < 19 => dice.Next(0, 4),
            _ => dice.NextInt64(long.MinValue, long.MaxValue)
        };
        // Narrowed here because Convert.ChangeType throws on a number too large for its type; the
        // cast keeps the low bits, so 300 becomes 44 as a byte.
        return type == typeof(byte) ? (byte)number : type == typeof(short) ? (short)number
            : type == typeof(int) ? (int)number : number;
    }

    /// <summary>What the keys of battles are called in requests.</summary>
    static readonly string[] keys =
        ["mPlaySessionKey", "mPVPSessionKey", "mPlunderSessionKey", "mCorpPlaySessionKey", "mBattleSession"];
    readonly Dictionary<string, string> words = [];

    /// <summary>
    /// One word in twenty is a run of 0 to 299 letters, which covers the empty text as well.
    /// </summary>
    string Word(string name) => dice.Next(20) == 0 ? new string('x', dice.Next(300))
        : words.GetValueOrDefault(name) ?? (name == "mLanguage" ? "English" : "Otto");

    /// <summary>Remembers every number and key under its name, and under those by which requests call the
    /// same thing.</summary>
    void Learn(object? record)
    {
        if (record is null) return;
        foreach (var field in FieldsOf(record))
            switch (field.GetValue(record))
            {
                // The newest key replaces the older ones under all five names, so a key of one
                // kind of battle is also sent to the others.
                case string text when text != "" && field.Name.Contains("Session"):
                    foreach (string key in keys) words[key] = text;
                    break;
                // Has to stand before the case of IConvertible, which a string also is:
                // Convert.ToInt64 would throw on ordinary text.
                case string: break;
                case IList list:
                    foreach (object item in list)
                        if (item.GetType().IsPrimitive) Remember(field.Name, item);
                        else if (item is not string) Learn(item);
                    break;
                case IConvertible number and not float: Remember(field.Name, number); break;
                case IWire inner: Learn(inner); break;
            }
    }

    void Remember(string name, object value)
    {
        // A name listed here is stored under its aliases only, and under itself just where it is
        // repeated among them: mItemID feeds mChestboxItemID and mBuyItemID. Any other name stands
        // for itself.
        long number = Convert.ToInt64(value);
        foreach (string alias in name switch
        {
            "mIdx" => ["mItemIdx", "mMaterialItemIdx", "mItemIdx1", "mItemIdx2", "mEquipItemIdx", "mSpriteItemIdx",
                "mMaterialIdx", "mListMaterial",
                "mGachaItemIdx"],
            "mUserIdx" => ["mSearchMapUserIdx", "mRequestFriendUserIdx", "mAcceptFriendUserIdx", "mGiveGiftUserList",
                "mReceiverUserList", "mBrowsingUserIdx",
                "mUserIdx"],
            "mPostIdx" => ["mPostListIdx", "mPostIdx"],
            "mCorpsBattleIdx" => ["mCorpBattleIdx"],
            "mCorpBattleIdx" => ["mCorpBattleIdx", "mCorpsBattleIdx"],
            "mSearchMapIdx" => ["mConfirmSearchMapList", "mSearchMapIdx"],
            "mMineIdx" => ["mPlunderMineIdx", "mMineIdx"],
            "mItemID" => ["mChestboxItemID", "mBuyItemID"],
            "mRealPrice" => ["mPrice"],
            "mShopItemID" or "mGachaItemID" or "mGachaID" => ["mBuyItemID", "mPersonGachaID"],
            "mPositionStageID" => ["mPlayStageID"],
            "mMissionID" => ["mListMissionID"],
            "mCostumeID" => ["mUseCostumeID"],
            "mFriendUserIdx" => ["mWakeupUserList"],
            _ => (string[])[name]
        })
        {
            if (!seen.TryGetValue(alias, out var known)) seen[alias] = known = [];
            // A number seen again keeps its old place, so the last twelve are those first met most
            // recently.
            if (!known.Contains(number)) known.Add(number);
        }
    }
}
