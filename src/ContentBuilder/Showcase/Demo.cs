/*
 * Stages fights of a hero against a region's monsters, either live in the window or as a sheet of
 * pictures. Fight builds the cast and hangs the fight on scene.Each, so it goes on whenever the
 * scene steps. Run and Strip therefore only enter a region, set the camera, step and draw. The
 * turn number decides region, spot, hero, elements and boss, so the same turn gives the same cast.
 */
using Brightmere.ContentBuilder.Figures;
using Brightmere.ContentBuilder.Places;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Showcase;

/// <summary>The heroes fight their way through the regions, until the window is closed.</summary>
public static class Demo
{
    public static void Run(Scene scene)
    {
        for (int turn = 0; !TrialWindow.Closed; turn++)
        {
            var region = Regions.All.ElementAt(turn % 5);
            scene.Enter(region, turn % 10);
            var fight = Fight(scene, region, turn);
            // A fight ends after 900 frames at the latest, even if the blows have not run out.
            for (int f = 0; f < 900 && !fight.Over && !TrialWindow.Closed; f++)
            {
                // Relies on the hero being actor 0, which Fight ensures by adding him before the
                // foes.
                float x = scene.Actors[0].Position.X + 1;
                scene.Camera = turn % 2 == 1 ? Viewpoint.Boss(x) : Viewpoint.Battle(x);
                scene.Step(); scene.Draw();
            }
        }
    }

    /// <summary>A hero in some costume against the region's kinds, and every second time a boss.</summary>
    public static Brawl Fight(Scene scene, Region region, int turn)
    {
        // The remainders have different lengths, so the mix changes from turn to turn: turn 7
        // gives class 1, costume 2, mask 9 and number 3.
        var hero = scene.Add(Heroes.Build($"{(HeroClass)(turn % 3)}-{(Costume)(turn % 5)}-{(Mask)(turn * 5 % 13)}-{1 + turn % 5}"), -2.6f);
        ClipEffects.Bind(hero, scene.Effects);
        var brawl = new Brawl(scene, hero, [new("attack1", Weight.Light), new("attack2", Weight.Light, (Element)(turn % 6)), new("attack3", Weight.Heavy, Lunge: 1), new("attack4", Weight.Heavy, (Element)(turn % 6), .8f), new("attack5", Weight.Critical, Lunge: 1),
            new("attack1", Weight.Heavy), new("attack2", Weight.Heavy), new("skill1", Weight.Critical, (Element)(1 + turn % 5), 1, true)]);
        // Fight takes the first six as the crowd and entry 6 or 7 as the boss, so the order of
        // Monsters.All matters.
        var kinds = Monsters.All.Where(m => m.Home == region.Name).ToArray();
        // The remainder scatters the row in depth, with -2, 0, 2, -1, 1, -2 times .3 for z; life
        // rises in pairs from 3 to 5.
        for (int i = 0; i < 6; i++) brawl.Add(kinds[i].Model, -.6f + i * .85f, (i * 7 % 5 - 2) * .3f, 3 + i / 2, phase: i * .3f);
        // Turn 1 takes entry 6, turn 3 entry 7, turn 5 entry 6 again.
        if (turn % 2 == 1) brawl.Add(kinds[6 + turn / 2 % 2].Model, 5.4f, -.6f, 12, true);
        scene.Each = f =>
        {
            if (brawl.Over) foreach (var t in scene.Renderer.Stage.Things) t.Open();
            brawl.Step(scene.Dt, f);
            // Every 45 frames another foe: frame 44 actor 1, frame 89 actor 2. The count check
            // keeps the remainder from dividing by zero once the hero is alone.
            if (f % 45 == 44 && scene.Actors.Count > 1) scene.Actors[1 + f / 45 % (scene.Actors.Count - 1)].Play(f / 45 % 2 == 0 ? "attack1" : "attack2"); // they strike back, if only at the air
        };
        return brawl;
    }

    /// <summary>A fight as a strip of pictures, 1/15 s apart.</summary>
    public static void Strip(Scene scene, string file, Region region, int turn)
    {
        scene.Enter(region, turn % 10); Fight(scene, region, turn);
        scene.Camera = turn % 2 == 1 ? Viewpoint.Boss(-1) : Viewpoint.Battle(-1);
        var sheet = new ContactSheet(5, 6, 380, 214, 0);
        scene.Step(20);
        // Thirty pictures fill the 5 by 6 sheet exactly; with four steps between them they cover
        // two seconds.
        for (int i = 0; i < 30; i++) { scene.Step(4); sheet.Add(scene.Renderer, scene.Actors, i, "", 1280); }
        sheet.Save(file);
    }
}
