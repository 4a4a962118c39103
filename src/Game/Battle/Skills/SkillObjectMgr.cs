using System.Numerics;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Makes the objects that skills send into the battle, and knows which are at work. It makes none yet.</summary>
public sealed partial class SkillObjectMgr : ComponentSingleton<SkillObjectMgr>
{
    public void Init() { }
    public void InitForRecycle(SkillObjectData? data) { }
    public void Create(int index, CommonChar owner, CommonChar? target, int targetLayer, ActiveSkillData? skillData, SkillObjectData skillObjectData,
        Vector3 startPos, SkillFXComp? skillFxComp, DefaultDelegate? delegateFinish) { }
    public void Recycle(CommonChar owner, BaseSkillObject skillObject) { }
    public bool IsRunningSkillObjectBySkillID(CommonChar owner, int skillID) => false;
    public bool IsNoneTarget(int type) => false;
    public bool IsWaitFinishSkillObject(int type) => false;
    public bool IsIgnoreTargetCount(int type) => false;
}
