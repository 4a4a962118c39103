using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using Brightmere.Engine;

namespace Brightmere.ContentBuilder;

/// <summary>Writes what the game shows of skills: its data as JSON, and a template for each effect in the size,
/// colour and time that somebody needs.</summary>
sealed class LookWriter(ContentOutput output)
{
    static readonly JsonSerializerOptions format =
        new() { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };

    readonly HashSet<string> templates = [];

    /// <param name="state">What it does to bodies, unless the data says so itself.</param>
    public void Write(string path, object data, object? state = null)
    {
        var node = JsonSerializer.SerializeToNode(data, format)!.AsObject();
        if (state is not null && !node.ContainsKey("TargetStatusGroup"))
            node["TargetStatusGroup"] = JsonSerializer.SerializeToNode(state, format);
        output.Write(path + ".json", JsonSerializer.SerializeToUtf8Bytes(node));
    }

    /// <summary>The template of an effect. Seconds: how long it is made for, 0 for its own time.
    /// Worn: it wraps the body that it is tied to, whatever that body's size.</summary>
    public string Template(Recipe recipe, float scale = 1, float seconds = 0, uint tint = 0xffffff, float ahead = 0,
        float up = 0, bool worn = false)
    {
        string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
        bool plain = scale == 1 && seconds == 0 && tint == 0xffffff && ahead == 0 && up == 0 && !worn;
        string path = $"Effects/{recipe.Name}";
        if (!plain)
            path += Text($"/{scale:0.##} {seconds:0.##} {tint:x6} {ahead:0.##} {up:0.##}{(worn ? " worn" : "")}");
        if (!templates.Add(path)) return path;
        float time = seconds > 0 ? seconds : recipe.Time > 0 ? recipe.Time : recipe.Time < 0 ? 1
            : MathF.Max(recipe.Sending, 0.05f);
        // one that lasts until it is stopped goes on for as long as its object does
        float duration = seconds > 0 && recipe.Time > 0 ? seconds : 0;
        string figure = worn ? " on-figure=\"true\"" : "";
        output.Write(path + ".xml", Text($"""
            <EffectObject _DestroyAfterTime="{time:0.###}" scale="{scale:0.##} {scale:0.##} {scale:0.##}">
              <ParticleSystem y="{up:0.##}" z="{ahead:0.##}" effect="{recipe.Name}" tint="{tint}"
                duration="{duration:0.###}"{figure}/>
            </EffectObject>
            """));
        return path;
    }

    /// <summary>An effect, which brings its sound along. Tied: it goes along with the character.</summary>
    public object Show(Recipe recipe, float scale = 1, float seconds = 0, uint tint = 0xffffff, bool tied = false) =>
        Show([Particles(Template(recipe, scale, seconds, tint, worn: tied), tied)]);

    /// <summary>The same in the middle of a body that is struck.</summary>
    public object Strike(Recipe recipe, float scale = 1, uint tint = 0xffffff) =>
        Show([Particles(Template(recipe, scale, tint: tint), anchor: 1)]);

    /// <summary>The same above a place on the ground.</summary>
    public object Burst(Recipe recipe, float scale = 1, uint tint = 0xffffff) =>
        Show([Particles(Template(recipe, scale, tint: tint, up: 0.5f))]);

    public static object Show(object[] particles) => new { Fx = particles };
    public static object Particles(string template, bool tied = false, float delay = 0, int anchor = 0) =>
        new { ParticleObj = template, Attached = tied, DelayTime = delay, ApplyEffectDummy = anchor };
    public static object Sound(string name, float delay = 0, float volume = 1) =>
        new { SoundName = "Sound/Battle/" + name, DelayTime = delay, Volume = volume };
}
