/*
 * Kills a real server process amid purchases and checks what its store holds afterwards.
 * Program.Main lets the test assembly itself run as that server; Run starts it on a folder and
 * reads its port. In each round six clients run Play, which counts what was confirmed, until the
 * process is killed; a second server then opens the same folder, and each player's rubies, gear
 * and tickets are compared with those counts.
 */
using System.Diagnostics;
using static Brightmere.Server.Tests.SmallWorld;

namespace Brightmere.Server.Tests;

/// <summary>A server in a process of its own, which can be killed.</summary>
static class Program
{
    static void Main(string[] args)
    {
        using var server =
            GameServer.Start(new() { Data = SmallWorld.Data, DataFolder = args[0], Zone = TimeZoneInfo.Utc });
        // Run reads the first line of the output as the port, so nothing may be printed before it.
        Console.WriteLine(server.Port);
        // Keeps the server up: the input is a pipe from the test, and the read waits until a line
        // comes or the pipe closes.
        Console.ReadLine();
    }
}

public sealed class CrashTests
{
    /// <summary>Players buy cards and turn them into scraps until the server is killed. Each card costs 10 rubies,
    /// and each scrap was a card.</summary>
    [Fact]
    public async Task A_killed_server_has_lost_nothing_that_it_confirmed_and_left_nothing_half_done()
    {
        string folder = Directory.CreateTempSubdirectory("crash").FullName;
        try
        {
            for (int round = 1; round <= 3; round++)
            {
                using var process = Run(folder, out int port);
                // An array, so that each task can count in its own element by reference while the
                // loop below adds them up.
                var confirmed = new (int Cards, int Scraps)[6];
                // all are in before it begins: nobody may knock when the port belongs to somebody else
                var clients = confirmed.Select((_, i) =>
                {
                    var client = new TestClient(port);
                    client.LogIn($"guest_{round}_{i}");
                    return client;
                }).ToList();
                var players = clients.Select((client, i) => Task.Run(() => Play(client, ref confirmed[i]))).ToArray();
                // Waits for 25, 50 and then 75 cards out of 600 possible, so each kill falls amid
                // purchases. It also stops when the players have ended early, or it would wait
                // forever.
                while (confirmed.Sum(player => player.Cards) < 25 * round && !Task.WhenAll(players).IsCompleted)
                    await Task.Delay(2);
                process.Kill();
                await process.WaitForExitAsync();
                // The counts are final once the players have noticed the loss; they must not be
                // compared before.
                await Task.WhenAll(players);

                using var again = Run(folder, out port);
                for (int i = 0; i < confirmed.Length; i++)
                {
                    using var player = new TestClient(port);
                    player.LogIn($"guest_{round}_{i}");
                    player.Character = Swordhand;
                    var money = player.Do<Res_General_GetMoneyInfo>(CS_GENERAL_GET_MONEY_INFO);
                    // A player begins with 1000 rubies and one piece of gear. With 870 left, 13
                    // cards were paid for.
                    int cards = (1000 - money.mRuby) / 10,
                        pieces = player.Do<Res_Equip_GetList>(CS_EQUIP_GET_LIST).mListEquip.Count - 1;
                    // A paid card is either still a piece or has become a ticket; a half-done
                    // purchase or exchange would break the sum.
                    Assert.Equal(cards, pieces + money.mGachaTicket);
                    // One more than confirmed is right: the server may have stored a purchase
                    // whose answer no longer arrived. A player has one request under way at a
                    // time, so it can't be two.
                    Assert.InRange(cards, confirmed[i].Cards, confirmed[i].Cards + 1);
                    Assert.InRange(money.mGachaTicket, confirmed[i].Scraps, confirmed[i].Scraps + 1);
                }
                // This server is killed too, so the next round begins on a store that was not
                // closed properly.
                again.Kill();
                await again.WaitForExitAsync();
            }
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    static void Play(TestClient client, ref (int Cards, int Scraps) confirmed)
    {
        try
        {
            using var player = client;
            player.Character = Swordhand;
            // A hundred cards at 10 rubies use up the 1000 that a player begins with.
            while (confirmed.Cards < 100)
            {
                player.Do<Res_Shop_BuyEventGachaItem>(CS_SHOP_BUY_EVENT_GACHA_ITEM,
                    new Req_Shop_BuyEventGachaItem
                    {
                        mBuyItemID = EventBox, mBuyCount = 1, mMoneyType = (byte)CURRENCY.RUBY, mPrice = 10
                    });
                // Counts after the answer, so the number never exceeds what the server has
                // confirmed.
                confirmed.Cards++;
                player.Do<Res_Shop_ReceiveEventGachaItem>(CS_SHOP_RECEIVE_EVENT_GACHA_ITEM,
                    new Req_Shop_ReceiveEventGachaItem { mBuyItemID = EventBox });
                confirmed.Scraps++;
            }
        }
        // the server is gone
        catch (Exception e) when (e is IOException or NullReferenceException or System.Net.Sockets.SocketException) { }
    }

    static Process Run(string folder, out int port)
    {
        var process = Process.Start(new ProcessStartInfo("dotnet", [typeof(CrashTests).Assembly.Location, folder])
        {
            RedirectStandardOutput = true,
            RedirectStandardInput = true
        })!;
        // Blocks until the server listens and has told its port. If it ends without a word, the
        // null line makes the parse throw.
        port = int.Parse(process.StandardOutput.ReadLine()!);
        return process;
    }
}
