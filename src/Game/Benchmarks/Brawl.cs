/*
 * Stages an endless fight as a steady load for figures, effects and interface, with no damage
 * worked out. Open builds the scene once and gives each figure a life bar at the same index. From
 * then on OnUpdate sets off blows, magic and bar changes by a count of frames, and OnLateUpdate
 * moves the bars over the heads. As frames are counted and not seconds, a slow machine gets the
 * same events at the same frame as a fast one.
 */
using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A full battle without rules: one hero, twenty monsters, blows and magic all the time, a life bar over each head.</summary>
sealed class Brawl : Component
{
    static readonly string[] kinds = ["Sporeling", "Bonemask", "Willowmask", "Thornboar", "Nutslinger", "Hornet"], attacks = ["attack1", "attack2", "attack3", "attack4", "attack5"];

    Figure hero = null!;
    List<Figure> fighters = null!;
    ProgressBar[] lives = [];
    Node bars = null!;
    Label combo = null!;
    Template lifePattern = null!;
    int frame;

    public static void Open()
    {
        var stage = Diorama.Open("forest-1", Viewpoint.Battle(0));
        var brawl = Resources.Load<Template>("UI/Showing/Brawl")!.Instantiate(new Node("Interface").AddComponent<UIRoot>().Node).GetComponent<Brawl>()!;
        brawl.hero = stage.Add("Heroes/Fighter", 0);
        for (int i = 0; i < 20; i++) stage.Add("Monsters/" + kinds[i % kinds.Length], 1.5f + i % 7 * .7f, 1.2f - i / 7 * .9f, 248, i % 3 == 0 ? "move" : "idle", i * .13f);
        brawl.fighters = stage.Figures;
        // The hero must come first among the figures, since OnUpdate strikes only 1 to 20. The
        // pattern and the parent of the bars have to be filled in by the time Instantiate returns.
        brawl.lives = [.. brawl.fighters.Select(_ => brawl.lifePattern.Instantiate(brawl.bars).GetComponent<ProgressBar>()!)];
        foreach (var life in brawl.lives) life.Value = 1;
    }

    protected override void OnUpdate()
    {
        var effects = World.Effects;
        if (frame % 40 == 0) { hero.Animation!.Stop(); hero.Animation.CrossFade(attacks[frame / 40 % attacks.Length], .1f); }
        if (frame % 60 == 0)
        {
            effects.Play(Skills.DamageZone, new(2.6f, 0, 0), time: 1);
            effects.PlayOn(Statuses.Burning, fighters[3].Actor!, 1);
            effects.PlayOn(Statuses.Stunned, fighters[5].Actor!, 1);
        }
        if (frame % 15 == 0)
        {
            // The next monster in turn is struck: at frame 330, 330 / 15 % 20 is 2, so fighter 3
            // is hit and his bar drops to 1 - 60 / 90, a third.
            var struck = fighters[1 + frame / 15 % 20].Actor!;
            effects.Hit(struck, struck.Point(Bone.Chest), 1, Weight.Heavy, (Engine.Element)(frame / 15 % 6));
            lives[1 + frame / 15 % 20].Value = 1 - frame % 90 / 90f;
            combo.Text = Combos[frame / 15 % Combos.Length];
        }
        frame++;
    }

    /// <summary>
    /// Made once, so that a new count costs no string while frames are measured.
    /// </summary>
    static readonly string[] Combos = [.. Enumerable.Range(1, 99).Select(i => $"{i} hits")];

    protected override void OnLateUpdate()
    {
        var root = UIRoot.Current!;
        for (int i = 0; i < lives.Length; i++)
        {
            var head = Camera.Main!.WorldToViewport(Axes.Flip(fighters[i].Actor!.Point(Bone.Head)) + new Vector3(0, .45f, 0));
            // The viewport runs from 0 to 1, but bars are placed from the middle: .75 on a root
            // 1000 wide becomes 250.
            lives[i].Node.LocalPosition = new((head.X - .5f) * root.Width, (head.Y - .5f) * root.Height, 0);
        }
    }
}
