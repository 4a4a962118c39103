namespace Brightmere.ContentBuilder.Figures;

/// <summary>What all body plans share in motion: steps, loops made from a function, and the rhythm of a blow.</summary>
public static class Gait
{
    /// <summary>A loop whose pose is a function of its phase, 0 to 1.</summary>
    public static Clip Loop(float length, int keys, Func<float, Pose> pose)
    {
        var clip = new Clip(length, true);
        for (int i = 0; i < keys; i++) clip.Key(length * i / keys, pose(i / (float)keys));
        return clip;
    }

    /// <summary>A foot's way: on the ground it moves back evenly, so it doesn't slide, then swings forward.
    /// The body must travel 2 * stride * leg length in the share of the loop spent on the ground.</summary>
    public static (float y, float z, float pitch) Foot(float phase, float stride, float lift,
        float ground = .58f, float toes = 40)
    {
        phase -= MathF.Floor(phase);
        if (phase < ground) return (0, stride * (1 - 2 * phase / ground), 0);
        float s = (phase - ground) / (1 - ground);
        return (lift * MathF.Sin(MathF.PI * s), -stride * MathF.Cos(MathF.PI * s),
            toes * (1 - 1.5f * s) * MathF.Sin(MathF.PI * MathF.Min(s + .15f, 1)));
    }

    public static float Wave(float phase, float size = 1) => MathF.Sin(phase * MathF.Tau) * size;

    /// <summary>Wind up, hold the breath, strike within a few frames, let the weight sink in, come back.
    /// The event marks the blow.</summary>
    public static Clip Blow(Pose stance, Pose windUp, Pose strike, string what = "hit",
        float up = .32f, float hold = .12f, float fall = .09f, float stay = .18f, float back = .34f)
    {
        float held = up + hold, hit = held + fall, rest = hit + stay;
        return new Clip(rest + back).Key(0, stance).Key(up, windUp, Ease.Out)
            .Key(held, Pose.Mix(stance, windUp, 1.08f), Ease.Linear)
            .Key(hit, strike, Ease.In)
            .Key(hit + .06f, Pose.Mix(stance, strike, 1.07f), Ease.Out)
            .Key(rest, Pose.Mix(strike, stance, .08f)).Key(rest + back, stance)
            .On(held, "swing").On(hit, what).On(rest, "rest");
    }

    /// <summary>A boss's great attack: gathers, trembling, for at least as long as the warning says;
    /// then everything comes at once.</summary>
    public static Clip Great(Pose stance, Pose gather, Pose strike, string what, float warn = 1.0f, float fall = .14f,
        float stay = .7f, float back = .7f)
    {
        const float up = .4f;
        float held = up + warn, hit = held + fall, rest = hit + stay;
        var clip = new Clip(rest + back).Key(0, stance).Key(up, gather, Ease.Out);
        const int shakes = 10;
        for (int i = 1; i <= shakes; i++)
        {
            var p = Pose.Mix(stance, gather, 1 + .10f * i / shakes);
            float side = i % 2 == 0 ? 1 : -1, size = i / (float)shakes;
            clip.Key(up + warn * i / shakes, p with { HipX = p.HipX + side * .022f * size,
                SpineRoll = p.SpineRoll + side * 1.6f * size, HeadRoll = p.HeadRoll - side * 2.5f * size },
                Ease.Linear);
        }
        return clip.Key(hit, strike, Ease.In)
            .Key(hit + .08f, Pose.Mix(stance, strike, 1.06f), Ease.Out)
            .Key(rest, Pose.Mix(strike, stance, .06f)).Key(rest + back, stance)
            .On(.05f, "warn").On(held, "swing").On(hit, what).On(rest, "rest");
    }
}
