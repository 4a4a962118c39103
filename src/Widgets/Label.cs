using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>
/// Words. Without a width the label is as wide as its text; with one it breaks lines, and with a height too it makes
/// the letters smaller until all fits. [RRGGBB] and [RRGGBBAA] colour what follows, [-] ends that,
/// [u] and [/u] underline.
/// </summary>
public class Label : Widget, ITranslated
{
    readonly List<char> letters = [];
    /// <summary>The same once somebody has asked for it.</summary>
    string? text;
    int textId;
    float width, height;
    TextStyle style = new(17);
    TextLayout? layout;
    bool laidOut;
    TextAlign? align;
    int maxLines;
    bool codes = true, wrap = true, shrink = true, fromTable;

    public string Text
    {
        get => text ??= Letters.ToString();
        set { fromTable = false; Say(value, value); }
    }

    /// <summary>Shows what changes often, such as a number, without making a string of it.</summary>
    public void SetText(ref DefaultInterpolatedStringHandler next)
    {
        fromTable = false;
        Say(next.Text, null);
        next.Clear();
    }

    /// <summary>The number of a text in the game's table; 0 for none.</summary>
    [Names("text")]
    public int TextId { get => textId; set { (textId, fromTable) = (value, value != 0); FindText(); } }

    /// <summary>0 for as wide as the text; reading gives the real width.</summary>
    public override float Width
    {
        get => width > 0 ? width : Layout.Width;
        set { if (width != value) { width = MathF.Max(0, value); Remake(); } }
    }
    /// <summary>0 for as high as the text; reading gives the real height.</summary>
    public override float Height
    {
        get => height > 0 ? height : Layout.Height;
        set { if (height != value) { height = MathF.Max(0, value); Remake(); } }
    }

    public float FontSize { get => style.Size; set => SetStyle(style with { Size = value }); }
    public bool Bold { get => style.Bold; set => SetStyle(style with { Bold = value }); }
    public bool Italic { get => style.Italic; set => SetStyle(style with { Italic = value }); }
    /// <summary>Extra weight as a share of the size.</summary>
    public float Heavy { get => style.Heavy; set => SetStyle(style with { Heavy = value }); }
    /// <summary>The letters' width; 0.9 is narrow.</summary>
    public float Wide { get => style.Wide; set => SetStyle(style with { Wide = value }); }
    public float LineSpacing { get => style.LineSpacing; set => SetStyle(style with { LineSpacing = value }); }
    /// <summary>The colours of the gradient from the top of the letters to their foot;
    /// the label's colour tints both.</summary>
    public Color Top { get => style.Top; set => SetColours(style with { Top = value }); }
    public Color Bottom { get => style.Bottom; set => SetColours(style with { Bottom = value }); }
    public float Outline { get => style.Outline; set => SetColours(style with { Outline = value }); }
    public Color OutlineColor { get => style.OutlineColor; set => SetColours(style with { OutlineColor = value }); }
    public Vector2 Shadow { get => style.Shadow; set => SetColours(style with { Shadow = value }); }
    public Color ShadowColor { get => style.ShadowColor; set => SetColours(style with { ShadowColor = value }); }

    /// <summary>Follows the pivot unless it is set.</summary>
    public TextAlign Align { get => align ?? (TextAlign)((int)Pivot % 3); set { align = value; Remake(); } }
    /// <summary>Later lines are hidden; 0 for any number.</summary>
    public int MaxLines { get => maxLines; set { maxLines = value; Remake(); } }
    /// <summary>False shows colour codes as they are written.</summary>
    public bool Codes { get => codes; set { codes = value; Remake(); } }
    /// <summary>Breaks lines at the width.</summary>
    public bool Wrap { get => wrap; set { wrap = value; Remake(); } }
    /// <summary>Makes the letters smaller when the text is too large for the box.</summary>
    public bool Shrink { get => shrink; set { shrink = value; Remake(); } }

    /// <summary>The size that the text takes, known at once after it was set.</summary>
    public Vector2 PrintedSize => new(Layout.Width, Layout.Height);
    public int LineCount => Layout.LineCount;

    /// <summary>The text as it stands in the box, until it changes.</summary>
    public TextLayout Layout
    {
        get
        {
            layout ??= new();
            if (!laidOut)
                layout.Take(Letters, style,
                    new(width, height, maxLines, wrap, shrink && width > 0 && (height > 0 || !wrap), Align), codes);
            laidOut = true;
            return layout;
        }
    }

    void SetStyle(TextStyle next) { style = next; Remake(); }
    void SetColours(TextStyle next) { style = next; Stale = true; }
    void Remake() { laidOut = false; Stale = true; }
    protected override void OnReshaped() => Remake();

    void ITranslated.FindText() => FindText();
    void FindText() { if (fromTable && Texts.Find(textId) is { } found) Say(found, found); }
    ReadOnlySpan<char> Letters => CollectionsMarshal.AsSpan(letters);
    void Say(ReadOnlySpan<char> next, string? whole)
    {
        if (next.SequenceEqual(Letters)) return;
        letters.Clear();
        letters.AddRange(next);
        text = whole;
        Remake();
    }

    /// <summary>The character of the text, codes counted, that is nearest to a point of the world;
    /// -1 for an empty text.</summary>
    public int CharacterAt(Vector3 worldPoint)
    {
        var local = Node.ToLocal(worldPoint);
        var (corner, size) = Box;
        return Layout.CharacterAt(new(local.X - corner.X - Slack(size).X, corner.Y + size.Y - local.Y - Slack(size).Y));
    }

    /// <summary>How far the text stands from the upper left of a box that is higher than it.</summary>
    Vector2 Slack(Vector2 size) => new(0, height > 0 ? (size.Y - Layout.Height) * (1 - Pivot.Share().Y) : 0);

    protected internal override void Draw(Canvas canvas, in Rect box, in Color color)
    {
        var slack = Slack(new(box.Width, box.Height));
        canvas.Draw(Layout, box.X + slack.X, box.Y + slack.Y, color, style);
    }
}
