using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The occasions for music.</summary>
public enum BGM_TYPE
{
    None, Title, City, Pub, Character, FieldMap, PopupArana, PopupGuild, Ingame,
    Ingame_boss, MissionComplete, MissionFail
}

/// <summary>The table of music.</summary>
public sealed class BackgroundAudioList : Component
{
    readonly List<BGAudioList> _outGame_BGAudioList = [], _inGame_BGAudioList = [];

    /// <summary>What to play for an occasion at a place: the piece that plays already if it will do, else any.
    /// Null when there is none.</summary>
    public BGAudioClip? FindBGAudioClip(AudioClip? currAudioClip, BGM_TYPE type, MusicPlace place) =>
        GetBGMAudioClip(currAudioClip, Array.FindAll(Pieces(type, place), clip => !clip.Later));

    /// <summary>All that is played by turns for an occasion at a place.</summary>
    public BGAudioClip[] Pieces(BGM_TYPE type, MusicPlace place) =>
        (_outGame_BGAudioList.Find(list => list.BGMType == type)
            ?? _inGame_BGAudioList.Find(list => list.BGMType == type)) is { } music
            ? Array.FindAll(music.BGAudioClipList, place.Has) : [];

    public BGAudioClip? GetBGMAudioClip(AudioClip? currAudioClip, BGAudioClip[] clips)
    {
        if (clips.Length == 0) return null;
        if (currAudioClip is not null
            && Array.Find(clips, clip => clip.AudioClipName.Contains(currAudioClip.Name)) is { } same)
            return same;
        return clips[RandomNumber.Inst.Next(0, clips.Length - 1)];
    }
}
