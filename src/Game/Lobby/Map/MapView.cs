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

    /// <summary>The menus over the map, around the screen's middle, which is so far from its edges.</summary>
    static Rect[] Menus(float right, float bottom) =>
    [
        new(-right, -bottom, 2 * right, 120), // where one is, and what one has
        new(-right, 160 - bottom, 118, 430), // quests and goals
        new(right - 118, -bottom, 118, 300), // the shop and the world
        new(right - 318, bottom - 115, 318, 115), // the hero's things
        new(-right, bottom - 60, 440, 60) // the chat
    ];

    /// <summary>Something at a place of the land that should be seen, the room that it takes there, and how far the
    /// view may go aside for it.</summary>
    public readonly record struct Sight(Vector3 Place, Rect Room, float Worth);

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

    /// <summary>Near a place, where to look to see the most. Out of sight is better than half behind a menu.</summary>
    public Vector3 Best(Vector3 place, List<Sight> sights)
    {
        const int across = 26, down = 20;
        const float step = 15, absent = 0.7f;
        var (right, bottom, reach) = (Panel.ClipRegion.Z / 2, Panel.ClipRegion.W / 2, Reach(Land));
        var (whole, menus) = (new Rect(-right, -bottom, 2 * right, 2 * bottom), Menus(right, bottom));
        var (best, least, start) = (place, float.MaxValue, ViewOf(place, reach));
        for (int x = -across; x <= across; x++)
            for (int y = -down; y <= down; y++)
            {
                var there = place + new Vector3(x, y, 0) * step;
                var view = ViewOf(there, reach);
                // where the land's edge holds the view, the nearest will do
                float cost = Vector2.Distance(view, start) + 0.01f * Vector3.Distance(there, place);
                foreach (var sight in sights) cost += sight.Worth * Hidden(sight, view);
                if (cost < least) (best, least) = (there, cost);
            }
        return best;

        float Hidden(in Sight sight, Vector2 view)
        {
            var room = sight.Room with
            {
                X = sight.Room.X + sight.Place.X + view.X, Y = sight.Room.Y - sight.Place.Y - view.Y
            };
            var seen = room.Intersect(whole);
            return !Shows(seen) ? absent
                : seen.Width < room.Width - 1 || seen.Height < room.Height - 1 || Array.Exists(menus,
                    menu => Shows(menu.Intersect(room))) ? 1 : 0;
        }

        static bool Shows(in Rect part) => part.Width > 0 && part.Height > 0;
    }

    static Vector2 ViewOf(Vector3 place, Vector2 reach) => Within(middle - new Vector2(place.X, place.Y), reach);

    /// <summary>Brings a place of the land as near to the middle between the menus as its edges allow,
    /// at once or by gliding there.</summary>
    public void LookAt(Vector3 place, bool glide)
    {
        shown = place;
        var to = ViewOf(place, Reach(Land));
        if (glide) SpringTo(to);
        else MoveRelative(new Vector3(to, 0) - Node.LocalPosition);
    }
}
