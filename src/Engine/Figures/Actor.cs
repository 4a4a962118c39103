using System.Numerics;

namespace Brightmere.Engine;

/// <summary>A figure on the stage: plays clips with cross-fades and swings its cloth.</summary>
public sealed class Actor
{
    public Model Model { get; private set; }
    public readonly Skeleton Body;
    public Vector3 Position;
    /// <summary>Degrees about Y; 90 looks along +x.</summary>
    public float Facing = 72;
    /// <summary>Draws the mirror image: a hero who faces left still shows chest, face and weapon.</summary>
    public bool Mirrored;
    public Vector4 Flash;
    /// <summary>What the vertex shader bends the skin with.</summary>
    public readonly Vector4[] Bones = new Vector4[(int)Bone.Count * 3];
    public Action<string>? Happened;
    string playing; Clip clip; Pose from, now; float time, fade = 1;
    readonly Vector3[] cape = new Vector3[5], tail = new Vector3[5];
    bool settled;

    public Actor(Model model, Vector3 position, string start = "idle", float phase = 0)
    {
        Model = model; Position = position; Body = model.Plan.Raise();
        clip = model.Clips[playing = start]; time = phase; now = clip.Sample(phase);
    }

    public Matrix4x4 World => now.Root(Body) * Matrix4x4.CreateScale(Model.Size) * Matrix4x4.CreateRotationY(Facing * MathF.PI / 180) * Matrix4x4.CreateScale(Mirrored ? -1 : 1, 1, 1) * Matrix4x4.CreateTranslation(Position);
    public bool Ended => !clip.Loop && time >= clip.Length;

    public void Play(string name, float at = 0) { clip = Model.Clips[playing = name]; from = now.Near(clip.Sample(at)); time = at; fade = 0; }

    /// <summary>A boss loses its temper: call it at the event "angry" of its clip "rage".</summary>
    public void Enrage()
    {
        Body.Rage = 1;
        if (Model.Angry is not { } angry) return;
        Model = angry; clip = angry.Clips[playing];
    }

    public void Update(float dt)
    {
        clip.Tell(time, time + dt, Happened);
        time += dt;
        if (clip.Loop && time > clip.Length) { time -= clip.Length; clip.Tell(-1, time, Happened); }
        fade = MathF.Min(fade + dt / .09f, 1);
        now = fade < 1 ? Pose.Mix(from, clip.Sample(time), fade) : clip.Sample(time);
        Body.Move(now, dt);
        if (Model.Cape) Swing(cape, Bone.Cape0, Bone.Chest, dt, .13f);
        if (Model.Tail) Swing(tail, Bone.Tail0, Bone.Head, dt, .10f);
        settled = true;
        Body.Write(Bones, World);
    }

    public Vector3 Point(Bone b) => Vector3.Transform(Body.At[(int)b], World);

    /// <summary>The weapon's point at a height along its shaft, in the world.</summary>
    public Vector3 OnWeapon(float along) =>
        Vector3.Transform(Body.At[(int)Bone.Weapon] + Vector3.Transform(new Vector3(0, along, 0), Body.Turn[(int)Bone.Weapon]), World);

    /// <summary>Cloth and hair: a chain of points that lags behind the body, kept outside of it.</summary>
    void Swing(Vector3[] p, Bone first, Bone holder, float dt, float clear)
    {
        var world = World;
        Matrix4x4.Invert(world, out var inverse);
        int h = (int)holder, f = (int)first;
        Vector3 Rest(int i)
        {
            var rest = i < 4 ? Body.Bind[f + i] : Body.Bind[f + 3] * 2 - Body.Bind[f + 2];
            return Body.At[h] + Vector3.Transform(rest - Body.Bind[h], Body.Turn[h]);
        }
        var back = Vector3.Transform(-Vector3.UnitZ, Body.Turn[h]);
        p[0] = Vector3.Transform(Rest(0), world);
        for (int i = 1; i < 5; i++)
        {
            var rest = Vector3.Transform(Rest(i), world);
            if (!settled) { p[i] = rest; continue; }
            float length = Vector3.Distance(Rest(i), Rest(i - 1)) * Model.Size;
            var q = Vector3.Lerp(p[i], rest, 1 - MathF.Exp(-dt * (13 - i * 2.2f)));
            q.Y -= dt * .7f; q.X -= dt * .25f * i;
            var local = Vector3.Transform(q, inverse);
            float inside = clear + .03f * i - Vector3.Dot(local - Body.At[h], back);
            if (inside > 0) q = Vector3.Transform(local + back * inside, world);
            q.Y = MathF.Max(q.Y, .04f);
            p[i] = p[i - 1] + Vector3.Normalize(q - p[i - 1]) * length;
        }
        for (int i = 0; i < 4; i++)
        {
            Vector3 a = Vector3.Transform(p[i], inverse), b = Vector3.Transform(p[i + 1], inverse);
            Body.At[f + i] = a;
            Body.Turn[f + i] = Skeleton.Aim(b - a, -back);
        }
    }
}
