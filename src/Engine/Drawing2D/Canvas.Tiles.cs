/*
 * Sends a slow device the quads over changed tiles instead of the whole frame. End calls
 * DrawChanges with the corners in drawing order when Begin has set keeps. LookAtTiles mixes the
 * quads over a tile into its number, FindChanges joins tiles whose numbers differ from shown into
 * boxes, and DrawInChanged appends the cut quads to the frame's own runs and corners. FindChanges
 * also swaps tiles and shown, so the drawing must follow it, or shown no longer describes the kept
 * picture.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brightmere.Engine;

// Without a graphics card every pixel costs time. There the finished picture is kept, and only the tiles over which
// something has changed are drawn anew.
public sealed partial class Canvas
{
    const int TilePixels = 32;

    /// <summary>
    /// Counted in tiles while FindChanges builds it, in screen units afterwards.
    /// </summary>
    readonly List<Rect> changed = [];
    /// <summary>All that lies over a tile, in its order, as one number: now, and in the kept picture.</summary>
    ulong[] tiles = [], shown = [];
    int across, down;

    /// <summary>
    /// Begin calls this when the pixel size changes, as a tile's index depends on across. Rounding
    /// up covers a cut-off last row: 1080 pixels give (1080 + 31) / 32 = 34 rows.
    /// </summary>
    void ForgetTiles()
    {
        (across, down) = ((pixels.X + TilePixels - 1) / TilePixels, (pixels.Y + TilePixels - 1) / TilePixels);
        (tiles, shown) = (new ulong[across * down], new ulong[across * down]);
    }

    void DrawChanges(QuadCorner[] from)
    {
        LookAtTiles(from);
        FindChanges();
        if (changed.Count > 0)
        {
            device.Keep(pixels.X, pixels.Y);
            DrawInChanged(from);
        }
        device.ShowKept();
    }

    /// <summary>Draws of everything what lies in the changed boxes.</summary>
    void DrawInChanged(QuadCorner[] from)
    {
        // Next appends to runs while they are read, so this marks where the frame's own runs end
        // and the pieces for Send begin.
        int count = runs.Count;
        Transform = Matrix3x2.Identity;
        // Otherwise the first piece could lengthen the frame's last run, which lies before count
        // and isn't sent.
        newRun = true;
        for (int r = 0; r < count; r++)
        {
            var run = runs[r];
            Order = run.Order;
            for (int i = run.Start; i < run.Start + run.Count; i += 4)
            {
                var quad = from.AsSpan(i, 4);
                var around = Around(quad);
                // The boxes share no tile, so a translucent quad over two of them isn't blended
                // twice.
                foreach (ref readonly var box in CollectionsMarshal.AsSpan(changed))
                {
                    if (around.X >= box.Right || around.Right <= box.X || around.Y >= box.Bottom
                        || around.Bottom <= box.Y) continue;
                    Clip = new(box);
                    if (Inside(around.X, around.Y, around.Right, around.Bottom)) quad.CopyTo(Next(run.Texture));
                    else Cut(run.Texture, quad);
                }
            }
        }
        Send(corners, count);
    }

    void LookAtTiles(QuadCorner[] from)
    {
        Array.Fill(tiles, (ulong)sheet.Generation);
        float perTile = PixelsPerUnit / TilePixels;
        foreach (ref readonly var run in CollectionsMarshal.AsSpan(runs))
        {
            // The count of paintings makes a repainted texture differ though its corners stay the
            // same.
            ulong picture = (ulong)run.Texture << 32 | (uint)device.TimesPainted(run.Texture);
            for (int i = run.Start; i < run.Start + run.Count; i += 4)
            {
                var quad = from.AsSpan(i, 4);
                var box = Around(quad);
                // The casts below cut towards zero, so a quad ending at tile -0.5 would count in
                // tile 0.
                if (box.Right <= 0 || box.Bottom <= 0) continue;
                int left = Math.Max(0, (int)(box.X * perTile));
                int right = Math.Min(across - 1, (int)(box.Right * perTile));
                int top = Math.Max(0, (int)(box.Y * perTile));
                int bottom = Math.Min(down - 1, (int)(box.Bottom * perTile));
                ulong content = picture;
                foreach (ulong part in MemoryMarshal.Cast<QuadCorner, ulong>(quad)) content = Mix(content, part);
                for (int y = top; y <= bottom; y++)
                    for (int x = left; x <= right; x++)
                        tiles[y * across + x] = Mix(tiles[y * across + x], content);
            }
        }
    }

    /// <summary>
    /// Rotating before the xor makes order count: overlapping quads that swap places give another
    /// number.
    /// </summary>
    static ulong Mix(ulong a, ulong b) => (BitOperations.RotateLeft(a, 23) ^ b) * 0x9E3779B97F4A7C15;

    static Rect Around(ReadOnlySpan<QuadCorner> quad)
    {
        float left = quad[0].X, right = left, top = quad[0].Y, bottom = top;
        foreach (ref readonly var c in quad[1..])
        {
            left = MathF.Min(left, c.X); right = MathF.Max(right, c.X);
            top = MathF.Min(top, c.Y); bottom = MathF.Max(bottom, c.Y);
        }
        return new(left, top, right - left, bottom - top);
    }

    /// <summary>Puts the tiles that have changed together to boxes.</summary>
    void FindChanges()
    {
        changed.Clear();
        for (int y = 0; y < down; y++)
            for (int x = 0; x < across; x++)
            {
                int first = x;
                while (x < across && tiles[y * across + x] != shown[y * across + x]) x++;
                if (x > first) AddRow(first, y, x - first);
            }
        float unit = TilePixels / PixelsPerUnit;
        foreach (ref var box in CollectionsMarshal.AsSpan(changed))
            box = new(box.X * unit, box.Y * unit, box.Width * unit, box.Height * unit);
        (tiles, shown) = (shown, tiles);
    }

    void AddRow(int x, int y, int wide)
    {
        // Tiles 3 to 5 of row 2 have Bottom 3, so the same stretch in row 3 makes that box two
        // high.
        foreach (ref var above in CollectionsMarshal.AsSpan(changed))
            if (above.X == x && above.Width == wide && above.Bottom == y)
            {
                above = above with { Height = above.Height + 1 };
                return;
            }
        changed.Add(new(x, y, wide, 1));
    }
}
