/*
 * Keeps the roster of monsters and turns each entry into a figure on demand. Monsters.All gathers
 * the kinds region by region through Of, storing only the Make methods, so listing them builds
 * nothing. The first read of MonsterKind.Model runs Build, passes the result through Casting.Cast,
 * and halves the death clips unless the figure is a boss.
 */
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A kind of monster: where it lives, how it is made.</summary>
public sealed record MonsterKind(string Name, string Home, Func<Model> Build)
{
    /// <summary>How much faster a common monster falls than its clips say: the way on opens when its
    /// body has gone.</summary>
    const float Haste = .5f;
    /// <summary>
    /// A common monster must have a clip under each of these names, since the lookup throws on a
    /// missing key.
    /// </summary>
    static readonly string[] deaths = ["death", "deathDown", "deathAir"];

    /// <summary>
    /// The Lazy runs this once, even with several threads asking. If building throws, the same
    /// exception comes back on later reads. A copy made by "with" shares the Lazy, and so the
    /// model.
    /// </summary>
    readonly Lazy<FigureModel> model = new(() =>
    {
        var cast = Casting.Cast(Name, Build());
        // Having a "great" clip is the only mark of a boss.
        bool boss = cast.Clips.ContainsKey("great");
        if (!boss) foreach (string death in deaths) cast.Clips[death] = Hasten(cast.Clips[death]);
        return cast;
    });

    /// <summary>
    /// Length, key times and event times shrink by one factor so they stay in step: with .5, an
    /// event at 1.2 in a 2 second clip lands at .6 in 1 second. The poses themselves are not
    /// scaled.
    /// </summary>
    static FigureClip Hasten(FigureClip clip) => new(clip.Name, clip.Length * Haste)
    {
        WrapMode = clip.WrapMode, Events = [.. clip.Events.Select(call => call with { Time = call.Time * Haste })],
        Times = [.. clip.Times.Select(at => at * Haste)], Places = clip.Places, Sizes = clip.Sizes,
        Turns = clip.Turns, Tall = clip.Tall
    };

    /// <summary>Built when first asked for, then shared by all of its kind.</summary>
    public FigureModel Model => model.Value;
}

/// <summary>All monsters by name, region by region.</summary>
public static class Monsters
{
    public static readonly Catalogue<MonsterKind> All = new("monster", m => m.Name,
    [
        .. Of("forest", ("Sporeling", Sporeling.Make), ("Bonemask", Bonemask.Make),
            ("Thornboar", Thornboar.Make), ("Nutslinger", Nutslinger.Make),
            ("Hornet", Hornet.Make), ("Willowmask", Willowmask.Make),
            ("Cobbleheart", Cobbleheart.Make), ("Rosemaw", Rosemaw.Make)),
        .. Of("stone", ("Gutterfang", Gutterfang.Make), ("Bellthief", Bellthief.Make),
            ("Doorbasher", Doorbasher.Make), ("Gargoyle", Gargoyle.Make),
            ("Drummer", Drummer.Make), ("Lamplighter", Lamplighter.Make), ("Gildbeak", Gildbeak.Make),
            ("Lord Portcullis", LordPortcullis.Make)),
        .. Of("ruined", ("Bone Hound", BoneHound.Make), ("Hollow Guard", HollowGuard.Make),
            ("Poltergeist", Poltergeist.Make), ("Duskwing", Duskwing.Make),
            ("Waxling", Waxling.Make), ("Gravedigger", Gravedigger.Make),
            ("Old Toll", OldToll.Make), ("Lady Vesper", LadyVesper.Make)),
        .. Of("lava", ("Cinder Imp", CinderImp.Make), ("Cinder Boar", CinderBoar.Make),
            ("Forge Brute", ForgeBrute.Make), ("Ash Archer", AshArcher.Make),
            ("Kindler", Kindler.Make), ("Magma Slug", MagmaSlug.Make),
            ("Kettleback", Kettleback.Make), ("Tether", Tether.Make)),
        .. Of("desert", ("Sandsting", Sandsting.Make), ("Tomb Giant", TombGiant.Make),
            ("Jackal Guard", JackalGuard.Make), ("Dust Djinn", DustDjinn.Make),
            ("Sunscarab", Sunscarab.Make), ("Snake Charmer", SnakeCharmer.Make),
            ("Meander", Meander.Make), ("Queen Noon", QueenNoon.Make)),
    ]);

    /// <summary>
    /// The sequence is lazy, and going through it twice would create separate kinds with separate
    /// models; All spreads it once.
    /// </summary>
    static IEnumerable<MonsterKind> Of(string home, params (string name, Func<Model> build)[] kinds) =>
        kinds.Select(k => new MonsterKind(k.name, home, k.build));
}
