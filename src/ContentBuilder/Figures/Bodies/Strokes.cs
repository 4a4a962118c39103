using System.Numerics;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>
/// Lets a blow land when the weapon is there. A clip says about when it hits; the moment itself is the nearest one at
/// which the weapon's tip is as far forward as the stroke takes it.
/// </summary>
static class Strokes
{
    const string Hit = "hit", Begins = "swing", Chains = "chain";
    /// <summary>How far a blow may move, and how close together two of them may come.</summary>
    const float Before = .13f, After = .07f, Apart = .055f;
    /// <summary>
    /// The tip is there when it has so much of its way. A stroke that brings it less far than this part of the weapon's
    /// length goes elsewhere.
    /// </summary>
    const float There = .92f, Forward = .6f;

    /// <param name="weapon">Where the weapon is held and how it is turned, in even steps through the clip.</param>
    public static Clip Aim(Model model, Clip clip, IEnumerable<(Vector3 At, Quaternion Turn)> weapon)
    {
        if (model.Reach <= 0 || model.Trail == 0 || !clip.Events.Any(call => call.name == Hit)) return clip;
        var blade = Vector3.UnitY * model.Reach;
        float[] tips = [.. weapon.Select(held => held.At.Z + Vector3.Transform(blade, held.Turn).Z)];
        float step = clip.Length / (tips.Length - 1);
        // the picture of a blow may come a frame after it
        int frame = (int)MathF.Ceiling(1 / 60f / step);
        tips = [.. tips.Select((tip, i) => MathF.Min(tip, tips[Math.Min(i + frame, tips.Length - 1)]))];
        float ends = Moments(Chains).Select(at => at - step).DefaultIfEmpty(clip.Length).Min();
        float[] blows = [.. Casting.Blows(clip)];
        float last = Moments(Begins).Where(at => at < blows[0]).DefaultIfEmpty(0).Max() - Apart;
        for (int i = 0; i < blows.Length; i++)
        {
            float said = blows[i], from = MathF.Max(said - Before, last + Apart), to = MathF.Min(said + After, ends);
            if (i + 1 < blows.Length) to = MathF.Min(to, MathF.Min((said + blows[i + 1]) / 2, blows[i + 1] - Apart));
            int[] calls = [.. Enumerable.Range(0, clip.Events.Count)
                .Where(call => MathF.Abs(clip.Events[call].at - said) <= Casting.Together)];
            last = said;
            if (!calls.Any(call => clip.Events[call].name == Hit)) continue;
            last = Nearest(tips, step, said, (int)MathF.Ceiling(from / step), (int)(to / step), model.Reach * Forward);
            foreach (int call in calls) clip.Shift(call, last);
        }
        return clip;

        IEnumerable<float> Moments(string word) => clip.Events.Where(call => call.name == word).Select(call => call.at);
    }

    static float Nearest(float[] tips, float step, float said, int from, int to, float least)
    {
        if (to <= from) return said;
        float furthest = tips[from..(to + 1)].Max();
        return furthest < least ? said
            : Enumerable.Range(from, to - from + 1).Where(i => tips[i] >= furthest * There).Select(i => i * step)
                .MinBy(at => MathF.Abs(at - said));
    }
}
