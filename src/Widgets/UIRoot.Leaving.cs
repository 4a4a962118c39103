using Brightmere.Engine;

namespace Brightmere.Widgets;

// Panels that were hidden and still fade away, drawn as they were last. They hear no touches.
public sealed partial class UIRoot
{
    readonly record struct Leaving(Panel Panel, int Depth, double Start, float Seconds);
    readonly List<Leaving> leaving = [];
    readonly List<Panel> shownBefore = [];

    /// <summary>Compares the panels of now with those of before.</summary>
    void FindLeaving()
    {
        if (leaving.Count > 0) leaving.RemoveAll(static gone => gone.Panel.IsShown);
        foreach (var panel in shownBefore)
            if (!panel.IsShown && panel.SeenAlpha > 0 && panel.InOrder.Count > 0
                && FadeOf(panel) is > 0 and var seconds)
                leaving.Add(new(panel, panel.Depth, Clock.RealTime, seconds));
        shownBefore.Clear();
    }

    /// <summary>A panel inside another one goes as that does.</summary>
    static float FadeOf(Panel panel) =>
        panel.FadeOut > 0 ? panel.FadeOut : panel.Panel != null ? FadeOf(panel.Panel) : 0;

    /// <summary>Draws those that lay behind a depth, from a place in their list on; gives the next place.</summary>
    int DrawLeaving(Canvas canvas, int from, int below)
    {
        for (; from < leaving.Count && leaving[from].Depth < below; from++)
        {
            var gone = leaving[from];
            float share = (float)(Clock.RealTime - gone.Start) / gone.Seconds;
            if (share < 1) canvas.Repeat(gone.Panel.Recording, 1 - share);
        }
        return from;
    }
}
