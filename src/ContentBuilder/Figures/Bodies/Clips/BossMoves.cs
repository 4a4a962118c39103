namespace Brightmere.ContentBuilder.Figures;

/// <summary>What a boss does besides fighting: it arrives, loses its temper,
/// and warns before its greatest blow.</summary>
public static class BossMoves
{
    /// <summary>The great blow: a slow wind-up with a warning at its start, a held breath, the blow,
    /// a long rest in which it is open.</summary>
    public static Clip Great(MeshBuilder b, Pose s, Pose gather, Pose hold, Pose strike,
        string what, float warn = 1.1f, float swing = .14f, float rest = .9f, float back = .6f)
    {
        float blow = warn + swing, end = blow + rest + back;
        (gather, hold, strike) = (b.Fit(gather), b.Fit(hold), b.Fit(strike));
        return new Clip(end).Key(0, s).Key(warn * .45f, gather, Ease.Out).Key(warn * .85f, hold)
            .Key(warn, Pose.Mix(hold, s, -.05f), Ease.Linear)
            .Key(blow, strike, Ease.In)
            .Key(blow + .08f, b.Fit(Pose.Mix(strike, hold, -.05f)), Ease.Out)
            .Key(blow + .25f, strike).Key(blow + rest, Pose.Mix(strike, s, .15f)).Key(end, s)
            .On(.05f, "warn").On(warn, "swing").On(blow - .01f, what).On(blow + .2f, "rest");
    }

    /// <summary>Shrinks together, then bursts open; the event says when to swap in the angry model.</summary>
    public static Clip Rage(MeshBuilder b, Pose s, Pose shrink, Pose burst)
    {
        shrink = b.Fit(shrink);
        return new Clip(2.1f).Key(0, s).Key(.45f, shrink, Ease.Out)
            .Key(.72f, Pose.Mix(shrink, s, -.08f)).Key(.86f, burst, Ease.In).Key(.98f, Pose.Mix(burst, shrink, -.05f),
                Ease.Out).Key(1.12f, burst).Key(1.26f, Pose.Mix(burst, shrink, -.04f)).Key(1.55f, burst)
            .Key(2.1f, s)
            .On(.84f, "angry");
    }

    /// <summary>Joins the calm and the angry body; both know the same clips.</summary>
    public static Model Tempered(Func<bool, Model> make) => make(false) with { Angry = make(true) };

    /// <summary>The turn to anger: shrinks together, then bursts open in a roar.
    /// At "angry" the game sets the body's Rage to 1.</summary>
    public static void Anger(Dictionary<string, Clip> clips, Pose stance, Pose open, Pose shut)
    {
        var clip = new Clip(2.3f).Key(0, stance).Key(.45f, shut, Ease.Out);
        for (int i = 1; i <= 4; i++)
            clip.Key(.45f + i * .09f,
                shut with { HipX = (i % 2 * 2 - 1) * .03f, HeadRoll = (i % 2 * 2 - 1) * 4 }, Ease.Linear);
        clip.Key(1.0f, open, Ease.Snap);
        for (int i = 1; i <= 8; i++)
            clip.Key(1.0f + i * .09f, open with
            {
                HipX = (i % 2 * 2 - 1) * .014f, HeadRoll = (i % 2 * 2 - 1) * 5, HeadPitch = open.HeadPitch - 4
            },
                Ease.Linear);
        clips["angry"] = clip.Key(2.3f, stance).On(.84f, "angry").On(.92f, "roar");
    }
}
