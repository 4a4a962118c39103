using System.Numerics;

namespace Brightmere.Engine;

/// <summary>Plays one clip at a time; an object may have many. Whether it plays and where it is follows the real-time
/// clock, with or without a sound device.</summary>
public sealed class AudioSource : Component
{
    /// <summary>How far the pitch of a clip with several takes strays from one start to the next.</summary>
    const float Stray = .03f;

    AudioClip? clip;
    float volume = 1, pitch = 1, stray = 1;
    bool loop, running;
    double since, offset, length;
    VoiceId voice;

    /// <summary>Told of each sound that begins, with or without a sound device.</summary>
    public static event Action<AudioClip>? Began;

    /// <summary>Changing it ends what plays.</summary>
    public AudioClip? Clip { get => clip; set { if (ReferenceEquals(clip, value)) return; Stop(); clip = value; } }
    /// <summary>0 to 1. At 0 a clip plays silently, which gets it ready for its first audible use.</summary>
    public float Volume { get => volume; set { volume = Math.Clamp(value, 0, 1); Mixer.SetVolume(voice, volume); } }
    public float Pitch
    {
        get => pitch;
        set
        {
            Settle();
            pitch = Math.Clamp(value, .1f, 4);
            Mixer.SetPitch(voice, pitch * stray);
        }
    }
    public bool Loop { get => loop; set { Settle(); loop = value; Mixer.SetLoop(voice, value); } }
    /// <summary>Seconds over which the sound comes and goes: music that is exchanged cross-fades.</summary>
    public float Fade { get; set; }

    /// <summary>False when paused, stopped or at its end.</summary>
    public bool IsPlaying => running && (loop || Reached < length);
    /// <summary>Seconds into the clip; 0 when it has ended or was stopped.</summary>
    public float Time => (float)Position;

    bool CanPlay => Enabled && !IsDestroyed && Node.ActiveInHierarchy;
    double Reached => running ? offset + (Clock.RealTime - since) * pitch * stray : offset;
    double Position => length == 0 ? 0 : loop ? Reached % length : Reached < length ? Reached : 0;

    /// <summary>Before the pace changes: what has been played counts at the old one,
    /// and a clip that has ended stays so.</summary>
    void Settle()
    {
        if (IsPlaying) (offset, since) = (Position, Clock.RealTime); else if (running) Stop();
    }

    /// <summary>Plays the clip from its start, or from so many seconds into it.</summary>
    public void Play(float from = 0)
    {
        Stop();
        if (clip is null || !CanPlay) return;
        if (volume > 0) Began?.Invoke(clip);
        var take = clip.NextTake();
        stray = PitchOf(clip);
        running = true;
        since = Clock.RealTime;
        offset = from;
        length = take.Seconds;
        float share = loop ? 1 : clip.Share();
        if (share > 0) voice = Mixer.Start(take, volume, pitch * stray, loop, Fade, share, 0, from);
    }

    public void Stop()
    {
        Mixer.Stop(voice, Fade);
        (running, voice) = (false, default);
        (offset, length) = (0, 0);
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        (offset, running) = (Position, false);
        Mixer.Hold(voice, Fade);
    }

    /// <summary>Goes on where Pause stopped it.</summary>
    public void Resume()
    {
        if (running || length == 0 || !CanPlay) return;
        (since, running) = (Clock.RealTime, true);
        Mixer.Release(voice, Fade);
    }

    protected override void OnDisable() => Stop();

    /// <summary>Plays a clip once at a place in the world, heard from the AudioListener.</summary>
    public static void PlayAt(AudioClip? clip, Vector3 point, float volume = 1, float pitch = 1)
    {
        if (clip is null) return;
        Began?.Invoke(clip);
        var (level, pan) = AudioListener.Hear(point);
        if (level > 0 && clip.Share() is > 0 and var share)
            Mixer.Start(clip.NextTake(), Math.Clamp(volume, 0, 1), pitch * PitchOf(clip), false, 0, level * share, pan);
    }

    static float PitchOf(AudioClip clip) => clip.Takes > 1 ? 1 + Stray * (2 * Random.Shared.NextSingle() - 1) : 1;
}
