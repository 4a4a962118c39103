using System.Text.Json.Nodes;

namespace Brightmere.Game;

/// <summary>An archive of a patch: where it is unpacked, its file name, size and digests.</summary>
public sealed class PatchFileInfo
{
    /// <summary>Names the entry, and is the folder into which it is unpacked.</summary>
    public string URL = "";
    public string Name = "";
    public int VERSION;
    public long FL;
    public string MD51 = "", MD52 = "";
}

/// <summary>Reads the lists of the patch server. A text that is no list changes nothing.</summary>
static class PatchList
{
    public static JsonObject? Parse(string text)
    {
        try { return JsonNode.Parse(text) as JsonObject; }
        catch (System.Text.Json.JsonException) { return null; }
    }

    public static string Text(this JsonObject from, string key) =>
        from[key] is JsonValue value && value.TryGetValue(out string? text) ? text : "";
    public static long Number(this JsonObject from, string key) =>
        from[key] is JsonValue value && value.TryGetValue(out double number) ? (long)number : 0;

    /// <summary>The objects of a list; null without a list.</summary>
    public static IEnumerable<JsonObject>? Entries(this JsonObject from) =>
        (from["list"] as JsonArray)?.OfType<JsonObject>();
}
