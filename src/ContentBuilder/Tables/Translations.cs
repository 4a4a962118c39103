using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>
/// The texts in the languages that have no column of their own where they are written. They are found by their
/// English words, in whichever sheet of content/texts/languages they stand.
/// </summary>
sealed class Translations
{
    readonly Dictionary<string, SheetRow> rows = [];

    Translations(TableBook book)
    {
        foreach (string sheet in book.Files("texts/languages"))
            foreach (var row in book.Sheet("texts/languages/" + sheet))
                if (!rows.TryAdd(row["US"], row) && !rows[row["US"]].Cells.SequenceEqual(row.Cells))
                    book.Missing.Add(
                        $"{row.File}:{row.Line}: \"{row["US"]}\" is translated otherwise in {rows[row["US"]].File}");
    }

    /// <summary>Writes every text in all languages, and notes those that lack one.</summary>
    public static void Add(TableBook book)
    {
        var translations = new Translations(book);
        foreach (var text in book.Data._stringDataTable)
            foreach (var column in GameLanguage.Columns)
            {
                translations.Write(ref text.Name(column), text.NameUS, text.Index, column, book);
                translations.Write(ref text.Description(column), text.DescriptionUS, text.Index, column, book);
            }
    }

    void Write(ref string text, string english, int id, TextColumn column, TableBook book)
    {
        if (text != "" || !english.Any(char.IsLetter)) return;
        text = Find(english, id, column);
        if (column == TextColumn.TH) text = ThaiWords.Mark(text);
        if (text == "") book.Missing.Add($"String {id}: \"{english}\" lacks {column}");
    }

    /// <summary>A meaning of its own comes before the plain words, and those before the words without a
    /// rate's sign.</summary>
    string Find(string english, int id, TextColumn column)
    {
        const string rate = TuningTables.Rate;
        if (rows.TryGetValue($"{english}@{id}", out var row) || rows.TryGetValue(english, out row))
            return row[column.ToString()];
        return english.EndsWith(rate, StringComparison.Ordinal) && rows.TryGetValue(english[..^rate.Length], out row)
            ? row[column.ToString()] + rate : "";
    }
}
