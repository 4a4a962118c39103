using System.Numerics;

namespace Brightmere.Engine;

/// <summary>A mesh of up to 25 loose pieces, one on each bone: a jar that bursts, a door that sinks.</summary>
public sealed class Thing
{
    const int Pieces = (int)Bone.Count;
    /// <summary>So far a door sinks, and what falls into water.</summary>
    const float Deep = 3.6f;
    /// <summary>The number of its mesh in the place.</summary>
    public readonly int Mesh;
    public readonly Vector3 Position;
    public readonly Vector4[] Bones = new Vector4[Pieces * 3];
    public readonly bool Breaks;
    /// <summary>Not drawn: its object has left the scene.</summary>
    public bool Hidden;
    readonly PlaceData ground;
    readonly float turn, x;
    readonly Vector3[] middles;
    readonly (Vector3 at, Vector3 speed, Vector3 axis, float angle, float spin)[] loose =
        new (Vector3, Vector3, Vector3, float, float)[Pieces];
    bool broken; float sunk, sinking;

    Thing(in ThingPlace place, PlaceData ground, Vector3[] middles, float x)
    {
        (this.ground, this.x) = (ground, x);
        (Mesh, Position, Breaks) = (place.Mesh, place.At + new Vector3(x, 0, 0), place.Breaks);
        (turn, this.middles) = (place.Degrees * MathF.PI / 180, middles);
        Write();
    }

    /// <summary>All that stand in a place whose middle is at x, whole and closed.</summary>
    public static List<Thing> Of(PlaceData stage, float x = 0)
    {
        var middles = stage.ThingMeshes.Select(Middles).ToArray();
        // the door of the far gate hangs in the near one too
        var near = stage.Things.Where(t => !t.Breaks)
            .Select(t => t with { At = t.At with { X = -t.At.X }, Degrees = -t.Degrees });
        return [.. stage.Things.Concat(near).Select(t => new Thing(t, stage, middles[t.Mesh], x))];
    }

    /// <summary>The middle of each piece, about which it tumbles.</summary>
    static Vector3[] Middles(MeshData mesh) =>
        [.. Enumerable.Range(0, Pieces)
            .Select(i => mesh.Vertices.Where(v => (v.Skin & 255) == i).Select(v => v.Pos).ToArray())
            .Select(own => own.Aggregate(Vector3.Zero, (a, b) => a + b) / Math.Max(1, own.Length))];

    public bool Broken => broken;
    /// <summary>How far pieces of it lie from where it stood.</summary>
    public float Spread { get; private set; }

    /// <summary>Bursts away from a blow.</summary>
    public void Break(Vector3 blow)
    {
        if (broken || !Breaks) return;
        broken = true;
        var r = new Random(Position.GetHashCode());
        float R(float a) => (r.NextSingle() * 2 - 1) * a;
        for (int i = 0; i < Pieces; i++)
            loose[i] = (default, blow * (.7f + R(.5f)) + (middles[i] - new Vector3(0, .4f, 0)) * 4
                + new Vector3(R(.9f), 2.5f + R(1.1f), R(.6f)),
                Vector3.Normalize(new(R(1), R(1), R(1) + .01f)), 0, 6 + R(5));
    }

    /// <summary>Opens a door: it sinks into the ground.</summary>
    public void Open() { if (!Breaks) sinking = 1; }
    /// <summary>Lets a door shoot up again.</summary>
    public void Close() { if (!Breaks) sinking = -1; }
    /// <summary>Puts a door in place without its way there.</summary>
    public void Set(bool open)
    {
        if (Breaks) return;
        (sinking, sunk) = (0, open ? Deep : 0);
        Write();
    }

    public void Update(float dt)
    {
        if (sinking > 0 && sunk < Deep) { sunk += dt * (.4f + sunk * 2.2f); Write(); }
        else if (sinking < 0 && sunk > 0) { sunk = MathF.Max(0, MathF.Min(sunk, Deep) - dt * 14); Write(); }
        if (!broken) return;
        bool moving = false;
        for (int i = 0; i < Pieces; i++)
        {
            ref var p = ref loose[i];
            if (p.speed == default) continue;
            moving = true;
            Spread = MathF.Max(Spread, p.at.Length());
            p.speed.Y -= 11 * dt; p.at += p.speed * dt; p.angle += p.spin * dt;
            float floor = .05f - middles[i].Y;
            if (p.at.Y > floor || p.speed.Y > 0) continue;
            var at = Position + Vector3.Transform(middles[i], Matrix4x4.CreateRotationY(turn)) + p.at;
            if (!ground.Bears(at.X - x, at.Z)) // it sinks where it is, until nothing of it shows
            {
                p.speed = p.at.Y > floor - Deep ? p.speed * Vector3.UnitY : default;
                continue;
            }
            p.at.Y = floor; p.speed *= new Vector3(.45f, -.32f, .45f); p.spin *= .4f;
            if (p.speed.LengthSquared() < .5f) p.speed = default;
        }
        if (moving) Write();
    }

    void Write()
    {
        var world = Matrix4x4.CreateRotationY(turn) * Matrix4x4.CreateTranslation(Position - new Vector3(0, sunk, 0));
        for (int i = 0; i < Pieces; i++)
        {
            var p = loose[i];
            var m = !broken ? world
                : Matrix4x4.CreateTranslation(-middles[i]) * Matrix4x4.CreateFromAxisAngle(p.axis, p.angle)
                * Matrix4x4.CreateTranslation(middles[i])
                    * world * Matrix4x4.CreateTranslation(p.at);
            Bones[i * 3] = new(m.M11, m.M21, m.M31, m.M41);
            Bones[i * 3 + 1] = new(m.M12, m.M22, m.M32, m.M42);
            Bones[i * 3 + 2] = new(m.M13, m.M23, m.M33, m.M43);
        }
    }
}
