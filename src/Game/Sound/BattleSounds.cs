using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Plays what fighters, skills and effects let hear, where it happens. The same sound is heard only once in a
/// moment, however many bring it.</summary>
static class BattleSounds
{
    const float Moment = 0.05f, StepVolume = .8f;
    /// <summary>Even a crowd leaves the music room.</summary>
    const float Modesty = .8f;
    /// <summary>The effect that feet leave; what is heard of them is up to the ground.</summary>
    const string Step = "step";

    static readonly HashSet<string> chords = ["heal", "revive", "light", "invincible", "level-up", "buff"];
    static readonly Dictionary<string, AudioClip?> named = [];
    static readonly Dictionary<AudioClip, double> heard = [];
    static AudioClip? step;

    static BattleSounds() => GameLoop.Resetting += () => { named.Clear(); heard.Clear(); };

    /// <summary>Feet fall on the ground of a place from now on: "Places/desert-4".</summary>
    public static void Enter(string place)
    {
        string ground = place[(place.IndexOf('/') + 1)..place.LastIndexOf('-')] switch
        {
            "forest" => "grass",
            "ruined" or "cavern" => "gravel",
            "lava" => "ash",
            "desert" or "haul" or "shore" => "sand",
            _ => "stone"
        };
        step = Resources.Load<AudioClip>("Sound/Step/step-" + ground);
    }

    /// <summary>Plays a sound that an effect names.</summary>
    public static void Play(string name, Vector3 at)
    {
        if (name == Step) { Play(step, StepVolume, at); return; }
        if (!named.TryGetValue(name, out var clip))
            named[name] = clip = Resources.Load<AudioClip>("Sound/Battle/" + name);
        Play(clip, 1, at);
    }

    public static void Play(AudioClip? clip, float volume, Vector3 at)
    {
        if (clip is null || heard.TryGetValue(clip, out double last) && Clock.RealTime - last < Moment) return;
        heard[clip] = Clock.RealTime;
        AudioMgr.Inst.EFMPlay(clip, volume * Modesty, at, chords.Contains(clip.Name));
    }
}
