/*
 * Checks how the command line is read or refused, and that a folder can be claimed by one game at
 * a time.
 */
namespace Brightmere.Game.Tests;

public class OptionsTests
{
    static readonly string here = AppContext.BaseDirectory;

    [Theory]
    [InlineData("--jump", "Unknown option --jump")]
    [InlineData("--script nothing.txt", "There is no script nothing.txt")]
    [InlineData("--script", "--script needs a file")]
    [InlineData("--serve --port 40000", "--port needs a number from 0 to 32766")]
    [InlineData("--port 15101", "--port needs --serve")]
    [InlineData("--listen 0.0.0.0 --data here", "--listen needs --serve")]
    [InlineData("--server example", "--server needs HOST:PORT")]
    [InlineData("--server example:0", "--server needs HOST:PORT")]
    public void A_mistake_is_told_in_one_line(string line, string told)
    {
        // A valid --content goes in front, so the fault told is that of the line under test.
        // Splitting at spaces makes two arguments of "--port 15101".
        Assert.False(Options.TryRead(["--content", here, .. line.Split(' ')], out _, out string? fault));
        Assert.StartsWith(told, fault);
    }

    [Fact]
    public void A_second_game_on_one_folder_hears_of_the_first_at_once()
    {
        string folder = Directory.CreateTempSubdirectory("claim").FullName;
        Assert.True(Hosting.Claim(folder));
        // The first claim is still held, and the second gets false even within the same process.
        Assert.False(Hosting.Claim(folder));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Values_may_be_left_out_where_they_mean_the_list()
    {
        // The word after --show is another option, so --show gets an empty value instead of
        // swallowing "--bench". A repeated --content adds to the list.
        Assert.True(Options.TryRead(["--content", here, "--content", here, "--show", "--bench", "battle", "--server",
            "[::1]:15001"], out var options, out _));
        Assert.Equal((2, "", "battle", "[::1]:15001", false),
            (options.Content.Count, options.Show, options.Bench, options.Server, options.Serve));
    }
}
