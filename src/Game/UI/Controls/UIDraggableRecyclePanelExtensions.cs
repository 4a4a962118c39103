using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// A recycling list with scroll bars that measure the whole list, such as those of the chat. When it grows upwards,
/// its first entry stands at the foot of the view.
/// </summary>
public sealed class UIDraggableRecyclePanelExtensions : RecyclingList
{
    /// <summary>Takes the cells in place of the list itself.</summary>
    public Node? ParentTemplate;

    public List<UIListItem> ListView => mList;

    public override void Init(int count, ChangeIndexDelegate? callback, DefaultDelegate? doneInit)
    {
        if (TemplateObject == null) Log.Warning($"##[Warning] TemplateObject is missing : {Node.Name}");
        base.Init(count, callback, doneInit);
    }

    private protected override Node CellParent => ParentTemplate != null ? ParentTemplate : Node;
    private protected override bool RefillsAll => true;

    private protected override UIListItem? LoadCell()
    {
        var cell = base.LoadCell();
        if (cell is not null) cell.OwnerListView = this;
        return cell;
    }

    private protected override Vector2 FirstCell
    {
        get
        {
            var r = Panel.ClipRegion;
            return new(r.X - (r.Z - CellWidth) / 2, r.Y + (r.W - CellHeight + Panel.ClipSoftness.Y) / 2);
        }
    }

    public override void SetDragAmount(float x, float y, bool updateScrollbars)
    {
        StopSpring();
        var b = Mirror(Bounds);
        if (b.Size.X == 0 || b.Size.Y == 0) return;
        var clip = Panel.FinalClipRegion;
        Vector2 center = new(clip.X, clip.Y), half = new Vector2(clip.Z, clip.W) / 2 - Panel.ClipSoftness;
        Vector2 low = new Vector2(b.Min.X, b.Min.Y) + half, high = new Vector2(b.Max.X, b.Max.Y) - half;
        var target = new Vector2(float.Lerp(low.X, high.X, ProgressBar.Share(x)),
            float.Lerp(high.Y, low.Y, ProgressBar.Share(y)) * Direction);
        if (!CanMoveHorizontally) target.X = center.X;
        if (!CanMoveVertically) target.Y = center.Y;
        Node.LocalPosition += new Vector3(center - target, 0);
        Panel.ClipOffset = target - new Vector2(Panel.ClipRegion.X, Panel.ClipRegion.Y);
        if (updateScrollbars) UpdateScrollbars(DragId == NoDrag);
        UpdateCurrentPosition();
    }

    public override void UpdateScrollbars(bool recalculateBounds)
    {
        BoundsStale |= recalculateBounds;
        if (HorizontalBar == null && VerticalBar == null) return;
        if (recalculateBounds) RefreshShouldMove();
        var b = Mirror(Bounds);
        var clip = Panel.FinalClipRegion;
        if (HorizontalBar != null && b.Min.X < b.Max.X)
            Show(HorizontalBar, clip.X, HalfView(clip.Z, Panel.ClipSoftness.X), b.Min.X, b.Max.X, inverted: false);
        if (VerticalBar != null && b.Min.Y < b.Max.Y)
            Show(VerticalBar, clip.Y * Direction, HalfView(clip.W, Panel.ClipSoftness.Y),
                b.Min.Y, b.Max.Y, inverted: true);
    }

    void Show(ScrollBar bar, float center, float half, float min, float max, bool inverted) =>
        UpdateScrollbar(bar, center - half - min, max - (center + half), max - min, 2 * half, inverted);

    /// <summary>Half the view in whole units, without its soft edge.</summary>
    static float HalfView(float size, float soft)
    {
        int whole = (int)MathF.Round(size);
        return MathF.Round((whole - (whole & 1)) / 2f) - soft;
    }
}
