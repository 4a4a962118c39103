/*
 * Measures how many requests a second a game server answers and how long an answer takes. Run
 * starts the server in this process on a temporary folder, and Measure drives it over local TCP
 * connections, one for each Visitor. A Visitor must finish Begin before Play, because Begin
 * fetches the session and the numbers that later requests carry. Play times one Act after another,
 * each Act sends a single request through Ask, and Spread prints the median and the slow end of
 * the times.
 */
using System.Buffers.Binary;
using System.Diagnostics;
using System.Net.Sockets;
using Brightmere.GameData;
using Brightmere.Protocol;
using Brightmere.Server;
using quorvane_netmodule;
using static Brightmere.Protocol.MSG_ID;

namespace Brightmere.Game;

/// <summary>Two hundred players at once on a server of their own, who play as fast as they get answers;
/// then one alone.</summary>
static class ServerBench
{
    /// <summary>
    /// Alone counts requests, not players: the last part ends after 3000 of them or after 60
    /// seconds, whichever comes first.
    /// </summary>
    const int Players = 200, Alone = 3000;
    const double Seconds = 8;
    /// <summary>The world's clock runs faster, so that battles end and stamina grows while one waits.</summary>
    const int Haste = 600;

    /// <summary>
    /// The speeds are printed, not judged: true means only that the run came to its end. Game data
    /// that doesn't load, or an IOException such as a connection that closes in the middle of an
    /// answer, gives false.
    /// </summary>
    public static bool Run(string dataFolder)
    {
        var data = new DataMgr();
        if (!data.LoadGameDataFromResources(null)) return false;
        string folder = Path.Combine(dataFolder, $"bench-{Environment.ProcessId}");
        var begin = DateTime.UtcNow;
        try
        {
            // It is disposed on leaving the try block, so before the finally block deletes the
            // folder that it works in.
            using var server = GameServer.Start(new ServerOptions
            {
                Data = data, DataFolder = folder, Seed = 1, MostNewcomers = Players,
                Clock = () => begin + (DateTime.UtcNow - begin) * Haste
            });
            // GetResult throws the IOException itself, where Wait would wrap it in an
            // AggregateException that the catch below doesn't match.
            Measure(server.Port).GetAwaiter().GetResult();
            return true;
        }
        catch (IOException e) { Console.Error.WriteLine(e.Message); return false; }
        finally { if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true); }
    }

    static async Task Measure(int port)
    {
        var players = Enumerable.Range(0, Players).Select(i => new Visitor(port, i)).ToList();
        await Task.WhenAll(players.Select(player => player.Begin()));
        await Task.WhenAll(players.Select(player => player.Play(1, int.MaxValue)));
        // The second played so far only warms up the server and the connections; its times would
        // distort the result.
        players.ForEach(player => player.Times.Clear());
        var clock = Stopwatch.StartNew();
        await Task.WhenAll(players.Select(player => player.Play(Seconds, int.MaxValue)));
        // A little more than Seconds, since each player still waits for the answer he has asked
        // for; the rate is divided by this real span.
        double whole = clock.Elapsed.TotalSeconds;
        Benchmarks.Print("players at once", Players, "players");
        Benchmarks.Print("requests", players.Sum(player => player.Times.Count) / whole, "a second");
        Spread("answer to one of many", players.SelectMany(player => player.Times));
        players[0].Times.Clear();
        await players[0].Play(60, Alone);
        Spread("answer to one alone", players[0].Times);
        players.ForEach(player => player.Dispose());
    }

    static void Spread(string name, IEnumerable<double> times)
    {
        // Needs at least one time. Of 3000 sorted times, the median is the one at index 1500 and
        // the 99% the one at index 2970.
        double[] sorted = [.. times.Order()];
        Benchmarks.Print($"{name}, median", sorted[sorted.Length / 2], "ms");
        Benchmarks.Print($"{name}, 99%", sorted[sorted.Length * 99 / 100], "ms");
    }

    /// <summary>A player without a picture: sends what the screens would send.</summary>
    sealed class Visitor(int port, int number) : IDisposable
    {
        readonly TcpClient line = new("127.0.0.1", port) { NoDelay = true };
        /// <summary>
        /// This stream and the buffer below serve every request and reply, so a visitor may have
        /// only one Ask under way at a time.
        /// </summary>
        readonly PacketStream packet = new();
        readonly Random dice = new(number);
        readonly byte[] buffer = new byte[PacketStream.MaxReplyFrame];
        SessionPrefix who = new() { mSessionKey = "" };
        /// <summary>
        /// Both sides count along: login sets these numbers, and each keyed exchange moves both on
        /// by one.
        /// </summary>
        int nextRequest = 1, nextReply = 1;
        List<ItemInfo_Equip> gear = [];
        Res_Stage_StartGame? battle;
        DateTime started, rested;
        int spot, stage;

        public List<double> Times { get; } = [];

        public async Task Begin()
        {
            var login = await Ask<Res_General_Login_Pravok>(CS_GENERAL_LOGIN_PRAVOK_FAKE,
                new Req_General_Login_Pravok { mVID = $"bench_{number}", mDID = "US_English" });
            who.mUserIdx = login.mUserIdx;
            who.mSessionKey = login.mSessionKey;
            nextRequest = login.mSequenceID_Request;
            nextReply = login.mSequenceID_Response;
            int hero = (await Ask<Res_General_GetCharacterlist>(
                CS_GENERAL_GET_CHARACTER_LIST)).mCharacterList[number % 3].mCharID;
            await Ask<ResBase>(CS_GENERAL_SELECT_CHARACTER, new Req_General_SelectCharacter { mCharID = hero });
            who.mPCID = hero;
            gear = (await Ask<Res_Equip_GetList>(CS_EQUIP_GET_LIST)).mListEquip;
            spot = (await Ask<Res_Stage_GetSpotList>(CS_STAGE_GET_SPOT_LIST)).mListSpot[0].mSpotID;
            stage = spot - 100_000_000;
        }

        /// <summary>
        /// The limits are checked before each request, so the last one may end after the time is
        /// up.
        /// </summary>
        public async Task Play(double seconds, int requests)
        {
            var clock = Stopwatch.StartNew();
            for (int i = 0; i < requests && clock.Elapsed.TotalSeconds < seconds; i++)
            {
                long start = Stopwatch.GetTimestamp();
                await Act(dice.Next(20));
                Times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
        }

        async Task Act(int wish)
        {
            // An open battle comes before any wish once 60 real milliseconds have passed, which
            // are 36 seconds on the server's clock.
            if (battle is not null && DateTime.UtcNow - started > TimeSpan.FromMilliseconds(60))
            {
                await Ask<Res_Stage_EndGame>(CS_STAGE_END_GAME,
                    new Req_Stage_EndGame
                    {
                        mStageID = stage, mClearTime = 20_000, mListGainItem = battle.mlistDropItem
                    });
                battle = null;
                return;
            }
            switch (wish)
            {
                // Four wishes in twenty start a battle. While one is open they fall to the next
                // case, so that locking gets seven in twenty instead of three.
                case < 4 when battle is null:
                    // who has no stamina left waits until some has grown
                    if (DateTime.UtcNow < rested) goto default;
                    battle = await Ask<Res_Stage_StartGame>(CS_STAGE_START_GAME,
                        new Req_Stage_StartGame { mSpotID = spot, mStageID = stage }) is { mResult: 0 } start ? start
                        : null;
                    started = DateTime.UtcNow;
                    // Five real seconds are 50 minutes on the server's clock. Until then these
                    // wishes ask for the money instead.
                    if (battle is null) rested = started.AddSeconds(5);
                    break;
                case < 7:
                    // Picks from the list that Begin fetched; the lists asked for below are read
                    // only for the load they make.
                    var piece = gear[dice.Next(gear.Count)];
                    await Ask<Res_Item_Lock>(CS_ITEM_LOCK,
                        new Req_Item_Lock { mItemIdx = piece.mIdx, mLock = (byte)dice.Next(2) });
                    break;
                case < 9: await Ask<Res_Mission_CheckComplete>(CS_MISSION_CHECK_COMPLETE); break;
                case < 11: await Ask<Res_General_GetCityInfo>(CS_GENERAL_GET_CITY_INFO); break;
                case < 13: await Ask<Res_Stage_GetStamina>(CS_STAGE_GET_STAMINA); break;
                case < 14: await Ask<Res_Item_GetList>(CS_ITEM_GETLIST, new Req_Item_GetList()); break;
                case < 15: await Ask<Res_Equip_GetList>(CS_EQUIP_GET_LIST); break;
                case < 16: await Ask<Res_Quest_GetList>(CS_QUEST_GET_LIST); break;
                case < 17: await Ask<Res_Friend_GetLinkList>(CS_FRIEND_GET_LINK_LIST); break;
                case < 18:
                    await Ask<Res_Chat_GetMessage>(CS_CHAT_GET_MESSAGE,
                        new Req_Chat_GetMessage { mLanguage = ["English"] });
                    break;
                default: await Ask<Res_General_GetMoneyInfo>(CS_GENERAL_GET_MONEY_INFO); break;
            }
        }

        /// <summary>
        /// Sends one request and waits for its reply. Messages whose key is empty go out with user
        /// 0 and leave both counters alone.
        /// </summary>
        async Task<T> Ask<T>(short id, IWire? request = null) where T : ResBase, new()
        {
            bool open = KeyText.IsEmptyFor(id);
            packet.MakePacket(id);
            packet.SetSequence(nextRequest);
            who.Wire(packet, Messages.Find(id)!.Prefix);
            request?.Wire(packet);
            // The key is made from the same number that SetSequence got, so the counter may move
            // on only after this.
            packet.SetKey(open ? "" : KeyText.Of(nextRequest, who.mSessionKey));
            packet.SetUserIdx(open ? 0 : who.mUserIdx);
            packet.FlushPacket();
            if (!open) nextRequest++;
            var stream = line.GetStream();
            await stream.WriteAsync(packet.GetBuffer().AsMemory(0, packet.getWriteLength()));
            await stream.ReadExactlyAsync(buffer.AsMemory(0, 4));
            // The length counts its own four bytes: for 20, another 16 are read. The whole frame
            // must fit into the buffer.
            int length = BinaryPrimitives.ReadInt32BigEndian(buffer);
            await stream.ReadExactlyAsync(buffer.AsMemory(4, length - 4));
            // The reply has a counter of its own, which moves on only when a key is made from it.
            packet.ParsePacket(PacketStream.Decrypt(buffer, length,
                open ? "" : KeyText.Of(nextReply++, who.mSessionKey)));
            var reply = new T();
            reply.WireReply(packet);
            return reply;
        }

        public void Dispose() => line.Dispose();
    }
}
