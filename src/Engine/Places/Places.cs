namespace Brightmere.Engine;

/// <summary>Stages and cities by name, as the content has them.</summary>
public static class Places
{
    const string Folder = "Places/";

    public static IEnumerable<string> Names => Resources.List(Folder).Where(Resources.Has<StageData>).Select(p => p[Folder.Length..]);

    /// <summary>Reads a place, in any letter case; a thread in the background may do it. Null when there is none.</summary>
    public static StageData? Load(string name) => Resources.Load<StageData>(Folder + name);

    internal static StageData Read(ResourceFile file)
    {
        using var stream = file.Open();
        return StageFile.Read(stream, name => Painting.Load(Folder + name));
    }
}
