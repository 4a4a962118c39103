using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>
/// The frame of a popup with its title and, when something is bound to it, the button that closes it.
/// Touches beside its controls end at it.
/// </summary>
public class Window : Sprite
{
    const float LeastHeader = 260, HeaderRoom = 90;

    string title = "";
    int titleId;
    Sprite? header;
    Label? words;
    bool ready;

    public Window() => Art = "panel_window";

    /// <summary>What the closing button does; without anything bound there is none.</summary>
    public Callbacks Closed { get; } = new();
    public string Title { get => title; set { (title, titleId) = (value, 0); ShowTitle(); } }
    [Names("text")] public int TitleId { get => titleId; set { titleId = value; ShowTitle(); } }

    protected override void OnCreate()
    {
        ready = true;
        Node.GetOrAddComponent<TouchArea>();
        ShowTitle();
        if (Closed.Count == 0) return;
        var close = AtEdge<Button>("Close", Pivot.TopRight, new(-8, -12, 0), 2);
        Styles.Apply(close, "close");
        close.Clicked.Add(() => Closed.Invoke());
    }

    T AtEdge<T>(string name, Pivot side, Vector3 offset, int depthAbove) where T : Widget, new()
    {
        var node = new Node(name, Node) { LocalPosition = offset };
        var anchor = node.AddComponent<Anchor>();
        (anchor.Inside, anchor.Side) = (true, side);
        var widget = node.AddComponent<T>();
        widget.Depth = Depth + depthAbove;
        return widget;
    }

    void ShowTitle()
    {
        if (!ready) return;
        if (header == null || words == null)
        {
            header = AtEdge<Sprite>("Header", Pivot.Top, default, 1);
            Styles.Apply(header, "header");
            words = new Node("Title", header.Node) { LocalPosition = new(0, 1, 0) }.AddComponent<Label>();
            Styles.Apply(words, "title");
            words.Depth = Depth + 2;
        }
        words.Text = title;
        words.TextId = titleId;
        header.Node.SetActive(words.Text.Length > 0);
        header.Width = MathF.Max(LeastHeader, words.Width + HeaderRoom);
    }
}
