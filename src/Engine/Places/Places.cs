namespace Brightmere.Engine;

/// <summary>Battle grounds and cities by name, as the content has them.</summary>
public static class Places
{
    const string Folder = "Places/";

    public static IEnumerable<string> Names =>
        Resources.List(Folder).Where(Resources.Has<PlaceData>).Select(p => p[Folder.Length..]);

    /// <summary>Reads a place, in any letter case; a thread in the background may do it.
    /// Null when there is none.</summary>
    public static PlaceData? Load(string name) => Resources.Load<PlaceData>(Folder + name);

    internal static PlaceData Read(ResourceFile file)
    {
        using var stream = file.Open();
        return PlaceFile.Read(stream, name => Painting.Load(Folder + name));
    }
}
