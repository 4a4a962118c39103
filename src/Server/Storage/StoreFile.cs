using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;
using Microsoft.Win32.SafeHandles;

namespace Brightmere.Server.Storage;

/// <summary>
/// The store's file and its copies: one a day, three kept. The file and its log are the database's own, which recovers
/// from kills and power cuts by itself. Only when it can't read the file, or the file is gone, a new one is made of the
/// newest copy and all that can still be read.
/// </summary>
sealed class StoreFile
{
    const int MostCopies = 3;
    /// <summary>Rises when sections get something whose loss would hurt: older servers refuse such a store.
    /// The first ones wrote 0 or 1.</summary>
    const long Format = 2;
    /// <summary>The database's answers to a file that it can't read: what it says of a failed write begins alike.
    /// </summary>
    const int Corrupt = 11, NoDatabase = 26, FailedRead = 266, ShortRead = 522, BrokenDisk = 8458;
    /// <summary>Its answer to a question about a table that it doesn't find.</summary>
    const int NoTable = 1;
    /// <summary>Ends the name of a file that isn't finished, and of one that is and takes the store's place.</summary>
    const string Unfinished = ".unfinished", Finished = ".mended";

    const string Write = "INSERT OR REPLACE INTO sections VALUES ($1, $2, $3)";

    /// <summary>Tests end the work here, before each change of files that the database doesn't make itself.</summary>
    [ThreadStatic] internal static Action? Step;

    readonly string folder = "", file = "";
    readonly FileStream? claim;
    readonly Action<string>? log;
    DateTime copied;

    public SqliteConnection Database { get; }

    /// <param name="toRead">The folder can't be written: what it holds is read into memory.</param>
    public StoreFile(string? folder, Action<string>? log, bool toRead = false)
    {
        this.log = log;
        if (folder is null || toRead)
        {
            Database = Connect(":memory:");
            if (folder is not null) ReadInto(Database, folder);
            return;
        }
        Directory.CreateDirectory(folder);
        (this.folder, file) = (folder, Path.Combine(folder, "server.db"));
        claim = Claim(folder) ?? throw new IOException($"Another server is running with the store in {folder}.");
        try
        {
            foreach (string left in Directory.GetFiles(folder, $"server*{Unfinished}*")) Delete(left);
            Database = Open();
            Run(Database, $"PRAGMA journal_mode=WAL; PRAGMA user_version={Format}");
        }
        catch (Exception e)
        {
            Close();
            if (e is not SqliteException) throw;
            throw new IOException($"The server's store in {folder} can't be opened: {e.Message}");
        }
    }

    /// <summary>Keeps the store in a folder for one server. Null when another one has it.</summary>
    public static FileStream? Claim(string folder) => Storage.Claim.Take(Path.Combine(folder, ".serving"));

    static SqliteConnection Connect(string path, bool isDamaged = false)
    {
        var database = Open(path, isDamaged);
        if (isDamaged) return database;
        try
        {
            Run(database, "CREATE TABLE IF NOT EXISTS sections (owner INTEGER, name TEXT, data BLOB NOT NULL, "
                + "PRIMARY KEY (owner, name)) WITHOUT ROWID");
            return database;
        }
        catch { database.Dispose(); throw; }
    }

    static SqliteConnection Open(string path, bool isDamaged = false)
    {
        var database = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = path, Pooling = false,
            DefaultTimeout = 1
        }.ToString());
        try
        {
            database.Open();
            // else it opens none that lacks its end
            if (isDamaged) Run(database, "PRAGMA writable_schema=ON");
            Run(database, "PRAGMA locking_mode=EXCLUSIVE; PRAGMA synchronous=FULL");
            return Run(database, "PRAGMA user_version") is > Format
                ? throw new IOException($"{path} was written by a newer version of Brightmere.") : database;
        }
        catch { database.Dispose(); throw; }
    }

    /// <summary>The first value of the answer. Other values stand for $1, $2 ... in the question.</summary>
    static object? Run(SqliteConnection database, string sql, params ReadOnlySpan<object> values)
    {
        using var command = Prepare(database, sql, values);
        return command.ExecuteScalar();
    }

    static SqliteCommand Prepare(SqliteConnection database, string sql, params ReadOnlySpan<object> values)
    {
        var command = database.CreateCommand();
        command.CommandText = sql;
        for (int i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", values[i]);
        return command;
    }

    static bool IsDamage(SqliteException e) => e.SqliteErrorCode is Corrupt or NoDatabase
        || e.SqliteExtendedErrorCode is FailedRead or ShortRead or BrokenDisk;

    /// <summary>Null when the database can't read the file.</summary>
    static SqliteConnection? ConnectSound(string path)
    {
        SqliteConnection? database = null;
        try
        {
            database = Connect(path);
            if (Run(database, "PRAGMA quick_check(1)") is "ok") return database;
        }
        catch (SqliteException e) when (IsDamage(e)) { }
        database?.Dispose();
        return null;
    }

    /// <summary>Takes over the store in a folder, or its newest copy when it can't be read. Changes nothing there.
    /// </summary>
    void ReadInto(SqliteConnection memory, string folder)
    {
        string file = Path.Combine(folder, "server.db");
        string? fault = null;
        foreach (string path in new[] { file, file + Finished }.Where(File.Exists).Concat(CopiesIn(folder)))
            try
            {
                using var stored = ConnectToRead(path);
                if (Run(stored, "SELECT 1 FROM sections LIMIT 1") is null) continue;
                if (Run(stored, "PRAGMA quick_check(1)") is not "ok") throw new SqliteException("damaged", Corrupt);
                stored.BackupDatabase(memory);
                return;
            }
            // a first start that was broken off leaves a file without a table
            catch (SqliteException e) when (e.SqliteErrorCode == NoTable) { }
            catch (SqliteException e) { log?.Invoke(fault = $"{path} can't be read: {e.Message}"); }
        if (fault is not null) throw new IOException(fault);
    }

    /// <summary>Where nothing can be written, the database opens a file only if it needn't lock it, and its log only if
    /// there is one.</summary>
    static SqliteConnection ConnectToRead(string path)
    {
        bool hasLog = new FileInfo(path + "-wal") is { Exists: true, Length: > 0 };
        string name = path.Replace("%", "%25").Replace("?", "%3f").Replace("#", "%23");
        return Open($"file:{name}?{(hasLog ? "mode=ro&vfs=unix-none" : "immutable=1")}");
    }

    /// <summary>The store as it is, or mended. An empty one beside others is no new game.</summary>
    SqliteConnection Open()
    {
        bool isMended = File.Exists(file + Finished), isNew = !isMended && !Copies().Any();
        if ((isNew || File.Exists(file)) && ConnectSound(file) is { } database)
        {
            if (isNew || Run(database, "SELECT 1 FROM sections LIMIT 1") is not null)
            {
                if (isMended) SetMendedAside();
                return database;
            }
            database.Dispose();
        }
        if (!isMended)
        {
            Mend();
            return Connect(file);
        }
        log?.Invoke($"The store in {folder} was damaged or gone. The one that was mended at the last start takes its "
            + $"place. Whatever was there is kept as {PutInPlace()}.");
        return Open();
    }

    /// <summary>Somebody has put a sound store back before the mended one came into its place.</summary>
    void SetMendedAside()
    {
        string kept = $"{file}{Finished}-{TimeOfMending}";
        Move(file + Finished, kept);
        log?.Invoke($"The store in {folder} is sound again. The mended one is kept as {Path.GetFileName(kept)}.");
    }

    string TimeOfMending => $"{File.GetLastWriteTimeUtc(file + Finished):yyyyMMdd-HHmmss-fff}";

    /// <summary>Makes a new store of the newest copy and all that can still be read of the old one.</summary>
    void Mend()
    {
        string fresh = file + Unfinished;
        SqliteConnection? database = null;
        string? copy = Copies().Where(IsReadable).FirstOrDefault(copy =>
        {
            Delete(fresh);
            File.Copy(copy, fresh);
            return (database = ConnectSound(fresh)) is not null;
        });
        if (copy is null) Delete(fresh);
        int read = 0;
        using (database ??= Connect(fresh))
        {
            // without a log the file is complete as soon as the commit has succeeded
            Run(database, "PRAGMA journal_mode=DELETE");
            using var transaction = database.BeginTransaction();
            foreach (var (owner, name, data) in ReadRemains(database))
            {
                Run(database, Write, owner, name, data);
                read++;
            }
            Run(database, Write, 0, Store.NameOf(typeof(Repair)), """{"IsDue":true}"""u8.ToArray());
            transaction.Commit();
        }
        Move(fresh, file + Finished);
        Flush(folder);
        string kept = PutInPlace();
        log?.Invoke($"The store in {folder} was damaged or gone. {read} sections could be read, the others come from "
            + $"{(copy is null ? "no copy" : Path.GetFileName(copy))}. Whatever was there is kept as {kept}.");
    }

    /// <summary>All that the database can read of the old file. Damage ends a walk through it, which then begins again
    /// at the next section that the copy knows.</summary>
    List<(long Owner, string Name, byte[] Data)> ReadRemains(SqliteConnection copy)
    {
        List<(long Owner, string Name, byte[] Data)> remains = [];
        if (!File.Exists(file)) return remains;
        var (owner, name) = (long.MinValue, "");
        try
        {
            using var old = Connect(file, isDamaged: true);
            while (!Walk(old))
            {
                using var known = Prepare(copy, "SELECT owner, name FROM sections WHERE (owner, name) > ($1, $2) "
                    + "ORDER BY owner, name LIMIT 1", owner, name);
                using var next = known.ExecuteReader();
                if (!next.Read()) break;
                (owner, name) = (next.GetInt64(0), next.GetString(1));
            }
        }
        // not even its first page
        catch (SqliteException e) when (IsDamage(e) || e.SqliteErrorCode == NoTable) { }
        return remains;

        bool Walk(SqliteConnection old)
        {
            try
            {
                using var walk = Prepare(old, "SELECT owner, name, data FROM sections WHERE (owner, name) >= ($1, $2) "
                    + "ORDER BY owner, name", owner, name);
                using var row = walk.ExecuteReader();
                while (row.Read())
                {
                    (owner, name) = (row.GetInt64(0), row.GetString(1));
                    remains.Add((owner, name, row.GetFieldValue<byte[]>(2)));
                }
                return true;
            }
            catch (SqliteException e) when (IsDamage(e)) { return false; }
        }
    }

    /// <summary>
    /// Puts the finished file in the place of the old one, which is kept with its log under a name of its own. The next
    /// start goes on wherever this was broken off.
    /// </summary>
    string PutInPlace()
    {
        string kept = $"{file}.damaged-{TimeOfMending}";
        // without its log it might look sound
        foreach (string side in new[] { "", "-wal", "-journal" })
            if (File.Exists(file + side)) Move(file + side, kept + side);
        Move(file + Finished, file);
        Flush(folder);
        return Path.GetFileName(kept);
    }

    /// <summary>The newest first.</summary>
    IEnumerable<string> Copies() => folder == "" ? [] : CopiesIn(folder);
    static IEnumerable<string> CopiesIn(string folder) => !Directory.Exists(folder) ? []
        : Directory.GetFiles(folder, "server-????-??-??.db").OrderDescending(StringComparer.Ordinal);

    /// <summary>Makes the day's copy, once.</summary>
    public void Copy(DateTime now)
    {
        if (folder == "" || copied == now.Date) return;
        copied = now.Date;
        try
        {
            string? newest = Copies().FirstOrDefault();
            if (newest is not null && File.GetLastWriteTimeUtc(newest).Date == copied) return;
            // the newest copy has the last name, also after a clock that was ahead
            var day = newest is not null && DateTime.TryParse(newest[^13..^3], out var last) && last >= copied
                ? last.AddDays(1) : copied;
            string copy = Path.Combine(folder, $"server-{day:yyyy-MM-dd}.db"), fresh = copy + Unfinished;
            try
            {
                // fails when something in the store can't be read
                Run(Database, "VACUUM INTO $1", fresh);
                Flush(fresh);
                File.SetLastWriteTimeUtc(fresh, now);
                Move(fresh, copy);
            }
            finally { Delete(fresh); }
            Flush(folder);
            int sound = 0;
            foreach (string old in Copies())
                if (sound == MostCopies) Delete(old);
                else if (IsSound(old)) sound++;
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            log?.Invoke($"Today's copy of the store can't be made: {e.Message}");
        }
    }

    static bool IsSound(string path)
    {
        using var database = IsReadable(path) ? ConnectSound(path) : null;
        return database is not null;
    }

    /// <summary>Where copying a file fails, its reading or the writing may be the reason.</summary>
    static bool IsReadable(string path)
    {
        try
        {
            using var file = File.OpenRead(path);
            file.CopyTo(Stream.Null);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }
    }

    /// <summary>A section as the newest readable copy has it, or null.</summary>
    public T? FromCopies<T>(long owner, string name, Func<byte[], T?> read) where T : class
    {
        foreach (string copy in Copies().Where(IsReadable))
        {
            using var database = ConnectSound(copy);
            if (database is not null && Run(database, "SELECT data FROM sections WHERE owner = $1 AND name = $2",
                owner, name) is byte[] data && read(data) is { } section) return section;
        }
        return null;
    }

    /// <summary>Keeps what nobody can read beside the file.</summary>
    public void SetAside(long owner, string name, byte[] data)
    {
        if (folder == "") return;
        string sum = Convert.ToHexString(SHA256.HashData(data))[..8];
        File.WriteAllBytes(Path.Combine(folder, $"damaged-{owner}-{name}-{sum}.json"), data);
    }

    /// <summary>Empties the log, so that the file alone is complete.</summary>
    public void EmptyLog()
    {
        try { Run(Database, "PRAGMA wal_checkpoint(TRUNCATE)"); }
        // a full disk: the database goes on with its log
        catch (SqliteException) { }
    }

    public void Close()
    {
        // it empties its log and removes it
        Database?.Dispose();
        claim?.Dispose();
    }

    static void Move(string from, string to) { Step?.Invoke(); File.Move(from, to); }
    static void Delete(string path) { Step?.Invoke(); File.Delete(path); }

    /// <summary>Brings to the disk what a file holds, or a folder lists.</summary>
    static void Flush(string path)
    {
        if (OperatingSystem.IsWindows()) return;
        using var handle = new SafeFileHandle(open(path, 0), ownsHandle: true);
        if (!handle.IsInvalid) RandomAccess.FlushToDisk(handle);
    }

    [DllImport("libc")] static extern int open(string path, int flags);
}
