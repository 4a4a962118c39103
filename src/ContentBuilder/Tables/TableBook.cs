using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>What the authors of tables write into: the rows, the texts with their names,
/// and the sheets written by hand.</summary>
public sealed class TableBook
{
    readonly string project;
    readonly Dictionary<string, string> korean = [];
    readonly Dictionary<int, StringData> texts = [];

    public TableBook(DataMgr data, string project)
    {
        (Data, this.project) = (data, project);
        foreach (var row in Sheet("texts/names")) korean.Add(row["English"], row["Korean"]);
    }

    public DataMgr Data { get; }

    /// <summary>What is still to be translated, one line a text and language. The game shows English there.</summary>
    public List<string> Missing { get; } = [];

    /// <summary>The rows of a sheet below content/, "tables/spots".</summary>
    public List<SheetRow> Sheet(string name) => ContentBuilder.Sheet.Read(project, $"content/{name}.txt");

    /// <summary>Texts in blocks of so many lines, with empty lines between them,
    /// and the number of each block's first line.</summary>
    public IEnumerable<(int Line, string[] Text)> Blocks(string name, int lines)
    {
        var block = new List<string>();
        int number = 0;
        foreach (string line in File.ReadLines(Path.Combine(project, "content", name + ".txt")).Append(""))
        {
            number++;
            if (line.StartsWith('#')) continue;
            if (line != "") block.Add(line);
            else if (block.Count > 0)
            {
                if (block.Count != lines)
                    throw new InvalidDataException($"content/{name}.txt:{number - block.Count}: " +
                        $"a block of {block.Count} lines instead of {lines}");
                yield return (number - lines, [.. block]);
                block.Clear();
            }
        }
    }

    /// <summary>The names of the sheets in a folder below content/.</summary>
    public IEnumerable<string> Files(string folder) =>
        Directory.GetFiles(Path.Combine(project, "content", folder),
            "*.txt").Select(file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal);

    public void Add<T>(params IEnumerable<T> rows) where T : DataRecord, new() => Data.Add(rows);

    /// <summary>A name of the world in Korean.</summary>
    public string Korean(string name) => korean.TryGetValue(name, out string? text) ? text
        : throw new InvalidDataException($"content/texts/names.txt lacks \"{name}\"");

    /// <summary>Writes a text and answers its id. A text that is there already may only be written in the
    /// same words.</summary>
    public int Text(int id, string english, string korean, string description = "", string koreanDescription = "")
    {
        if (texts.TryGetValue(id, out var known))
            return known.NameUS == english && known.DescriptionUS == description ? id
                : throw new InvalidDataException($"the text {id} is both \"{known.NameUS}\" and \"{english}\"");
        var text = new StringData
        {
            Index = id, NameUS = english, NameKR = korean, DescriptionUS = description,
            DescriptionKR = koreanDescription
        };
        texts.Add(id, text);
        Data.Add(text);
        return id;
    }

    public bool HasText(int id) => texts.ContainsKey(id);

    /// <summary>Writes a name that is put together from names of the world.</summary>
    public int Name(int id, string[] parts, string description = "", string koreanDescription = "") =>
        Text(id, string.Join(' ', parts), string.Join(' ', parts.Select(Korean)), description, koreanDescription);

    public int Name(int id, string name, string description = "", string koreanDescription = "") =>
        Name(id, [name], description, koreanDescription);
}
