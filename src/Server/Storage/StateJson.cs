using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Brightmere.Server.State;

namespace Brightmere.Server.Storage;

/// <summary>How sections are written: fields without their default value, readable by a person.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault)]
[JsonSerializable(typeof(Identity))]
[JsonSerializable(typeof(Purse))]
partial class StateJson : JsonSerializerContext;

static class StateFormat
{
    /// <summary>Names in all scripts stay letters.</summary>
    public static readonly JsonSerializerOptions Json = new(StateJson.Default.Options) { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
}
