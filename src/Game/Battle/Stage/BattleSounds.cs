using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Plays what fighters, skills and effects let hear. The same sound is heard only once in a moment, however many bring it.</summary>
static class BattleSounds
{
    const float Moment = 0.05f;

    static readonly Dictionary<string, AudioClip?> named = [];
    static readonly Dictionary<AudioClip, float> heard = [];

    static BattleSounds() => GameLoop.Resetting += () => { named.Clear(); heard.Clear(); };

    /// <summary>Plays a sound that an effect names.</summary>
    public static void Play(string name, Vector3 at)
    {
        if (!named.TryGetValue(name, out var clip)) named[name] = clip = Resources.Load<AudioClip>("Sound/Battle/" + name);
        Play(clip, 1);
    }

    public static void Play(AudioClip? clip, float volume)
    {
        if (clip is null || heard.TryGetValue(clip, out float last) && Clock.RealTime - last < Moment) return;
        heard[clip] = Clock.RealTime;
        AudioMgr.Inst.EFMPlay(clip, volume);
    }
}
