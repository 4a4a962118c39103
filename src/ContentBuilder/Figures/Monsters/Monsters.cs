using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>A kind of monster: where it lives, how it is made.</summary>
public sealed record MonsterKind(string Name, string Home, Func<Model> Build)
{
    /// <summary>How much faster a common monster falls than its clips say: the way on opens when its
    /// body has gone.</summary>
    const float Haste = .5f;
    static readonly string[] deaths = ["death", "deathDown", "deathAir"];

    readonly Lazy<FigureModel> model = new(() =>
    {
        var cast = Casting.Cast(Name, Build());
        bool boss = cast.Clips.ContainsKey("great");
        if (!boss) foreach (string death in deaths) cast.Clips[death] = Hasten(cast.Clips[death]);
        return cast;
    });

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
        .. Of("forest", ("Sporeling", ForestMonsters.Sporeling), ("Bonemask", ForestMonsters.Bonemask),
            ("Thornboar", ForestMonsters.Thornboar), ("Nutslinger", ForestMonsters.Nutslinger),
            ("Hornet", ForestMonsters.Hornet), ("Willowmask", ForestMonsters.Willowmask),
            ("Cobbleheart", Cobbleheart.Make), ("Rosemaw", Rosemaw.Make)),
        .. Of("stone city", ("Gutterfang", CityMonsters.Gutterfang), ("Bellthief", CityMonsters.Bellthief),
            ("Doorbasher", CityMonsters.Doorbasher), ("Gargoyle", CityMonsters.Gargoyle),
            ("Drummer", CityMonsters.Drummer), ("Lamplighter", CityMonsters.Lamplighter), ("Gildbeak", Gildbeak.Make),
            ("Lord Portcullis", LordPortcullis.Make)),
        .. Of("ruins", ("Bone Hound", RuinsMonsters.BoneHound), ("Hollow Guard", RuinsMonsters.HollowGuard),
            ("Poltergeist", RuinsMonsters.Poltergeist), ("Duskwing", RuinsMonsters.Duskwing),
            ("Waxling", RuinsMonsters.Waxling), ("Gravedigger", RuinsMonsters.Gravedigger),
            ("Old Toll", OldToll.Make), ("Lady Vesper", LadyVesper.Make)),
        .. Of("lava", ("Cinder Imp", LavaMonsters.CinderImp), ("Cinder Boar", LavaMonsters.CinderBoar),
            ("Forge Brute", LavaMonsters.ForgeBrute), ("Ash Archer", LavaMonsters.AshArcher),
            ("Kindler", LavaMonsters.Kindler), ("Magma Slug", LavaMonsters.MagmaSlug),
            ("Kettleback", Kettleback.Make), ("Tether", Tether.Make)),
        .. Of("desert", ("Sandsting", DesertMonsters.Sandsting), ("Tomb Giant", DesertMonsters.TombGiant),
            ("Jackal Guard", DesertMonsters.JackalGuard), ("Dust Djinn", DesertMonsters.DustDjinn),
            ("Sunscarab", DesertMonsters.Sunscarab), ("Snake Charmer", DesertMonsters.SnakeCharmer),
            ("Meander", Meander.Make), ("Queen Noon", QueenNoon.Make)),
    ]);

    static IEnumerable<MonsterKind> Of(string home, params (string name, Func<Model> build)[] kinds) =>
        kinds.Select(k => new MonsterKind(k.name, home, k.build));
}
