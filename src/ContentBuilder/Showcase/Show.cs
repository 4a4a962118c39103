using Brightmere.ContentBuilder.Places;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Showcase;

/// <summary>Looks at figures, places and effects while they are made: "show" alone plays fights through all regions, "show list" has all names.</summary>
public static class Show
{
    public static void Run(string[] args)
    {
        if (args is ["list"]) { Scenes.List(); return; }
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
}
