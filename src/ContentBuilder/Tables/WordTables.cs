using System.Reflection;
using System.Text.RegularExpressions;
using Brightmere.Protocol;

namespace Brightmere.ContentBuilder;

/// <summary>The texts that screens name by number, and one for each result code.</summary>
static class WordTables
{
    /// <summary>Each file in content/texts/screens holds texts of one theme.</summary>
    public static void Add(TableBook book)
    {
        foreach (string theme in book.Files("texts/screens"))
            foreach (var row in book.Sheet("texts/screens/" + theme))
                book.Text(row.Int("id"), row["English"], row["Korean"], row["English text"],
                    row["Korean text"]);
        AddResultCodes(book);
    }

    /// <summary>The first line of errors.txt that fits a code's name words it.</summary>
    static void AddResultCodes(TableBook book)
    {
        var wordings = book.Sheet("texts/errors")
            .Select(row => (Fits: new Regex(row["code"], RegexOptions.CultureInvariant), Row: row)).ToList();
        foreach (var code in typeof(ERR_ID).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Where(f => f.IsLiteral && f.FieldType == typeof(int)))
        {
            int id = (int)code.GetRawConstantValue()!;
            if (id == ERR_ID.ERR_OK || book.HasText(id)) continue;
            var wording = wordings.First(w => w.Fits.IsMatch(code.Name)).Row;
            book.Text(id, wording["English"], wording["Korean"]);
        }
    }
}
