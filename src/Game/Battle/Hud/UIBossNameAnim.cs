using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Presents a boss by name when it enters: in cast letters, with the player's own language below.</summary>
public sealed class UIBossNameAnim : Component
{
    Sprite _sprName = null!;
    Gloss _lblName = null!;
    Animation _aniUI = null!;

    public void StartActionBossName(NPC boss)
    {
        if (DataMgr.Inst.GetNPCData(boss.MobIndex) is { } data)
        {
            _sprName.Art = data.CodeName[(data.CodeName.LastIndexOf('/') + 1)..];
            _sprName.SetNativeSize();
            _lblName.TextId = data.StringIndex;
        }
        _aniUI.Rewind();
        _aniUI.Play();
    }
}
