/*
 * Builds a class's Wardrobe: one list of mesh parts, and tables that name outfits and weapons by
 * their indices in it. Build adds the masks first, then the clothes, hats and heads for each
 * costume, then the weapon grades, and last casts a joined sample figure with its moves. Head,
 * Dress and Masks.Add all draw into a builder from Start, and the vertex counts noted between
 * those calls tell which stretch becomes a part. PressHair reshapes the hair so that headgear fits
 * over it. LooseMask turns a mask part into a figure that needs no wearer.
 */
using System.Numerics;
using Brightmere.Engine;
using static Brightmere.ContentBuilder.Figures.BodyParts;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>
/// The numeric value indexes both plans and costumes, so a new class must take the same place in
/// all three.
/// </summary>
public enum HeroClass { Fighter, Lancer, Reaper }
/// <summary>
/// Classic must stay first, since Dress subtracts one to index a class's other costumes. The names
/// form the outfit keys, such as "Royal Fox".
/// </summary>
public enum Costume { Classic, Royal, Festival, Hunter, Night }
public enum Mask { None, Fox, Owl, Oni, Moon, Knight, Cat, Skull, Bird, Sun, Jester, Dragon, Ice }

/// <summary>Models a class's body, costumes, masks and weapons as parts that fit together in any combination.</summary>
public static class HeroBuilder
{
    /// <summary>
    /// Measures left out keep BodyPlan's defaults. The classic clothes in HeroFigures repeat the
    /// ShoulderHalf values as literals (.235, .175, .205), so a change here must be made there too.
    /// </summary>
    static readonly BodyPlan[] plans =
    [
        new(ShoulderHalf: .235f, HipHalf: .105f, Grip: -.13f),
        new(Thigh: .39f, Shin: .36f, ShoulderHalf: .175f, HipHalf: .09f, Waist: .11f, Ribs: .15f,
            Neck: .245f, Upper: .235f, Fore: .22f, Grip: .42f),
        new(ShoulderHalf: .205f, Thigh: .39f, Shin: .37f, Grip: .46f),
    ];

    static readonly (Action<MeshBuilder> Classic, Action<MeshBuilder, Tailor>[] Others, float Girth)[] costumes =
    [
        (HeroFigures.FighterClassic, FighterCostumes.All, 1),
        (HeroFigures.LancerClassic, LancerCostumes.All, .80f),
        (HeroFigures.ReaperClassic, ReaperCostumes.All, .95f)
    ];

    /// <summary>Weapons go from 1, plain, to 5, legendary.</summary>
    public const int WeaponGrades = 5;

    /// <summary>Everything a class can wear, and its clips.</summary>
    public static Wardrobe Build(HeroClass who)
    {
        var parts = new List<FigureMesh>();
        var outfits = new Dictionary<string, int[]>(StringComparer.OrdinalIgnoreCase);
        var heads = new Dictionary<string, int>();
        // Each mask is built once and shared by the costumes. The -1 for None is a filler that no
        // outfit stores, because the mask is tested first.
        var masks = Enum.GetValues<Mask>()
            .ToDictionary(m => m, m => m == Mask.None ? -1 : Add(parts, MaskPart(who, m)));
        foreach (var costume in Enum.GetValues<Costume>())
        {
            var (clothes, hat) = CostumeParts(who, costume);
            int body = Add(parts, clothes), worn = hat == null ? -1 : Add(parts, hat);
            foreach (var mask in Enum.GetValues<Mask>())
            {
                var head = Head(who, costume, mask);
                // The key on the left of the assignment is worked out before HeadPart runs. That
                // matters, because HeadPart adds clothes to this same builder and would change the
                // print.
                if (!heads.TryGetValue(Print(head), out int hair))
                    heads[Print(head)] = hair = Add(parts, HeadPart(who, costume, head));
                // A mask takes the hat's place: "Royal Fox" is a bareheaded head, the royal
                // clothes and the fox, with no crown.
                outfits[$"{costume} {mask}"] = mask != Mask.None ? [hair, body, masks[mask]]
                    : hat != null ? [hair, body, worn] : [hair, body];
            }
        }
        // the pace is measured at the toes
        var (blade, reach, pace) = who switch
        {
            HeroClass.Fighter => (Blade.Sword, 1.18f, 3.0f),
            HeroClass.Lancer => (Blade.Spear, 1.55f, 4.2f),
            _ => (Blade.Scythe, 1.18f, 3.8f)
        };
        var weapons = new Dictionary<string, Armament>();
        for (int grade = 1; grade <= WeaponGrades; grade++)
        {
            var b = Start(who);
            Weapon(b);
            uint trail = Weapons.Add(b, who, grade);
            weapons[$"{grade}"] = new(Add(parts, b.End(60)), blade, reach, trail);
        }
        var plan = plans[(int)who];
        var (takes, style) = who switch
        {
            HeroClass.Fighter => (FighterMoves.All(), Style.Sword),
            HeroClass.Lancer => (LancerMoves.All(), Style.Spear),
            _ => (ReaperMoves.All(), Style.Scythe)
        };
        // A joined figure is needed just for casting; the result's mesh is then swapped for an
        // empty one, as the parts carry the shapes. The key "5" needs WeaponGrades to be at least
        // 5.
        var bare = new Model(plan,
            FigureMesh.Join([.. outfits["Classic None"].Append(weapons["5"].Part).Select(i => parts[i])]),
            HeroMoves.Bake(takes, plan, style), 1, reach, 1, Cape: true, Tail: who == HeroClass.Lancer);
        return new()
        {
            Body = Casting.Cast(who.ToString(), bare) with { Mesh = FigureMesh.Join([]), Pace = pace, Handed = true },
            Parts = [.. parts], Outfits = outfits, Weapons = weapons
        };
    }

    internal static MeshBuilder Start(HeroClass who) => new() { Rig = new Skeleton(plans[(int)who]) };
    /// <summary>
    /// The returned index is what outfits and weapons store, so parts may be appended but not
    /// removed or reordered.
    /// </summary>
    static int Add(List<FigureMesh> parts, FigureMesh part) { parts.Add(part); return parts.Count - 1; }

    /// <summary>Equal heads are stored once.</summary>
    static string Print(MeshBuilder b)
    {
        // HashCode is seeded afresh in each process, so a print is good for lookups within one run
        // and must not be saved.
        var hash = new HashCode();
        foreach (var v in b.Vertices) { hash.Add(v.Pos); hash.Add(v.Color); }
        return $"{b.Vertices.Count} {hash.ToHashCode()}";
    }

    /// <summary>What is worn on the head is a part of its own that gives way to a mask. Bands, flowers and wide hoods
    /// go well with one.</summary>
    static bool HasHat(HeroClass who, Costume costume) =>
        costume is Costume.Hunter or Costume.Royal || (who, costume) is (HeroClass.Reaper, Costume.Festival);

    /// <summary>Head and hair, pressed flat where this costume's hat or this mask sits.</summary>
    static MeshBuilder Head(HeroClass who, Costume costume, Mask mask)
    {
        var b = Start(who);
        // A mask removes the hat, so the hair is shaped as for Night, which has none. This must
        // come before the tests below, or "Hunter Fox" would keep hair flattened for a missing
        // hat.
        if (mask != Mask.None && HasHat(who, costume)) costume = Costume.Night; // bareheaded
        bool hat = costume is Costume.Hunter or Costume.Royal || mask is Mask.Knight or Mask.Jester;
        OnHead(b, () =>
        {
            if (who == HeroClass.Fighter) HeroFigures.FighterHead(b, hat);
            else if (who == HeroClass.Lancer) HeroFigures.LancerHead(b, hat || costume != Costume.Classic);
            else HeroFigures.ReaperHead(b, mask != Mask.None);
        });
        // At most one press applies, and the Knight and Sun masks win. Fighter's Festival gives an
        // upper limit of 1.70, which presses a band; the others leave the top open.
        if (mask is Mask.Knight or Mask.Sun) PressHair(b, 1.44f, mask == Mask.Sun ? .185f : .20f);
        else if (mask == Mask.Jester || costume == Costume.Hunter && who != HeroClass.Lancer) PressHair(b, 1.66f, .20f);
        else if (costume == Costume.Festival && who != HeroClass.Lancer)
            PressHair(b, who == HeroClass.Reaper ? 1.65f : 1.64f, .205f, who == HeroClass.Reaper ? 9 : 1.70f);
        return b;
    }

    /// <summary>
    /// Notes the head's vertex count before dressing, so End sees the clothes as well but the part
    /// covers the head alone.
    /// </summary>
    static FigureMesh HeadPart(HeroClass who, Costume costume, MeshBuilder head)
    {
        int end = head.Vertices.Count;
        Dress(head, who, costume);
        return head.End(60, part: (0, end));
    }

    static (FigureMesh Clothes, FigureMesh? Hat) CostumeParts(HeroClass who, Costume costume)
    {
        var b = Head(who, costume, Mask.None);
        int first = b.Vertices.Count;
        Dress(b, who, costume);
        int end = b.Vertices.Count;
        var whole = b.End(60, part: (first, end));
        if (!HasHat(who, costume)) return (whole, null);
        bool OnHead(Vertex v) => (v.Skin & 0xffff) == ((uint)Bone.Head | (uint)Bone.Head << 8);
        // The search starts after the hair, which is on the head too. A costume named in HasHat
        // must add one run of head-bound vertices with others after it; without any, from is -1
        // and the second search throws.
        int from = b.Vertices.FindIndex(first, OnHead), to = b.Vertices.FindIndex(from, v => !OnHead(v));
        return (FigureMesh.Join([b.Part(first, from), b.Part(to, end)]), b.Part(from, to));
    }

    static FigureMesh MaskPart(HeroClass who, Mask mask)
    {
        var b = Head(who, Costume.Classic, mask);
        int first = b.Vertices.Count;
        OnHead(b, () => Masks.Add(b, mask));
        return b.End(60, part: (first, b.Vertices.Count));
    }

    /// <summary>A mask that nobody wears: it lies about its object as about a head's joint.</summary>
    public static FigureModel LooseMask(Mask mask)
    {
        var worn = MaskPart(HeroClass.Fighter, mask);
        var head = new Skeleton(plans[(int)HeroClass.Fighter])[Bone.Head];
        // Moves the head joint to the origin and binds every vertex to bone 0, so the mask no
        // longer depends on a skeleton's pose.
        MeshData Loose(MeshData mesh)
        {
            var loose = mesh.Cut(0, mesh.Vertices.Count);
            for (int i = 0; i < loose.Vertices.Count; i++)
                loose.Vertices[i] = loose.Vertices[i] with { Pos = loose.Vertices[i].Pos - head, Skin = 0 };
            return loose;
        }
        const int n = (int)Bone.Count;
        // For an array value, all n entries refer to the same array, so editing one bone's track
        // in place would change them all.
        static T[] All<T>(T value) => [.. Enumerable.Repeat(value, n)];
        return new()
        {
            Name = mask.ToString(), Rest = new Vector3[n], Holders = new Bone[n],
            Order = [.. Enumerable.Range(0, n).Select(i => (Bone)i)],
            Mesh = new(Loose(worn.NearData), Loose(worn.DistantData)),
            Clips = new(StringComparer.OrdinalIgnoreCase)
            {
                ["idle"] = new("idle", 1)
                {
                    WrapMode = WrapMode.Loop, Times = [0], Tall = [1],
                    Places = All(new[] { Vector3.Zero }), Sizes = All(new[] { Vector3.One }),
                    Turns = All(new[] { Quaternion.Identity })
                }
            },
            HeadSize = .1f, Girth = .1f,
        };
    }

    /// <summary>Lays hair flat where a hat, a band or a helmet sits; what flows down behind stays free.</summary>
    static void PressHair(MeshBuilder b, float from, float radius, float to = 9)
    {
        // The heights given are for a head joint at 1.35; up shifts them to this class's joint.
        float up = b.Rig![Bone.Head].Y - 1.35f;
        var middle = new Vector3(0, 1.58f + up, -.02f);
        for (int i = 0; i < b.Vertices.Count; i++)
        {
            var v = b.Vertices[i];
            var d = v.Pos - middle;
            // Hair already within the radius is left alone. The last test spares hair behind the
            // head when from is under 1.6, as for Knight and Sun, so it can hang out below.
            if (v.Pos.Y < from + up || v.Pos.Y > to + up || d.Length() < radius || d.Z < -.12f && from < 1.6f) continue;
            if (to < 9)
            {
                // With an upper limit, hair moves in to a cylinder and keeps its height; without
                // one, it moves to a sphere. For d = (.24, .07, 0) and radius .20, the cylinder
                // gives (.20, .07, 0) and the sphere (.192, .056, 0).
                float flat = MathF.Sqrt(d.X * d.X + d.Z * d.Z);
                if (flat > radius) v.Pos = middle + new Vector3(d.X * radius / flat, d.Y, d.Z * radius / flat);
            }
            else v.Pos = middle + d * (radius / d.Length());
            b.Vertices[i] = v;
        }
    }

    static void Dress(MeshBuilder b, HeroClass who, Costume costume)
    {
        var (classic, others, girth) = costumes[(int)who];
        if (costume == Costume.Classic) classic(b);
        else others[(int)costume - 1](b, new Tailor(b, girth));
    }
}
