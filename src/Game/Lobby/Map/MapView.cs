using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// A painted land larger than the screen, which fingers move about. Its middle lies at the object's own position. On a
/// screen that is larger yet, the object around it grows until the land fills it.
/// </summary>
public sealed class MapView : ScrollView
{
    /// <summary>The part of the land in which the view stays.</summary>
    public Vector2 Land { get; set; }

    /// <summary>How far the picture goes on around it: a pull may show that much,
    /// and never the picture's end.</summary>
    public float Shore { get; set; }

    /// <summary>The middle of what the menus leave free, from that of the screen.</summary>
    static readonly Vector2 middle = new(-50, 0);

    Vector2 screen;
    /// <summary>The place that the view was led to; a finger leads it elsewhere.</summary>
    Vector3? shown;

    /// <summary>Hears of every move by a finger.</summary>
    public event Action? Dragged;

    protected override Bounds CalculateBounds() => new(Vector3.Zero, new(Land / 2, 0));

    protected override void OnCreate()
    {
        base.OnCreate();
        FitScreen();
    }

    protected override void OnLateUpdate()
    {
        FitScreen();
        base.OnLateUpdate();
    }

    void FitScreen()
    {
        var (width, height, _) = Canvas.ScreenFor(Screen.Width, Screen.Height);
        if (screen == new Vector2(width, height)) return;
        screen = new(width, height);
        float size = MathF.Max(1, MathF.Max(width / Land.X, height / Land.Y));
        Node.Parent!.LocalScale = new(size, size, 1);
        Panel.ClipRegion = new(0, 0, width / size, height / size);
        RefreshShouldMove();
        if (shown is { } place) LookAt(place, glide: false);
        else RestrictWithinBounds(instant: true);
    }

    /// <summary>How far the view can go from the middle of a land of that size.</summary>
    Vector2 Reach(Vector2 land) =>
        Vector2.Max(Vector2.Zero, (land - new Vector2(Panel.ClipRegion.Z, Panel.ClipRegion.W)) / 2);

    protected override float Slack(float excess) => MathF.Pow(MathF.Max(0, 1 - MathF.Abs(excess) / Shore), 2);

    static Vector2 Within(Vector2 place, Vector2 reach) => Vector2.Clamp(place, -reach, reach);

    public override void MoveRelative(Vector3 offset)
    {
        Vector2 now = new(Node.LocalPosition.X, Node.LocalPosition.Y),
            to = Within(now + new Vector2(offset.X, offset.Y), Reach(Land + new Vector2(2 * Shore)));
        if (to == now) return;
        base.MoveRelative(new(to - now, 0));
        if (DragId == NoDrag) return;
        shown = null;
        Dragged?.Invoke();
    }

    /// <summary>Brings a place of the land as near to the middle between the menus as its edges allow,
    /// at once or by gliding there.</summary>
    public void LookAt(Vector3 place, bool glide)
    {
        shown = place;
        var to = Within(middle - new Vector2(place.X, place.Y), Reach(Land));
        if (glide) SpringTo(to);
        else MoveRelative(new Vector3(to, 0) - Node.LocalPosition);
    }
}
