using System.Numerics;

namespace Brightmere.Engine;

/// <summary>Shows a figure at its object: a monster, or a hero with all that it wears.
/// Its clips play in the Animation of this object or of the nearest one above.</summary>
public sealed class Figure : Visual
{
    /// <summary>Degrees by which one who looks along the stage turns to the viewer, so that its face is seen.</summary>
    const float Turned = 18;

    /// <summary>The "_DissolvePower" at which nothing is burnt yet.</summary>
    const float WholeAt = .65f;

    string model = "";
    FigureModel? shape;
    int look = -1;
    readonly List<BoneAnchor> anchors = [];
    static readonly int preview = Layers.Number("MANNEQUIN");

    /// <summary>"Monsters/Bone Hound" or "Heroes/Reaper-Night-Fox-5"; "" shows nothing.</summary>
    [Names("figure")]
    public string Model
    {
        get => model;
        set { if (model == value) return; model = value; Shape = value == "" ? null : Figures.Load(value); }
    }

    /// <summary>The loaded figure. Clips go on when another one takes its place.</summary>
    public FigureModel? Shape { get => shape; set { shape = value; Wear(); } }
    /// <summary>In battles figures show their faces, and heroes their weapons, to whichever side they look.</summary>
    public bool Sided { get; set; }
    /// <summary>Covers what stands up to so far before it.</summary>
    public float Ahead { get; set; }
    public Animation? Animation { get; private set; }
    /// <summary>What is drawn; effects follow it.</summary>
    public Actor? Actor { get; private set; }
    /// <summary>0 hides the shadow, 1 is its full strength.</summary>
    public float Shadow { get; set; } = 1;

    protected override Material MakeMaterial() =>
        new(("_Color", Vector4.One), ("_SColor", Vector4.One), ("_DissolvePower", Vector4.One),
            ("_DissolveEmissionColor", new(1, .6f, .2f, 1)), ("_DissolveEmissionThickness", default),
            ("_TrembleVec", default), ("_Alpha", Vector4.One));

    protected override void OnCreate() { if (Actor is null) Wear(); }
    protected override void OnEnable() => World.Figures.Add(this);
    protected override void OnDisable()
    {
        World.Figures.Remove(this);
        if (Actor is { } actor) { World.Effects.StopOn(actor); World.Effects.Trails.Stop(actor); }
    }

    protected override void OnDestroy() { if (Animation is { } animation) animation.Happened -= Tell; }

    void Wear()
    {
        if (Animation is { } old) old.Happened -= Tell;
        Actor = null;
        if (shape is null || Node is null) return;
        Animation = Node.GetComponentInParent<Animation>() ?? Node.AddComponent<Animation>();
        Animation.Happened += Tell;
        Actor = new(shape, Animation.States);
        ClipEffects.Bind(Actor, World.Effects);
        if (!Animation.IsPlaying) Animation.Play("idle");
        Pose(0);
    }

    /// <summary>Dust, trails and anger are for the world's figures; previews keep still.</summary>
    void Tell(string what) { if (Node.Layer != preview) Actor?.Happened?.Invoke(what); }

    protected override void OnLateUpdate() => Pose(Animation is { RealTime: true } ? Clock.SmoothDelta : Clock.Delta);

    /// <summary>Takes the pose of this moment and puts it where the object is.</summary>
    public void Pose(float seconds)
    {
        if (Actor is not { } actor) return;
        actor.Ahead = Ahead;
        var forward = Axes.Flip(Node.Forward);
        bool mirrored = Sided && actor.Model.Handed && forward.X < 0;
        var place = Axes.Figure(Node.World, mirrored);
        if (Sided) // turn about the place where it stands
        {
            var at = place.Translation;
            place = place * Matrix4x4.CreateTranslation(-at)
                * Matrix4x4.CreateRotationY(-Turned * forward.X * MathF.PI / 180)
                * Matrix4x4.CreateTranslation(at);
        }
        var tremble = Material.GetVector("_TrembleVec");
        place.Translation += Axes.Flip(tremble.AsVector3());
        actor.Placed = place;
        actor.Position = place.Translation;
        actor.Scale = Node.WorldScale.Y;
        actor.Mirrored = mirrored;
        actor.Shadow = Shadow;
        actor.Facing = MathF.Atan2(forward.X, forward.Z) * 180 / MathF.PI;
        actor.Show(seconds);
        if (look != Material.Version) { look = Material.Version; Paint(actor); }
        foreach (var anchor in anchors) anchor.Follow(actor);
    }

    void Paint(Actor actor)
    {
        Vector4 Value(string name) => Material.GetVector(name);
        actor.Look = new(Value("_Color"), Value("_SColor"),
            Material.Shader == "Dissolve" ? MathF.Min(Value("_DissolvePower").X / WholeAt, 1) : 1,
            Value("_DissolveEmissionColor"), MathF.Abs(Value("_DissolveEmissionThickness").X),
            Value("_DissolveTex_Offset"), Value("_Alpha").X);
    }

    internal void Hold(BoneAnchor anchor) => anchors.Add(anchor);
    internal void Release(BoneAnchor anchor) => anchors.Remove(anchor);
}

/// <summary>Keeps its object at a bone of the figure around it: for effects, missiles and loose masks.</summary>
public sealed class BoneAnchor : Component
{
    public Bone Bone { get; set; } = Bone.Chest;
    /// <summary>From the bone, in the figure's own turn: up the shaft for the weapon.</summary>
    public Vector3 Offset { get; set; }
    /// <summary>Off, it stays upright with the whole figure: for what a hand only holds.</summary>
    public bool Turns { get; set; } = true;
    Figure? figure;

    internal void Follow(Actor actor)
    {
        var at = actor.Point(Bone, Offset);
        Node.Position = Axes.Flip(at);
        if (!Turns) { Node.Rotation = figure!.Node.Rotation; return; }
        Vector3 y = Geometry.Unit(Axes.Flip(actor.Point(Bone, Offset + Vector3.UnitY) - at)),
            z = Geometry.Unit(Axes.Flip(actor.Point(Bone, Offset + Vector3.UnitZ) - at)), x = Vector3.Cross(y, z);
        Node.Rotation =
            Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    protected override void OnEnable()
    {
        for (var n = Node.Parent; n is not null && figure is null; n = n.Parent)
            figure = n.GetComponentInChildren<Figure>(includeInactive: true);
        figure?.Hold(this);
    }
    protected override void OnDisable() { figure?.Release(this); figure = null; }
}
