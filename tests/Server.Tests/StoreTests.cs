/*
 * Runs the store on a disk that FaultyDisk makes fail, and checks that no trade is lost once its
 * commit was confirmed. Live plays one server day, Trade moves both purses by one in a single
 * commit, and Check reopens the folder on a working disk to compare. The field trades holds the
 * buyer's rubies at the last confirmed commit, and said collects what the stores report. A day's
 * copy is made before its last trade, so a store restored from it is one trade behind.
 */
using System.Text;
using Brightmere.Server.State;
using Brightmere.Server.Storage;
using Microsoft.Data.Sqlite;

namespace Brightmere.Server.Tests;

/// <summary>Every single change that a store makes on the disk fails: while it starts, works, rests, is copied,
/// closes and is mended.</summary>
public sealed class StoreTests : IDisposable
{
    /// <summary>
    /// Page is the size of a database page, and Leaf is the first byte of an SQLite index page
    /// without children. The two traders' numbers lie far apart, so that the pages between them can
    /// be damaged.
    /// </summary>
    const int Accounts = 40, Buyer = 7, Seller = 33, Page = 4096, Leaf = 10;
    static readonly DateTime today = new(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>In memory where that is possible: it is flushed thousands of times.</summary>
    readonly string root = Directory.CreateDirectory(Path.Combine(
        Directory.Exists("/dev/shm") ? "/dev/shm" : Path.GetTempPath(), $"store-{Guid.NewGuid():N}")).FullName;
    readonly List<string> said = [];
    /// <summary>How often the two have traded, as they were told.</summary>
    int trades;

    public void Dispose() => Directory.Delete(root, recursive: true);

    /// <summary>
    /// Each state is prepared once in the folder "before". Every kind of fault then strikes a fresh
    /// copy of it, at the first change, the second and so on, until a run ends without reaching its
    /// fault.
    /// </summary>
    [Theory]
    [InlineData("new")]
    [InlineData("whole")]
    [InlineData("killed")]
    [InlineData("damaged")]
    [InlineData("cut")]
    [InlineData("unreadable")]
    [InlineData("lost")]
    [InlineData("empty")]
    public void Nothing_that_was_told_is_lost_whatever_fails(string state)
    {
        string before = Path.Combine(root, "before"), file = Path.Combine(before, "server.db");
        // Four days with three trades each make 12 trades and leave copies of earlier days to fall
        // back on. A new store has no folder at all.
        if (state != "new") for (int day = 0; day < 4; day++) Live(before, day);
        switch (state)
        {
            case "killed":
                using (new FaultyDisk(DiskFault.Kill, 40)) Live(before, 4);
                break;
            case "damaged":
                // Rounding down finds the start of the page that holds a name: 9000 / 4096 * 4096
                // is 8192. A name that isn't found gives -1 and so page 0, whose first byte is the
                // S of SQLite's header and not Leaf.
                byte[] pages = File.ReadAllBytes(file);
                // one that leads to no others
                int page = Enumerable.Range(Buyer, Seller - Buyer).Skip(9)
                    .Select(account => pages.AsSpan().IndexOf(Encoding.UTF8.GetBytes(NameOf(account))) / Page * Page)
                    .First(page => pages[page] == Leaf);
                pages.AsSpan(page, Page).Fill(7);
                File.WriteAllBytes(file, pages);
                break;
            case "cut":
                // the end has only what one of them has heard since
                using (var store = new Store(before))
                {
                    // A message three pages long fills the end of the file, so cutting off the
                    // last page costs none of the trades.
                    store.Get<Whispers>(Accounts).Waiting.Add(new() { mMessage = new('x', 3 * Page) });
                    store.Accept();
                    Assert.True(store.Commit(said.Add));
                }
                File.WriteAllBytes(file, File.ReadAllBytes(file)[..^Page]);
                break;
            case "unreadable": File.WriteAllBytes(file, [.. new byte[Page], .. File.ReadAllBytes(file)[Page..]]); break;
            case "lost": File.Delete(file); break;
            case "empty": File.WriteAllBytes(file, []); break;
        }
        // the day's copy was made before the last trade
        int known = trades, least = state is "unreadable" or "lost" or "empty" ? trades - 1 : trades;
        foreach (var fault in Enum.GetValues<DiskFault>())
            for (int step = 1, failed = 1; failed > 0; step++)
            {
                string folder = Path.Combine(root, $"{fault}{step}");
                Directory.CreateDirectory(folder);
                if (Directory.Exists(before))
                    foreach (string one in Directory.GetFiles(before))
                        File.Copy(one, Path.Combine(folder, Path.GetFileName(one)));
                // Counts afresh what this run confirms. If it gets no trade through, the check
                // falls back on least.
                trades = 0;
                using (var disk = new FaultyDisk(fault, step))
                {
                    // A start or a change may fail with these two. Any other exception fails the
                    // test.
                    try { Live(folder, 5); }
                    catch (Exception e) when (e is IOException or SqliteException) { }
                    // Has to be asked while the disk still exists. If step lies beyond the last
                    // change, nothing failed and the loop for this fault ends.
                    failed = disk.HasFailed ? 1 : 0;
                }
                // Runs after the faulty disk is gone. A repair must be noted just where the file
                // was bad beforehand, not because of a fault during the run.
                Check(folder, Math.Max(trades, least), state is not ("new" or "whole" or "killed"),
                    $"{state}, {fault} at {step}");
                Directory.Delete(folder, recursive: true);
            }
    }

    /// <summary>A disk that refuses to read is no reason to refuse the game.</summary>
    [Fact]
    public void What_the_disk_can_t_read_comes_from_the_newest_copy_that_it_can()
    {
        foreach (int day in new[] { 0, 1, 2 }) Live(root, day);
        // Three days make 9 trades, and the last copy has 8 of them.
        int copied = trades - 1;
        // asking for such a file's first byte is an error
        File.CreateSymbolicLink(Path.Combine(root, "server-2026-05-07.db"), "/proc/self/mem");
        string file = Path.Combine(root, "server.db"), sick = Path.Combine(root, "sick");
        File.Move(file, sick);
        File.CreateSymbolicLink(file, sick);
        using (new FaultyDisk(sick))
        using (var store = new Store(root, said.Add)) Assert.Equal(copied, store.Get<Purse>(Buyer).Ruby);
        // The unreadable copy has the newest name, so the store must pass over it and take the one
        // before, and say so once.
        Assert.Contains("server-2026-05-06.db", Assert.Single(said));
        Live(root, 4);
        // With the disk readable again, the next day's start has nothing to report.
        Assert.Single(said);
    }

    /// <summary>A disk that takes nothing hides nobody's hero.</summary>
    [Theory]
    [InlineData("closed", 0)]
    [InlineData("killed", 0)]
    [InlineData("damaged", 1)]
    [InlineData("begun", 3)]
    public void Where_nothing_can_be_written_what_is_stored_is_read(string state, int lost)
    {
        // The percent sign and the question mark have a meaning in SQLite's file URIs, so a path
        // put into one as it stands would name another file.
        string folder = Path.Combine(root, "100% full?"), file = Path.Combine(folder, "server.db");
        Live(folder, 0);
        if (state == "killed")
        {
            (byte[], byte[]) left;
            using (var store = new Store(folder))
            {
                Trade(store);
                // Both files are read while the store is open, because closing it may fold the log
                // into the database. Writing them back leaves what a killed server leaves, with
                // the fourth trade still in the log.
                left = (File.ReadAllBytes(file), File.ReadAllBytes(file + "-wal"));
            }
            File.WriteAllBytes(file, left.Item1);
            File.WriteAllBytes(file + "-wal", left.Item2);
        }
        if (state == "damaged") File.WriteAllBytes(file, File.ReadAllBytes(file)[..^Page]);
        if (state == "begun")
        {
            // Without a database and without a copy nothing is stored: 3 - 3 is 0.
            File.WriteAllBytes(file, []);
            File.Delete(Directory.GetFiles(folder, "server-*.db").Single());
        }
        var before = Directory.GetFiles(folder).ToDictionary(name => name, File.ReadAllBytes);
        // Worked out before the trade below, which can move trades.
        int stored = trades - lost;
        using (new FaultyDisk(DiskFault.Full, 1))
        using (var store = new Store(folder, said.Add, toRead: true))
        {
            Assert.Equal(stored, store.Get<Purse>(Buyer).Ruby);
            // and he can play
            Trade(store);
            store.Rest();
            store.Copy(today);
            // The trade counts in memory for as long as the store is open, though the files must
            // stay byte for byte the same.
            Assert.Equal(stored + 1, store.Get<Purse>(Buyer).Ruby);
        }
        Assert.Equal(before, Directory.GetFiles(folder).ToDictionary(name => name, File.ReadAllBytes));
    }

    [Fact]
    public void What_the_player_has_put_there_by_hand_stays()
    {
        string file = Path.Combine(root, "server.db"), own = Path.Combine(root, "server.db.new");
        Live(root, 0);
        File.Copy(file, own);
        // The store now has 6 trades, and the file put aside by hand has 3.
        Live(root, 1);
        // the mended store was finished, and the machine switched off
        File.Copy(file, file + ".mended");
        File.Copy(own, file, overwrite: true);
        // A sound server.db with 3 trades wins over a leftover mended one with 6, which is renamed
        // and not deleted.
        using (var store = new Store(root, said.Add)) Assert.Equal(3, store.Get<Purse>(Buyer).Ruby);
        Assert.Contains("mended", Assert.Single(said));
        Assert.Single(Directory.GetFiles(root, "server.db.mended-*"));

        File.Copy(own, file + ".mended");
        File.WriteAllBytes(file, []);
        // Now server.db is empty, so the mended file takes its place. Its 3 trades, and not the 5
        // of the last day's copy, show that it comes first.
        using (var store = new Store(root, said.Add)) Assert.Equal(3, store.Get<Purse>(Buyer).Ruby);
        Assert.Equal((2, true), (said.Count, File.Exists(own)));
    }

    [Fact]
    public void A_clock_that_is_wrong_takes_no_good_copy()
    {
        // Sorted by name, which holds the date, so the last entry is the latest day.
        string[] Copies() => [.. Directory.GetFiles(root, "server-*.db").Order(StringComparer.Ordinal)];
        // Four days make four copies, of which three are kept.
        foreach (int day in new[] { 0, 1, 2, 3 }) Live(root, day);
        Assert.Equal(3, Copies().Length);
        File.WriteAllBytes(Copies()[2], [1, 2, 3]);
        foreach (int day in new[] { 900, -900, 4 })
        {
            // The days lie far ahead, far back and then near again. Each time the copy made last
            // must be used, even when others have a later date in their names.
            Live(root, day);
            int copied = trades - 1;
            // a second start on the same day makes none
            Live(root, day);
            // Without server.db the store restores itself from a copy. Moving the real file back
            // afterwards drops that restored one, so the trades go on counting.
            File.Move(Path.Combine(root, "server.db"), Path.Combine(root, "aside"));
            using (var store = new Store(root)) Assert.Equal(copied, store.Get<Purse>(Buyer).Ruby);
            File.Move(Path.Combine(root, "aside"), Path.Combine(root, "server.db"), overwrite: true);
        }
        // the broken one doesn't count
        Assert.Equal(3, Copies().Length);
    }

    [Fact]
    public void A_store_of_a_newer_version_or_of_another_server_is_left_alone()
    {
        Live(root, 0);
        using (var store = new Store(root))
            Assert.Contains("running", Assert.Throws<IOException>(() => new Store(root)).Message);
        // Without pooling the connection really closes the file, so its bytes can be compared
        // afterwards.
        using (var database = new SqliteConnection($"Data Source={root}/server.db;Pooling=False"))
        {
            database.Open();
            using var command = database.CreateCommand();
            command.CommandText = "PRAGMA user_version=99";
            command.ExecuteNonQuery();
        }
        byte[] file = File.ReadAllBytes(Path.Combine(root, "server.db"));
        // Opening it just to read is refused as well, and neither attempt changes a byte.
        foreach (bool toRead in new[] { false, true })
            Assert.Contains("newer", Assert.Throws<IOException>(() => new Store(root, null, toRead)).Message);
        Assert.Equal(file, File.ReadAllBytes(Path.Combine(root, "server.db")));
    }

    /// <summary>The made-up players come with the first commit.</summary>
    [Fact]
    public void A_first_start_without_room_is_no_start()
    {
        GameServer Start() => GameServer.Start(new() { DataFolder = root, Data = SmallWorld.Data, Log = said.Add });
        using (new FaultyDisk(DiskFault.Full, 30)) Assert.Throws<IOException>(Start);
        // The second start has room and must still make the bots, so the failed one can't have
        // left behind a store that passes for complete.
        Start().Dispose();
        using var store = new Store(root);
        Assert.Contains(store.All<Identity>(), one => one.Section.IsBot);
    }

    /// <summary>
    /// Names 600 characters long spread forty accounts over several pages, and the equal length
    /// keeps one name from being found inside another.
    /// </summary>
    static string NameOf(long account) => $"{account}".PadLeft(600, 'x');

    /// <summary>A day of a server on which two players trade.</summary>
    void Live(string folder, int day)
    {
        using var store = new Store(folder, said.Add);
        if (store.Owners<Identity>().Count == 0)
        {
            for (long account = 1; account <= Accounts; account++) store.Get<Identity>(account).Name = NameOf(account);
            store.Accept();
            // If the accounts weren't stored there is nobody to trade, and trades stays as it was.
            if (!store.Commit(said.Add)) return;
        }
        // One trade before the rest, one after it and one after the copy, so each kind of work is
        // followed by a commit that can fail.
        Trade(store);
        store.Rest();
        Trade(store);
        store.Copy(today.AddDays(day));
        Trade(store);
    }

    void Trade(Store store)
    {
        var (buyer, seller) = (store.Get<Purse>(Buyer), store.Get<Purse>(Seller));
        (buyer.Ruby, seller.Gold) = (buyer.Ruby + 1, seller.Gold + 1);
        // Taken from the purse and not counted up, because a later commit can also carry a trade
        // whose own commit was refused.
        int trade = buyer.Ruby;
        store.Accept();
        if (store.Commit(said.Add)) trades = trade;
    }

    void Check(string folder, int least, bool isMended, string when)
    {
        using var store = new Store(folder, said.Add);
        Assert.True(store.Get<Repair>(0).IsDue == isMended, when);
        var (buyer, seller) = (store.Get<Purse>(Buyer), store.Get<Purse>(Seller));
        // Equal sums show that no commit was stored by half. There may be more trades than
        // confirmed ones, since a commit can reach the disk and still report failure.
        Assert.True(buyer.Ruby == seller.Gold && buyer.Ruby >= least,
            $"{when}: {buyer.Ruby} and {seller.Gold} of {least} trades");
        // With no confirmed trade even the first commit may have failed, so the accounts needn't
        // exist.
        if (least == 0) return;
        Assert.True(store.Owners<Identity>().Count == Accounts, when);
        Assert.True(store.All<Identity>().All(one => one.Section.Name == NameOf(one.Owner)), when);
    }
}
