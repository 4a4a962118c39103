using Brightmere.GameData;

namespace Brightmere.ContentBuilder.Tests;

public sealed class TableStepsTests
{
    /// <summary>Runs the real steps on the authored files: their mistakes are the message.</summary>
    [Fact]
    public void The_authored_tables_and_words_are_sound()
    {
        string project = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(project, "Brightmere.slnx"))) project = Path.GetDirectoryName(project)!;
        string output = Directory.CreateTempSubdirectory("tables").FullName;
        try
        {
            var log = new StringWriter();
            Assert.True(new ContentBuild(project, output, TableSteps.All, log).Run(), log.ToString());
            GameHost.UseContent(output);
            var words = new BannedWords();
            words.ReadAllFiles();
            Assert.Equal("**** that", words.CheckBannedWord("Fuck that"));
            // names and words that merely contain letters of a listed one
            foreach (string name in (string[])["Ashita", "Nazir", "Unique", "Computer", "Reputation", "Vergara", "Fickle"]) Assert.False(words.IsBannedWordContain(name), name);
        }
        finally { Directory.Delete(output, recursive: true); }
    }
}
