using Brightmere.GameData;

namespace Brightmere.ContentBuilder.Tests;

/// <summary>The game data as the real steps make it of the authored files, and loaded again as the game does.</summary>
public sealed class AuthoredTables : IDisposable
{
    readonly string output = Directory.CreateTempSubdirectory("tables").FullName;

    public AuthoredTables()
    {
        while (!File.Exists(Path.Combine(Project, "Brightmere.slnx"))) Project = Path.GetDirectoryName(Project)!;
        var log = new StringWriter();
        Sound = new ContentBuild(Project, output, TableSteps.All, log).Run();
        Log = log.ToString();
        GameHost.UseContent(output);
        if (Sound) Assert.True(Data.DataLoad());
    }

    public string Project { get; } = AppContext.BaseDirectory;
    public bool Sound { get; }
    /// <summary>The build's report with its mistakes.</summary>
    public string Log { get; }
    public DataMgr Data { get; } = new();

    public void Dispose() => Directory.Delete(output, recursive: true);
}

[CollectionDefinition("authored tables")]
public sealed class AuthoredTablesCollection : ICollectionFixture<AuthoredTables>;

[Collection("authored tables")]
public sealed class TableStepsTests(AuthoredTables tables)
{
    /// <summary>Mistakes of the authors are the message.</summary>
    [Fact]
    public void The_authored_tables_and_words_are_sound()
    {
        Assert.True(tables.Sound, tables.Log);
        var words = new BannedWords();
        words.ReadAllFiles();
        Assert.Equal("**** that", words.CheckBannedWord("Fuck that"));
        // names and words that merely contain letters of a listed one
        foreach (string name in (string[])["Ashita", "Nazir", "Unique", "Computer", "Reputation", "Vergara",
            "Fickle"]) Assert.False(words.IsBannedWordContain(name), name);
    }
}
