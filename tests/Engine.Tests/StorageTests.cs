namespace Brightmere.Engine.Tests;

public sealed class StorageTests : EngineTest
{
    readonly string folder = Directory.CreateTempSubdirectory("storage").FullName;
    public override void Dispose()
    {
        Preferences.Open(null);
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Preferences_survive_and_rubbish_is_set_aside()
    {
        string file = Path.Combine(folder, "deep", "settings.json");
        Preferences.Open(file);
        Preferences.SetInt("a/../\"b", -5);
        Preferences.SetFloat("volume", .3f);
        Preferences.SetString("name", "Mira ★");
        Frames(1);
        Preferences.Open(file);
        Assert.Equal((-5, .3f, "Mira ★", 7), (Preferences.GetInt("a/../\"b"), Preferences.GetFloat("volume"),
            Preferences.GetString("name"), Preferences.GetInt("name", 7)));
        foreach (string rubbish in new[] { "{ rubbish", "null" })
        {
            File.WriteAllText(file, rubbish);
            Preferences.Open(file);
            Assert.Equal("Mira ★", Preferences.GetString("name"));
            Assert.Equal(rubbish, File.ReadAllText(file + ".damaged"));
            Preferences.Flush();
        }
        File.Delete(file);
        Preferences.Open(file);
        Assert.Equal("Mira ★", Preferences.GetString("name"));
        Preferences.Flush();
        string blocked = Path.Combine(file, "under a file");
        Preferences.Open(blocked);
        Preferences.SetInt("x", 1);
        Frames(2); // can't be saved: logged, and the game goes on
        Assert.Equal(1, Preferences.GetInt("x"));
        File.Delete(file);
        GameLoop.ShutDown(); // the last chance
        Assert.True(File.Exists(blocked));
    }

    [Fact]
    public void Scenes_change_with_held_activation_and_keep_what_is_marked()
    {
        Directory.CreateDirectory(Path.Combine(folder, "Scenes"));
        File.WriteAllText(Path.Combine(folder, "Scenes", "City.xml"), "<Node name='square'/>");
        Resources.Mount(folder);
        var kept = new Node("kept");
        var old = new Node("old");
        Scenes.Keep(kept);
        Assert.Null(Scenes.LoadAsync("nowhere"));
        var load = Scenes.LoadAsync("city")!;
        load.AllowActivation = false;
        SpinWait.SpinUntil(() => load.Progress >= .9f, 60_000);
        Frames(2);
        Assert.True(old != null && !load.IsDone);
        load.AllowActivation = true;
        Frames(1);
        Assert.True(load.IsDone && old == null && kept != null && Node.Find("square") != null);
    }
}
