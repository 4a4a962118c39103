using System.Numerics;

namespace Brightmere.Engine;

/// <summary>What a figure's shader is told. Burnt: 1 is whole, below that the figure burns away.
/// Alpha below 1 lets the background through.</summary>
public readonly record struct FigureLook(Vector4 Sun, Vector4 Shade, float Burnt, Vector4 Ember,
    float EmberWidth, Vector4 Pattern, float Alpha)
{
    public static readonly FigureLook Plain = new(Vector4.One, Vector4.One, 1, default, 0, default, 1);
    public bool Whole => Burnt >= 1 && Alpha >= 1;
}

/// <summary>A figure on the stage: blends the clips that play into one pose and swings its cloth.</summary>
public sealed class Actor
{
    public FigureModel Model { get; private set; }
    public readonly AnimationStates States;
    public Vector3 Position;
    /// <summary>Degrees about Y; 90 looks along +x.</summary>
    public float Facing = 72;
    public float Scale = 1;
    /// <summary>Draws the mirror image: a hero who faces left still shows chest, face and weapon.</summary>
    public bool Mirrored;
    /// <summary>Takes the place of Position, Facing, Scale and Mirrored: where the figure's own space lies in
    /// the world.</summary>
    public Matrix4x4? Placed;
    /// <summary>Covers what stands up to so far before it: a hero stays visible in a crowd.</summary>
    public float Ahead;
    public Vector4 Flash;
    /// <summary>What a skill makes of the weapon's trail: its colour, and its width against the usual one;
    /// 0 for none.</summary>
    public (uint Color, float Wide) Edge;
    /// <summary>0 hides the shadow, 1 is its full strength.</summary>
    public float Shadow = 1;
    /// <summary>Tints and fading.</summary>
    public FigureLook Look = FigureLook.Plain;
    /// <summary>What the vertex shader bends the skin with: three rows for each bone that take rest points to
    /// the world.</summary>
    public readonly Vector4[] Bones = new Vector4[(int)Bone.Count * 3];
    /// <summary>Told of each call of a clip.</summary>
    public Action<string>? Happened;

    readonly BodyPose now = new(), mixed = new(), held = new();
    readonly Vector3[] at = new Vector3[(int)Bone.Count];
    readonly Quaternion[] turn = new Quaternion[(int)Bone.Count];
    readonly Vector3[][] swinging;
    Matrix4x4 body = Matrix4x4.Identity, world = Matrix4x4.Identity;
    bool settled;

    public Actor(FigureModel model, Vector3 position = default, string start = "idle")
        : this(model, new AnimationStates())
    {
        Position = position;
        States.Play(start);
        Show();
    }

    /// <summary>Shows what somebody else plays.</summary>
    public Actor(FigureModel model, AnimationStates states)
    {
        (Model, States) = (model, states);
        swinging = [.. model.Cloths.Select(_ => new Vector3[5])];
        foreach (var clip in model.Clips.Values) States.Replace(clip);
        if (model.Clips.GetValueOrDefault("idle") is { } first) first.Sample(0, now);
    }

    public float Tall => Model.Size * Scale;

    /// <summary>Starts a clip anew with a short fade.</summary>
    public void Play(string name, float at = 0, float fade = .09f)
    {
        States.Stop();
        States.CrossFade(name, fade);
        if (States[name] is { } state) state.Time = at;
    }

    /// <summary>A boss loses its temper: call it when its clip says "angry".</summary>
    public void Enrage()
    {
        if (Model.Angry is not { } angry) return;
        Model = angry;
        foreach (var clip in angry.Clips.Values) States.Replace(clip);
    }

    /// <summary>Takes the pose of what plays now; cloth swings for a stretch of time.</summary>
    public void Show(float dt = 0)
    {
        Blend();
        world = Placed is { } placed ? Matrix4x4.CreateScale(Model.Size) * placed
            : Matrix4x4.CreateScale(Tall) * Matrix4x4.CreateRotationY(Facing * MathF.PI / 180)
                * Matrix4x4.CreateScale(Mirrored ? -1 : 1, 1, 1) * Matrix4x4.CreateTranslation(Position);
        float wide = 1 / MathF.Sqrt(now.Tall);
        body = Matrix4x4.CreateScale(wide, now.Tall, wide) * world;
        foreach (var b in Model.Order)
        {
            int i = (int)b, holder = (int)Model.Holders[i];
            if (i == holder) { at[i] = now.Place[i]; turn[i] = now.Turn[i]; continue; }
            at[i] = at[holder] + Vector3.Transform(now.Place[i], turn[holder]);
            turn[i] = turn[holder] * now.Turn[i];
        }
        for (int i = 0; i < swinging.Length; i++) Swing(swinging[i], Model.Cloths[i], dt);
        settled = true;
        Write();
    }

    /// <summary>Mixes the poses of all clips by their weights; what is left over stays as it was when the
    /// fade began.</summary>
    void Blend()
    {
        float total = 0;
        for (int i = 0; i < States.Count; i++)
        {
            var s = States[i];
            if (!s.Enabled && !s.Ended || s.Weight <= 0 || s.Clip is not FigureClip clip) continue;
            clip.Sample(s.Time, total == 0 ? now : mixed);
            total += s.Weight;
            if (total > s.Weight) now.Mix(mixed, s.Weight / total);
        }
        if (total is > 0 and < .999f) now.Mix(held, 1 - total); else held.Set(now);
    }

    void Write()
    {
        var (rest, size) = (Model.Rest, now.Size);
        for (int i = 0; i < (int)Bone.Count; i++)
        {
            var m = Matrix4x4.CreateFromQuaternion(turn[i]);
            if (size[i] != Vector3.One) m = Matrix4x4.CreateScale(size[i]) * m;
            m.Translation = at[i] - Vector3.TransformNormal(rest[i], m);
            m *= body;
            Bones[i * 3] = new(m.M11, m.M21, m.M31, m.M41);
            Bones[i * 3 + 1] = new(m.M12, m.M22, m.M32, m.M42);
            Bones[i * 3 + 2] = new(m.M13, m.M23, m.M33, m.M43);
        }
    }

    public Vector3 Point(Bone b) => Vector3.Transform(at[(int)b], body);
    public Vector3 Point(Bone b, Vector3 offset) =>
        Vector3.Transform(at[(int)b] + Vector3.Transform(offset, turn[(int)b]), body);

    /// <summary>The weapon's point at a height along its shaft, in the world.</summary>
    public Vector3 OnWeapon(float along) => Point(Bone.Weapon, new(0, along, 0));

    /// <summary>Cloth and hair: a chain of points that lags behind the body, kept outside of it.</summary>
    void Swing(Vector3[] p, in Cloth cloth, float dt)
    {
        Matrix4x4.Invert(world, out var inverse);
        int h = (int)cloth.Holder, f = (int)cloth.First;
        var back = Vector3.Transform(-Vector3.UnitZ, turn[h]);
        p[0] = Vector3.Transform(Hang(f, h, 0), world);
        for (int i = 1; i < 5; i++)
        {
            var rest = Vector3.Transform(Hang(f, h, i), world);
            if (!settled) { p[i] = rest; continue; }
            float length = Vector3.Distance(Hang(f, h, i), Hang(f, h, i - 1)) * Tall;
            var q = Vector3.Lerp(p[i], rest, 1 - MathF.Exp(-dt * (13 - i * 2.2f)));
            q.Y -= dt * .7f; q.X -= dt * .25f * i;
            var local = Vector3.Transform(q, inverse);
            float inside = cloth.Clear + .03f * i - Vector3.Dot(local - at[h], back);
            if (inside > 0) q = Vector3.Transform(local + back * inside, world);
            // it rises little above where it would hang, or a spin throws it over the head like a board
            float rise = MathF.Max(0, rest.Y - Vector3.Transform(Hang(f, h, i - 1), world).Y);
            q.Y = MathF.Min(q.Y, p[i - 1].Y + rise + length * .1f);
            q.Y = MathF.Max(q.Y, Position.Y + .04f);
            p[i] = p[i - 1] + Vector3.Normalize(q - p[i - 1]) * length;
        }
        for (int i = 0; i < 4; i++)
        {
            Vector3 a = Vector3.Transform(p[i], inverse), b = Vector3.Transform(p[i + 1], inverse);
            at[f + i] = a;
            turn[f + i] = Aim(b - a, -back);
        }
    }

    /// <summary>Where a cloth's point would hang if it were stiff; the fifth continues the fourth.</summary>
    Vector3 Hang(int first, int holder, int i)
    {
        var rest = i < 4 ? Model.Rest[first + i] : Model.Rest[first + 3] * 2 - Model.Rest[first + 2];
        return at[holder] + Vector3.Transform(rest - Model.Rest[holder], turn[holder]);
    }

    /// <summary>The turn that takes -Y to a direction and keeps +Z near a hint.</summary>
    public static Quaternion Aim(Vector3 down, Vector3 front)
    {
        var y = -Vector3.Normalize(down);
        var x = Vector3.Normalize(Vector3.Cross(y, front));
        var z = Vector3.Cross(x, y);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0,
            z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }
}
