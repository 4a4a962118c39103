using System.Collections.Concurrent;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Makes a pooled object of every effect of the book, so that authored data names it as any template: "Effect/heavy hit".</summary>
static class EffectTemplates
{
    const string Start = "Effect/";
    /// <summary>An effect that only a stop ends lasts so long when nobody says otherwise.</summary>
    const float Endless = 3;

    static readonly ConcurrentDictionary<string, Template> made = [];

    /// <summary>Null for other templates and for unknown effects.</summary>
    public static Template? Find(string path) => path.StartsWith(Start) && EffectBook.All.Has(path[Start.Length..])
        ? made.GetOrAdd(path, name => Make(EffectBook.All[name[Start.Length..]])) : null;

    static CodeTemplate Make(Recipe recipe) => new(recipe.Name, node =>
    {
        node.AddComponent<EffectObject>()._DestroyAfterTime = recipe.Time > 0 ? recipe.Time : recipe.Time < 0 ? Endless : recipe.Sending;
        node.AddComponent<ParticleSystem>().Effect = recipe.Name;
    });
}
