using System.Reflection;
using System.Text.RegularExpressions;
using Brightmere.GameData;
using Brightmere.Protocol;

namespace Brightmere.ContentBuilder;

/// <summary>The texts that screens name by number, one for each result code, and what is known of them in other languages.</summary>
static class WordTables
{
    /// <summary>Each file in content/texts/screens holds texts of one theme.</summary>
    public static void Add(TableBook book)
    {
        foreach (string theme in book.Files("texts/screens"))
            foreach (var row in book.Sheet("texts/screens/" + theme)) book.Text(row.Int("id"), row["English"], row["Korean"], row["English text"],
                row["Korean text"]);
        AddResultCodes(book);
    }

    /// <summary>The first line of errors.txt that fits a code's name words it.</summary>
    static void AddResultCodes(TableBook book)
    {
        var wordings = book.Sheet("texts/errors").Select(row => (Fits: new Regex(row["code"], RegexOptions.CultureInvariant), Row: row)).ToList();
        foreach (var code in typeof(ERR_ID).GetFields(BindingFlags.Public | BindingFlags.Static).Where(f => f.IsLiteral && f.FieldType == typeof(int)))
        {
            int id = (int)code.GetRawConstantValue()!;
            if (id == ERR_ID.ERR_OK || book.HasText(id)) continue;
            var wording = wordings.First(w => w.Fits.IsMatch(code.Name)).Row;
            book.Text(id, wording["English"], wording["Korean"]);
        }
    }

    /// <summary>A text whose English words stand in languages.txt speaks all languages; every other one speaks English where it has no own words.</summary>
    public static void Translate(TableBook book)
    {
        var phrases = book.Sheet("texts/languages").ToDictionary(row => row["US"]);
        foreach (var text in book.Data._stringDataTable)
        {
            bool rate = text.NameUS.EndsWith(TuningTables.Rate, StringComparison.Ordinal);
            if (phrases.TryGetValue(rate ? text.NameUS[..^TuningTables.Rate.Length] : text.NameUS, out var row))
                for (var column = TextColumn.KR; column <= TextColumn.VN; column++)
                    if (text.Name(column) == "") text.Name(column) = row[column.ToString()] + (rate ? TuningTables.Rate : "");
        }
    }
}
