using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A button with a red dot for news.</summary>
public class ExUIBadgeButton : Button
{
    const int Yes = 100, Most = 99;

    /// <summary>The dot and the label inside it.</summary>
    public Node? GrpBadge;
    public Label? LabelNew;
    /// <summary>The caption, for buttons that bring their own.</summary>
    public Label? ButtonText;
    int _count;

    public string Str
    {
        get => ButtonText != null ? ButtonText.Text : "";
        set { if (ButtonText != null) ButtonText.Text = value; }
    }

    protected override void OnStart() => CheckBadge();

    /// <summary>Brings the dot in line with what was told last.</summary>
    public void CheckBadge() { if (GrpBadge != null) ShowBadegeNew(_count > 0); }

    public void ShowBadegeNew(bool isShow) => Show(isShow ? Yes : 0);
    public void SetBadgeCount(int count) => Show(Math.Min(count, Most));
    public bool IsShowBadge() => _count > 0;

    void Show(int count)
    {
        if (GrpBadge == null || LabelNew == null) return;
        _count = count;
        if (count > 0) LabelNew.Text = "N";
        GrpBadge.SetActive(count > 0);
    }
}
