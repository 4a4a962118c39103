using System.Globalization;

namespace Brightmere.ContentBuilder;

/// <summary>
/// A table written by hand: a line a row, its cells between bars, the first line naming the columns. Lines that begin
/// with # are remarks. A cell that must begin or end with a space writes it as \s.
/// </summary>
public static class Sheet
{
    public static List<SheetRow> Read(string project, string path)
    {
        string[]? columns = null;
        var rows = new List<SheetRow>();
        int number = 0;
        foreach (string line in File.ReadLines(Path.Combine(project, path)))
        {
            number++;
            if (line.Length == 0 || line[0] == '#') continue;
            string[] cells =
                [.. line.Split('|', StringSplitOptions.TrimEntries).Select(cell => cell.Replace(@"\s", " "))];
            if (columns == null) columns = cells;
            else if (cells.Length > columns.Length)
                throw new InvalidDataException(
                    $"{path}:{number}: {cells.Length} cells, but only {columns.Length} columns");
            else rows.Add(new(path, number, columns, cells));
        }
        return rows;
    }
}

/// <summary>A row of a sheet. Cells at its end may be left out; they are empty.</summary>
public sealed record SheetRow(string File, int Line, string[] Columns, string[] Cells)
{
    public string this[string column]
    {
        get
        {
            int at = Array.IndexOf(Columns, column);
            return at < 0 ? throw Wrong($"there is no column {column}") : at < Cells.Length ? Cells[at] : "";
        }
    }

    /// <summary>A whole number; an empty cell is 0.</summary>
    public int Int(string column) => this[column] is "" ? 0
        : int.TryParse(this[column], NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value
            : throw Wrong($"{column} is no number: {this[column]}");

    public float Number(string column) => this[column] is "" ? 0
        : float.TryParse(this[column], CultureInfo.InvariantCulture, out float value) ? value
        : throw Wrong($"{column} is no number: {this[column]}");

    /// <summary>A member of an enumeration; an empty cell is its default.</summary>
    public T Member<T>(string column) where T : struct, Enum => this[column] is "" ? default
        : Enum.TryParse<T>(this[column], out var value) && Enum.IsDefined(value) ? value
        : throw Wrong($"{column} is no {typeof(T).Name}: {this[column]}");

    /// <summary>A cell that must have one of these values.</summary>
    public string OneOf(string column, IEnumerable<string> values) => values.Contains(this[column]) ? this[column]
        : throw Wrong($"{column} must be one of {string.Join(", ", values)}: {this[column]}");

    /// <summary>The parts of a cell between commas.</summary>
    public string[] List(string column) =>
        this[column].Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    public InvalidDataException Wrong(string message) => new($"{File}:{Line}: {message}");
}
