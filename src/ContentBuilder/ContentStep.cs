namespace Brightmere.ContentBuilder;

/// <summary>
/// One piece of the content and how it is made. It runs again only when something changed that its code does or was
/// given, or, if it reads what authors wrote, one of those files.
/// </summary>
/// <param name="Name">Shown in the progress line; names the step's record in the output folder.</param>
/// <param name="Make">Writes the files. Steps run side by side, so it touches nothing outside its output.</param>
public sealed record ContentStep(string Name, Action<ContentOutput> Make)
{
    /// <summary>Steps that must have written their files first; a change of theirs runs this one again.</summary>
    public string[] After { get; init; } = [];
    /// <summary>Rough seconds of work: long steps start first.</summary>
    public double Weight { get; init; } = 1;
}
