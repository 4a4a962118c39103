using Brightmere.ContentBuilder.Places;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Showcase;

/// <summary>Looks at figures, places and effects while they are made: "show" alone plays fights through all regions, "show list" has all names,
/// "show clips FIGURE [CLIP...]" films a figure frame by frame, "show row FIGURE..." and "show heads FIGURE..." set figures side by side,
/// "show blows" lists how often each attack strikes.</summary>
public static class Show
{
    public static void Run(string[] args)
    {
        switch (args) // these need no window
        {
            case ["list"]: Scenes.List(); return;
            case ["blows"]: Sheets.Blows(); return;
            case ["clips", var figure, .. var clips]: Sheets.Clips("clips", figure, clips); return;
            case ["row", .. var figures]: Sheets.LineUp("row", figures); return;
            case ["heads", .. var figures]: Sheets.LineUp("heads", figures, heads: true); return;
        }
        MountPaintings();
        TrialWindow.Open(Renderer.Width, Renderer.Height, "Brightmere");
        var scene = new Scene(new Renderer());
        switch (args)
        {
            case []: Demo.Run(scene); break;
            case ["shot", .. var names]: // a name from Scenes, or a line of one's own
                foreach (string name in names) Shots.Take(scene, Scenes.All.ContainsKey(name) ? name : "own", Scenes.All.GetValueOrDefault(name, name));
                break;
            case ["bench", .. var places]:
                foreach (string place in places) { var p = place.Split('.'); Bench.Run(scene, Regions.All[p[0]], p.Length > 1 ? int.Parse(p[1]) : 0); }
                break;
        }
        TrialWindow.Close();
    }

    /// <summary>Effects and grounds need their painted pictures, even when no content was built yet.</summary>
    static void MountPaintings()
    {
        string project = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(project, "src", "ContentBuilder"))) project = Path.GetDirectoryName(project) ?? throw new DirectoryNotFoundException("The project's folder isn't above this program.");
        string output = Path.Combine(project, "build", "show");
        new ContentBuild(project, output, EffectSteps.All, TextWriter.Null).Run();
        Resources.Mount(output);
    }
}
