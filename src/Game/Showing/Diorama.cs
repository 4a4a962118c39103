using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A place with figures that nobody plays: for looking at things alone and for benchmarks.</summary>
sealed class Diorama : Component
{
    public readonly List<Figure> Figures = [];
    Camera camera = null!;
    Vector3 home;

    /// <summary>Raised each frame.</summary>
    public event Action? Updated;

    /// <summary>Opens a place, seen from a viewpoint.</summary>
    public static Diorama Open(string place, Viewpoint from)
    {
        var diorama = new Node("Diorama").AddComponent<Diorama>();
        World.Place = Places.Load(place);
        if (World.Place is null) Log.Error($"The place {place} is missing.");
        diorama.camera = new Node("Camera", diorama.Node) { Tag = "MainCamera" }.AddComponent<Camera>();
        diorama.Look(from);
        return diorama;
    }

    public void Look(Viewpoint from)
    {
        home = Axes.Flip(from.Eye);
        camera.Node.Position = home;
        camera.Node.LookAt(Axes.Flip(from.Look));
        camera.FieldOfView = from.Fov;
    }

    /// <summary>Moves the view along the stage.</summary>
    public void Slide(float x) =>
        camera.Node.Position = home with { X = Math.Clamp(camera.Node.Position.X + x, home.X - 4, home.X + 14) };

    /// <summary>Puts a figure there. At 90 degrees it looks to the right, at 180 to the viewer.</summary>
    public Figure Add(string model, float x, float depth = 0, float degrees = 108,
        string clip = "idle", float phase = 0)
    {
        var node = new Node(model, Node)
        {
            Layer = Layers.Number("PC"), LocalPosition = new(x, 0, depth), LocalEuler = new(0, degrees, 0)
        };
        var animation = node.AddComponent<Animation>();
        var figure = node.AddComponent<Figure>();
        figure.Model = model;
        animation.Play(clip);
        if (animation[clip] is { } state) state.Time = phase;
        Figures.Add(figure);
        return figure;
    }

    protected override void OnUpdate() => Updated?.Invoke();
    protected override void OnDestroy() { World.Effects.Clear(); World.Place = null; }
}
