namespace Brightmere.Engine;

/// <summary>An effect that belongs to an object and goes where it goes. Switched off it is gone at once;
/// switched on again it starts anew.</summary>
public sealed class ParticleSystem : Component
{
    Recipe? recipe;
    EffectId playing;
    bool emission = true, waits;
    float size = 1;

    /// <summary>A name of the effect book: "moon slash".</summary>
    [Names("effect")]
    public string Effect { get => recipe?.Name ?? ""; set => recipe = value == "" ? null : EffectBook.All[value]; }
    public bool PlayOnEnable { get; set; } = true;
    /// <summary>Runs on real time: it goes on while the game stands still.</summary>
    public bool RealTime { get; set; }
    /// <summary>Colours the layers that have none of their own, as 0xRRGGBB.</summary>
    public uint Tint { get; set; } = 0xffffff;
    /// <summary>Seconds until it ends by itself; 0 leaves that to the effect, below 0 it goes on until it
    /// is stopped.</summary>
    public float Duration { get; set; }
    /// <summary>Wraps the figure that the object belongs to, in its size and with its tint, as a status does.</summary>
    public bool OnFigure { get; set; }
    /// <summary>How many times larger than it was made; what flies grows along.</summary>
    public float Size
    {
        get => size;
        set
        {
            if (value == size) return;
            World.Effects.Grow(playing, value / size);
            size = value;
        }
    }
    /// <summary>The far end of lightning and of lanes.</summary>
    public Node? Target { get; set; }

    /// <summary>Whether new particles come out; those that fly go on.</summary>
    public bool Emission { get => emission; set { emission = value; World.Effects.Mute(playing, !value); } }
    public bool IsStopped => !World.Effects.IsPlaying(playing);
    /// <summary>True while any of its particles is to be seen.</summary>
    public bool IsAlive => World.Effects.IsAlive(playing);
    /// <summary>The longest life of a particle: after so many seconds a stopped effect is gone.</summary>
    public float StartLifetime => recipe?.LongestLife ?? 0;
    /// <summary>Seconds from the start until nothing is left; below 0 when only a stop ends it.</summary>
    public float Length => Duration > 0 ? Duration + StartLifetime : Duration < 0 ? -1 : recipe?.Length ?? 0;

    /// <summary>Starts it anew. One that wraps a figure waits until the frame has put it on its body.</summary>
    public void Play()
    {
        Clear();
        if (OnFigure) waits = true; else Start(null);
    }

    void Start(Actor? body)
    {
        waits = false;
        if (recipe is null || !ActiveAndEnabled) return;
        playing = World.Effects.Play(recipe, Axes.Flip(Node.Position),
            Node.Right.X + Node.Forward.X < -.5f ? -1 : 1, Node.WorldScale.Y, Tint,
            Axes.Flip(Target != null ? Target.Position : Node.Position), Duration, body, realTime: RealTime);
        if (size != 1) World.Effects.Grow(playing, size);
        if (!emission) World.Effects.Mute(playing, true);
    }

    /// <summary>The figure beside or around it.</summary>
    Actor? Body()
    {
        for (var n = Node.Parent; n is not null; n = n.Parent)
            if (n.GetComponentInChildren<Figure>() is { } figure) return figure.Actor;
        return null;
    }

    /// <summary>Ends it gracefully.</summary>
    public void Stop() { waits = false; World.Effects.Stop(playing); }
    /// <summary>Leaves what still flies to itself: it outlives this object.</summary>
    public void LetGo() => playing = default;
    /// <summary>Takes all its particles away.</summary>
    public void Clear() => World.Effects.Clear(playing);
    public void Simulate(float seconds) => World.Effects.Simulate(playing, seconds);

    protected override void OnEnable() { if (PlayOnEnable) Play(); }
    protected override void OnDisable() => Clear();
    protected override void OnLateUpdate()
    {
        if (waits) Start(Body());
        World.Effects.Move(playing, Axes.Flip(Node.Position));
        if (Target != null) World.Effects.Aim(playing, Axes.Flip(Target.Position));
    }
}
