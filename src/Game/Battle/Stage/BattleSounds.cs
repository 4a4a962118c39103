using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Plays the sounds that the world's effects name. The same one sounds only once in a moment.</summary>
static class BattleSounds
{
    const float Moment = 0.05f;

    static readonly Dictionary<string, (AudioClip? Clip, float Last)> known = [];

    static BattleSounds() => GameLoop.Resetting += known.Clear;

    public static void Play(string name, Vector3 at)
    {
        if (!known.TryGetValue(name, out var sound)) sound = (Resources.Load<AudioClip>("Sound/Battle/" + name), -1);
        if (Clock.RealTime - sound.Last < Moment) return;
        known[name] = sound with { Last = Clock.RealTime };
        AudioMgr.Inst.EFMPlay(sound.Clip, 1);
    }
}
