using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets.Tests;

/// <summary>A list of a thousand rows with the few cells that fit: what the game's own lists ask of a
/// scroll view.</summary>
public sealed class RecyclingTests : WidgetTest
{
    const int Rows = 1000, Height = 50, View = 300;

    sealed class Recycling : ScrollView
    {
        public readonly List<(Label Cell, int Row)> Cells = [];
        public int Filled;

        public void Fill()
        {
            for (int i = 0; i <= View / Height; i++) Cells.Add((Add<Label>(Node, "cell", height: Height), -1));
            CachedBounds = new(new(0, (View - Rows * Height) / 2f, 0), new(50, Rows * Height / 2f, 0));
            Recycle();
        }

        public override void MoveRelative(Vector3 offset) { base.MoveRelative(offset); Recycle(); }
        public override void SetDragAmount(float x, float y, bool updateScrollbars)
        {
            base.SetDragAmount(x, y, updateScrollbars);
            Recycle();
        }

        void Recycle()
        {
            int first = Math.Clamp((int)(Node.LocalPosition.Y / Height), 0, Rows - Cells.Count);
            for (int i = 0; i < Cells.Count; i++)
            {
                int row = first + (Cells.Count - 1 - (first + Cells.Count - 1 - i) % Cells.Count);
                if (Cells[i].Row == row) continue;
                Cells[i].Cell.Text = row.ToString();
                Cells[i].Cell.Node.LocalPosition = new(0, (View - Height) / 2f - row * Height, 0);
                Cells[i] = (Cells[i].Cell, row);
                Filled++;
            }
        }
    }

    [Fact]
    public void A_flying_list_shows_every_row_of_its_view_in_every_frame()
    {
        var list = AddPanel(Root.Node, "list", 1, new(0, 0, 200, View)).Node.AddComponent<Recycling>();
        list.Fill();
        Frames(1);
        for (int fling = 0; fling < 4; fling++)
        {
            Drag(0, -100, 0, 140, frames: 3);
            Finger(0, 140, false);
            for (int frame = 0; frame < 90; frame++)
            {
                Frames(1);
                float top = list.Node.LocalPosition.Y;
                var shown = list.Cells.Select(c => c.Row).ToHashSet();
                for (int row = (int)(top / Height); row * Height < top + View - 1; row++) Assert.Contains(row, shown);
            }
        }
        Assert.InRange(list.Node.LocalPosition.Y, 2000, 9000);
        Assert.True(list.Filled > 40);
        int atRest = list.Filled;
        Frames(300);
        Assert.InRange(list.Filled - atRest, 0, 4);
        list.SetDragAmount(0, 1, false);
        Assert.Equal(Rows - 1, list.Cells.Max(c => c.Row));
        Input.Scroll(-50);
        Frames(60);
        Assert.Equal(Rows * Height - View, list.Node.LocalPosition.Y, 1f);
    }
}
