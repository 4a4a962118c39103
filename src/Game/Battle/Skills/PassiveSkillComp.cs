using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A passive skill while it works on its bearer. It does nothing yet.</summary>
public sealed partial class PassiveSkillComp : Component
{
    /// <summary>Whose hit began it.</summary>
    public sealed class PassiveSkillStartInfo
    {
        public CommonChar? Attacker;
        public float Damage, StackAquire, UseStack;
        public int SkillSlotIndex;
    }

    public void Init(CommonChar owner, PassiveSkillData data, PassiveSkillStartInfo? startInfo) { }
    public void UpdateDurationInfo(float duration, float interval, float value) { }
    public int GetGroup() => 0;
    public void Stop() { }
    public bool DamagedDelegate(DamageInfo info) => true;
}
