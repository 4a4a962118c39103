/*
 * Checks what the canvas sends to its device: which quads, in which order, with how many textures
 * and without allocating. Draw runs one frame from Begin to End against a Recorder and returns the
 * corners that the device got, which the tests count, locate or measure with Ink. Sprites are
 * written to a temporary folder and read back through a SpriteLibrary, so the file format is
 * exercised too. Canvas, device and folder belong to one test and go with Dispose.
 */
using System.Numerics;

namespace Brightmere.Engine.Tests;

public sealed class CanvasTests : IDisposable
{
    /// <summary>
    /// Counts the textures that are alive and hands out ids from 1. Corners are copied, because a
    /// span may be read only during the call.
    /// </summary>
    sealed class Recorder : IDrawingDevice
    {
        public readonly List<(int Texture, QuadCorner[] Corners)> Calls = [];
        public int Textures, Made;
        public int CreateTexture(int width, int height, ReadOnlySpan<byte> pixels) { Textures++; return ++Made; }
        public void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels) =>
            Assert.Equal(width * height * 4, pixels.Length);
        public void DeleteTexture(int texture) => Textures--;
        public void DrawQuads(int texture, ReadOnlySpan<QuadCorner> corners, Vector2 screen, bool opaque) =>
            Calls.Add((texture, corners.ToArray()));
        public int TimesPainted(int texture) => 0;
        public bool IsSlow => false;
        public void Keep(int width, int height) { }
        public void ShowKept() { }
    }

    readonly Recorder device = new();
    readonly Canvas canvas;
    readonly string folder = Directory.CreateTempSubdirectory("sprites").FullName;
    public CanvasTests() => canvas = new Canvas(device);
    public void Dispose() { canvas.Dispose(); Directory.Delete(folder, true); }

    /// <summary>
    /// Calls of earlier frames are cleared first, so the result holds this frame alone, in the
    /// order in which the device received it.
    /// </summary>
    QuadCorner[] Draw(Action<Canvas> draw)
    {
        device.Calls.Clear();
        canvas.Begin(1280, 720);
        draw(canvas);
        canvas.End();
        return [.. device.Calls.SelectMany(c => c.Corners)];
    }

    /// <summary>The area that quads cover, each corner weighed with its opacity.</summary>
    static float Ink(QuadCorner[] corners)
    {
        float sum = 0;
        for (int i = 0; i < corners.Length; i += 4)
            for (int k = 1; k < 3; k++)
            {
                // A quad is split into the triangles 0-1-2 and 0-2-3. Half the cross product is a
                // triangle's area; alpha sits in the top byte of the tint, and 765 is 3 * 255, so
                // the area is weighed with the mean of three alphas.
                QuadCorner a = corners[i], b = corners[i + k], c = corners[i + k + 1];
                sum += MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y)) / 2
                    * ((a.Tint >> 24) + (b.Tint >> 24) + (c.Tint >> 24)) / 765f;
            }
        return sum;
    }

    /// <summary>
    /// Writes one white, opaque sprite and finds it through a fresh library. The atlas is written
    /// as Test and asked for as test, so the lookup has to ignore case.
    /// </summary>
    Sprite MakeSprite(int size, float border = 0)
    {
        string atlas = Path.Combine(folder, "UI", "atlas");
        Directory.CreateDirectory(atlas);
        using (var file = File.Create(Path.Combine(atlas, "Test" + SpriteLibrary.Extension)))
            SpriteFile.Write(file, [new("gem", size, size, 0, Border.All(border), size,
                size, Enumerable.Repeat((byte)255, size * size * 4).ToArray())]);
        return new SpriteLibrary(folder).Find("gem", "test")!;
    }

    [Fact]
    public void A_clip_cuts_straight_turned_and_soft()
    {
        // The clip starts at x = 150 and the box spans 100 to 200, so half of it is left.
        Assert.Equal(50 * 100, Ink(Draw(c =>
        {
            c.Clip = new ClipBox(new(150, 0, 500, 500));
            c.Fill(new(100, 100, 100, 100), Color.White);
        })), 1f);
        // The clip's right edge at x = 500 runs through the centre of the turned square, so
        // symmetry leaves half of it at any angle.
        Assert.Equal(100 * 100 / 2, Ink(Draw(c =>
        {
            c.Clip = new ClipBox(new(0, 0, 500, 500));
            c.Transform = Matrix3x2.CreateRotation(0.7f) * Matrix3x2.CreateTranslation(500, 250);
            c.Fill(new(-50, -50, 100, 100), Color.White);
        })), 1f);
        // Fades over 20 units on each side, which costs half of those strips.
        Assert.Equal(80 * 100, Ink(Draw(c =>
        {
            // Fully opaque from 20 to 80 makes 60, and two strips of 20 at half strength add 20:
            // 80 in all.
            c.Clip = new ClipBox(new(0, 0, 100, 720), 20);
            c.Fill(new(-10, 100, 200, 100), Color.White);
        })), 40f);
        Assert.Empty(Draw(c =>
        {
            c.Clip = new ClipBox(new(0, 0, 90, 90));
            c.Fill(new(100, 100, 100, 100), Color.White);
        }));
    }

    [Fact]
    public void A_higher_order_lies_above_and_equal_ones_keep_their_turn()
    {
        var drawn = Draw(c =>
        {
            foreach (int order in (int[])[5, 1, 5, 1])
            {
                c.Order = order;
                c.Fill(new(order * 10 + 1, 0, 1, 1), Color.White);
                c.Fill(new(order, 0, 1, 1), Color.White);
            }
        });
        // A turn of order 1 fills at 11, then at 1. Both turns of order 1 come before those of
        // order 5, each with its fills in the order they were made, and the eight quads go out in
        // one call.
        Assert.Equal([11, 1, 11, 1, 51, 5, 51, 5], drawn.Chunk(4).Select(q => (int)q[0].X));
        Assert.Single(device.Calls);
    }

    [Theory]
    [InlineData(0, 0.25f, 0.25f)]
    [InlineData(0.1f, 0.85f, 0.75f)]
    [InlineData(0.9f, 1.4f, 0.5f)]
    public void A_wedge_covers_its_share(float from, float to, float share)
    {
        var gem = MakeSprite(40);
        // The angles count in full turns and may pass 1: from .9 to 1.4 the wedge runs across its
        // starting point and covers half of the 200 * 200 box.
        var drawn = Draw(c => c.DrawWedge(gem, new(0, 0, 200, 200), new(0.5f, 0.5f), from, to, Color.White));
        Assert.Equal(share, Ink(drawn) / 40000, 0.03f);
    }

    [Fact]
    public void A_sprite_with_a_border_keeps_its_corners_and_nothing_is_drawn_for_unknown_names()
    {
        var panel = MakeSprite(40, 10);
        var drawn = Draw(c => c.Draw(panel, new(100, 100, 300, 200), Color.White));
        Assert.Equal(9, drawn.Length / 4);
        // Corner 2 lies opposite corner 0, so the first of the nine pieces ends at 100 + 10: the
        // border keeps its size while the middle stretches.
        Assert.Equal((110, 110), (drawn[2].X, drawn[2].Y));
        Assert.Empty(Draw(c => c.Draw(new SpriteLibrary(folder).Find("none"), new(0, 0, 9, 9), Color.White)));
        Assert.Null(new SpriteLibrary("/nowhere").Find(""));
    }

    [Fact]
    public void More_pictures_than_a_texture_holds_are_drawn_and_their_space_returns()
    {
        var text = TextLayout.Create("Brightmere 0123456789", new TextStyle(150, true));
        void Many(Canvas c)
        {
            // Each outline width needs pictures of its own. The text has 20 visible letters, as
            // the space gives no quad, and each is drawn twice, for outline and fill.
            for (int i = 0; i < 150; i++)
                c.Draw(text, 0, 0, Color.White, new TextStyle(150, true) { Outline = 1 + i * 0.05f });
        }
        int quads = Draw(Many).Length;
        Assert.Equal(150 * 20 * 2 * 4, quads);
        Assert.True(device.Textures > 1);
        // One empty frame is enough to give the extra textures back.
        Draw(_ => { });
        Assert.Equal(1, device.Textures);
        Assert.Equal(20 * 4, Draw(c => c.Draw(text, 0, 0, Color.White)).Length);
    }

    [Fact]
    public void A_picture_takes_memory_only_while_it_is_shown()
    {
        using (var bitmap = new SkiaSharp.SKBitmap(8, 4))
            File.WriteAllBytes(Path.Combine(folder, "town.png"),
                bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100).ToArray());
        var town = Image.Read(new("town", Path.Combine(folder, "town.png")));
        Assert.Equal((8, 4, 0), (town.Width, town.Height, device.Textures));
        var kept = new Recording();
        Draw(c => { c.StartRecording(); c.Draw(town, new(0, 0, 80, 40), Color.White); c.EndRecording(kept); });
        // Repeating a recording counts as showing its picture, so the texture outlasts these
        // frames, while as many frames without it free the texture. Repeat then returns false, and
        // the caller has to draw the picture anew.
        for (int i = 0; i < 11_000; i++) Draw(c => Assert.True(c.Repeat(kept)));
        Assert.Equal(1, device.Textures);
        for (int i = 0; i < 11_000; i++) Draw(_ => { });
        Assert.Equal(0, device.Textures);
        Draw(c => Assert.False(c.Repeat(kept)));
        Assert.Equal(4, Draw(c => c.Draw(town, new(0, 0, 80, 40), Color.White)).Length);
    }

    [Fact]
    public void Drawing_the_same_again_allocates_nothing()
    {
        var gem = MakeSprite(40, 10);
        var text = TextLayout.Create("[FFAA00]Level[-] 12",
            new TextStyle(20) { Outline = 2, Bottom = Color.Gray, Shadow = new(0, 1) });
        void Paint()
        {
            canvas.Begin(1280, 720);
            canvas.Clip = new(new(0, 0, 300, 300), 5, 5);
            for (int i = 0; i < 100; i++)
            {
                canvas.Order = i % 3;
                canvas.Draw(gem, new(i * 5, 0, 100, 50), Color.White);
                canvas.Draw(text, 5, i * 4, Color.White);
            }
        }
        // Two frames run first, so that letter pictures exist and buffers have grown before
        // anything is counted.
        for (int frame = 0; frame < 2; frame++) { Paint(); canvas.End(); }
        long before = GC.GetAllocatedBytesForCurrentThread();
        Paint(); // the test's device keeps a copy of all that End gives it
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void A_fine_pattern_shrinks_to_its_mean_without_brighter_edges()
    {
        const int size = 60;
        var pixels = new byte[size * size * 4];
        for (int i = 0; i < size * size; i++)
            // the right half stays clear
            if ((i % size + i / size) % 2 == 0 && i % size < size / 2) pixels.AsSpan(i * 4, 4).Fill(255);
        Resampler.Shrink(pixels, size, size, 12, 12);
        for (int i = 0; i < 12 * 12; i++)
        {
            int x = i % 12;
            // Colours are premultiplied, so one above its alpha would shine at the edge.
            Assert.True(pixels[i * 4] <= pixels[i * 4 + 3]);
            // Each result pixel covers 5 * 5 source pixels with 12 or 13 white ones: 255 * 12 / 25
            // = 122, 255 * 13 / 25 = 133. Columns 4 to 7 are left out because the pattern ends at
            // column 6.
            if (x < 4) Assert.InRange(pixels[i * 4 + 3], 118, 138);
            if (x > 7) Assert.Equal(0, pixels[i * 4 + 3]);
        }
    }
}
