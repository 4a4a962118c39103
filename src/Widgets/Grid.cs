using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>Lays its children out in lines, as soon as it is asked to. Hidden children take no place.</summary>
public class Grid : Component
{
    public float CellWidth { get; set; } = 100;
    public float CellHeight { get; set; } = 100;
    /// <summary>Cells in a line; 0 puts all into one.</summary>
    public int PerLine { get; set; }
    /// <summary>Lines are columns instead of rows.</summary>
    public bool Columns { get; set; }
    /// <summary>The point of the whole that lies at the grid's position.</summary>
    public Pivot Pivot { get; set; } = Pivot.TopLeft;

    /// <summary>The number of children that the grid lays out.</summary>
    public int Count
    {
        get { int count = 0; foreach (var child in Node.Children) if (child.ActiveSelf) count++; return count; }
    }

    protected override void OnStart() => Reposition();

    public void Reposition()
    {
        int count = Count, perLine = PerLine > 0 ? PerLine : Math.Max(1, count),
            lines = (count + perLine - 1) / perLine, inLine = Math.Min(count, perLine);
        var size = Columns ? new Vector2(lines * CellWidth, inLine * CellHeight)
            : new Vector2(inLine * CellWidth, lines * CellHeight);
        // with the pivot at an end the first cell's middle lies at the grid's own position
        var share = Pivot.Share();
        var start = new Vector2(-share.X * (size.X - CellWidth), (1 - share.Y) * (size.Y - CellHeight));
        int i = 0;
        foreach (var child in Node.Children)
        {
            if (!child.ActiveSelf) continue;
            int line = i / perLine, place = i % perLine;
            i++;
            child.LocalPosition = new(start.X + (Columns ? line : place) * CellWidth,
                start.Y - (Columns ? place : line) * CellHeight, child.LocalPosition.Z);
        }
    }
}
