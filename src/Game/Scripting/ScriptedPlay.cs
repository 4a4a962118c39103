/*
 * Reads commands and turns them into touches, keys and waits, stepping the game itself between
 * them. Run opens the game and gives each line to Play, which finds things through NamedThings,
 * feeds Input and calls Frame, the one place where the game moves on. Waiting is therefore counted
 * in frames and never in real time. A command that can't be done throws a Fault, and an error that
 * the game logs is counted by Listen and turned into one after the command; Run catches both and
 * reports the line.
 */
using System.Globalization;
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// Plays the game from a file, one command a line, by the same fingers and keys that a player has. Frames have a fixed
/// length and come as fast as the machine can; a picture is drawn once a game second and for "shot".
/// Lines that name a thing wait until it can be reached.
/// </summary>
public sealed class ScriptedPlay
{
    /// <summary>
    /// Both are in game seconds: Patience is about 900 frames, however fast they pass.
    /// </summary>
    const float Step = 1 / 60f, Patience = 15;
    /// <summary>
    /// Shown in the faults for unknown or empty commands. It is kept by hand, so a change to the
    /// switch in Play needs one here.
    /// </summary>
    const string Commands =
        "tap NAME, maybe NAME [SECONDS], hold NAME SECONDS, drag NAME DX DY [for SECONDS], key K [SECONDS], type TEXT, "
            + "wait NAME [SECONDS], wait SECONDS, expect TEXT, choose TEXT, shot FILE, film FOLDER SECONDS, "
            + "window WIDTH HEIGHT";

    /// <summary>When each play begins, on whatever day it is played.</summary>
    public static readonly DateTime Day = new(2026, 5, 6, 12, 0, 0, DateTimeKind.Local);

    /// <summary>
    /// A failure that Run reports with its line. Other exceptions are not caught there and reach
    /// the caller of Run.
    /// </summary>
    sealed class Fault(string text) : Exception(text);

    readonly string[] lines;
    readonly string file;
    /// <summary>
    /// While filmed is below toFilm, each frame saves a picture; filmed is also the number of the
    /// next one.
    /// </summary>
    int frames, faults, filmed, toFilm;
    string film = "";
    string? firstFault;
    /// <summary>Where the last tap was.</summary>
    Vector2 tapped;

    /// <summary>Faults of the game count from here on.</summary>
    public ScriptedPlay(string file) : this(file, File.ReadAllLines(file)) { }

    /// <summary>
    /// The name serves only for messages and for the picture of a failure. An object is good for
    /// one Run, because the end of Run takes Listen off the log again.
    /// </summary>
    public ScriptedPlay(string name, string[] lines)
    {
        (file, this.lines) = (name, lines);
        Log.Written += Listen;
    }

    void Listen(LogLevel level, string text)
    {
        // Only the first error is kept for the report, cut to its first line so that the report
        // stays on one line.
        if (level == LogLevel.Error) { faults++; firstFault ??= text.Split('\n')[0]; }
    }

    /// <summary>Opens the game and plays all lines. False after the first that fails: it is named in the error stream,
    /// beside a picture of the moment.</summary>
    public bool Run(Action open)
    {
        // A fixed seed, like the fixed frame length, makes a play run alike each time.
        RandomNumber.Inst.Seed(1);
        int at = 0;
        try
        {
            open();
            Frame();
            for (; at < lines.Length; at++)
            {
                string line = lines[at].Trim();
                if (line.Length == 0 || line[0] == '#') continue;
                // Asked before a command, so a game that ends during the last one counts as
                // success, while any command left over fails.
                if (GameLoop.Quitting) throw new Fault("the game has ended before");
                Play(line);
                if (faults > 0) throw new Fault($"the game reported an error: {firstFault}");
            }
            return true;
        }
        catch (Fault fault)
        {
            string picture = Path.ChangeExtension(Path.GetFileName(file), $".{at + 1}.png");
            string where = GameWindow.IsOpen && TrySave(picture) ? $" (see {picture})" : "";
            Console.Error.WriteLine(
                $"{file}({at + 1}): {lines[Math.Min(at, lines.Length - 1)].Trim()}: {fault.Message}{where}");
            return false;
        }
        finally { Log.Written -= Listen; }
    }

    static bool TrySave(string picture)
    {
        // A picture that can't be written must not hide the fault that is being reported.
        try { GameWindow.Save(picture); return true; } catch (IOException) { return false; }
    }

    void Play(string line)
    {
        var (command, rest) = line.IndexOf(' ') is > 0 and var blank
            ? (line[..blank], line[(blank + 1)..].Trim()) : (line, "");
        if (rest.Length == 0) throw new Fault($"there is nothing after \"{command}\"; a line is one of {Commands}");
        switch (command)
        {
            case "tap": Tap(Reach(rest)); break;
            case "maybe":
                {
                    // Waits 2 seconds unless told otherwise. When the time runs out nothing is
                    // tapped and the play goes on; once the thing has appeared, Reach may still
                    // fail if no finger gets to it.
                    var (name, left) = Patiently(rest, 2);
                    for (; left > 0 && NamedThings.Find(name).Count == 0; left -= Step) Frame();
                    if (left > 0) Tap(Reach(name));
                    break;
                }
            case "hold": { var (name, n) = Numbers(rest, 1); Press(Reach(name), n[0], default); break; }
            case "drag":
                float lasting = .3f;
                // This ending is cut off first because Numbers reads the last words: "List 0 200
                // for 1.5" leaves "List 0 200" and 1.5 seconds.
                if (rest.LastIndexOf(" for ", StringComparison.Ordinal) is > 0 and var end
                    && float.TryParse(rest[(end + 5)..], CultureInfo.InvariantCulture, out lasting)) rest = rest[..end];
                var (dragged, way) = Numbers(rest, 2);
                Press(Reach(dragged), lasting, new(way[0], way[1]));
                break;
            case "key": Strike(rest); break;
            case "type": Input.Type(rest); Frame(); break;
            case "expect": Until(Patience, () => NamedThings.Reads(rest), "no text on the screen says so"); break;
            // The conditions belong to the match, so a choice that isn't on offer falls through to
            // default and fails.
            case "choose" when Showcase.Current is { Choose: { } choose } show && show.Choices.Contains(rest):
                choose(rest);
                Frame();
                break;
            // Without an open window the line is accepted and changes nothing, so the same script
            // can run unseen.
            case "window" when rest.Split(' ') is [var w, var h] && int.TryParse(w, out int width)
                && int.TryParse(h, out int height):
                if (GameWindow.IsOpen) { GameWindow.Resize(width, height); GameWindow.Draw(); }
                break;
            case "shot": Frame(); GameWindow.Save(rest); break;
            // Only sets the counters; the pictures are taken by Frame during the commands that
            // follow. "film out 2" saves 120 of them, from 0000.bmp to 0119.bmp.
            case "film":
                {
                    var (folder, n) = Numbers(rest, 1);
                    (film, filmed, toFilm) = (folder, 0, (int)MathF.Round(n[0] / Step));
                    break;
                }
            // Must stand before the other "wait", which would take the number for a name.
            case "wait" when float.TryParse(rest, CultureInfo.InvariantCulture, out float seconds):
                Pass(seconds);
                break;
            case "wait":
                var (thing, patience) = Patiently(rest, Patience);
                // Being there is enough here, even behind something else; tap, hold and drag also
                // need it within reach.
                Until(patience, () => NamedThings.Find(thing).Count > 0,
                    $"it didn't appear within {patience:0.#} seconds");
                break;
            default: throw new Fault($"there is no command \"{command}\"; a line is one of {Commands}");
        }
    }

    /// <summary>A name and perhaps how many seconds to wait for it.</summary>
    static (string Name, float Seconds) Patiently(string text, float otherwise) =>
        text.LastIndexOf(' ') is > 0 and var cut
            && float.TryParse(text[cut..], CultureInfo.InvariantCulture, out float seconds)
            ? (text[..cut].Trim(), seconds) : (text, otherwise);

    /// <summary>
    /// Counts from the end, so names may have blanks: "UIItem.OnClick in list 0 200" with a count
    /// of 2 gives that name up to "list", then 0 and 200. At least one word must be left for the
    /// name.
    /// </summary>
    static (string Name, float[] Numbers) Numbers(string text, int count)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[count];
        for (int i = 0; i < count; i++)
            if (words.Length <= count
                || !float.TryParse(words[^(count - i)], CultureInfo.InvariantCulture, out numbers[i]))
                throw new Fault($"it needs a name and {count} number{(count > 1 ? "s" : "")}");
        return (string.Join(' ', words[..^count]), numbers);
    }

    void Frame()
    {
        // The game is stepped every frame but drawn only at each 60th, beginning with the first,
        // which is what lets a play outrun real time.
        if (GameWindow.IsOpen) { if (frames % 60 == 0) GameWindow.Draw(); GameWindow.FollowSize(); }
        frames++;
        GameLoop.Step(Step);
        if (filmed < toFilm) GameWindow.Save(Path.Combine(film, $"{filmed++:0000}.bmp"));
    }

    void Pass(float seconds)
    {
        // Even 0 seconds pass one frame. It stops quietly when the game quits; Run notices that at
        // the next command.
        for (int left = Math.Max(1, (int)MathF.Round(seconds / Step)); left > 0 && !GameLoop.Quitting; left--) Frame();
    }

    void Until(float seconds, Func<bool> done, string otherwise)
    {
        // The condition is asked before the first frame, so what is already true costs no time.
        for (int left = (int)(seconds / Step); !done(); left--)
        {
            if (left <= 0 || GameLoop.Quitting) throw new Fault(otherwise);
            Frame();
        }
    }

    /// <summary>Waits until a finger can reach the thing and it stands still.</summary>
    Vector2 Reach(string name)
    {
        Vector2? before = null;
        bool there = false;
        for (int left = (int)(Patience / Step); left > 0 && !GameLoop.Quitting; left--)
        {
            var nodes = NamedThings.Find(name);
            there |= nodes.Count > 0;
            var now = NamedThings.Reach(nodes);
            // Two looks in a row, one frame apart, must give the same pixel; a window that is
            // still sliding in would be missed by the touch. Null never counts as standing still.
            if (now is { } pixel && now == before) return pixel;
            before = now;
            Frame();
        }
        // The two texts tell a wrong name from a thing that was seen but stayed covered, off the
        // screen or in motion.
        throw new Fault(there ? "it is there, but no finger can reach it" : "there is no such thing");
    }

    /// <summary>Each tap is meant: none follows so soon upon another that it could be a double click, and what was
    /// asked has been read.</summary>
    void Tap(Vector2 at)
    {
        while (Touching.IsUnread) Frame();
        if (Vector2.Distance(at, tapped) < Touching.DoubleClickReach) Pass(Touching.DoubleClickSeconds);
        tapped = at;
        Press(at, .05f, default);
    }

    void Press(Vector2 at, float seconds, Vector2 units)
    {
        // The finger is down for one frame more than there are steps, at both ends of the way too:
        // a tap of .05 seconds has 3 steps and 4 frames.
        int steps = Math.Max(2, (int)MathF.Round(seconds / Step));
        // Scripts give the way in interface units, so a drag covers the same part of the layout at
        // any window size.
        var way = units * Engine.Canvas.ScreenFor(Screen.Width, Screen.Height).PixelsPerUnit;
        for (int i = 0; i <= steps; i++) { Input.Point(0, at + way * i / steps, down: true); Frame(); }
        // The finger lifts where the way ends, and the frames after it let the game answer before
        // the next command looks.
        Input.Point(0, at + way, down: false);
        Frame();
        Frame();
    }

    void Strike(string text)
    {
        var (name, seconds) = text.Split(' ') is [var k, var n]
            && float.TryParse(n, CultureInfo.InvariantCulture, out float held) ? (k, held) : (text, 0);
        // TryParse also takes bare numbers, so IsDefined has to turn away those that stand for no
        // key.
        if (!Enum.TryParse(name, ignoreCase: true, out Key key) || !Enum.IsDefined(key))
            throw new Fault($"there is no such key; there are {string.Join(", ", Enum.GetNames<Key>().Skip(1))}");
        while (Touching.IsUnread) Frame();
        Input.Press(key, true);
        // Passes at least one frame even without a time, so the game sees the key down before it
        // comes up.
        Pass(seconds);
        Input.Press(key, false);
        Frame();
    }
}
