using Brightmere.ContentBuilder.Figures;
using Brightmere.ContentBuilder.Places;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Showcase;

/// <summary>Named pictures, as lines that Shots reads.</summary>
public static class Scenes
{
    public static readonly Dictionary<string, string> All = new()
    {
        ["battle-forest"] = "forest Fighter-Royal-4:attack3@.36 Sporeling:hit1@.1 +criticalhit Bonemask:attack1@.5 Willowmask Thornboar Nutslinger Hornet",
        ["battle-stonecity"] = "stonecity.1 Lancer-Hunter-5:skill1@.7 Gutterfang:attack1@.5 Doorbasher +blockedhit Bellthief:attack2@.5 +angry Drummer:attack1@.6 Lamplighter Gargoyle",
        ["battle-ruins"] = "ruins.2 Reaper-Night-Moon-5:attack2@.4 BoneHound:attack2@.6 HollowGuard Waxling +healing Poltergeist:attack1@.4 Gravedigger Duskwing",
        ["battle-lava"] = "lava.1 Fighter-Night-Dragon-5:attack5@.55 CinderImp:hit1@.1 +icehit +heavyhit Kindler ForgeBrute:attack1@.6 AshArcher:attack1@.5 MagmaSlug CinderBoar",
        ["battle-desert"] = "desert.2 Lancer-Festival-Sun-4:attack2@.3 JackalGuard:attack1@.5 Sandsting +poisoned DustDjinn:attack1@.5 SnakeCharmer Sunscarab TombGiant",
        ["city-forest"] = "forest:city Lancer:lobby1 Fighter:lobby1 Reaper:lobby1",
        ["city-stonecity"] = "stonecity:city Lancer-Royal:lobby2@1 Fighter-Royal:greet@1 Reaper-Royal:lobby2@1",
        ["city-ruins"] = "ruins:city Lancer-Night-Owl:lobby1 Fighter-Night-Knight:lobby1 Reaper-Night-Skull:lobby1",
        ["city-lava"] = "lava:city Lancer-Hunter-Dragon:lobby3@1 Fighter-Hunter-Oni:lobby3@1 Reaper-Hunter-Jester:lobby3@1",
        ["city-desert"] = "desert:city Lancer-Festival-Cat:lobby1 Fighter-Festival-Bird:lobby1 Reaper-Festival-Fox:lobby1",
        ["boss-forest"] = "forest.4 Reaper:attack1@.3 Cobbleheart:great@1.3 Rosemaw:attack1@.5",
        ["boss-stonecity"] = "stonecity Fighter:block@.3 Gildbeak:attack1@.6 LordPortcullis:angry@1.6",
        ["boss-ruins"] = "ruins Lancer:dashBack@.2 OldToll:attack1@.6 LadyVesper:angry@1.6",
        ["boss-lava"] = "lava Reaper-Royal:skill3@.8 Kettleback:attack1@.6 Tether:angry@1.6",
        ["boss-desert"] = "desert Fighter-Hunter:attack4@.4 QueenNoon:angry@1.4 Meander:attack1@.5",
        ["effects-blows"] = "effects blows",
        ["effects-skills"] = "effects skills",
        ["effects-statuses"] = "effects statuses",
        ["effects-left"] = "effects left",
        ["fight-ruins"] = "fight ruins 1",
        ["fight-lava"] = "fight lava 2",
    };

    /// <summary>Prints every name that a line may hold.</summary>
    public static void List()
    {
        void Line(string what, IEnumerable<string> names) => Console.WriteLine($"{what}: {string.Join(", ", names)}\n");
        Line("pictures", All.Keys);
        Line("places (spot .0 to .9, city :city)", Regions.All.Names);
        foreach (var region in Regions.All) Line($"monsters of {region.Name}", Monsters.All.Where(m => m.Home == region.Name).Select(m => $"{m.Name} ({m.Role.ToString().ToLower()}, {m.Model.Pace:0.0} units a second)"));
        Line("heroes", Enum.GetValues<HeroClass>().Select(c => $"{c} (runs {Heroes.Build($"{c}").Pace:0.0})")); Line("costumes", Enum.GetNames<Costume>()); Line("masks", Enum.GetNames<Mask>());
        Line("clips of heroes", Heroes.Build("Fighter").Clips.Keys); Line("clips of monsters", Monsters.All["Rosemaw"].Model.Clips.Keys);
        Line("effects", EffectBook.All.Names);
    }
}
