using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Brightmere.Engine;

/// <summary>Reports mouse, keys and typed text of the window as fingers and keys of the game.</summary>
static class WindowInput
{
    static readonly (KeyboardKey From, Key To)[] keys = [.. Map()];
    static readonly Key[] byCode = new Key[512];
    static bool secondFinger, wasDown;

    static WindowInput() { foreach (var (from, to) in keys) byCode[(int)from] = to; }

    static IEnumerable<(KeyboardKey, Key)> Map()
    {
        foreach (var key in Enum.GetValues<Key>())
            if (Enum.TryParse(key.ToString(), out KeyboardKey same)) yield return (same, key);
        for (int i = 0; i <= 9; i++) yield return (KeyboardKey.Zero + i, Key.D0 + i);
        for (int i = 0; i <= 9; i++) yield return (KeyboardKey.Kp0 + i, Key.D0 + i);
        yield return (KeyboardKey.KpEnter, Key.Enter);
        yield return (KeyboardKey.LeftShift, Key.Shift); yield return (KeyboardKey.RightShift, Key.Shift);
        yield return (KeyboardKey.LeftControl, Key.Control); yield return (KeyboardKey.RightControl, Key.Control);
        yield return (KeyboardKey.LeftAlt, Key.Alt); yield return (KeyboardKey.RightAlt, Key.Alt);
    }

    /// <summary>Once after each time the window has looked for events.</summary>
    public static void Read()
    {
        // the queue also knows keys that went down and up since the last look
        while ((int)Raylib.GetKeyPressed() is > 0 and < 512 and var code) Press((KeyboardKey)code);
        foreach (var (from, to) in keys)
        {
            if (Raylib.IsKeyPressedRepeat(from)) Press(from);
            if (Raylib.IsKeyReleased(from)) Input.Press(to, false);
        }
        while (Raylib.GetCharPressed() is > 0 and var letter)
            if (Rune.IsValid(letter)) Input.Type(char.ConvertFromUtf32(letter));
        if (Raylib.GetMouseWheelMove() is not 0 and var steps) Input.Scroll(steps);

        // with Ctrl held a second finger mirrors the first about the middle of the window, for pinching
        bool down = Raylib.IsMouseButtonDown(MouseButton.Left);
        bool pinch = down && (secondFinger || HasControl);
        var at = new Vector2(Raylib.GetMouseX(), Screen.Height - 1 - Raylib.GetMouseY());
        // the window only tells whether the button is down now, and misses what is shorter than a frame
        if (XServer.Clicked() && !down && !wasDown && Raylib.IsWindowFocused() && Raylib.IsCursorOnScreen())
            Input.Point(0, at, down: true);
        wasDown = down;
        Input.Point(0, at, down);
        if (pinch || secondFinger) Input.Point(1, new(Screen.Width - 1 - at.X, Screen.Height - 1 - at.Y), pinch);
        secondFinger = pinch;
    }
    static bool HasControl =>
        Raylib.IsKeyDown(KeyboardKey.LeftControl) || Raylib.IsKeyDown(KeyboardKey.RightControl);

    /// <summary>Keys go by their place, so that the hands lie alike on all keyboards; with Ctrl by the letter that is
    /// printed there.</summary>
    static void Press(KeyboardKey code)
    {
        var place = byCode[(int)code];
        var key = HasControl && XServer.LetterAt((char)code) is var letter and not Key.None ? letter : place;
        if (key == Key.None) return;
        Input.Press(key, true);
        // nobody tells when a key of another place is let go
        if (key != place || !Raylib.IsKeyDown(code)) Input.Press(key, false);
    }
}
