using System.Numerics;

namespace Brightmere.Engine;

/// <summary>The 3D side of the game: all figures, the place they stand in, and the cameras that draw them.</summary>
public static class World
{
    internal static readonly List<Figure> Figures = [];
    static readonly List<Actor> seen = [];
    static Renderer? renderer;
    static EffectPlayer? effects;
    static PlaceData? place;
    static bool moved;
    /// <summary>The frame whose picture stands.</summary>
    static int painted = -2;
    static float placeX;
    static Vector3 hour = Vector3.One;

    static World()
    {
        GameLoop.Resetting += () =>
        {
            (Place, Next) = (null, null);
            Still = Calm = false;
            painted = -2;
            effects?.Clear();
        };
        GameLoop.FrameEnded += Advance;
    }

    /// <summary>Effects that stand in the world, in its drawing's axes.</summary>
    public static EffectPlayer Effects => effects ??= new();

    /// <summary>Where the figures stand. It goes to video memory with the next picture.</summary>
    public static PlaceData? Place
    {
        get => place;
        set => Enter(value, 0, Vector3.One);
    }

    /// <summary>Puts the middle of a place at x, in the light of an hour.</summary>
    internal static void Enter(PlaceData? next, float x, Vector3 light)
    {
        if (hour != light) (hour, moved) = (light, true);
        if (place != next || placeX != x)
        {
            place = next;
            placeX = x;
            moved = true;
            Things = next == null ? [] : Thing.Of(next, x);
        }
    }

    /// <summary>The place's doors and breakable props.</summary>
    public static List<Thing> Things { get; private set; } = [];

    /// <summary>The place that comes after this one: it goes to video memory bit by bit.</summary>
    public static PlaceData? Next { get; set; }

    /// <summary>Something hides nearly all of the world: below it the last picture stays as it is.</summary>
    public static bool Still { get; set; }

    /// <summary>The player looks around here and doesn't fight: without a graphics card each picture stands for two
    /// frames, unless the camera moves.</summary>
    public static bool Calm { get; set; }

    /// <summary>The world's picture where it stands for several frames; null where the window gets it.</summary>
    public static Image? Kept { get; private set; }

    /// <summary>Lets the window draw the world before the interface.</summary>
    public static void Connect() => GameWindow.DrawingScene += Draw;

    /// <summary>After each frame's logic: what was started in a frame is seen in its picture.</summary>
    static void Advance()
    {
        renderer?.Update(Clock.Delta);
        foreach (var thing in Things) thing.Update(Clock.Delta);
        Effects.Impact.Step(Clock.SmoothDelta);
        Effects.Update(Clock.Delta, Clock.SmoothDelta);
    }

    static void Draw()
    {
        Kept = null;
        if (Camera.All.Count == 0) return;
        renderer ??= new(Effects);
        renderer.Watch(Clock.SmoothDelta);
        renderer.Resize(Screen.Width, Screen.Height);
        if (moved) { renderer.Enter(place == null ? null : new(place, Things, placeX, hour)); moved = false; }
        else if (Next is { } next && !PlaceTextures.Prepare(next)) Next = null;
        bool calm = Calm && Gpu.IsSlow, rests = calm && Clock.Frame - painted <= 1;
        Camera? front = null;
        foreach (var camera in Camera.All)
            if (camera.Target is { } picture)
            {
                if (!rests || picture.IsNew) renderer.Portray(picture, camera.View, SeenBy(camera));
            }
            else if (front is null || camera.Depth >= front.Depth) front = camera;
        if (front is null) return;
        var view = front.View.Move(Effects.Impact.Offset);
        rests &= renderer.View == view;
        renderer.View = view;
        if (!rests) painted = Clock.Frame;
        bool cutIn = (front.CullingMask & 1) == 0; // the place itself is on the first layer
        if (cutIn || renderer.HasPlace)
            Kept = renderer.Draw(SeenBy(front), cutIn, Still || calm, Still || rests);
    }

    static List<Actor> SeenBy(Camera camera)
    {
        seen.Clear();
        foreach (var figure in Figures) if (figure.Actor is { } actor && camera.Sees(figure.Node)) seen.Add(actor);
        return seen;
    }
}
