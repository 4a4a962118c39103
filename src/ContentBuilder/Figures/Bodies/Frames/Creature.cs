using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>What opens, grows or hides a part: the boss's anger, the pose's jaw, both together,
/// the pose's letting go; or a load that the pose's PawL carries away.</summary>
public enum Drive { Rage, Jaw, Flare, Thrown, Load }

/// <summary>A moving part on a bone of its own. It turns by Turn and grows from Calm to Full as its drive goes
/// from 0 to 1.</summary>
public record Part(Bone Slot, Bone Holder, Vector3 At, Drive By, Vector3 Turn = default,
    float Calm = 1, float Full = 1);

/// <summary>A tail, ear or strip of cloth: bones in a row that bend with the pose's tail,
/// lag behind their holder and come to lie on the ground.</summary>
public record Chain(Bone First, Bone Holder, Vector3[] Points, float Stiff = 16, float Thick = .05f);

/// <summary>A two-legged or hovering monster; the base of all other body plans.</summary>
public record CreaturePlan : BodyPlan
{
    public Part[] Parts { get; init; } = [];
    public Chain[] Chains { get; init; } = [];
    /// <summary>How far the body rises and sinks in the air, and how often a second.</summary>
    public float Hover { get; init; }
    public float HoverRate { get; init; } = .55f;
    public override Skeleton Raise() => new Creature(this);
}

/// <summary>Moves the parts and chains that a plan adds to the common bones.</summary>
public class Creature : Skeleton
{
    readonly CreaturePlan plan;
    readonly Quaternion[] lag = new Quaternion[(int)Bone.Count];
    protected float Clock;
    float pace = 1;
    bool settled;
    float rage;

    public Creature(CreaturePlan plan) : base(plan)
    {
        this.plan = plan;
        Rest();
        foreach (var part in plan.Parts) Bind[(int)part.Slot] = this[part.Holder] + part.At;
        foreach (var chain in plan.Chains)
            for (int i = 0; i < chain.Points.Length; i++)
                Bind[(int)chain.First + i] = this[chain.Holder] + chain.Points[i];
    }

    /// <summary>Places the bones of a body plan that has not two legs and two arms.</summary>
    protected virtual void Rest() { }

    /// <summary>What beats most in this body, in times a second.</summary>
    protected virtual float Rate => plan.Hover > 0 ? plan.HoverRate : 0;
    public override void Tune(float length) =>
        pace = Rate > 0 ? MathF.Max(1, MathF.Round(Rate * length)) / (Rate * length) : 1;

    public override void Move(in Pose p, float dt)
    {
        Clock += dt * pace;
        rage = settled ? rage + Math.Clamp(Rage - rage, -2 * dt, 2 * dt) : Rage;
        var floating =
            p with { HipY = p.HipY + plan.Hover * (1 - p.Thrown) * MathF.Sin(Clock * plan.HoverRate * MathF.Tau) };
        base.Move(plan.Hover > 0 ? floating : p, dt);
        foreach (var part in plan.Parts)
        {
            float t = part.By switch
            {
                Drive.Rage => rage,
                Drive.Jaw => p.Jaw,
                Drive.Flare => rage * .65f + p.Jaw * .45f,
                _ => p.Thrown
            };
            t = MathF.Min(t, 1.3f);
            Child(part.Slot, part.Holder, Euler(part.Turn.X * t, part.Turn.Y * t, part.Turn.Z * t));
            if (part.By == Drive.Load) At[(int)part.Slot] += p.PawL * leg;
            float size = MathF.Max(part.Calm + (part.Full - part.Calm) * t, .002f);
            // flames flicker
            if (part.By == Drive.Rage && part.Calm < .5f && t > 0)
                size *= 1 + .07f * MathF.Sin(Clock * 17 + part.At.X * 9);
            Size[(int)part.Slot] = new(size);
        }
        foreach (var chain in plan.Chains) Trail(chain, p, dt);
        settled = true;
    }

    void Trail(Chain chain, in Pose p, float dt)
    {
        var bend = Euler(p.TailPitch / chain.Points.Length, p.TailYaw / chain.Points.Length, 0);
        for (int i = 0; i < chain.Points.Length; i++)
        {
            int b = (int)chain.First + i;
            var holder = i == 0 ? chain.Holder : (Bone)(b - 1);
            var turn = Turn[(int)holder] * bend;
            lag[b] = settled ? Quaternion.Slerp(lag[b], turn, 1 - MathF.Exp(-dt * chain.Stiff * (1 - i * .15f))) : turn;
            var at = ChildAt((Bone)b, holder);
            var piece = i + 1 < chain.Points.Length ? chain.Points[i + 1] - chain.Points[i]
                : i > 0 ? chain.Points[i] - chain.Points[i - 1] : default;
            var way = Vector3.Transform(piece, lag[b]);
            float under = chain.Thick - (at + way).Y;
            if (under > 0) lag[b] = Between(way, way + new Vector3(0, under, 0)) * lag[b];
            Put((Bone)b, at, lag[b]);
        }
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    static Quaternion Between(Vector3 from, Vector3 to)
    {
        from = Vector3.Normalize(from); to = Vector3.Normalize(to);
        return Quaternion.Normalize(new(Vector3.Cross(from, to), 1.0001f + Vector3.Dot(from, to)));
    }

    /// <summary>A wing that rests spread sideways: raised and swept in degrees, open from 0 to 1.</summary>
    protected void Wing(Bone inner, Bone outer, Bone holder, float side, float raise,
        float sweep, float open, float flap)
    {
        float shut = 1 - open;
        Child(inner, holder, Euler(0, side * (sweep + shut * 58), side * (raise + flap + shut * 34)));
        Child(outer, inner, Euler(0, side * shut * 66, side * (flap * .7f - shut * 40)));
    }
}
