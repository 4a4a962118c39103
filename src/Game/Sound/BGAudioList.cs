using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>All music for one occasion.</summary>
public sealed class BGAudioList : Component
{
    public BGM_TYPE BGMType = BGM_TYPE.Title;
    public BGAudioClip[] BGAudioClipList = [];
}
