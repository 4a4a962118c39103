using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>What a content pack is opened for, which decides when it is given back.</summary>
public enum ContentPackGroup { Normal, Lobby, Stage }

/// <summary>A downloadable pack: its path below the pack folder, and what must be open before it.</summary>
public sealed class ContentPackInfo
{
    public string Path = "", Hash = "";
    public long SizeData;
    public List<string>? Dependencies;
}

/// <summary>
/// The one way to the game's assets, which come from the built content by their paths; and the book of the packs that a
/// patch may have brought. Without such packs every request for one gives null.
/// </summary>
public sealed class ContentPackMgr : Singleton<ContentPackMgr>
{
    public List<ContentPackInfo> ListPackInfo = [];
    public readonly Dictionary<string, ContentPack> ListLoadedPackInfo = [];
    readonly HashSet<string> _listLoadingPackInfo = [];
    readonly List<string> _listPackInStage = [];
    readonly Dictionary<string, ContentPack> _listFontPack = [], _atlasPackFormOutgame = [], _atlasPackFormIngame = [];

    public static T? LoadAsset<T>(string pack, string path, string extension, bool unloadAB, ContentPackGroup group)
        where T : class => Resources.Load<T>(path);
    public static T? LoadAssetInStage<T>(string pack, string path, string extension) where T : class =>
        LoadAsset<T>(pack, path, extension, false, ContentPackGroup.Stage);
    public static T? LoadAssetUI<T>(string path, string extension) where T : class =>
        LoadAsset<T>("content/resources/" + path, path, extension, true, ContentPackGroup.Normal);

    /// <summary>Where a pack lies; empty for a name that would lead out of the folder.</summary>
    static string FileOf(string pack) =>
        FileHelpers.FileBelow(GlobalConst.DataFolderPath + "/contentpacks", pack) ?? "";
    ContentPackInfo? Find(string pack) => ListPackInfo.Find(info => info.Path == pack);

    /// <summary>Opens a pack and before it all that it needs. Null for one that isn't listed or there,
    /// or that is being opened right now.</summary>
    public ContentPack? LoadContentPack(string pack, ContentPackGroup group, bool loadAll)
    {
        if (Find(pack) is not { } info || !File.Exists(FileOf(pack)) || !_listLoadingPackInfo.Add(pack)) return null;
        try
        {
            if (info.Dependencies is not null) LoadDependencies(info.Dependencies, group, loadAll);
            return LoadContentPackInternal(pack, info.Hash, group, loadAll);
        }
        finally { _listLoadingPackInfo.Remove(pack); }
    }

    public ContentPack? LoadContentPackInStage(string pack) => LoadContentPack(pack, ContentPackGroup.Stage, false);

    public bool LoadDependencies(List<string> packs, ContentPackGroup group, bool loadAll)
    {
        foreach (string pack in packs) LoadContentPack(pack, group, loadAll);
        return true;
    }

    public ContentPack? LoadContentPackInternal(string pack, string hash, ContentPackGroup group, bool loadAll)
    {
        foreach (var table in (ReadOnlySpan<Dictionary<string, ContentPack>>)[ListLoadedPackInfo, _atlasPackFormOutgame,
            _atlasPackFormIngame, _listFontPack])
            if (table.TryGetValue(pack, out var held))
            {
                if (held.IsOpen) return held;
                table.Remove(pack);
            }
        var (into, kind) = pack.Contains("font") ? (_listFontPack, "Load Font ContentPack")
            : !pack.Contains("ui/atlas/") ? (ListLoadedPackInfo, "load ContentPack")
            : group == ContentPackGroup.Normal ? (_atlasPackFormOutgame, "load Atlas ContentPack")
            : (_atlasPackFormIngame, "load Atlas ContentPack(in stage)");
        if (ContentPack.Open(FileOf(pack)) is not { } opened)
        {
            Log.Info($"##[error] failed to {kind} : {pack}");
            return null;
        }
        into[pack] = opened;
        if (into != ListLoadedPackInfo) return opened;
        if (loadAll) opened.LoadAll();
        if (group == ContentPackGroup.Stage) _listPackInStage.Add(pack);
        return opened;
    }

    public void UnloadContentPack(string pack, bool unloadAllLoadedObjects)
    {
        if (Find(pack) is not { } info) return;
        UnloadContentPackInternal(pack, unloadAllLoadedObjects);
        if (info.Dependencies is not null) UnloadDependencies(info.Dependencies, unloadAllLoadedObjects);
    }

    public void UnloadDependencies(List<string> packs, bool unloadAllLoadedObjects)
    {
        foreach (string pack in packs) UnloadContentPackInternal(pack, unloadAllLoadedObjects);
    }

    public void UnloadContentPackInternal(string pack, bool unloadAllLoadedObjects)
    {
        if (ListLoadedPackInfo.Remove(pack, out var held)) held.Unload(unloadAllLoadedObjects);
    }

    public void UnloadAll(bool unloadAllLoadedObjects)
    {
        Log.Info("##[info] Unload All Content pack !!!");
        Close(ListLoadedPackInfo, unloadAllLoadedObjects);
    }

    /// <summary>Gives back what was opened for a stage.</summary>
    public void UnloadAllInStage(bool unloadAllLoadedObjects)
    {
        Close(_atlasPackFormIngame, unloadAllLoadedObjects);
        UnloadDependencies(_listPackInStage, unloadAllLoadedObjects);
        _listPackInStage.Clear();
    }

    static void Close(Dictionary<string, ContentPack> packs, bool unloadAllLoadedObjects)
    {
        foreach (var pack in packs.Values) pack.Unload(unloadAllLoadedObjects);
        packs.Clear();
    }
}
