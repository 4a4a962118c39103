/*
 * Store turns every section into JSON and back through StateFormat.Json, which takes its type
 * metadata and rules from the generated StateJson. A section class must be listed here: for one
 * that is missing, the serializer throws NotSupportedException, which Store doesn't catch as
 * unreadable data.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brightmere.Server.Storage;

/// <summary>How sections are written, readable by a person. Zero, false and null are left out,
/// so a new section must hold nothing else.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, IgnoreReadOnlyProperties = true,
    DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault)]
[JsonSerializable(typeof(Identity))]
[JsonSerializable(typeof(Purse))]
[JsonSerializable(typeof(Energy))]
[JsonSerializable(typeof(Tally))]
[JsonSerializable(typeof(Bag))]
[JsonSerializable(typeof(Gear))]
[JsonSerializable(typeof(Hero))]
[JsonSerializable(typeof(Journey))]
[JsonSerializable(typeof(Battle))]
[JsonSerializable(typeof(Bout))]
[JsonSerializable(typeof(Progress))]
[JsonSerializable(typeof(Coffer))]
[JsonSerializable(typeof(Circle))]
[JsonSerializable(typeof(Town))]
[JsonSerializable(typeof(Mailbox))]
[JsonSerializable(typeof(Whispers))]
[JsonSerializable(typeof(Attendance))]
[JsonSerializable(typeof(Scouts))]
[JsonSerializable(typeof(Mines))]
[JsonSerializable(typeof(Merchant))]
[JsonSerializable(typeof(Receipts))]
[JsonSerializable(typeof(Climb))]
[JsonSerializable(typeof(Ring))]
[JsonSerializable(typeof(Season))]
[JsonSerializable(typeof(Dream))]
[JsonSerializable(typeof(PastDreams))]
[JsonSerializable(typeof(Warbands))]
[JsonSerializable(typeof(Repair))]
partial class StateJson : JsonSerializerContext;

/// <summary>
/// Copies the generated options, which are locked once their context holds them; the copy keeps the
/// list of types. Store compares the written bytes with the saved ones to find changes, so another
/// setting here can make sections that were only read count as changed, and Release throw in debug
/// builds.
/// </summary>
static class StateFormat
{
    /// <summary>Names in all scripts stay letters.</summary>
    public static readonly JsonSerializerOptions Json =
        new(StateJson.Default.Options) { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
}
