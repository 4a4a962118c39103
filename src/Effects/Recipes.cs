using System.Reflection;
using Brightmere.Engine;

namespace Brightmere.Effects;

public static class Recipes
{
    /// <summary>Every recipe of blows, skills and statuses: a new one is here as soon as it is written.</summary>
    public static readonly Catalogue<Recipe> All = new("effect", r => r.Name,
        new[] { typeof(Blows), typeof(Skills), typeof(HeroSkills), typeof(BossSkills), typeof(Statuses) }
            .SelectMany(t => t.GetFields(BindingFlags.Static | BindingFlags.Public))
            .Select(f => f.GetValue(null)).OfType<Recipe>()
            .Concat(Enum.GetValues<Weight>().Select(Blows.Of)).Concat(Enum.GetValues<Element>().Select(Blows.Of)));
}
