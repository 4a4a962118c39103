using System.Numerics;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The list of all long lists of the lobby.</summary>
public sealed class UIDraggableRecyclePanel : RecyclingList
{
    /// <summary>The size of a cell's content where it is smaller than its place; 0 for the same.</summary>
    public float ContentWidth, ContentHeight;

    public int GetItemCount() => mList.Count;

    public override void SetDragAmount(float x, float y, bool updateScrollbars)
    {
        base.SetDragAmount(x, y, updateScrollbars);
        UpdateCurrentPosition();
    }

    private protected override Vector2 FirstCell
    {
        get
        {
            var (r, soft) = (Panel.ClipRegion, Panel.ClipSoftness);
            return new(r.X - (r.Z - CellWidth - soft.X) / 2 + getFirstOffsetWidth(),
                r.Y + (r.W - CellHeight + soft.Y) / 2 + getFirstOffsetHeight());
        }
    }

    /// <summary>Small contents move towards the side at which the list's content rests.</summary>
    float getFirstOffsetWidth() => Side(ContentPivot.Share().X) * Spare(ContentWidth, CellWidth, Panel.ClipSoftness.X);
    float getFirstOffsetHeight() =>
        Side(ContentPivot.Share().Y) * Spare(ContentHeight, CellHeight, Panel.ClipSoftness.Y);

    static float Side(float share) => share * 2 - 1;
    float Spare(float content, float cell, float soft) =>
        content > 0 && content < cell ? (cell - (content + soft)) / maxCol : 0;

    /// <summary>Scrolls until an entry is the last in view.</summary>
    public void ViewItemByIndexBottom(int index)
    {
        if (index < 0 || index >= ItemCount || mList.Count == 0) return;
        float foot = (index + 1) * (IsVertical ? CellHeight : CellWidth),
            view = IsVertical ? Panel.FinalClipRegion.W : Panel.FinalClipRegion.Z;
        ScrollTo(MathF.Max(0, foot - view));
    }

    /// <summary>Lets the cell of a skill and the first one in view change places on the screen, and only there.
    /// </summary>
    public void ChangePos(int sourindex)
    {
        var source =
            mList.Find(cell => cell.Target != null && cell.Target.GetComponent<UIGameSkillSimpleInfo>() is { } skill
                && skill._index == sourindex)?.Target;
        if (source != null && mList.Find(cell => cell.Index >= FirstInView)?.Target is { } first)
            (source.Position, first.Position) = (first.Position, source.Position);
    }
}
