/*
 * Checks that a canvas on a slow device, which keeps its last picture and draws just the changed
 * places, shows the same as one that draws everything anew. Painter plays the device in memory: a
 * pixel is a number built from the quads that lie over it, so a missing, surplus or misplaced quad
 * shows up when windows are compared. One test feeds two canvases the same random changes, the
 * other counts the pixels drawn after small moves.
 */
using System.Numerics;

namespace Brightmere.Engine.Tests;

public sealed class TileTests
{
    /// <summary>
    /// Lies far above the ids that CreateTexture counts up from 1, so that a camera's picture isn't
    /// taken for a texture of the canvas.
    /// </summary>
    const int Camera = 900;
    /// <summary>No edge runs through the middle of a pixel, where rounding decides.</summary>
    const float Off = .13f;

    /// <summary>Paints boxes pixel by pixel. Each pixel tells all that lies over it, in its order.</summary>
    sealed class Painter(bool slow) : IDrawingDevice
    {
        /// <summary>
        /// How often each texture was painted, by its id; key 0 is the window.
        /// </summary>
        public readonly Dictionary<int, int> Painted = [];
        public ulong[] Window = [];
        public int Drawn;
        ulong[] kept = [], target = [];
        int made, width;

        public void StartFrame(int width, int height)
        {
            (this.width, Drawn) = (width, 0);
            // The window starts empty in each frame while the kept picture lives on, so a canvas
            // that forgets to show what it kept is found out.
            target = Window = new ulong[width * height];
        }

        /// <summary>A camera draws into the window itself.</summary>
        public void PaintWindow(ulong picture) { Array.Fill(Window, picture); Painted[0] = TimesPainted(0) + 1; }

        public bool IsSlow => slow;
        public int TimesPainted(int texture) => Painted.GetValueOrDefault(texture);
        public int CreateTexture(int width, int height, ReadOnlySpan<byte> pixels) => ++made;
        public void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels) { }
        public void DeleteTexture(int texture) { }

        /// <summary>
        /// Sends the quads that follow into the kept picture. The array is replaced only when the
        /// number of pixels changes; otherwise its content survives from frame to frame.
        /// </summary>
        public void Keep(int width, int height)
        {
            if (kept.Length != width * height) kept = new ulong[width * height];
            target = kept;
        }
        /// <summary>
        /// Later quads go to the window again. The copy isn't counted in Drawn, so a frame that
        /// merely shows the kept picture counts 0.
        /// </summary>
        public void ShowKept() { kept.CopyTo(Window, 0); target = Window; }

        public void DrawQuads(int texture, ReadOnlySpan<QuadCorner> corners, Vector2 screen, bool opaque)
        {
            int height = target.Length / width;
            for (; corners.Length > 0; corners = corners[4..])
            {
                // a box that was cut may start at any of its corners
                float left = MathF.Min(corners[0].X, corners[2].X), right = MathF.Max(corners[0].X, corners[2].X);
                float top = MathF.Min(corners[0].Y, corners[2].Y), bottom = MathF.Max(corners[0].Y, corners[2].Y);
                // The number of paintings is part of the value: texture 900 painted twice gives
                // 900002 times the tint. A camera's new picture thus changes the pixels even where
                // its box stays put.
                ulong picture = texture == 0 ? 0 : (ulong)(texture * 1000 + TimesPainted(texture)) * corners[0].Tint;
                for (int y = 0; y < height; y++)
                    for (int x = 0; x < width; x++)
                    {
                        float atX = (x + .5f) * screen.X / width, atY = (y + .5f) * screen.Y / height;
                        if (atX < left || atX >= right || atY < top || atY >= bottom) continue;
                        ref ulong pixel = ref target[y * width + x];
                        // The factor 31 makes the order matter: A, then B over 0 gives 31 * (A +
                        // 1) + B + 1, which differs from B, then A. The 1 lets even a picture of 0
                        // leave a trace.
                        pixel = opaque ? picture : pixel * 31 + picture + 1;
                        Drawn++;
                    }
            }
        }
    }

    [Fact]
    public void A_kept_picture_never_differs_from_one_drawn_anew()
    {
        // With a fixed seed the steps are the same in each run, so the step named by a failure can
        // be reached again.
        var dice = new Random(5);
        Painter slow = new(true), fast = new(false);
        Canvas keeping = new(slow), plain = new(fast);
        var boxes = new List<(Rect Box, Color Tint, int Order, bool Filmed)>();
        var film = new Image(Camera, 10, 10);
        var world = new Image(Camera + 1, 10, 10, upsideDown: true);
        Image? ground = null;
        var size = (Width: 160, Height: 90);
        for (int step = 0; step < 1200; step++)
        {
            bool direct = false;
            int change = dice.Next(20);
            switch (change)
            {
                case < 8: boxes.Insert(dice.Next(boxes.Count + 1), Any()); break;
                case < 13: if (boxes.Count > 0) boxes[dice.Next(boxes.Count)] = Any(); break;
                case < 16: if (boxes.Count > 0) boxes.RemoveAt(dice.Next(boxes.Count)); break;
                case 16: Paint(Camera); break;
                case 17: Paint(Camera + 1); break;
                case 18: ground = dice.Next(2) == 0 ? world : null; break;
                // The guarded case has to come first: one 19 in four changes the size of the
                // window, and the others let a camera paint straight into it.
                case 19 when dice.Next(4) == 0: size = (dice.Next(100, 200), dice.Next(60, 120)); break;
                case 19: direct = true; break;
            }
            if (boxes.Count > 25) boxes.Clear();
            foreach (var (painter, canvas) in new[] { (slow, keeping), (fast, plain) })
            {
                painter.StartFrame(size.Width, size.Height);
                if (direct) painter.PaintWindow(77);
                canvas.Begin(size.Width, size.Height, direct ? null : ground);
                foreach (var (box, tint, order, filmed) in boxes)
                {
                    canvas.Order = order;
                    if (filmed) canvas.Draw(film, box, tint); else canvas.Fill(box, tint);
                }
                canvas.End();
            }
            Assert.True(slow.Window.AsSpan().SequenceEqual(fast.Window), $"step {step}, change {change}");
        }

        // Both painters must count alike, as the count goes into the pixels and would make the
        // windows differ by itself.
        void Paint(int texture) => slow.Painted[texture] = fast.Painted[texture] = fast.TimesPainted(texture) + 1;
        (Rect, Color, int, bool) Any() =>
            (new(dice.Next(-100, 1300) + Off, dice.Next(-100, 700) + Off, dice.Next(5, 900),
            dice.Next(5, 500)), new(dice.NextSingle(), 1, 1, 1), dice.Next(3), dice.Next(3) == 0);
    }

    [Fact]
    public void Only_what_lies_near_a_change_is_drawn()
    {
        var painter = new Painter(true);
        var canvas = new Canvas(painter);
        int Frame(float x, float drift = 0)
        {
            painter.StartFrame(1280, 720);
            canvas.Begin(1280, 720);
            canvas.Fill(new(0, 0, 1280, 720), Color.Gray);
            canvas.SetUpwardTransform(Matrix3x2.CreateTranslation(drift, 0));
            canvas.Fill(new(x, 0, 10, 10), Color.White);
            canvas.End();
            return painter.Drawn;
        }
        // The first frame draws the full background and the box on top, hence more than 921,600
        // pixels; the same frame again draws none.
        Assert.True(Frame(100) > 1280 * 720);
        Assert.Equal(0, Frame(100));
        Assert.InRange(Frame(105), 1, 10_000);
        // A shift of a hundredth is too small to draw anything again, a fifth is not.
        Assert.Equal(0, Frame(105, drift: .01f));
        Assert.InRange(Frame(105, drift: .2f), 1, 10_000);
    }
}
