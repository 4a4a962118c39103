using Brightmere.Engine;

namespace Brightmere.Widgets.Tests;

public sealed class PreviewTests : WidgetTest
{
    [Fact]
    public void A_screen_on_show_follows_its_files()
    {
        string folder = Directory.CreateTempSubdirectory("preview").FullName;
        try
        {
            Directory.CreateDirectory(Path.Combine(folder, "UI"));
            File.WriteAllText(Path.Combine(folder, "UI/icon.xml"), "<Label text=\"old\"/>");
            File.WriteAllText(Path.Combine(folder, "screen.xml"), "<Node><Use template=\"UI/icon\"/></Node>");
            Resources.Mount(folder);
            var preview = Preview.Open("screen");
            string Text() => preview.Node.GetComponentInChildren<Label>()?.Text ?? "nothing";
            Assert.Equal("old", Text());
            File.WriteAllText(Path.Combine(folder, "UI/icon.xml"), "<Label text=\"new\"/>");
            for (int i = 0; i < 6000 && Text() == "old"; i++) { Thread.Sleep(10); Frames(1); }
            Assert.Equal("new", Text());
        }
        finally { Directory.Delete(folder, recursive: true); }
    }
}
