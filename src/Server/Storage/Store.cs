using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Brightmere.Server.Storage;

/// <summary>
/// Keeps each owner's state in sections (purse, bag, mail ...): plain objects that rules change as they like.
/// Accept finds out what a request has changed, Undo puts it back, Commit writes it all to the disk at once.
/// </summary>
public sealed class Store : IDisposable
{
    sealed class Entry
    {
        public required long Owner;
        public required string Name;
        public object? Value;
        public byte[] Saved = [], Next = [];
        public bool Touched, Dirty;
    }

    /// <summary>Sections of players who have been away are read again when needed.</summary>
    const int MostInMemory = 60_000;
    /// <summary>Answers of the database to a file that it can't use.</summary>
    const int Corrupt = 11, NoDatabase = 26;

    readonly Dictionary<(long, Type), Entry> entries = [];
    readonly List<Entry> touched = [], dirty = [];
    readonly SqliteConnection database;
    readonly SqliteCommand read, write;

    public Store(string? folder, Action<string>? log = null)
    {
        database = Open(folder, log);
        read = Prepare("SELECT data FROM sections WHERE owner = $owner AND name = $name");
        write = Prepare("INSERT INTO sections (owner, name, data) VALUES ($owner, $name, $data) ON CONFLICT DO UPDATE SET data = excluded.data");
    }

    /// <summary>Opens the file, or makes one. A damaged one is put aside, so that the players can begin anew.</summary>
    static SqliteConnection Open(string? folder, Action<string>? log)
    {
        if (folder is not null) Directory.CreateDirectory(folder);
        string file = folder is null ? ":memory:" : Path.Combine(folder, "server.db");
        for (bool again = false; ; again = true)
        {
            var database = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
            try
            {
                database.Open();
                using var command = database.CreateCommand();
                command.CommandText = "PRAGMA journal_mode=WAL; PRAGMA synchronous=FULL; PRAGMA locking_mode=EXCLUSIVE; "
                    + "CREATE TABLE IF NOT EXISTS sections (owner INTEGER, name TEXT, data BLOB NOT NULL, PRIMARY KEY (owner, name)) WITHOUT ROWID;";
                command.ExecuteNonQuery();
                return database;
            }
            catch (SqliteException e)
            {
                database.Dispose();
                if (again || e.SqliteErrorCode is not (Corrupt or NoDatabase))
                    throw new IOException($"The server's store in {folder} can't be opened: {e.Message}");
                log?.Invoke($"{file} is damaged. It is kept as server.db.damaged, and all players begin anew.");
                File.Move(file, file + ".damaged", overwrite: true);
                foreach (string side in new[] { "-wal", "-shm" }) File.Delete(file + side);
            }
        }
    }

    SqliteCommand Prepare(string sql)
    {
        var command = database.CreateCommand();
        command.CommandText = sql;
        foreach (string name in new[] { "$owner", "$name", "$data" }) if (sql.Contains(name)) command.Parameters.Add(new SqliteParameter(name, null));
        command.Prepare();
        return command;
    }

    /// <summary>An owner's section, to read and to change. One that was never written is new.</summary>
    public T Get<T>(long owner) where T : class, new()
    {
        if (!entries.TryGetValue((owner, typeof(T)), out var entry))
            entries[(owner, typeof(T))] = entry = new() { Owner = owner, Name = typeof(T).Name, Saved = Read(owner, typeof(T).Name) };
        if (!entry.Touched) { entry.Touched = true; touched.Add(entry); }
        return (T)(entry.Value ??= entry.Saved.Length == 0 ? new T() : JsonSerializer.Deserialize<T>(entry.Saved, StateFormat.Json)!);
    }

    byte[] Read(long owner, string name)
    {
        (read.Parameters[0].Value, read.Parameters[1].Value) = (owner, name);
        return read.ExecuteScalar() as byte[] ?? [];
    }

    /// <summary>All sections of one kind, with their owners.</summary>
    public IEnumerable<(long Owner, T Section)> All<T>() where T : class, new()
    {
        var found = new List<long>();
        using (var command = database.CreateCommand())
        {
            command.CommandText = "SELECT owner FROM sections WHERE name = $name ORDER BY owner";
            command.Parameters.AddWithValue("$name", typeof(T).Name);
            using var rows = command.ExecuteReader();
            while (rows.Read()) found.Add(rows.GetInt64(0));
        }
        foreach (long owner in found) yield return (owner, Get<T>(owner));
    }

    /// <summary>The request succeeded: what it changed will be written by the next commit.</summary>
    public void Accept()
    {
        // what can't be written throws here, before anything is accepted
        foreach (var entry in touched) entry.Next = Write(entry);
        foreach (var entry in touched)
        {
            entry.Touched = false;
            if (entry.Next.AsSpan().SequenceEqual(entry.Saved)) continue;
            entry.Saved = entry.Next;
            if (!entry.Dirty) { entry.Dirty = true; dirty.Add(entry); }
        }
        touched.Clear();
    }

    static byte[] Write(Entry entry) => JsonSerializer.SerializeToUtf8Bytes(entry.Value!, entry.Value!.GetType(), StateFormat.Json);

    /// <summary>The request only asked: what it has looked at is unchanged.</summary>
    public void Release()
    {
        foreach (var entry in touched)
        {
            entry.Touched = false;
#if DEBUG
            if (entry.Saved.Length > 0 && !Write(entry).AsSpan().SequenceEqual(entry.Saved))
                throw new InvalidOperationException($"a question has changed {entry.Name}");
#endif
        }
        touched.Clear();
    }

    /// <summary>The request was refused or failed: all is as it was before it.</summary>
    public void Undo()
    {
        foreach (var entry in touched) { entry.Touched = false; entry.Value = null; }
        touched.Clear();
    }

    /// <summary>Writes all accepted changes, all or nothing. False when the disk refuses; then memory goes back to what the disk holds.</summary>
    public bool Commit(Action<string> log)
    {
        if (dirty.Count > 0 && !WriteAll(log)) return false;
        if (entries.Count > MostInMemory) entries.Clear();
        return true;
    }

    bool WriteAll(Action<string> log)
    {
        try
        {
            using var transaction = database.BeginTransaction();
            write.Transaction = transaction;
            foreach (var entry in dirty)
            {
                (write.Parameters[0].Value, write.Parameters[1].Value, write.Parameters[2].Value) = (entry.Owner, entry.Name, entry.Saved);
                write.ExecuteNonQuery();
            }
            transaction.Commit();
        }
        catch (SqliteException e)
        {
            log($"The store can't be written, and the changes are taken back: {e.Message}");
            entries.Clear();
            dirty.Clear();
            return false;
        }
        foreach (var entry in dirty) entry.Dirty = false;
        dirty.Clear();
        return true;
    }

    public void Dispose()
    {
        read.Dispose();
        write.Dispose();
        database.Dispose();
    }
}
