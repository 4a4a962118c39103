using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

public delegate void DelegateOnUpdateSkillEnergy();

/// <summary>When a skill's cool-down began, and when that was noted.</summary>
public readonly record struct RestoreCoolStartTimeData(float CoolStartTime, float WriteTime);

/// <summary>The skills of one character, and whether and which of them it may use now. It knows no skills yet.</summary>
public sealed partial class SkillMgr(CommonChar parent)
{
    readonly CommonChar _owner = parent;
    readonly SkillEnergyMgr _skillEnergyMgr = new();
    int _reservedSkillID = -1;

    /// <summary>The air combo may still be used before the next landing.</summary>
    public bool IsUseAirCombo = true;
    public DelegateOnUpdateSkillEnergy? CallbackUpdateSkillEnergy;

    public bool AddActiveSkill(int skillID) => false;
    public void AddDashSkill(int skillID) { }
    public void AddBackDashSkill(int skillID) { }
    public void AddRushSkill(int skillID) { }
    public void AddGroundComboSkill(int skillID) { }
    public void AddAirborneComboSkill(int skillID) { }
    public void AddMountComboSkill(int skillID) { }
    public void AddRangeComboSkill(int skillID) { }
    public void AddAirComboSkill(int skillID) { }
    public void SetSwipeUpGroundSkill(int skillID) { }
    public void SetSwipeUpAirborneSkill(int skillID) { }
    public void SetSwipeUpAirSkill(int skillID) { }
    public void SetSwipeDownGroundSkill(int skillID) { }
    public void SetSwipeDownAirborneSkill(int skillID) { }
    public void SetSwipeDownAirSkill(int skillID) { }
    public void AddSpecialSkill(int skillID, int skillIndex, bool isContinueSkill) { }
    public void CreateDarkQuelmStorage() { }
    public void SpawnComplete() { }

    public float UseActiveSkillByID(int skillID, bool skipNextSkill) => 0;
    public void Update() { }
    public void Cancel() { }
    public void UseComboSkill() { }
    public void UseComboSkillBegin() { }
    public void UseComboSkillEnd() { }
    public void UseDashSkill() { }
    public void UseBackDashSkill() { }
    public void UseSwipeUpSkill() { }
    public void UseSwipeDownSkill() { }
    public bool UseRushSkill() => false;
    public SkillComp? CheckRushSkill() => null;
    public float UseSpecialSkillByIndex(int skillIndex) => 0;

    public int CurSkillId => 0;
    public float FiringTime => 0;
    public float CoolTime => 0;
    public bool IsFiringTime => false;
    public bool IsSkillProcessing => false;
    public bool IsMeleeSkillProcessing => false;
    public bool IsPlayingSkillAnimation => false;
    public bool IsWaitingNextSkill => false;
    public bool IsReservedSkill => _reservedSkillID != -1;
    public int ReservedSkillID { set => _reservedSkillID = value; }
    public bool IsActiveSkillReady(int skillID) => false;
    public bool IsActiveSkillFiringTimeByID(int skillID) => false;
    public bool IsActiveSkillProcessingByID(int skillID) => false;
    public bool IsDashSkillProcessing() => false;
    public bool IsIntersectByID(int skillID, Bounds bounds) => false;
    public SkillComp? GetActiveSkillByID(int skillID) => null;
    public int GetSpecialSkillID(int skillIndex) => 0;
    public SkillComp? GetSpecialSkillByIndex(int skillIndex) => GetActiveSkillByID(GetSpecialSkillID(skillIndex));
    public int GetSpecialSkillOriginID(int skillIndex) => 0;
    public int GetSpecialIndexBySkillID(int skillID) => -1;
    public int GetSpecialSkillIndex(int skillID) => -1;
    public SKILLOBJECTTYPE GetSkillObjectType(int skillIndex) => SKILLOBJECTTYPE.NONE;
    public bool IsSelectedActiveSkill(int skillID) => false;
    public SkillEnergyMgr GetSkillEnergyMgr() => _skillEnergyMgr;
    public DarkQuelmStorage? GetDarkQuelmStorage() => null;

    public void OnHit(int hitCount) { }
    public void OnHitBySkillObject(int hitCount, ActiveSkillData skillData) { }
    public void AddSkillEnergy(int energy) { }
    public void OnChangeStatus(STATUS curStatus) { }
    public Dictionary<int, RestoreCoolStartTimeData> GetCoolStartTimeTable() => [];
    public void ApplyCoolStartTimeTable(Dictionary<int, RestoreCoolStartTimeData> table) { }
}
