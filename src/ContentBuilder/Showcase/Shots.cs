using Brightmere.ContentBuilder.Figures;
using Brightmere.ContentBuilder.Places;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Showcase;

/// <summary>Pictures from a line of words, so that anything can be seen beside anything.
/// A place first (forest, forest.4 for a spot, forest:city), then figures with clip and second (Reaper-Night-Fox-5:skill3@.4 Thornboar:attack1@.5),
/// +effects on the figure before them, and >3 to stand elsewhere on the stage. Or "effects blows|skills|statuses|left", "fight REGION TURN".</summary>
public static class Shots
{
    public static void Take(Scene scene, string name, string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        switch (words[0])
        {
            case "effects" or "motion": EffectActs.Run(scene, name, words[1], words[0] == "motion"); break;
            case "fight": Demo.Strip(scene, name, Regions.All[words[1]], int.Parse(words[2])); break;
            default: Set(scene, words); scene.Save(name); break;
        }
    }

    /// <summary>A monster by its name or a hero in words.</summary>
    public static FigureModel Figure(string name) => Monsters.All.Has(name) ? Monsters.All[name].Model : Heroes.Build(name);

    static void Set(Scene scene, string[] words)
    {
        var place = words[0].Split('.', ':');
        bool city = words[0].EndsWith(":city");
        scene.Enter(Regions.All[place[0]], city ? -1 : place.Length > 1 ? int.Parse(place[1]) : 0);
        float x = words.FirstOrDefault(w => w[0] == '>') is { } shift ? float.Parse(shift[1..]) : 0, right = x + .2f, left = x - .4f;
        bool boss = words.Skip(1).Any(w => Monsters.All.Has(w.Split(':')[0]) && Monsters.All[w.Split(':')[0]].Role == Role.Boss);
        scene.Camera = city ? Viewpoint.City() : boss ? Viewpoint.Boss(x) : Viewpoint.Battle(x);
        var cues = new List<(Actor actor, string clip, int frames)>();
        var names = words.Skip(1).Where(w => w[0] is not ('+' or '>')).ToArray();
        for (int i = 0; i < names.Length; i++)
        {
            var parts = names[i].Split(':', '@');
            var model = Figure(parts[0]);
            float half = model.Size > 1.35f ? 1.5f : .55f;
            Actor a;
            if (city) a = scene.Add(model, (i - (names.Length - 1) / 2f) * 1.65f, i == names.Length / 2 ? .9f : .5f, 14 - 13 * i, i * .4f);
            else if (Monsters.All.Has(parts[0])) { a = scene.Add(model, right + half, (i * 7 % 5 - 2) * .35f, -58, i * .3f); right += half * 2; }
            else { a = scene.Add(model, left, .1f + i * .3f); left -= 1.25f; }
            ClipEffects.Bind(a, scene.Effects);
            if (parts.Length > 1) cues.Add((a, parts[1], parts.Length > 2 ? (int)(float.Parse(parts[2]) * 60) : 0));
        }
        scene.Step(30);
        // clips start so that all reach their moments together
        for (int f = cues.Select(c => c.frames).DefaultIfEmpty().Max(); f >= 0; f--)
        {
            foreach (var (actor, clip, frames) in cues) if (frames == f) actor.Play(clip);
            if (f > 0) scene.Step();
        }
        int who = -1; bool any = false;
        foreach (var word in words.Skip(1))
        {
            if (word[0] != '+') { if (word[0] != '>') who++; continue; }
            var recipe = EffectBook.All[word[1..]]; var on = scene.Actors[who]; any = true;
            if (recipe.Time != 0) scene.Effects.PlayOn(recipe, on); else scene.Effects.Play(recipe, on.Point(Bone.Chest) + new System.Numerics.Vector3(-.15f, 0, .3f), tint: 0xffae2c);
        }
        if (any) { scene.Effects.Impact.Clear(); scene.Step(4); }
    }
}
