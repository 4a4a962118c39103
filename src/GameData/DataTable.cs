namespace Brightmere.GameData;

/// <summary>A table of the game data, whatever its rows are.</summary>
public interface IDataTable
{
    /// <summary>The table's name in the data files.</summary>
    string Name { get; }
    int Count { get; }
    IEnumerable<DataRecord> Records { get; }
    void Read(DataCodec reader);
    void Write(DataCodec writer);
}

/// <summary>The rows of one table in the order of the file.</summary>
public sealed class DataTable<T> : List<T>, IDataTable where T : DataRecord, new()
{
    readonly TableIndex<int, T> byIndex;

    public DataTable(string name)
    {
        Name = name;
        byIndex = new(this, row => row.Index);
    }

    public string Name { get; }
    public IEnumerable<DataRecord> Records => this;
    /// <summary>Reading adds to the rows that are there instead of replacing them.</summary>
    public bool KeepsRows { get; init; }
    /// <summary>Grows with each load, so that indexes know when they are out of date.</summary>
    internal int Version { get; private set; }

    /// <summary>The first row with that id.</summary>
    public T? ByIndex(int index) => byIndex.First(index);

    public void Read(DataCodec reader)
    {
        int rows = 0;
        reader.Field(ref rows);
        if (!KeepsRows) Clear();
        Version++;
        for (int i = 0; i < rows; i++)
        {
            var row = new T();
            Add(row);
            try { row.Read(reader); }

            catch (InvalidDataException e)
            {
                throw new InvalidDataException(
                    $"{typeof(T).Name} : [{row.Index}], row {i + 1} of {rows} in table {Name}: {e.Message}", e);
            }
        }
    }

    public void Write(DataCodec writer)
    {
        int rows = Count;
        writer.Field(ref rows);
        foreach (var row in this)
            try { row.Write(writer); }
            catch (InvalidDataException e)
            {
                throw new InvalidDataException($"{typeof(T).Name} : [{row.Index}] in table {Name}: {e.Message}", e);
            }
    }
}

/// <summary>Finds a table's rows by a key, in table order. It follows the table when rows are added or loaded anew;
/// any thread may ask.</summary>
public sealed class TableIndex<TKey, T>(DataTable<T> table, Func<T, TKey> key)
    where TKey : notnull where T : DataRecord, new()
{
    sealed record Snapshot(int Version, int Count, Dictionary<TKey, List<T>> Rows);

    volatile Snapshot? snapshot;

    public T? First(TKey value) => this[value] is { } rows ? rows[0] : null;

    public List<T>? this[TKey value]
    {
        get
        {
            var held = snapshot;
            if (held is null || held.Version != table.Version || held.Count != table.Count) snapshot = held = Build();
            return held.Rows.GetValueOrDefault(value);
        }
    }

    Snapshot Build()
    {
        var rows = new Dictionary<TKey, List<T>>(table.Count);
        foreach (var row in table)
            if (rows.TryGetValue(key(row), out var same)) same.Add(row);
            else rows[key(row)] = [row];
        return new(table.Version, table.Count, rows);
    }
}
