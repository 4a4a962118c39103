using System.Numerics;
using Brightmere.ContentBuilder.Figures;
using Brightmere.ContentBuilder.Places;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Showcase;

/// <summary>Shows every effect at three moments, played as the game will play it.</summary>
public static partial class EffectActs
{
    /// <summary>Name, the three frames to show, and what happens in each frame (0 sets the scene).</summary>
    sealed record Act(string Name, int[] Frames, Action<Scene, int> Play, float Fov = 18);

    static readonly FigureModel[] heroes = [.. Enum.GetValues<HeroClass>().Select(c => Heroes.Build($"{c}"))];
    static readonly FigureModel spore = Monsters.All["Sporeling"].Model, raider = Monsters.All["Bonemask"].Model;

    /// <summary>Writes the sheet "blows", "skills", "thrown", "statuses" or "left": three moments of each act, or its whole motion frame by frame.</summary>
    public static void Run(Scene scene, string file, string what, bool motion)
    {
        scene.Enter(Forest.Region, 0);
        var acts = what switch { "blows" => BlowActs(), "skills" => SkillActs(), "thrown" => ThrownActs(), "statuses" => StatusActs(), _ => LeftActs() };
        if (motion) foreach (var (page, number) in acts.Chunk(7).Select((p, i) => (p, i))) Motion(scene, page, $"{file}{number + 1}"); else Sheet(scene, acts, file);
    }

    /// <summary>A row for each act, ten pictures over its length.</summary>
    static void Motion(Scene set, Act[] acts, string name)
    {
        const int across = 10;
        var sheet = new ContactSheet(across, acts.Length, 190, 150, 16);
        for (int i = 0; i < acts.Length; i++)
        {
            var act = acts[i];
            set.Clear(); set.Camera = new(new(.1f, 1.9f, 9), new(0, .95f, 0), act.Fov);
            set.Each = f => act.Play(set, f);
            for (int k = 0; k < across; k++)
            {
                while (set.Frame <= act.Frames[0] + (act.Frames[^1] + 5 - act.Frames[0]) * k / (across - 1)) set.Step();
                sheet.Add(set.Renderer, set.Actors, i * across + k, k == 0 ? act.Name : $"{set.Frame}", 912);
            }
        }
        sheet.Save(name);
    }

    /// <summary>What leaves the hand flies as an effect.</summary>
    static List<Act> ThrownActs()
    {
        EffectId id = default;
        return [.. new[] { Skills.Arrow, Skills.FireArrow, Skills.FlyingSickle, Skills.ThrownLance, Skills.Nut, Skills.Rubble, Skills.Gust }.Select(r => new Act(r.Name, [2, 14, 27], (s, f) =>
        {
            if (f == 0) { s.Add(heroes[2], -1.9f); s.Add(raider, 1.8f, 0, -60); id = s.Effects.Play(r, new(-1.3f, 1, .2f), tint: 0x9a5aff); }
            float t = f / 28f, arc = r == Skills.Nut || r == Skills.Rubble ? .8f : 0;
            if (t < 1) s.Effects.Move(id, new(-1.3f + 2.9f * t, 1 + MathF.Sin(t * MathF.PI) * arc, .2f)); else s.Effects.Stop(id);
        }, 23))];
    }

    static void Sheet(Scene set, List<Act> acts, string name)
    {
        const int across = 3;
        var sheet = new ContactSheet(across * 3, (acts.Count + across - 1) / across, 236, 190, 18);
        for (int i = 0; i < acts.Count; i++)
        {
            var act = acts[i];
            set.Clear(); set.Camera = new(new(.1f, 1.9f, 9), new(0, .95f, 0), act.Fov);
            set.Each = f => act.Play(set, f);
            for (int k = 0; k < 3; k++)
            {
                while (set.Frame <= act.Frames[k]) set.Step();
                sheet.Add(set.Renderer, set.Actors, i * 3 + k, k == 0 ? act.Name : "", 894);
            }
        }
        sheet.Save(name);
    }

    static List<Act> BlowActs()
    {
        var acts = new List<Act>();
        string[] weapons = ["sword", "spear", "scythe"];
        for (int h = 0; h < 3; h++)
            for (int a = 1; a <= 3; a++)
            {
                int hero = h, blow = a; float length = heroes[h].Clips["attack" + a].Length * 60;
                acts.Add(new($"{weapons[h]} slash {a}", [(int)(length * .48f) + 1, (int)(length * .56f) + 1, (int)(length * .66f) + 1], (s, f) => { if (f == 0) Armed(s, hero, -.5f).Play("attack" + blow); }, 24));
            }
        foreach (Weight w in Enum.GetValues<Weight>())
            acts.Add(new(Blows.Of(w).Name, [2, 9, 17], (s, f) => { if (f == 0) { var a = s.Add(raider, .35f, 0, -60); if (w != Weight.Blocked) a.Play("hit1"); s.Effects.Hit(a, new(.15f, 1.0f, .2f), 1, w); } }));
        foreach (Element e in Enum.GetValues<Element>().Skip(1))
            acts.Add(new("hit by " + e.ToString().ToLower(), [3, 11, 20], (s, f) => { if (f == 0) { var a = s.Add(raider, .35f, 0, -60); a.Play("hit1"); s.Effects.Hit(a, new(.15f, 1.0f, .2f), 1, Weight.Light, e); } }));
        acts.Add(new("claw hit", [2, 10, 18], (s, f) => { if (f == 0) { var a = s.Add(heroes[0], 0); a.Play("hit1"); s.Effects.PlayOn(Blows.Struck, a); s.Effects.Play(Blows.Clawed, new(.1f, 1.0f, .3f), -1); } }));
        void Body(string name, int hero, Recipe r, int[] frames, string clip = "idle", float fov = 21, Vector3 at = default) =>
            acts.Add(new(name, frames, (s, f) => { if (f == 0) { var a = s.Add(heroes[hero], 0); a.Play(clip); if (r.Time > 0) s.Effects.PlayOn(r, a); else s.Effects.Play(r, at); } }, fov));
        Body("step", 0, Blows.Step, [3, 9, 16], "run", 16); Body("dash", 1, Blows.Dash, [3, 9, 20], "run"); Body("landing", 2, Blows.Landing, [3, 9, 18]);
        acts.Add(new("death burst", [2, 10, 22], (s, f) => { if (f == 0) s.Effects.Play(Blows.Death, new(0, .55f, 0)); }));
        acts.Add(new("boss death", [3, 22, 42], (s, f) => { if (f == 0) s.Effects.Play(Blows.BossDeath, new(0, 1.2f, 0)); }, 30));
        acts.Add(new("weapon glint", [3, 8, 14], (s, f) => { if (f == 0) { var a = s.Add(heroes[0], 0); s.Effects.Play(Blows.Glint, a.OnWeapon(.9f)); } }, 16));
        Body("level up", 0, Blows.LevelUp, [10, 40, 80]); Body("healing", 1, Blows.Healing, [10, 36, 68], fov: 17); Body("revival", 2, Blows.Revival, [12, 45, 84], fov: 25);
        return acts;
    }

    static List<Act> StatusActs()
    {
        var acts = new List<Act>();
        foreach (var r in Statuses.All)
            acts.Add(new(r.Name, [8, 40, 75], (s, f) =>
            {
                if (f != 0) return;
                s.Effects.PlayOn(r, s.Add(heroes[Array.IndexOf(Statuses.All, r) % 3], -.85f)); s.Effects.PlayOn(r, s.Add(r == Statuses.Angry ? raider : spore, .75f, 0, -50));
            }, 19));
        return acts;
    }

    /// <summary>Sided effects must mirror: the hero looks left.</summary>
    static List<Act> LeftActs()
    {
        EffectId id = default; Actor a = null!;
        return
        [
            new("slash to the left", [16, 18, 21], (s, f) => { if (f == 0) { a = Armed(s, 0, .5f); a.Facing = -72; a.Play("attack1"); } }, 24),
            new("shield rush to the left", [8, 18, 28], (s, f) => { if (f == 0) { a = s.Add(heroes[0], 1.6f, 0, -72); a.Play("run"); id = s.Effects.PlayOn(Skills.ShieldRush, a); } a.Position.X -= .07f; }, 23),
            new("moon slash to the left", [6, 14, 24], (s, f) => { if (f == 0) { s.Add(heroes[2], 1.6f, 0, -72); id = s.Effects.Play(Skills.MoonSlash, new(1, .95f, .3f), -1); } s.Effects.Move(id, new(1 - f * .08f, .95f, .3f)); }, 23),
        ];
    }

    /// <summary>A hero whose blows leave trails.</summary>
    static Actor Armed(Scene s, int hero, float x, float z = 0)
    {
        var a = s.Add(heroes[hero], x, z);
        ClipEffects.Bind(a, s.Effects);
        return a;
    }
}
