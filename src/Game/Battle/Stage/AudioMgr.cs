using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Plays the game's music and sounds. It is silent yet.</summary>
public partial class AudioMgr : ImmortalComponentSingleton<AudioMgr>
{
    protected override void InitOnCreate() => _initialized = true;
    public void BGMStop() => Log.Info("AudioMgr.BGMStop");
    public void AwakeEFMPlay(AudioClip clip, float volume) => Log.Info("AudioMgr.AwakeEFMPlay");
}
