using System.Diagnostics;
using Brightmere.ContentBuilder.Figures;
using Brightmere.ContentBuilder.Places;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Showcase;

/// <summary>Figures on a stage, their clock and their camera: what a battle of the game will hold.</summary>
public sealed class Scene(Renderer renderer)
{
    public readonly Renderer Renderer = renderer;
    public readonly List<Actor> Actors = [];
    public EffectPlayer Effects => Renderer.Effects;
    /// <summary>Blows shake it.</summary>
    public Viewpoint Camera = Viewpoint.Battle(0);
    public int Frame;
    /// <summary>Seconds that passed for the figures in the last frame: none while a blow holds them still.</summary>
    public float Dt = 1 / 60f;
    /// <summary>Called with the frame's number before the figures move.</summary>
    public Action<int>? Each;
    string place = "";

    /// <summary>Enters a region's spot (0 to 9), or its city when the spot is below 0. Staying costs nothing.</summary>
    public void Enter(Region region, int spot)
    {
        Clear();
        if (place == region.Name + spot) return;
        place = region.Name + spot;
        var clock = Stopwatch.StartNew();
        var site = spot < 0 ? Site.City(region) : Site.Battle(region, spot);
        long built = clock.ElapsedMilliseconds;
        Renderer.Enter(new Stage(PlaceSteps.Preview(site)));
        Console.WriteLine($"{place}: {built} ms to build, {clock.ElapsedMilliseconds - built} ms to load, {Renderer.Stage.VertexCount} vertices near");
    }

    public void Clear() { Actors.Clear(); Effects.Clear(); (Frame, Dt, Each) = (0, 1 / 60f, null); }

    public Actor Add(FigureModel model, float x, float z = 0, float facing = 72, float phase = 0)
    {
        var a = new Actor(model, new(x, 0, z), "idle", phase) { Facing = facing };
        a.Update(1 / 60f); Actors.Add(a);
        return a;
    }

    /// <summary>Sixtieths of a second.</summary>
    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
        {
            Each?.Invoke(Frame++);
            Dt = Effects.Impact.Step(1 / 60f);
            Effects.Update(Dt, 1 / 60f);
            foreach (var a in Actors) a.Update(Dt);
            Renderer.Update(1 / 60f);
            foreach (var t in Renderer.Stage.Things) t.Update(1 / 60f);
        }
        Renderer.View = Camera.Move(Effects.Impact.Offset);
    }

    public void Draw() { TrialWindow.Show(() => Renderer.Draw(Actors)); }

    public void Save(string file)
    {
        using var picture = ContactSheet.Bitmap(TrialWindow.Shoot(() => Renderer.Draw(Actors)), Renderer.Width, Renderer.Height);
        ContactSheet.Save(picture, file);
    }
}
