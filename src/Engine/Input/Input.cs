using System.Numerics;
using System.Text;

namespace Brightmere.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>A finger in this frame. Position in pixels, counted from the lower left corner of the window.</summary>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position, Vector2 Delta, int TapCount);

public enum Key
{
    None, Escape, Enter, Tab, Space, Backspace, Delete, Insert, Home, End, PageUp, PageDown, Left, Right, Up, Down,
    Shift, Control, Alt, F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9, A, B, C, D, E, F, G, H, I, J, K, L, M, N, O,
    P, Q, R, S, T, U, V, W, X, Y, Z,
}

/// <summary>
/// Touches, keys and typed text of the frame. The window, a script or a test reports what fingers and keys do (Point,
/// Press, Type, Scroll); the lists that components read change only between frames.
/// </summary>
public static class Input
{
    /// <summary>Taps this close in time and place count up.</summary>
    const float DoubleTapSeconds = .3f, DoubleTapPixels = 24;

    struct Finger
    {
        public int Id;
        public Vector2 At, Before;
        public bool Down, WasDown, Lifted, Cancel;
        /// <summary>Nobody hears of it until it is lifted.</summary>
        public bool Ignored;
        public int Taps;
        public double LastDown;
        public Vector2 LastDownAt;
    }

    static Finger[] fingers = new Finger[4];
    static int fingerCount, touchCount;
    static readonly Touch[] touches = new Touch[16];
    const int Keys = (int)Key.Z + 1;
    static readonly bool[] held = new bool[Keys], now = new bool[Keys],
        pressed = new bool[Keys], wentDown = new bool[Keys], struck = new bool[Keys], strikes = new bool[Keys];
    static readonly StringBuilder typing = new();
    static float scrolling;

    public static ReadOnlySpan<Touch> Touches => touches.AsSpan(0, touchCount);
    /// <summary>Where the mouse is, pressed or not.</summary>
    public static Vector2 Pointer { get; private set; }
    /// <summary>Steps of the mouse wheel in this frame; up is positive.</summary>
    public static float Wheel { get; private set; }
    /// <summary>Characters typed in this frame.</summary>
    public static string Typed { get; private set; } = "";
    public static bool IsHeld(Key key) => now[(int)key];
    /// <summary>The key went down in this frame.</summary>
    public static bool WentDown(Key key) => wentDown[(int)key];
    /// <summary>The same, or it repeats because it is held, as in a text.</summary>
    public static bool Strikes(Key key) => strikes[(int)key];

    /// <summary>Reports where a finger is and whether it touches. Finger 0 is the mouse with its left button.</summary>
    public static void Point(int finger, Vector2 pixel, bool down)
    {
        int i = 0;
        while (i < fingerCount && fingers[i].Id != finger) i++;
        if (i == fingerCount)
        {
            if (fingerCount == fingers.Length) Array.Resize(ref fingers, fingerCount * 2);
            fingers[fingerCount++] = new() { Id = finger, Before = pixel, LastDown = -9 };
        }
        ref var f = ref fingers[i];
        f.At = pixel;
        if (f.Down && !down) f.Lifted = true;
        f.Down = down;
    }

    /// <summary>The system took the finger away: what it pressed must not count as a tap.</summary>
    public static void Cancel(int finger)
    {
        for (int i = 0; i < fingerCount; i++)
            if (fingers[i].Id == finger && fingers[i].WasDown) { fingers[i].Cancel = true; fingers[i].Down = false; }
    }

    /// <summary>Takes a finger out of the frame in which it has come down, and all that it does until it is lifted. Its
    /// next press is a first one again.</summary>
    public static void Ignore(int finger)
    {
        for (int i = 0; i < fingerCount; i++)
            if (fingers[i].Id == finger) (fingers[i].Ignored, fingers[i].Taps) = (true, 0);
        int kept = 0;
        for (int i = 0; i < touchCount; i++) if (touches[i].Id != finger) touches[kept++] = touches[i];
        touchCount = kept;
    }

    /// <summary>Reports that a key has gone down, repeats, or was let go.</summary>
    public static void Press(Key key, bool down)
    {
        int k = (int)key;
        pressed[k] |= down && !held[k];
        struck[k] |= down;
        held[k] = down;
    }
    public static void Type(string text) => typing.Append(text);
    public static void Scroll(float steps) => scrolling += steps;

    /// <summary>Takes all keys and fingers off: nobody tells what became of them while the window was away.</summary>
    public static void LetGo()
    {
        for (int i = 0; i < fingerCount; i++) Cancel(fingers[i].Id);
        Array.Clear(held);
        Array.Clear(pressed);
        Array.Clear(struck);
    }

    internal static void Advance()
    {
        touchCount = 0;
        for (int i = 0; i < fingerCount; i++)
        {
            ref var f = ref fingers[i];
            if (f.Id == 0) Pointer = f.At;
            bool began = !f.WasDown && (f.Down || f.Lifted);
            if (began)
            {
                bool again = Clock.RealTime - f.LastDown < DoubleTapSeconds
                    && Vector2.Distance(f.At, f.LastDownAt) < DoubleTapPixels;
                f.Taps = again ? f.Taps + 1 : 1;
                (f.LastDown, f.LastDownAt, f.Before) = (Clock.RealTime, f.At, f.At);
            }
            if ((began || f.WasDown) && touchCount < touches.Length)
            {
                // a tap shorter than a frame begins in one frame and ends in the next
                var phase = began ? TouchPhase.Began : f.Cancel ? TouchPhase.Canceled
                    : !f.Down || f.Lifted ? TouchPhase.Ended
                    : f.At != f.Before ? TouchPhase.Moved : TouchPhase.Stationary;
                if (!f.Ignored) touches[touchCount++] = new(f.Id, phase, f.At, f.At - f.Before, f.Taps);
                f.WasDown = phase is not (TouchPhase.Ended or TouchPhase.Canceled);
                f.Ignored &= f.WasDown;
                if (!began || f.Down) f.Lifted = f.Cancel = false;
            }
            f.Before = f.At;
        }
        for (int i = 0; i < held.Length; i++)
        {
            now[i] = held[i] || struck[i];
            (wentDown[i], strikes[i]) = (pressed[i], struck[i]);
            pressed[i] = struck[i] = false;
        }
        // with Alt it is the other key for the full screen, and answers nothing
        if (wentDown[(int)Key.Enter] && now[(int)Key.Alt])
            (wentDown[(int)Key.Enter], wentDown[(int)Key.F11]) = (false, true);
        Typed = typing.Length > 0 ? typing.ToString() : "";
        typing.Clear();
        (Wheel, scrolling) = (scrolling, 0);
    }

    internal static void Reset()
    {
        fingerCount = touchCount = 0;
        Array.Clear(held); Array.Clear(now);
        Array.Clear(pressed); Array.Clear(wentDown); Array.Clear(struck); Array.Clear(strikes);
        typing.Clear(); Typed = ""; Wheel = scrolling = 0;
    }
}
