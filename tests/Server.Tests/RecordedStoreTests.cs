using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Brightmere.Server.Storage;
using Microsoft.Data.Sqlite;

namespace Brightmere.Server.Tests;

/// <summary>What players' stores hold is found again, whatever its classes and fields are called today. Each file in
/// Stores has the sections of one format, with every field that it knew.</summary>
public sealed class RecordedStoreTests : IDisposable
{
    const int Newest = 2;
    /// <summary>Nobody needs them any more.</summary>
    static readonly HashSet<string> givenUp = ["Warbands.All.#.Parts.#.HasFought"];

    readonly string folder = Directory.CreateTempSubdirectory("recorded").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    static List<(string Name, string Json)> Recorded(int format) =>
        [.. File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Stores", $"{format}.txt"))
            .Select(line => line.Split(' ', 2)).Select(parts => (parts[0], parts[1]))];

    [Theory]
    [InlineData(1)]
    [InlineData(Newest)]
    public void A_store_of_each_format_keeps_all_that_it_has(int format)
    {
        var sections = Recorded(format);
        WriteStore(format, sections);
        using var store = new Store(folder);
        for (int owner = 0; owner < sections.Count; owner++)
        {
            var (name, json) = sections[owner];
            var found = Kinds().SelectMany(kind => Read(store, kind, owner)).ToHashSet();
            Assert.Empty(Leaves(JsonNode.Parse(json), name).Where(leaf => !givenUp.Contains(leaf.Path)).Except(found));
        }
        Assert.Empty(store.Mended);
    }

    /// <summary>Whoever gives a section a new field adds the line that this asks for to the newest file.</summary>
    [Fact]
    public void The_newest_recorded_store_has_every_field()
    {
        var known = Recorded(Newest).SelectMany(one => Leaves(JsonNode.Parse(one.Json), one.Name))
            .Select(leaf => leaf.Path).ToHashSet();
        var missing = new List<string>();
        int next = 1;
        foreach (var kind in Kinds())
        {
            string name = Store.NameOf(kind);
            var filled = JsonSerializer.SerializeToNode(Fill(kind, ref next), kind, StateFormat.Json);
            if (Leaves(filled, name).All(leaf => known.Contains(leaf.Path))) continue;
            missing.Add($"{name} {filled!.ToJsonString(StateFormat.Json)}");
        }
        Assert.True(missing.Count == 0, $"Stores/{Newest}.txt lacks:\n{string.Join('\n', missing)}");
    }

    static IEnumerable<Type> Kinds() => typeof(StateJson).GetCustomAttributesData()
        .Where(one => one.AttributeType == typeof(JsonSerializableAttribute))
        .Select(one => (Type)one.ConstructorArguments[0].Value!);

    /// <summary>As the database has held them since the first version.</summary>
    void WriteStore(int format, List<(string Name, string Json)> sections)
    {
        using var database = new SqliteConnection($"Data Source={folder}/server.db;Pooling=False");
        database.Open();
        using var command = database.CreateCommand();
        command.CommandText = "PRAGMA journal_mode=WAL; CREATE TABLE sections (owner INTEGER, name TEXT, "
            + $"data BLOB NOT NULL, PRIMARY KEY (owner, name)) WITHOUT ROWID; PRAGMA user_version={format}";
        command.ExecuteNonQuery();
        command.CommandText = "INSERT INTO sections VALUES ($owner, $name, CAST($data AS BLOB))";
        for (int owner = 0; owner < sections.Count; owner++)
        {
            command.Parameters.Clear();
            command.Parameters.AddWithValue("$owner", owner);
            command.Parameters.AddWithValue("$name", sections[owner].Name);
            command.Parameters.AddWithValue("$data", sections[owner].Json);
            command.ExecuteNonQuery();
        }
    }

    /// <summary>All that the server finds in an owner's section and would write again.</summary>
    static IEnumerable<(string Path, string Value)> Read(Store store, Type kind, long owner)
    {
        object section = typeof(Store).GetMethod(nameof(Store.Get))!.MakeGenericMethod(kind).Invoke(store, [owner])!;
        return Leaves(JsonSerializer.SerializeToNode(section, kind, StateFormat.Json), Store.NameOf(kind));
    }

    /// <summary>Every value under its path, in which # stands for a place in a list or a number as a key.</summary>
    static IEnumerable<(string Path, string Value)> Leaves(JsonNode? node, string path) => node switch
    {
        JsonObject parts => parts.SelectMany(part => int.TryParse(part.Key, out _)
            ? Leaves(part.Value, $"{path}.#").Append(($"{path}.#", part.Key))
            : Leaves(part.Value, $"{path}.{part.Key}")),
        JsonArray items => items.SelectMany(item => Leaves(item, $"{path}.#")),
        _ => [(path, node?.ToJsonString() ?? "")]
    };

    /// <summary>Something of a type in which nothing is as it begins, and no two values are alike.</summary>
    static object Fill(Type type, ref int next)
    {
        int number = next++;
        if (Nullable.GetUnderlyingType(type) is { } inner) return Fill(inner, ref next);
        if (type == typeof(string)) return $"text {number}";
        if (type == typeof(bool)) return true;
        if (type == typeof(DateTime)) return new DateTime(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc).AddMinutes(number);
        if (type.IsEnum) return Enum.GetValues(type).GetValue(1)!;
        if (type.IsPrimitive) return Convert.ChangeType(type == typeof(byte) ? number % 250 + 2 : number + 2, type);
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType()!, 2);
            for (int i = 0; i < 2; i++) array.SetValue(Fill(type.GetElementType()!, ref next), i);
            return array;
        }
        object made = Activator.CreateInstance(type)!;
        var parts = type.IsGenericType ? type.GetGenericArguments() : [];
        if (made is IDictionary pairs) pairs.Add(Fill(parts[0], ref next), Fill(parts[1], ref next));
        else if (made is IList list) list.Add(Fill(parts[0], ref next));
        else foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance))
            field.SetValue(made, Fill(field.FieldType, ref next));
        return made;
    }
}
