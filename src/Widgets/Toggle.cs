using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>A switch. It flips before its tap is told of. Toggles of one group in a panel form a choice:
/// exactly one is on.</summary>
public class Toggle : Button
{
    static readonly List<Toggle> active = [];
    static readonly object yes = true, no = false;

    bool value, changing;
    string onArt = "";

    /// <summary>Shown in place of the toggle's art while it is on.</summary>
    [Names("sprite")] public string OnArt { get => onArt; set { onArt = value; Stale = true; } }
    /// <summary>Shown only while the toggle is on, such as a tick.</summary>
    public Node? Mark { get; set; }
    /// <summary>Toggles with the same name in a panel switch each other off.</summary>
    public string Group { get; set; } = "";

    /// <summary>Raised with the new state, also when code sets it.</summary>
    public Callbacks Changed { get; } = new();
    /// <summary>The toggle whose change is being told of.</summary>
    public static Toggle? Current { get; private set; }

    public bool Value { get => value; set => Set(value, tell: true); }

    /// <summary>Sets the state without telling anyone.</summary>
    public void SetQuietly(bool next) => Set(next, tell: false);

    void Set(bool next, bool tell)
    {
        if (value == next) return;
        value = next;
        Stale = true;
        ShowMark();
        if (next && Group.Length > 0 && Node is not null)
        {
            var panel = Node.GetComponentInParent<Panel>();
            for (int i = active.Count - 1; i >= 0; i--)
                if (i < active.Count && active[i] is var other && other != this && other.value && other.Group == Group
                    && other.Node.GetComponentInParent<Panel>() == panel) other.Set(false, tell);
        }
        if (!tell || changing || Node is not { Built: true }) return;
        // a handler may set the state back; that ends here
        changing = true;
        var before = Current;
        Current = this;
        try { Changed.Invoke(next ? yes : no); }
        finally { changing = false; Current = before; }
    }

    void ShowMark() { if (Mark != null) Mark.SetActive(value); }

    protected override void OnCreate() { base.OnCreate(); ShowMark(); }
    protected override void OnEnable() => active.Add(this);
    protected override void OnDisable() { active.Remove(this); base.OnDisable(); }

    protected override void OnClick()
    {
        if (!Interactive) return;
        if (!value || Group.Length == 0) Value = !value;
        base.OnClick();
    }

    protected internal override void Draw(Canvas canvas, in Rect box, in Color color)
    {
        if (value && onArt.Length > 0 && Find(onArt) is { } sprite)
            Paint(canvas, sprite, box, Interactive ? color : color * DisabledColor);
        else base.Draw(canvas, box, color);
    }
}
