/*
 * Runs effects in fixed pools: a slot for each playing recipe, and one packed array of bits that
 * point back to their slot. Play fills a free slot and sends out the first bits; Update then calls
 * Advance, which ages the effects, lets Emit add new bits, and afterwards moves the bits and
 * closes the gaps left by dead ones. A slot is freed only when its effect is over and its count of
 * bits is 0. Slots are reused, so callers hold an EffectId whose stamp must still match.
 */
using System.Numerics;

namespace Brightmere.Engine;

/// <summary>Names a playing effect; it turns stale by itself when the effect ends.</summary>
public readonly record struct EffectId(int Slot, int Stamp);

/// <summary>Plays recipes from fixed pools and draws them in one call. Nothing is allocated while playing,
/// and playing needs no window.</summary>
public sealed partial class EffectPlayer
{
    /// <summary>
    /// Time above 0 is a length in seconds; 0 means the effect lasts as long as its recipe sends;
    /// below 0 it runs until stopped. Ending counts the seconds since Time ran out, and Bits counts
    /// the bits that still point to this slot.
    /// </summary>
    struct Playing
    {
        public Recipe Recipe; public Vector3 At, To; public Actor? Body;
        public float Age, Time, Scale, Grown, Tall, Side, Ending, PathAge, Lift; public uint Tint;
        public int Stamp, Bits, PathCount, Group; public bool Live, Muted, RealTime;
    }
    /// <summary>
    /// At is an offset from the owner if Tied, otherwise a place in the world. A Life of 0 lasts as
    /// long as the owner does.
    /// </summary>
    struct Bit
    {
        public Layer Layer;
        public Vector3 At, Speed;
        public float Age, Life, Size, Turn, Scale, Side;
        public uint Tint, Seed;
        public int Owner;
        public bool Tied;
    }

    const int MaxPlaying = 320, MaxBits = 2400, PathPoints = 16;
    const float Leave = .16f, CreepFor = .25f, Leap = 3, Together = .1f;
    readonly Playing[] playing = new Playing[MaxPlaying];
    /// <summary>
    /// Slot s owns the 16 points from s * 16 on, the newest first.
    /// </summary>
    readonly Vector3[] paths = new Vector3[MaxPlaying * PathPoints];
    readonly Bit[] bits = new Bit[MaxBits];
    /// <summary>
    /// Living bits fill the places 0 to count - 1 without gaps. Stamps only ever goes up, even
    /// through Clear, so old ids stay stale.
    /// </summary>
    int count, stamps;
    /// <summary>
    /// The state of the random numbers. It must not be 0, which would repeat for ever.
    /// </summary>
    uint dice = 77;
    float slowFor;

    public readonly Impact Impact = new();
    public readonly WeaponTrails Trails = new();
    /// <summary>Told the name of each sound, and where.</summary>
    public Action<string, Vector3>? Heard;
    public int Bits => count;
    /// <summary>How dark the place is to be drawn now, from 0 to 1.</summary>
    public float Dusk { get; private set; }

    // ---- what the game calls ----

    /// <summary>Starts a recipe. Side is 1 to look right, -1 left; tint colours the layers that have none of their own.
    /// Time replaces the recipe's own length. Effects of a group other than 0 are drawn only where that group is
    /// asked for.</summary>
    public EffectId Play(Recipe recipe, Vector3 at, float side = 1, float scale = 1, uint tint = 0xffffff,
        Vector3 to = default, float time = 0,
        Actor? on = null, int group = 0, bool realTime = false)
    {
        if (recipe.Again is { } again && HasJustBegun(recipe, group)) recipe = again;
        int slot = 0;
        while (slot < MaxPlaying && playing[slot].Live) slot++;
        // With all slots taken nothing plays or sounds. The default id has stamp 0, which Is
        // rejects, so callers may use it without a check.
        if (slot == MaxPlaying) return default;
        playing[slot] = new()
        {
            Recipe = recipe,
            At = at,
            To = to,
            Body = on,
            Time = time != 0 ? time : recipe.Time,
            Scale = scale,
            Grown = 1,
            Tall = 1,
            Side = side,
            Tint = tint,
            Stamp = ++stamps,
            Group = group,
            Live = true,
            RealTime = realTime,
            Lift = on != null && recipe.Overhead ? Above(on) : 0,
        };
        ref var p = ref playing[slot];
        // On a body, Hold replaces At and Scale before the first bits leave, so they start at its
        // place and fit its build.
        if (on != null) Hold(ref p);
        // With -1 as the time before, layers that start at 0 count as just reached and send out at
        // once.
        Emit(ref p, slot, -1);
        if (group == 0 && recipe.Pause > 0) Impact.Pause(recipe.Pause);
        if (group == 0 && recipe.Shake > 0) Impact.Shake(recipe.Shake, new(side, -.25f, 0));
        if (recipe.Sound != "") Heard?.Invoke(recipe.Sound, p.At);
        return new(slot, p.Stamp);
    }

    bool HasJustBegun(Recipe recipe, int group)
    {
        foreach (ref var p in playing.AsSpan())
            if (p.Live && p.Recipe == recipe && p.Group == group && p.Age < Together) return true;
        return false;
    }

    /// <summary>Plays a recipe on a body and follows it.</summary>
    public EffectId PlayOn(Recipe recipe, Actor on, float time = 0, uint tint = 0xffffff) =>
        Play(recipe, on.Position, on.Facing >= 0 ? 1 : -1, tint: tint, time: time, on: on);

    /// <summary>True while the effect sends out more; its last bits may outlive it.</summary>
    public bool IsPlaying(EffectId id) => Is(id) && !playing[id.Slot].Muted && !Over(playing[id.Slot]);
    /// <summary>True while anything of it is to be seen.</summary>
    public bool IsAlive(EffectId id) => Is(id);

    /// <summary>
    /// For an effect on a body this lasts only until the next step, when Hold sets the place again.
    /// </summary>
    public void Move(EffectId id, Vector3 at) { if (Is(id)) playing[id.Slot].At = at; }
    public void Aim(EffectId id, Vector3 to) { if (Is(id)) playing[id.Slot].To = to; }

    /// <summary>Makes it larger, with what has come out of it.</summary>
    public void Grow(EffectId id, float by)
    {
        if (!Is(id)) return;
        // Grown keeps the factor apart, because Hold works out Scale anew at each step and would
        // otherwise undo it.
        ref var p = ref playing[id.Slot];
        (p.Scale, p.Grown) = (p.Scale * by, p.Grown * by);
        for (int i = 0; i < count; i++)
        {
            ref var b = ref bits[i];
            if (b.Owner != id.Slot) continue;
            (b.Size, b.Scale, b.Speed) = (b.Size * by, b.Scale * by, b.Speed * MathF.Sqrt(by));
            // A tied bit's offset grows; a free bit moves away from the effect's place. Speed
            // grows by the root, as in Add: four times the size, twice the speed.
            b.At = b.Tied ? b.At * by : p.At + (b.At - p.At) * by;
        }
    }

    /// <summary>Ends it gracefully: nothing new comes out, what flies goes on.</summary>
    public void Stop(EffectId id) { if (Is(id)) playing[id.Slot].Time = MathF.Max(playing[id.Slot].Age, .0001f); }
    /// <summary>Holds back new bits, or lets them out again.</summary>
    public void Mute(EffectId id, bool muted) { if (Is(id)) playing[id.Slot].Muted = muted; }

    /// <summary>Takes it away at once with all its bits.</summary>
    public void Clear(EffectId id)
    {
        if (!Is(id)) return;
        int kept = 0;
        // Survivors move down in their old order, so the pool stays packed and what is drawn over
        // what doesn't change.
        for (int i = 0; i < count; i++) if (bits[i].Owner != id.Slot) bits[kept++] = bits[i];
        count = kept;
        if (playing[id.Slot].Body is { } body) (body.Flash, body.Edge) = (default, default);
        playing[id.Slot] = default;
    }

    /// <summary>Lets a single effect run ahead.</summary>
    public void Simulate(EffectId id, float seconds)
    {
        // Steps of at most 1/60 s keep movement and path close to normal play; .04 s becomes two
        // full steps and a short one. It stops early if the effect ends.
        for (; seconds > 0 && Is(id); seconds -= 1 / 60f)
            Advance(MathF.Min(seconds, 1 / 60f), MathF.Min(seconds, 1 / 60f), id.Slot);
    }

    /// <summary>Ends all that a body carries; call it before the body leaves.</summary>
    public void StopOn(Actor body)
    {
        foreach (ref var p in playing.AsSpan())
            if (p.Live && p.Body == body)
            {
                // Time becomes the present age, which starts Ending at the next step. The lower
                // bound matters because 0 would mean no set length. Letting go of Body keeps Hold
                // from colouring it again.
                p.Time = MathF.Max(p.Age, .0001f);
                p.Body = null;
                (body.Flash, body.Edge) = (default, default);
            }
    }
    bool Is(EffectId id) => id.Stamp > 0 && playing[id.Slot].Live && playing[id.Slot].Stamp == id.Stamp;

    public void Clear()
    {
        foreach (ref var p in playing.AsSpan())
        {
            if (p.Body != null) (p.Body.Flash, p.Body.Edge) = (default, default);
            p = default;
        }
        count = 0; Dusk = 0; Impact.Clear(); Trails.Clear();
    }

    /// <summary>Moves all on by the game's seconds, those on real time by real ones.</summary>
    public void Update(float game, float real)
    {
        // when a blow holds the world still, its sparks creep on for a moment
        slowFor = game < real * .6f ? slowFor + real : 0;
        // For the first .25 s of a slow spell, effects get at least .6 of real time, or .22 if the
        // game stands still. After that they follow the game's own seconds.
        if (slowFor is > 0 and < CreepFor) game = MathF.Max(game, real * (game == 0 ? .22f : .6f));
        // Wiped before Advance, since Hold keeps the strongest flash it finds; an old one would
        // never give way.
        foreach (ref var p in playing.AsSpan())
            if (p.Live && p.Body != null) (p.Body.Flash, p.Body.Edge) = (default, default);
        Advance(game, real, -1);
        Dim(real);
        Trails.Update(game);
    }

    /// <summary>Night falls fast and goes slowly.</summary>
    void Dim(float real)
    {
        float wanted = 0;
        foreach (ref var p in playing.AsSpan())
            if (p.Live && p.Recipe.Dusk > wanted && p.Ending == 0 && p.Group == 0) wanted = p.Recipe.Dusk;
        // Rises by 6 and falls by 2.5 a second: full dark takes about .17 s to come and .4 s to
        // go.
        Dusk = wanted > Dusk ? MathF.Min(wanted, Dusk + real * 6) : MathF.Max(wanted, Dusk - real * 2.5f);
    }

    // ---- inner works ----

    void Advance(float game, float real, int only)
    {
        for (int i = 0; i < MaxPlaying; i++)
        {
            ref var p = ref playing[i];
            if (!p.Live || only >= 0 && i != only) continue;
            float before = p.Age, dt = p.RealTime ? real : game; p.Age += dt;
            // Place and scale must be up to date before Follow records the path and Emit sets bits
            // out.
            if (p.Body != null) Hold(ref p);
            Follow(ref p, i, dt);
            // A muted effect keeps ageing, so bits it missed aren't made up for when it is let out
            // again.
            if (p.Time > 0 && p.Age >= p.Time) p.Ending += dt; else if (!p.Muted) Emit(ref p, i, before);
            // Bits read their owner's slot for clock, place and path, so it can't be given away
            // while one is left.
            if (p.Bits == 0 && Over(p)) { p.Live = false; p.Body = null; }
        }
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            ref var b = ref bits[i];
            if (only < 0 || b.Owner == only)
            {
                float dt = playing[b.Owner].RealTime ? real : game;
                b.Age += dt;
                var l = b.Layer;
                // Held bits go when the owner's Ending reaches Leave, the others at the end of
                // their own life. Each removal must lower the owner's count, or its slot would
                // never come free.
                if (b.Life == 0 ? playing[b.Owner].Ending >= Leave : b.Age >= b.Life)
                {
                    playing[b.Owner].Bits--;
                    continue;
                }
                // The floor of 0 keeps a long step with strong drag from turning the speed round.
                b.Speed *= MathF.Max(0, 1 - l.Drag * dt);
                b.Speed.Y -= l.Fall * dt;
                b.At += b.Speed * dt;
                // Only free bits that fall hard bounce: half the sideways speed stays and 35% of
                // the fall comes back, so -2 turns into .7.
                if (l.Fall > 4 && !b.Tied && b.At.Y < .03f && b.Speed.Y < 0)
                {
                    b.At.Y = .03f;
                    b.Speed *= new Vector3(.5f, -.35f, .5f);
                }
                b.Turn += l.Spin * dt * b.Side;
            }
            if (kept != i) bits[kept] = b;
            kept++;
        }
        count = kept;
    }

    /// <summary>
    /// Ending must pass Leave, which gives held bits time to fade. A negative Time yields false, so
    /// only a stop can end such an effect.
    /// </summary>
    static bool Over(in Playing p) => p.Time > 0 ? p.Ending > Leave : p.Time == 0 && p.Age > p.Recipe.Sending;

    /// <summary>Signs above one head stand over each other.</summary>
    float Above(Actor body)
    {
        float lift = 0;
        // Takes the highest sign that isn't ending and adds .30: the first gets 0, the second .30,
        // the third .60.
        foreach (ref var p in playing.AsSpan())
            if (p.Live && p.Body == body && p.Recipe.Overhead && p.Ending == 0) lift = MathF.Max(lift, p.Lift + .30f);
        return lift;
    }

    static void Hold(ref Playing p)
    {
        var a = p.Body!;
        var hips = a.Point(Bone.Hips);
        // Sideways it follows the hips, which an animation may move, but the height is that of the
        // body's position, so ground shapes stay down.
        p.At = new(hips.X, a.Position.Y, hips.Z);
        p.Tall = MathF.Max(a.Point(Bone.Head).Y - a.Position.Y + a.Model.HeadSize * a.Tall * 1.6f, .45f);
        // The larger of girth and head decides, each against its own measure, capped at .8 of the
        // height so that a small, broad body isn't swamped.
        p.Scale = MathF.Min(MathF.Max(a.Model.Girth / .21f, a.Model.HeadSize / .26f) * a.Tall, p.Tall * .8f) * p.Grown;
        var r = p.Recipe;
        if (r.Edge > 0 && p.Ending == 0) a.Edge = (p.Tint, r.Edge);
        if (r.TintShare <= 0 || p.Ending > 0) return;
        // Swings between .1 and 1, TintBeat times a second.
        float beat = r.TintBeat > 0 ? .55f + .45f * MathF.Cos(p.Age * r.TintBeat * MathF.Tau) : 1;
        if (r.TintShare * beat > a.Flash.W)
            a.Flash = new(Picture.Rgb(r.Tint != 0 ? r.Tint : p.Tint), r.TintShare * beat);
    }

    void Follow(ref Playing p, int slot, float dt)
    {
        p.PathAge += dt;
        var path = paths.AsSpan(slot * PathPoints, PathPoints);
        // it was put there, it didn't fly
        if (p.PathCount > 0 && Vector3.DistanceSquared(path[0], p.At) > Leap * Leap) p.PathCount = 0;
        if (p.PathAge > .016f || p.PathCount == 0)
        {
            // Older points shift only after more than .016 s, so the path's length in time doesn't
            // shrink at high frame rates. The newest point is still renewed at each step, which
            // keeps a wake attached.
            p.PathAge = 0; p.PathCount = Math.Min(p.PathCount + 1, PathPoints);
            for (int k = p.PathCount - 1; k > 0; k--) path[k] = path[k - 1];
        }
        path[0] = p.At;
    }

    /// <summary>
    /// Sends out what falls due after the time before, up to and including the present age, so
    /// neighbouring steps neither skip nor repeat a bit.
    /// </summary>
    void Emit(ref Playing p, int slot, float before)
    {
        foreach (var l in p.Recipe.Layers)
        {
            int n;
            if (l.Rate > 0)
            {
                float end = l.For > 0 ? l.From + l.For : float.MaxValue;
                // The difference of two running totals makes the number independent of the frame
                // rate: at a Rate of 10 from 0, going from .05 to .25 s gives 3 - 1 = 2. Past the
                // end both totals are equal and nothing comes.
                n = Ticks(l, MathF.Min(p.Age, end)) - Ticks(l, MathF.Min(before, end));
            }
            else n = before < l.From && p.Age >= l.From ? l.Count : 0;
            // A full pool drops the rest without making up for it later.
            for (int i = 0; i < n && count < MaxBits; i++) Add(ref p, slot, l, i);
        }
        static int Ticks(Layer l, float t) => t < l.From ? 0 : (int)((t - l.From) * l.Rate) + 1;
    }

    void Add(ref Playing p, int slot, Layer l, int index)
    {
        ref var b = ref bits[count++];
        // A Vary of .2 gives sizes from .8 to 1.2 times, but life only from .9 to 1.1. A bit that
        // comes alone keeps its exact size.
        float vary = 1 + (Dice() - .5f) * 2 * l.Vary;
        b = new()
        {
            Layer = l,
            Life = l.Life * (1 + (Dice() - .5f) * l.Vary),
            Size = l.Size * (l.Count > 1 || l.Rate > 0 ? vary : 1) * p.Scale,
            Turn = l.Turn == Any ? Dice() * MathF.Tau : l.Turn * p.Side,
            Scale = p.Scale,
            Side = p.Side,
            Tint = p.Tint,
            Owner = slot,
            Tied = l.Tied || l.Life == 0 || l.Orbit > 0,
            Seed = dice,
        };
        p.Bits++;
        var from = new Vector3(D(), D(), D()) * l.Area;
        var away = new Vector3(D(), D(), D() * .5f);
        if (l.Around > 0)
        {
            // A burst spreads evenly with a little disorder: 4 bits stand 90 degrees apart, each
            // shifted by up to 27. A steady stream takes random angles.
            float a = l.Rate > 0 ? Dice() * MathF.Tau : (index + .3f * Dice()) * MathF.Tau / l.Count;
            away = new(MathF.Cos(a), 0, MathF.Sin(a));
            from += away * l.Around;
            // Stand leans along Turn, so crystals and rocks in a ring lean outwards.
            if (l.Form is Form.Crystal or Form.Rock) b.Turn = a;
        }
        if (l.Orbit > 0) b.Turn = index * MathF.Tau / Math.Max(l.Count, 1);
        away = away.LengthSquared() > 1e-4f ? Vector3.Normalize(away) : Vector3.UnitY;
        // Side mirrors the offset. On a body, heights scale with its height instead of its
        // breadth, so one recipe reaches the heads of small and tall alike.
        var offset = (l.Offset + from) * new Vector3(p.Side * p.Scale, p.Body != null ? p.Tall : p.Scale, p.Scale);
        if (l.Offset.Y >= Recipe.HeadHigh) offset.Y += p.Lift;
        b.At = b.Tied ? offset : p.At + offset;
        // Own speed is mirrored by Side, and a burst is added along away. The root of the scale
        // keeps large effects from flying apart too fast.
        b.Speed = (l.Speed * new Vector3(p.Side, 1, 1) * (1 + (Dice() - .5f) * l.Vary)
            + away * (l.Burst + (l.BurstTo - l.Burst) * Dice()))
            * MathF.Sqrt(p.Scale);
        if (l.Lean != 0) b.Speed = default;
    }

    /// <summary>A random turn for each bit.</summary>
    public const float Any = 999;

    /// <summary>
    /// An xorshift step; the low 24 bits give 0 up to just under 1, which a float holds exactly.
    /// </summary>
    float Dice() { dice ^= dice << 13; dice ^= dice >> 17; dice ^= dice << 5; return (dice & 0xffffff) / 16777216f; }
    float D() => Dice() * 2 - 1;
}
