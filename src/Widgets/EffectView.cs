using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Widgets;

/// <summary>An effect among widgets: it lies at its own depth like any picture, and runs on real time.
/// Its middle is the middle of the box.</summary>
public sealed class EffectView : Picture
{
    /// <summary>A graphics card draws it larger than it is shown, which smooths its edges.</summary>
    static int Fine => Gpu.IsSlow ? 1 : 2;
    static readonly EffectPlayer effects = new();
    static readonly List<EffectView> all = [];
    static int groups;

    readonly int group = ++groups;
    RenderTexture? drawn;
    Image? picture;
    Recipe? recipe;
    EffectId playing;
    Action? ended;

    static EffectView()
    {
        GameLoop.FrameEnded += () => effects.Update(Clock.SmoothDelta, Clock.SmoothDelta);
        GameLoop.Resetting += effects.Clear;
        GameWindow.DrawingScene += () => { foreach (var view in all) view.Paint(); };
    }

    /// <summary>A name of the effect book: "level up".</summary>
    [Names("effect")]
    public string Effect { get => recipe?.Name ?? ""; set => recipe = value == "" ? null : EffectBook.All[value]; }
    public bool PlayOnEnable { get; set; } = true;
    /// <summary>How many screen units a unit of the world takes: a hero is about 1.6 tall.</summary>
    public float Unit { get; set; } = 100;
    public uint Tint { get; set; } = 0xffffff;
    /// <summary>Seconds until it ends by itself; 0 leaves that to the effect.</summary>
    public float Duration { get; set; }
    /// <summary>Seconds from the start until nothing is left; 0 when only a stop ends it.</summary>
    public float Length =>
        recipe is null ? 0 : Duration > 0 ? Duration + recipe.LongestLife : MathF.Max(recipe.Length, 0);
    public bool IsPlaying => effects.IsAlive(playing);

    /// <summary>Starts it anew and gives its length in seconds. The callback comes when nothing of it is left
    /// to be seen.</summary>
    public float Play(Action? finished = null)
    {
        effects.Clear(playing);
        ended = finished;
        if (recipe is null) { Finish(); return 0; }
        playing = effects.Play(recipe, default, tint: Tint, time: Duration, group: group, realTime: true);
        return Length;
    }

    public void Stop() => effects.Stop(playing);

    void Finish() { var call = ended; ended = null; call?.Invoke(); }

    protected override void OnEnable() { base.OnEnable(); all.Add(this); if (PlayOnEnable) Play(); }
    protected override void OnDisable()
    {
        base.OnDisable(); all.Remove(this); effects.Clear(playing);
        Image = null; drawn?.Release(); drawn = null;
    }
    protected override void OnUpdate() { if (ended != null && !IsPlaying) Finish(); }

    void Paint()
    {
        if (!IsPlaying) { Image = null; return; }
        int width = (int)Width * Fine, height = (int)Height * Fine;
        if (drawn == null || drawn.Width != width || drawn.Height != height)
        {
            drawn?.Release();
            drawn = new(width, height);
            picture = drawn.Image;
        }
        effects.Draw(group, drawn, new Vector2(width, height) / 2, Unit * Fine);
        Image = picture;
    }
}
