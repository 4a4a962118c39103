using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>A player's character in battle: the player's own, an ally's or an opponent's.</summary>
public sealed partial class PC : CommonChar
{
    readonly SlowInfo[] _deathSlowFx = [];
    public SlowInfo[] DeathSlowFx => _deathSlowFx;

    public void InitData(CharacterProperty charProp, int maskID, int CostumeVisable, int CostumeID) { }
    public void CreateAI(bool isPVP, bool isEnemy) { }
    public void UseComboSkill() { }
    public void UseComboSkillBegin() { }
    public void UseComboSkillEnd() { }
    public bool UseRushSkill() => false;
    public void UseSwipeUpSkill() { }
    public void UseSwipeDownSkill() { }
    public void UseDashSkill() { }
    public void UseBackDashSkill() { }
    public float UseSpecialSkillByIndex(int index) => 0;
    public CommonChar? GetTarget() => null;
    public void RevivalAction(DefaultDelegate? dele) { }
}
