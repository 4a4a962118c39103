using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>What one hears in a city besides the music, as loud as the player wants effects to be.</summary>
public sealed class CityAmbience : Component
{
    const float FadeIn = 2;

    AudioSource source = null!;

    public AudioClip? Sound { get; set; }

    protected override void OnStart()
    {
        source = Node.GetOrAddComponent<AudioSource>();
        source.Clip = Sound;
        source.Loop = true;
        source.Fade = FadeIn;
        source.Volume = AudioMgr.Inst.EFMVolume;
        source.Play();
    }

    protected override void OnUpdate()
    {
        source.Volume = AudioMgr.Inst.EFMVolume; // the player may move the slider at any time
        // a film plays somewhere else
        if (MoviePlayer.IsPlay) source.Pause(); else source.Resume();
    }
}
