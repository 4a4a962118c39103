using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>A button that shows a choice and opens the list of all.</summary>
public class DropDown : Button
{
    const int DepthAbove = 30;

    readonly List<(string Text, object? Data)> items = [];
    Node? list;
    int index = -1;
    bool telling;

    /// <summary>A line of the open list.</summary>
    public float RowHeight { get; set; } = 44;
    /// <summary>The style of the button that each line is.</summary>
    public string RowStyle { get; set; } = "row";

    /// <summary>Raised with the chosen text, also when code chooses.</summary>
    public Callbacks Changed { get; } = new();
    /// <summary>The list whose change is being told of; null at any other time.</summary>
    public static DropDown? Current { get; private set; }

    public int Count => items.Count;
    public bool IsOpen => list != null && list.ActiveSelf;

    public void Clear() { items.Clear(); index = -1; Close(); Text = ""; }
    public void AddItem(string text, object? data = null) { items.Add((text, data)); if (IsOpen) { Close(); Open(); } }

    /// <summary>The position of the choice; -1 for none. A position without an entry chooses none.</summary>
    public int Index
    {
        get => index;
        set
        {
            value = value >= 0 && value < items.Count ? value : -1;
            if (index == value) return;
            index = value;
            Text = Value;
            if (telling || Node is not { Built: true }) return;
            telling = true;
            Current = this;
            try { Changed.Invoke(Value); } finally { telling = false; Current = null; }
        }
    }

    /// <summary>The chosen text; setting one that isn't in the list chooses none.</summary>
    public string Value
    {
        get => index >= 0 ? items[index].Text : "";
        set => Index = items.FindIndex(i => i.Text == value);
    }
    /// <summary>What was given with the chosen entry.</summary>
    public object? Data => index >= 0 ? items[index].Data : null;

    protected override void OnClick()
    {
        if (!Interactive) return;
        base.OnClick();
        if (IsOpen) Close(); else Open();
    }

    public void Open()
    {
        if (items.Count == 0 || Node.GetComponentInParent<UIRoot>() is not { } root
            || Node.GetComponentInParent<Panel>() is not { } own)
            return;
        Close();
        var (corner, size) = Box;
        float height = items.Count * RowHeight + 12;
        var foot = root.Node.ToLocal(Node.ToWorld(new(corner.X + size.X / 2, corner.Y, 0)));
        // upwards when there is no room below
        bool up = foot.Y - height < -root.Height / 2 && foot.Y + size.Y + height < root.Height / 2;
        list = new Node("List", root.Node) { Layer = Node.Layer };
        list.LocalPosition = new(foot.X, up ? foot.Y + size.Y + height / 2 + 4 : foot.Y - height / 2 - 4, 0);
        list.AddComponent<Panel>().Depth = own.Depth + DepthAbove;
        // a touch anywhere else closes the list
        var away = new Node("Away", list).AddComponent<Button>();
        away.Node.Position = root.Node.Position;
        away.Width = root.Width;
        away.Height = root.Height;
        (away.Sound, away.Depth) = ("", -1);
        away.Clicked.Add(Close);
        var ground = new Node("Ground", list).AddComponent<Sprite>();
        (ground.Art, ground.Width, ground.Height) = ("panel_card", size.X, height);
        ground.Node.AddComponent<TouchArea>();
        for (int i = 0; i < items.Count; i++)
        {
            int chosen = i;
            var row = new Node(items[i].Text, list).AddComponent<Button>();
            Styles.Apply(row, RowStyle);
            (row.Width, row.Height, row.Depth) = (size.X - 12, RowHeight - 2, 1);
            row.Node.LocalPosition = new(0, height / 2 - 6 - (i + .5f) * RowHeight, 0);
            row.Text = items[i].Text;
            if (i == index && row.Caption != null) row.Caption.Color = new(1, .91f, .65f);
            row.Clicked.Add(() => { Close(); Index = chosen; });
        }
        TweenAlpha.Begin(list, .12f, 1).From = 0;
    }

    public void Close()
    {
        if (list == null) return;
        list.SetActive(false);
        Destroy(list);
        list = null;
    }
    protected override void OnDisable() { base.OnDisable(); Close(); }
}
