using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Figures;

/// <summary>How a monster fights, which its shape shows.</summary>
public enum Role { Pack, Charger, Heavy, Shield, Thrower, Flyer, Healer, Drummer, Summoner, Boss }

/// <summary>A kind of monster: where it lives, how it fights, how it is made.</summary>
public sealed record MonsterKind(string Name, string Home, Role Role, Func<Model> Build)
{
    readonly Lazy<FigureModel> model = new(() => Casting.Cast(Name, Build()));
    /// <summary>Built when first asked for, then shared by all of its kind.</summary>
    public FigureModel Model => model.Value;
}

/// <summary>All monsters by name, region by region.</summary>
public static class Monsters
{
    public static readonly Catalogue<MonsterKind> All = new("monster", m => m.Name,
    [
        .. Of("forest", ("Sporeling", Role.Pack, ForestMonsters.Sporeling), ("Bonemask", Role.Heavy, ForestMonsters.Bonemask),
            ("Thornboar", Role.Charger, ForestMonsters.Thornboar), ("Nutslinger", Role.Thrower, ForestMonsters.Nutslinger),
            ("Hornet", Role.Flyer, ForestMonsters.Hornet), ("Willowmask", Role.Healer, ForestMonsters.Willowmask),
            ("Cobbleheart", Role.Boss, Cobbleheart.Make), ("Rosemaw", Role.Boss, Rosemaw.Make)),
        .. Of("stone city", ("Gutterfang", Role.Pack, CityMonsters.Gutterfang), ("Bellthief", Role.Heavy, CityMonsters.Bellthief),
            ("Doorbasher", Role.Shield, CityMonsters.Doorbasher), ("Gargoyle", Role.Flyer, CityMonsters.Gargoyle),
            ("Drummer", Role.Drummer, CityMonsters.Drummer), ("Lamplighter", Role.Summoner, CityMonsters.Lamplighter),
            ("Gildbeak", Role.Boss, Gildbeak.Make), ("Lord Portcullis", Role.Boss, LordPortcullis.Make)),
        .. Of("ruins", ("Bone Hound", Role.Pack, RuinsMonsters.BoneHound), ("Hollow Guard", Role.Shield, RuinsMonsters.HollowGuard),
            ("Poltergeist", Role.Thrower, RuinsMonsters.Poltergeist), ("Duskwing", Role.Flyer, RuinsMonsters.Duskwing),
            ("Waxling", Role.Healer, RuinsMonsters.Waxling), ("Gravedigger", Role.Summoner, RuinsMonsters.Gravedigger),
            ("Old Toll", Role.Boss, OldToll.Make), ("Lady Vesper", Role.Boss, LadyVesper.Make)),
        .. Of("lava", ("Cinder Imp", Role.Pack, LavaMonsters.CinderImp), ("Cinder Boar", Role.Charger, LavaMonsters.CinderBoar),
            ("Forge Brute", Role.Heavy, LavaMonsters.ForgeBrute), ("Ash Archer", Role.Thrower, LavaMonsters.AshArcher),
            ("Kindler", Role.Healer, LavaMonsters.Kindler), ("Magma Slug", Role.Summoner, LavaMonsters.MagmaSlug),
            ("Kettleback", Role.Boss, Kettleback.Make), ("Tether", Role.Boss, Tether.Make)),
        .. Of("desert", ("Sandsting", Role.Charger, DesertMonsters.Sandsting), ("Tomb Giant", Role.Heavy, DesertMonsters.TombGiant),
            ("Jackal Guard", Role.Shield, DesertMonsters.JackalGuard), ("Dust Djinn", Role.Thrower, DesertMonsters.DustDjinn),
            ("Sunscarab", Role.Flyer, DesertMonsters.Sunscarab), ("Snake Charmer", Role.Summoner, DesertMonsters.SnakeCharmer),
            ("Meander", Role.Boss, Meander.Make), ("Queen Noon", Role.Boss, QueenNoon.Make)),
    ]);

    static IEnumerable<MonsterKind> Of(string home, params (string name, Role role, Func<Model> build)[] kinds) =>
        kinds.Select(k => new MonsterKind(k.name, home, k.role, k.build));
}
