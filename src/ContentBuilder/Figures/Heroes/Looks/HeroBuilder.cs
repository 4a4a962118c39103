using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.BodyParts;

namespace Brightmere.ContentBuilder.Figures;

public enum HeroClass { Fighter, Lancer, Reaper }
public enum Costume { Classic, Royal, Festival, Hunter, Night }
public enum Mask { None, Fox, Owl, Oni, Moon, Knight, Cat, Skull, Bird, Sun, Jester, Dragon, Ice }

/// <summary>What a hero wears. Weapons go from 1, plain, to 5, legendary; 0 is none.</summary>
public sealed record Look(Costume Costume = Costume.Classic, Mask Mask = Mask.None, int Weapon = 3);

/// <summary>Puts a hero together from body, clothes, mask and weapon as one mesh.</summary>
public static class HeroBuilder
{
    static readonly BodyPlan[] plans =
    [
        new(ShoulderHalf: .235f, HipHalf: .105f, Grip: -.13f),
        new(Thigh: .39f, Shin: .36f, ShoulderHalf: .175f, HipHalf: .09f, Waist: .11f, Ribs: .15f, Neck: .245f, Upper: .235f, Fore: .22f, Grip: .42f),
        new(ShoulderHalf: .205f, Thigh: .39f, Shin: .37f, Grip: .46f),
    ];
    static readonly Lazy<Dictionary<string, Clip>>[] clips =
    [
        new(() => HeroMoves.Bake(FighterMoves.All(), plans[0], Style.Sword)),
        new(() => HeroMoves.Bake(LancerMoves.All(), plans[1], Style.Spear)),
        new(() => HeroMoves.Bake(ReaperMoves.All(), plans[2], Style.Scythe)),
    ];

    /// <summary>Units a second at which the feet of "run" hold the ground, measured at the toes.</summary>
    public static float RunSpeed(HeroClass who) => who switch { HeroClass.Fighter => 3.0f, HeroClass.Lancer => 4.2f, _ => 3.8f };

    public static Model Build(HeroClass who, Look look)
    {
        var plan = plans[(int)who];
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        bool masked = look.Mask != Mask.None, hat = look.Costume is Costume.Hunter or Costume.Royal || look.Mask is Mask.Knight or Mask.Jester;
        OnHead(b, () =>
        {
            if (who == HeroClass.Fighter) HeroFigures.FighterHead(b, hat); else if (who == HeroClass.Lancer) HeroFigures.LancerHead(b, hat || look.Costume != Costume.Classic); else HeroFigures.ReaperHead(b, masked);
        });
        if (look.Mask is Mask.Knight or Mask.Sun) PressHair(b, 1.44f, look.Mask == Mask.Sun ? .185f : .20f);
        else if (look.Mask == Mask.Jester || look.Costume == Costume.Hunter && who != HeroClass.Lancer) PressHair(b, 1.66f, .20f);
        else if (look.Costume == Costume.Festival && who != HeroClass.Lancer) PressHair(b, who == HeroClass.Reaper ? 1.65f : 1.64f, .205f, who == HeroClass.Reaper ? 9 : 1.70f);
        Dress(b, who, look.Costume);
        if (masked) OnHead(b, () => Masks.Add(b, look.Mask));
        Weapon(b);
        uint trail = look.Weapon == 0 ? 0 : Weapons.Add(b, who, look.Weapon);
        var mesh = b.End(60);
        return new(plan, mesh, clips[(int)who].Value, 1, who == HeroClass.Lancer ? 1.55f : 1.18f, trail, Cape: true, Tail: who == HeroClass.Lancer);
    }

    /// <summary>Lays hair flat where a hat, a band or a helmet sits; what flows down behind stays free.</summary>
    static void PressHair(MeshBuilder b, float from, float radius, float to = 9)
    {
        float up = b.Rig![Bone.Head].Y - 1.35f;
        var middle = new System.Numerics.Vector3(0, 1.58f + up, -.02f);
        for (int i = 0; i < b.Vertices.Count; i++)
        {
            var v = b.Vertices[i];
            var d = v.Pos - middle;
            if (v.Pos.Y < from + up || v.Pos.Y > to + up || d.Length() < radius || d.Z < -.12f && from < 1.6f) continue;
            if (to < 9) { float flat = MathF.Sqrt(d.X * d.X + d.Z * d.Z); if (flat > radius) v.Pos = middle + new System.Numerics.Vector3(d.X * radius / flat, d.Y, d.Z * radius / flat); }
            else v.Pos = middle + d * (radius / d.Length());
            b.Vertices[i] = v;
        }
    }

    /// <summary>A weapon alone, held at a slant, for pictures and icons.</summary>
    public static Model WeaponAlone(HeroClass who, int grade)
    {
        var plan = plans[(int)who];
        var b = new MeshBuilder { Rig = new Skeleton(plan) };
        Weapon(b);
        uint trail = Weapons.Add(b, who, grade);
        var mesh = b.End(60);
        var shown = new Pose { HandRYaw = 20, HandRPitch = -30, HandRReach = .5f, WPitch = 66, WYaw = 0 };
        return new(plan, mesh, new() { ["idle"] = new Clip(1).Key(0, shown) }, 1, 0, trail);
    }

    static void Dress(MeshBuilder b, HeroClass who, Costume costume)
    {
        switch (who, costume)
        {
            case (HeroClass.Fighter, Costume.Classic): HeroFigures.FighterClassic(b); break;
            case (HeroClass.Lancer, Costume.Classic): HeroFigures.LancerClassic(b); break;
            case (HeroClass.Reaper, Costume.Classic): HeroFigures.ReaperClassic(b); break;
            case (HeroClass.Fighter, _): FighterCostumes.Add(b, costume); break;
            case (HeroClass.Lancer, _): LancerCostumes.Add(b, costume); break;
            default: ReaperCostumes.Add(b, costume); break;
        }
    }
}
