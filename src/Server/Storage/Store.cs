using System.Reflection;
using System.Runtime.Serialization;
using System.Text;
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

    readonly Dictionary<(long, Type), Entry> entries = [];
    readonly List<Entry> touched = [], dirty = [];
    readonly StoreFile file;
    readonly SqliteCommand read, write;
    readonly Action<string>? log;

    /// <summary>Whose sections couldn't be read and were replaced, until they have been told.</summary>
    public HashSet<long> Mended { get; } = [];

    /// <param name="toRead">The folder can't be written: what it holds is read, and what is changed lives in memory.
    /// </param>
    public Store(string? folder, Action<string>? log = null, bool toRead = false)
    {
        (file, this.log) = (new(folder, log, toRead), log);
        read = Prepare("SELECT data FROM sections WHERE owner = $owner AND name = $name");
        write = Prepare("INSERT INTO sections (owner, name, data) VALUES ($owner, $name, $data) "
            + "ON CONFLICT DO UPDATE SET data = excluded.data");
    }

    SqliteCommand Prepare(string sql)
    {
        var command = file.Database.CreateCommand();
        command.CommandText = sql;
        foreach (string name in new[] { "$owner", "$name", "$data" })
            if (sql.Contains(name)) command.Parameters.Add(new SqliteParameter(name, null));
        command.Prepare();
        return command;
    }

    /// <summary>Whether a server is running with the store in a folder.</summary>
    public static bool IsServed(string folder)
    {
        try
        {
            using var claim = StoreFile.Claim(folder);
            return claim is null;
        }
        // nothing can be written there
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }
    }

    /// <summary>What a kind of section is called in the store, whatever its class is called by now.</summary>
    internal static string NameOf(Type kind) => kind.GetCustomAttribute<DataContractAttribute>()?.Name ?? kind.Name;

    static class Name<T> { public static readonly string Stored = NameOf(typeof(T)); }

    /// <summary>An owner's section, to read and to change. One that was never written is new.</summary>
    public T Get<T>(long owner) where T : class, new()
    {
        if (!entries.TryGetValue((owner, typeof(T)), out var entry))
            entries[(owner, typeof(T))] = entry =
                new() { Owner = owner, Name = Name<T>.Stored, Saved = Read(owner, Name<T>.Stored) };
        if (!entry.Touched) { entry.Touched = true; touched.Add(entry); }
        return (T)(entry.Value ??= entry.Saved.Length == 0 ? new T() : Parse<T>(entry.Saved) ?? Replace<T>(entry));
    }

    /// <summary>Null when it can't be read.</summary>
    static T? Parse<T>(byte[] data) where T : class
    {
        try { return JsonSerializer.Deserialize<T>(data, StateFormat.Json); }
        catch (JsonException) { return null; }
    }

    /// <summary>
    /// Sets a section aside that can't be read. One from a copy takes its place, or a new one: its owner and the others
    /// play on.
    /// </summary>
    T Replace<T>(Entry entry) where T : class, new()
    {
        file.SetAside(entry.Owner, entry.Name, entry.Saved);
        var section = file.FromCopies(entry.Owner, entry.Name, Parse<T>);
        log?.Invoke($"{entry.Name} of {entry.Owner} can't be read. It is kept as a file of its own, and "
            + (section is null ? "begins anew." : "is taken from a copy of the store."));
        if (section is null)
        {
            section = new();
            (section as Identity)?.Recall(Encoding.UTF8.GetString(entry.Saved));
        }
        // the repair is written at once with all that its owner is given for it
        Mended.Add(entry.Owner);
        entry.Value = section;
        entry.Saved = Write(entry);
        MarkDirty(entry);
        return section;
    }

    byte[] Read(long owner, string name)
    {
        (read.Parameters[0].Value, read.Parameters[1].Value) = (owner, name);
        return read.ExecuteScalar() as byte[] ?? [];
    }

    void Write(long owner, string name, byte[] data)
    {
        (write.Parameters[0].Value, write.Parameters[1].Value, write.Parameters[2].Value) = (owner, name, data);
        write.ExecuteNonQuery();
    }

    /// <summary>All sections of one kind, with their owners.</summary>
    public IEnumerable<(long Owner, T Section)> All<T>() where T : class, new()
    {
        foreach (long owner in Owners<T>()) yield return (owner, Get<T>(owner));
    }

    /// <summary>Who has a section of this kind.</summary>
    public List<long> Owners<T>()
    {
        var found = new List<long>();
        using (var command = file.Database.CreateCommand())
        {
            command.CommandText = "SELECT owner FROM sections WHERE name = $name ORDER BY owner";
            command.Parameters.AddWithValue("$name", Name<T>.Stored);
            using var rows = command.ExecuteReader();
            while (rows.Read()) found.Add(rows.GetInt64(0));
        }
        return found;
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
            MarkDirty(entry);
        }
        touched.Clear();
    }

    void MarkDirty(Entry entry) { if (!entry.Dirty) { entry.Dirty = true; dirty.Add(entry); } }

    static byte[] Write(Entry entry) =>
        JsonSerializer.SerializeToUtf8Bytes(entry.Value!, entry.Value!.GetType(), StateFormat.Json);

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

    /// <summary>
    /// Writes all accepted changes, all or nothing. False when the disk refuses; then memory goes back to what the disk
    /// holds.
    /// </summary>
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
            using var transaction = file.Database.BeginTransaction();
            write.Transaction = transaction;
            foreach (var entry in dirty) Write(entry.Owner, entry.Name, entry.Saved);
            transaction.Commit();
        }
        catch (SqliteException e)
        {
            log($"The store can't be written, and the changes are taken back: {e.Message}");
            entries.Clear();
            dirty.Clear();
            return false;
        }
        finally { write.Transaction = null; }
        foreach (var entry in dirty) entry.Dirty = false;
        dirty.Clear();
        return true;
    }

    public void Dispose()
    {
        read.Dispose();
        write.Dispose();
        file.Close();
    }

    /// <summary>Makes the day's copy when there is none.</summary>
    public void Copy(DateTime now) => file.Copy(now);

    /// <summary>Uses a quiet moment to leave the file alone complete.</summary>
    public void Rest() => file.EmptyLog();
}
