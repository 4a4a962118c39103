namespace Brightmere.ContentBuilder;

/// <summary>One piece of the content: what it is made from and how. It runs again only when its inputs change.</summary>
/// <param name="Name">Shown in the progress line; names the step's record in the output folder.</param>
/// <param name="Inputs">Files and folders, relative to the project's root, whose text
/// decides the result: the code that paints and the data that it reads.</param>
/// <param name="Make">Writes the files. Steps run side by side, so it touches nothing outside its output.</param>
public sealed record ContentStep(string Name, string[] Inputs, Action<ContentOutput> Make)
{
    /// <summary>Steps that must have written their files first; a change of theirs runs this one again.</summary>
    public string[] After { get; init; } = [];
    /// <summary>Rough seconds of work: long steps start first.</summary>
    public double Weight { get; init; } = 1;
}
