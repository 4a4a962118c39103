using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>Turns a modelled figure, whose poses are solved by its own kind of skeleton, into
/// plain bones and keys that the engine plays: all bodies are alike to it.</summary>
public static class Casting
{
    const float Step = 1 / 120f;
    /// <summary>Units by which a figure's surface may differ between keys.</summary>
    const float Allowed = .007f;
    const int Bones = (int)Bone.Count;

    /// <summary>One moment of a clip: bones in the figure's own space.</summary>
    sealed record Moment(Vector3[] At, Quaternion[] Turn, Vector3[] Size, float Tall);

    /// <summary>What clips say besides their blows. Every other word of an attack is a moment
    /// at which it strikes or a missile leaves: the game's attack event.</summary>
    static readonly HashSet<string> manners =
    [
        "swing", "rest", "chain", "step", "land", "thud", "dash", "rush", "leap", "rise",
        "plant", "catch", "block", "charge", Jump,
        "warn", "tune", "drum", "shout", "roar", "rumble", "laugh", "glint", "aura", "mist", "light", "angry", "gone"
    ];
    /// <summary>The word at which the game lifts a figure off the ground, with a speed that it doesn't read.</summary>
    const string Jump = "Jump";
    static readonly string[] attacks =
        ["attack", "skill", "air1", "air2", "air3", "swipe", "great", "shot", "rushEnd", "leapUp", "leapDown"];

    public static FigureModel Cast(string name, Model model) => Cast(name, Repertoire.Complete(model), false);

    /// <summary>With the clips that the model has, and no others.</summary>
    public static FigureModel Cast(string name, Model model, bool angry)
    {
        List<Cloth> cloths = [];
        if (model.Cape) cloths.Add(new(Bone.Cape0, Bone.Chest, .13f));
        if (model.Tail) cloths.Add(new(Bone.Tail0, Bone.Head, .10f));
        var body = model.Plan.Raise();
        var films = model.Clips.ToDictionary(c => c.Key, c => Film(model, c.Value, angry));
        foreach (var film in films.Values) foreach (var m in film) Hang(m, body.Bind, cloths);
        // roots may lie below it
        float ground = MathF.Min(0, films["idle"].Min(m => Lowest(m, model.Mesh.DistantData, body.Bind)));
        foreach (var (clip, film) in films)
            // some sink into the earth
            if (resting.Contains(clip)
                || clip == "death" && Lowest(film[^1], model.Mesh.DistantData, body.Bind) > ground - .3f)
                foreach (var m in film) Lift(m, ground - Lowest(m, model.Mesh.DistantData, body.Bind));
        var holders = Holders(films.Values);
        var order = Order(holders);
        var arms = Arms(model.Mesh.NearData, body.Bind);
        return new()
        {
            Name = name, Rest = body.Bind, Holders = holders, Order = order, Mesh = model.Mesh, Cloths = [.. cloths],
            Clips = films.ToDictionary(f => f.Key, f => Cut(f.Key, Strokes.Aim(model, model.Clips[f.Key],
                f.Value.Select(Weapon)), f.Value, holders, order, arms), StringComparer.OrdinalIgnoreCase),
            Limbs = [.. body.Limbs.Select(l => new Limb(l.a, l.b, l.r))],
            Size = model.Size, HeadSize = model.HeadSize, Girth = model.Plan.ShoulderHalf, Pace = Pace.Of(model),
            Reach = model.Reach, Trail = model.Trail,
            Blade = model.Reach <= 0 || model.Trail == 0 ? Blade.None : model.Plan.Grip < 0 ? Blade.Sword
                : model.Reach > 1.3f ? Blade.Spear : Blade.Scythe,
            Angry = model.Angry != null ? Cast(name, model.Angry, true)
                : !angry && model.Plan is CreaturePlan plan && plan.Parts.Any(p => p.By is Drive.Rage or Drive.Flare)
                ? Cast(name, model, true)
                : null,
        };
    }

    static (Vector3 At, Quaternion Turn) Weapon(Moment m) => (m.At[(int)Bone.Weapon], m.Turn[(int)Bone.Weapon]);

    /// <summary>Clips in which a body lies or rolls: it rests on whatever is its lowest part.</summary>
    static readonly HashSet<string> resting =
    [
        "down", "hitDown", "airTouch", "fallTouch", "rollTouch", "deathDown", "deathAir", "standUp",
        "groggyStart", "groggy", "groggyEnd"
    ];

    static void Lift(Moment m, float up) { if (up > 0) for (int i = 0; i < Bones; i++) m.At[i].Y += up; }

    /// <summary>The height of the body's lowest point; weapons and cloth don't count.</summary>
    static float Lowest(Moment m, MeshData mesh, Vector3[] rest)
    {
        float low = 9;
        foreach (var v in mesh.Vertices)
        {
            uint bone = (v.Skin >> 16 & 255) > 127 ? v.Skin >> 8 & 255 : v.Skin & 255;
            if (bone is not ((uint)Bone.Weapon or >= (uint)Bone.Cape0))
                low = MathF.Min(low,
                    (m.At[bone] + Vector3.Transform((v.Pos - rest[bone]) * m.Size[bone], m.Turn[bone])).Y);
        }
        return low < 9 ? low : 0;
    }

    /// <summary>Plays a clip step by step. Loops run twice, so that what swings or beats by itself comes round to
    /// where it began.</summary>
    static Moment[] Film(Model model, Clip clip, bool angry)
    {
        var body = model.Plan.Raise();
        body.Rage = angry ? 1 : 0;
        int n = Math.Max(1, (int)MathF.Round(clip.Length / Step));
        float step = clip.Length / n;
        if (clip.Loop) body.Tune(clip.Length);
        float rage = clip.Events.Where(e => e.name == "angry").Select(e => e.at).DefaultIfEmpty(float.MaxValue).First();
        Moment[] Take(bool first) => [.. Enumerable.Range(0, n + 1).Select(i =>
        {
            if (i * step >= rage) body.Rage = 1;
            var pose = clip.Sample(clip.Loop && i == n ? 0 : i * step);
            body.Move(pose, i == 0 ? first ? 1e-5f : 0 : step);
            var root = pose.Root(body);
            var turn = Quaternion.CreateFromRotationMatrix(root);
            var moment = new Moment([.. body.At.Select(p => Vector3.Transform(p, root))],
                [.. body.Turn.Select(q => q == default ? q : turn * q)], [.. body.Size], body.Stretch.Y);
            foreach (var (bone, from, to) in clip.Gone) Hide(moment, (int)bone, i * step, from, to);
            return moment;
        })];
        var film = Take(true);
        if (!clip.Loop) return film;
        var again = Take(false);
        int close = Math.Min(n, (int)(.25f / step));
        for (int i = n - close; i <= n; i++) again[i] = Mix(again[i], film[i], (i - n + close) / (float)close);
        return again;
    }

    /// <summary>Takes a thing out of sight where it is held while it is away, and lets it grow back.</summary>
    static void Hide(Moment m, int bone, float time, float from, float to)
    {
        const float growing = .14f;
        if (time < from || time > to + growing) return;
        m.Size[bone] *= MathF.Max((time - to) / growing, .002f);
    }

    static Moment Mix(Moment a, Moment b, float t) =>
        new([.. a.At.Zip(b.At, (p, q) => Vector3.Lerp(p, q, t))],
            [.. a.Turn.Zip(b.Turn, (p, q) => p == default ? p : Quaternion.Lerp(p, q, t))],
            [.. a.Size.Zip(b.Size, (p, q) => Vector3.Lerp(p, q, t))], a.Tall + (b.Tall - a.Tall) * t);

    /// <summary>Bones that nobody moves, and cloth that the engine swings, rest on the hips or on the
    /// cloth's holder.</summary>
    static void Hang(Moment m, Vector3[] rest, List<Cloth> cloths)
    {
        for (int i = 0; i < Bones; i++)
        {
            var cloth = cloths.FirstOrDefault(c => i >= (int)c.First && i < (int)c.First + 4);
            if (m.Turn[i] != default && cloth == default) continue;
            int holder = (int)cloth.Holder;
            m.Turn[i] = m.Turn[holder];
            m.At[i] = m.At[holder] + Vector3.Transform(rest[i] - rest[holder], m.Turn[holder]);
        }
    }

    /// <summary>A bone is carried by the one against which it moves least.</summary>
    static Bone[] Holders(IEnumerable<Moment[]> films)
    {
        var moments = films.SelectMany(f => f.Where((_, i) => i % 9 == 0)).ToArray();
        var holders = new Bone[Bones];
        var held = new List<int> { (int)Bone.Hips };
        var costs = new float[Bones, Bones];
        for (int b = 0; b < Bones; b++)
            for (int h = 0; h < Bones; h++) costs[b, h] = b == h ? 0 : Unrest(moments, b, h);
        while (held.Count < Bones)
        {
            var (bone, holder) = Enumerable.Range(0, Bones).Except(held)
                .SelectMany(b => held.Select(h => (b, h))).MinBy(p => costs[p.b, p.h]);
            holders[bone] = (Bone)holder;
            held.Add(bone);
        }
        return holders;
    }

    static float Unrest(Moment[] moments, int bone, int holder)
    {
        Vector3 sum = default; float squares = 0, turns = 0;
        var first = Quaternion.Inverse(moments[0].Turn[holder]) * moments[0].Turn[bone];
        foreach (var m in moments)
        {
            var back = Quaternion.Inverse(m.Turn[holder]);
            var p = Vector3.Transform(m.At[bone] - m.At[holder], back);
            sum += p; squares += p.LengthSquared();
            turns += 1 - MathF.Abs(Quaternion.Dot(first, back * m.Turn[bone]));
        }
        return MathF.Max(0, squares / moments.Length - (sum / moments.Length).LengthSquared())
            + turns / moments.Length * .002f;
    }

    static Bone[] Order(Bone[] holders)
    {
        var order = new List<Bone> { Bone.Hips };
        while (order.Count < Bones)
            order.AddRange(Enumerable.Range(0, Bones).Select(i => (Bone)i)
                .Where(b => !order.Contains(b) && order.Contains(holders[(int)b])).ToArray());
        return [.. order];
    }

    /// <summary>How far a bone's surface reaches: what a wrong turn moves.</summary>
    static float[] Arms(MeshData mesh, Vector3[] rest)
    {
        var arms = new float[Bones];
        foreach (var v in mesh.Vertices)
        {
            uint bone = (v.Skin >> 16 & 255) > 127 ? v.Skin >> 8 & 255 : v.Skin & 255;
            arms[bone] = MathF.Max(arms[bone], Vector3.Distance(v.Pos, rest[bone]));
        }
        return arms;
    }

    /// <summary>Keeps the moments that can't be told from their neighbours.</summary>
    static FigureClip Cut(string name, Clip clip, Moment[] film, Bone[] holders, Bone[] order, float[] arms)
    {
        var local = film.Select(m => Local(m, holders)).ToArray();
        List<int> keys = [0];
        while (keys[^1] < film.Length - 1)
        {
            int from = keys[^1], to = from + 1;
            while (to + 1 < film.Length && to - from < 60 && Fits(from, to + 1)) to++;
            keys.Add(to);
        }
        bool Fits(int from, int to)
        {
            for (int i = from + 1; i < to; i++)
            {
                float t = (i - from) / (float)(to - from);
                var m = World(Mix(local[from], local[to], t), holders, order);
                for (int b = 0; b < Bones; b++)
                {
                    float turned =
                        2 * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(Quaternion.Dot(m.Turn[b], film[i].Turn[b]), 2)));
                    float moved = Vector3.Distance(m.At[b], film[i].At[b]),
                        grown = Vector3.Distance(m.Size[b], film[i].Size[b]);
                    if (arms[b] > 0 && moved + (turned + grown) * arms[b] > Allowed) return false;
                }
                if (MathF.Abs(m.Tall - film[i].Tall) > Allowed) return false;
            }
            return true;
        }
        T[] Track<T>(Func<Moment, T> value, Func<T, T, float> apart)
        {
            var first = value(local[0]);
            return keys.All(k => apart(value(local[k]), first) < 1e-4f) ? [first]
                : [.. keys.Select(k => value(local[k]))];
        }
        float step = clip.Length / (film.Length - 1);
        return new(name, clip.Length)
        {
            WrapMode = clip.Loop ? WrapMode.Loop : WrapMode.Once, Events = Events(name, clip),
            Times = [.. keys.Select(k => k * step)],
            Places = [.. Enumerable.Range(0, Bones).Select(b => Track(m => m.At[b], Vector3.Distance))],
            Sizes = [.. Enumerable.Range(0, Bones).Select(b => Track(m => m.Size[b], Vector3.Distance))],
            Turns = [.. Enumerable.Range(0, Bones)
                .Select(b => Track(m => m.Turn[b], (p, q) => (1 - MathF.Abs(Quaternion.Dot(p, q))) * 100))],
            Tall = Track(m => m.Tall, (p, q) => MathF.Abs(p - q)),
        };
    }

    static Moment Local(Moment m, Bone[] holders)
    {
        var (at, turn) = ((Vector3[])m.At.Clone(), (Quaternion[])m.Turn.Clone());
        for (int i = 0; i < Bones; i++)
        {
            int h = (int)holders[i];
            if (h == i) continue;
            var back = Quaternion.Inverse(m.Turn[h]);
            at[i] = Vector3.Transform(m.At[i] - m.At[h], back);
            turn[i] = Quaternion.Normalize(back * m.Turn[i]);
        }
        return m with { At = at, Turn = turn };
    }

    static Moment World(Moment m, Bone[] holders, Bone[] order)
    {
        foreach (var b in order)
        {
            int i = (int)b, h = (int)holders[i];
            if (h == i) continue;
            m.At[i] = m.At[h] + Vector3.Transform(m.At[i], m.Turn[h]);
            m.Turn[i] = m.Turn[h] * m.Turn[i];
        }
        return m;
    }

    /// <summary>Blows that fall within so many seconds count once.</summary>
    public const float Together = .03f;

    /// <summary>When a clip strikes, if it is an attack.</summary>
    public static IEnumerable<float> Blows(Clip clip)
    {
        float last = -1;
        foreach (var (at, name) in clip.Events.OrderBy(e => e.at))
            if (!manners.Contains(name) && at - last > Together) yield return last = at;
    }

    /// <summary>The clip's words, and the attack event for each blow.</summary>
    static AnimationEvent[] Events(string clipName, Clip clip)
    {
        var blows = attacks.Any(clipName.StartsWith) ? Blows(clip) : [];
        return [.. clip.Events.Select(e => new AnimationEvent(e.at, e.name, e.name == Jump ? [0f] : []))
            .Concat(blows.Select(at => new AnimationEvent(at, "AnimEvent"))).OrderBy(e => e.Time)];
    }
}
