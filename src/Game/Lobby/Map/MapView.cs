using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A painted land larger than the screen, which fingers move about. Its middle lies at the object's own position.</summary>
public sealed class MapView : ScrollView
{
    /// <summary>The part of the land in which the view stays.</summary>
    public Vector2 Land { get; set; }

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
        if (Panel.ClipRegion.Z == width && Panel.ClipRegion.W == height) return;
        Panel.ClipRegion = new(0, 0, width, height);
        RefreshShouldMove();
        RestrictWithinBounds(instant: true);
    }

    /// <summary>Brings a place of the land as near to the middle of the screen as its edges allow, at once or by gliding there.</summary>
    public void LookAt(Vector3 place, bool glide)
    {
        var room = Vector2.Max(Vector2.Zero, (Land - new Vector2(Panel.ClipRegion.Z, Panel.ClipRegion.W)) / 2);
        var to = Vector2.Clamp(new(-place.X, -place.Y), -room, room);
        if (glide) SpringTo(to);
        else MoveRelative(new Vector3(to, 0) - Node.LocalPosition);
    }
}
