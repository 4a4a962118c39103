using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>The nine points of a box by which it is placed.</summary>
public enum Pivot { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

public static class Pivots
{
    /// <summary>From (0, 0) at the lower left to (1, 1) at the upper right.</summary>
    public static Vector2 Share(this Pivot pivot) => new((int)pivot % 3 / 2f, 1 - (int)pivot / 3 / 2f);
}

/// <summary>Base of panels and widgets: something on the screen whose opacity also holds for all below it.</summary>
public abstract class Element : Component, IFades
{
    float alpha = 1;
    internal Element? Outer;
    internal float SeenAlpha = -1;
    internal int SeenPose;
    /// <summary>Its looks changed since it was last drawn.</summary>
    internal bool Stale = true;

    /// <summary>The panel that draws this element; for a panel the one around it.</summary>
    public Panel? Panel { get; internal set; }

    public float Alpha { get => alpha; set { if (alpha != value) { alpha = value; Stale = true; } } }

    /// <summary>The element's opacity and those of all around it, multiplied.</summary>
    public float FinalAlpha
    {
        get
        {
            float all = alpha;
            if (this is Widget) all *= Passed(Node, panelOnly: true);
            for (var n = Node.Parent; n != null; n = n.Parent) all *= Passed(n, panelOnly: false);
            return all;
        }
    }

    /// <summary>What an object passes on to its children: the opacity of its panel and of its first widget.</summary>
    static float Passed(Node node, bool panelOnly)
    {
        float all = 1;
        bool widget = panelOnly;
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is Element { Enabled: true } e && (e is Panel || !widget))
            {
                all *= e.alpha;
                widget |= e is Widget;
            }
        return all;
    }
}
