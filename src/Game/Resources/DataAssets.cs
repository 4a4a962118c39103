using System.Text.Json;
using System.Text.Json.Serialization;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>
/// Reads authored data, such as a fighter's effects, from JSON files of the content into plain records. Templates,
/// sounds and other assets stand there by their paths, curves as [[time, value], ...], colours as "RRGGBB", members of
/// enumerations by name. A wrong name fails the file.
/// </summary>
public static class DataAssets
{
    static readonly JsonSerializerOptions format = new()
    {
        IncludeFields = true, ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new JsonStringEnumConverter(), new CurveReader(), new ColorReader(),
            new AssetReader<Template>(), new AssetReader<AudioClip>(),
            new AssetReader<NodeClip>() }
    };

    /// <summary>Lets Resources.Load give assets of a kind.</summary>
    public static void Register<T>() where T : class =>
        Resources.Register(".json", file => JsonSerializer.Deserialize<T>(file.ReadAllText(), format));

    abstract class Reader<T> : JsonConverter<T>
    {
        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }

    sealed class AssetReader<T> : Reader<T> where T : class
    {
        public override T Read(ref Utf8JsonReader json, Type type, JsonSerializerOptions options) =>
            json.GetString() is { } path && Resources.Load<T>(path) is { } asset ? asset
                : throw new JsonException($"There is no {typeof(T).Name} \"{json.GetString()}\".");
    }

    sealed class CurveReader : Reader<AnimationCurve>
    {
        public override AnimationCurve Read(ref Utf8JsonReader json, Type type, JsonSerializerOptions options) =>
            JsonSerializer.Deserialize<float[][]>(ref json) is { } points && points.All(point => point.Length == 2)
                ? AnimationCurve.Through([.. points.Select(point => (point[0], point[1]))])
                : throw new JsonException("A curve is a list of [time, value].");
    }

    sealed class ColorReader : Reader<Color>
    {
        public override Color Read(ref Utf8JsonReader json, Type type, JsonSerializerOptions options) =>
            Color.TryParse(json.GetString(), out var color) ? color
                : throw new JsonException($"\"{json.GetString()}\" is no colour.");
    }
}
