using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>Makes the tables and texts of the game data.</summary>
public static class TableSteps
{
    /// <summary>Who fills the tables, in this order. Later ones may rely on the texts and rows of
    /// earlier ones.</summary>
    static readonly Action<TableBook>[] authors =
    [
        TuningTables.Add, ItemTables.Add, GearTables.Add, SkillTables.Add, MaskTables.Add, HeroTables.Add,
        MonsterTables.Add, PocketTables.Add, RoadTables.Add, ShopTables.Add,
        ArenaTables.Add, TowerTables.Add, CaveTables.Add, WarbandTables.Add, WorldBossTables.Add,
        ScoutingTables.Add, MerchantTables.Add,
        QuestTables.Add, ProgressTables.Add, WordTables.Add, Translations.Add
    ];

    static readonly ContentStep words = new("banned words", output =>
    {
        foreach (string list in BannedWords.Lists)
            output.Write($"GameData/BannedWords/{list}.txt",
                File.ReadAllBytes(Path.Combine(output.ProjectRoot, "content/texts/banned", list + ".txt")));
    });

    static readonly ContentStep tables = new("game data", output =>
    {
        var book = Fill(output.ProjectRoot);
        WriteTables(book.Data, output);
        output.Notes.AddRange(book.Missing);
    });

    public static readonly ContentStep[] All = [words, tables];

    /// <summary>All rows and texts.</summary>
    public static TableBook Fill(string project)
    {
        var book = new TableBook(new DataMgr(), project);
        foreach (var author in authors) author(book);
        return book;
    }

    /// <summary>Writes both data files and checks what they hold; mistakes stop the build, one line each.</summary>
    public static void WriteTables(DataMgr data, ContentOutput output)
    {
        FillLanguages(data);
        byte[] texts = DataFile.Write([data._stringDataTable]),
            tables = DataFile.Write([.. data.Tables.Where(table => table != data._stringDataTable)]);
        var written = new DataMgr();
        DataFile.Read(texts, written.Tables);
        DataFile.Read(tables, written.Tables);
        var problems = ContentCheck.Run(written);
        if (problems.Count > 0)
            throw new InvalidDataException($"{problems.Count} mistakes in the " +
                $"tables{string.Concat(problems.Take(100).Select(problem => "\n  " + problem))}");
        output.Write("GameData/StringData.bytes", texts);
        output.Write("GameData/GameData.bytes", tables);
    }

    /// <summary>Languages that a text isn't written in show the English one.</summary>
    static void FillLanguages(DataMgr data)
    {
        foreach (var text in data._stringDataTable)
            foreach (var column in GameLanguage.Columns)
            {
                if (text.Name(column) == "") text.Name(column) = text.NameUS;
                if (text.Description(column) == "") text.Description(column) = text.DescriptionUS;
            }
    }
}
