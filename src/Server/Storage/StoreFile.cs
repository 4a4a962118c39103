using Microsoft.Data.Sqlite;

namespace Brightmere.Server.Storage;

/// <summary>
/// The store's file and its copies: one a day, three kept. Whatever happens to the file, what can be read of it lives
/// on.
/// </summary>
sealed class StoreFile
{
    const int MostCopies = 3;
    /// <summary>The database's own answer to a file that it can't use, and to one that another server has.</summary>
    const int Corrupt = 11, NoDatabase = 26;

    readonly string? file;
    readonly Action<string>? log;
    DateTime copied;

    public SqliteConnection Database { get; }
    /// <summary>The file was damaged, and players may miss something.</summary>
    public bool IsMended { get; }

    public StoreFile(string? folder, Action<string>? log)
    {
        this.log = log;
        if (folder is null) { Database = Connect(":memory:"); return; }
        Directory.CreateDirectory(folder);
        file = Path.Combine(folder, "server.db");
        // the machine went down while a new file took the damaged one's place
        if (!File.Exists(file) && File.Exists(file + ".new")) File.Move(file + ".new", file);
        try
        {
            if (Fault() is { } fault) { Mend(fault); IsMended = true; }
            Database = Connect(file);
            // an end that isn't clean leaves this mark, and must leave a log too
            Run(Database, "PRAGMA user_version=1; PRAGMA wal_checkpoint(TRUNCATE);");
        }
        catch (SqliteException e)
        {
            throw new IOException($"The server's store in {folder} can't be opened: {e.Message}");
        }
    }

    static SqliteConnection Connect(string path)
    {
        var database = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = path, Pooling = false,
            DefaultTimeout = 1
        }.ToString());
        try
        {
            database.Open();
            Run(database, "PRAGMA locking_mode=EXCLUSIVE; PRAGMA journal_mode=WAL; PRAGMA synchronous=FULL; "
                + "CREATE TABLE IF NOT EXISTS sections (owner INTEGER, name TEXT, data BLOB NOT NULL, "
                + "PRIMARY KEY (owner, name)) WITHOUT ROWID;");
            return database;
        }
        catch { database.Dispose(); throw; }
    }

    static object? Run(SqliteConnection database, string sql)
    {
        using var command = database.CreateCommand();
        command.CommandText = sql;
        return command.ExecuteScalar();
    }

    /// <summary>What is wrong with the file; null when it is whole, or new.</summary>
    string? Fault()
    {
        if (!File.Exists(file)) return Copies().Any() ? "is gone" : null;
        if (Salvage.IsLogDamaged(file + "-wal")) return "has a damaged log";
        bool hasLog = File.Exists(file + "-wal");
        try
        {
            using var database = Connect(file!);
            if (Run(database, "PRAGMA quick_check(1)") is not "ok") return "is damaged";
            return !hasLog && Run(database, "PRAGMA user_version") is 1L ? "has lost its log" : null;
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NoDatabase) { return "is damaged"; }
    }

    /// <summary>
    /// Writes a new file from what can still be read; what is missing there comes from the newest copy that has it.
    /// </summary>
    void Mend(string fault)
    {
        var sections = new Salvage(file!).Sections;
        int read = sections.Count;
        foreach (string copy in Copies())
            foreach (var (section, data) in new Salvage(copy).Sections) sections.TryAdd(section, data);
        File.Delete(file + ".new");
        using (var database = Connect(file + ".new"))
        {
            using var transaction = database.BeginTransaction();
            using var write = database.CreateCommand();
            write.CommandText = "INSERT INTO sections (owner, name, data) VALUES ($owner, $name, $data)";
            foreach (var ((owner, name), data) in sections)
            {
                write.Parameters.Clear();
                write.Parameters.AddWithValue("$owner", owner);
                write.Parameters.AddWithValue("$name", name);
                write.Parameters.AddWithValue("$data", data);
                write.ExecuteNonQuery();
            }
            transaction.Commit();
        }
        foreach (string side in new[] { "-wal", "" })
            if (File.Exists(file + side)) File.Move(file + side, file + ".damaged" + side, overwrite: true);
        File.Move(file + ".new", file!);
        log?.Invoke($"{file} {fault}. {read} sections were read from it and {sections.Count - read} from its copies; "
            + "what was there is kept as server.db.damaged.");
    }

    /// <summary>The newest first.</summary>
    IEnumerable<string> Copies() =>
        file is null ? [] : Directory.GetFiles(Path.GetDirectoryName(file)!, "server-*.db")
            .OrderDescending(StringComparer.Ordinal);

    /// <summary>Makes the day's copy, once.</summary>
    public void Copy(DateTime now)
    {
        if (file is null || copied == now.Date) return;
        copied = now.Date;
        string copy = Path.Combine(Path.GetDirectoryName(file)!, $"server-{now:yyyy-MM-dd}.db");
        if (File.Exists(copy)) return;
        try
        {
            using (var target = new SqliteConnection(new SqliteConnectionStringBuilder
            {
                DataSource = copy + ".new",
                Pooling = false
            }.ToString()))
            {
                target.Open();
                Database.BackupDatabase(target);
            }
            File.Move(copy + ".new", copy);
            // a clock that was ahead has left names that would stay the newest for ever
            foreach (string old in Copies().Where(other => string.CompareOrdinal(other, copy) > 0)
                .Concat(Copies().Skip(MostCopies)).ToList()) File.Delete(old);
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            log?.Invoke($"Today's copy of the store can't be made: {e.Message}");
        }
    }

    /// <summary>A section as the newest readable copy has it, or null.</summary>
    public T? FromCopies<T>(long owner, string name, Func<byte[], T?> read) where T : class =>
        Copies().Select(copy => new Salvage(copy).Sections.GetValueOrDefault((owner, name))).OfType<byte[]>()
            .Select(read).FirstOrDefault(section => section is not null);

    /// <summary>Keeps what nobody can read beside the file.</summary>
    public void SetAside(long owner, string name, byte[] data)
    {
        if (file is not null)
            File.WriteAllBytes(Path.Combine(Path.GetDirectoryName(file)!, $"damaged-{owner}-{name}.json"), data);
    }

    public void Close()
    {
        if (file is not null)
            try { Run(Database, "PRAGMA user_version=0"); }
            // a full disk; the next start looks closely
            catch (SqliteException) { }
        Database.Dispose();
    }
}
