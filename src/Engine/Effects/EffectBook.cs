namespace Brightmere.Engine;

public static class EffectBook
{
    /// <summary>The effects that templates, clips and code ask for by name: the game sets its own at the start.
    /// </summary>
    public static Catalogue<Recipe> All { get; set; } = new("effect", r => r.Name, []);
}
