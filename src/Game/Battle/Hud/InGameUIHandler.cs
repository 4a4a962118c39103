using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The interface of a battle: the one object that fighters, skills and the stage tell what the player must see.</summary>
public partial class InGameUIHandler : ComponentSingleton<InGameUIHandler>
{
    public enum StageResultType { Success, Fail, TimeOut }

    public void Init() { }
    public void ShowUI() { }
    public void ShowDefaultUI(bool isShow, bool isPcDead) { }
    public void ShowStartUI() { }
    public float GetDurationStartUI() => 0;
    public void GameStartUI() { }
    public void ShowPCPosMark() { }

    public void ChangeHP(float HP, float maxHP) { }
    public void ForcedFinishHpBarShadow() { }
    public void OnComboHit(int hitCount) { }
    public void ForceSetStageCombo() { }
    public void OnNPCKill() { }
    public void OnDamageToNPC(CommonChar victim, float damage) { }
    public void ShowBossUI(bool show, CommonChar? boss) { }
    public void ShowBossName(NPC boss) { }
    public void SetBossNameColorAsFury() { }
    public void SetBossNameColorAsNormal() { }

    public void RefreshSpecialSkillUI() { }
    public void CallbackUpdateSkillEnergy() { }
    public void EndSkillCoolTime(int skillId) { }
    public void ActivateSkillButton(int skillIdx, bool active) { }
    public void ShowSpecialSkillUI(bool isShow) { }
    public void SetSkillFiringTime(SKILLOBJECTTYPE type, bool show, float firingTime) { }
    public void UseSpecialSkillByIndex(int selectIndex) { }
    public void ShowAutoBattle(bool isShow) { }
    public void OnAutoBattle(bool isOn) { }
    public void ShowAutoSkill(bool isShow) { }
    public void OnAutoSkill(bool isOn) { }
    public void CheckAutoButton() { }

    public bool IsShowPause => false;
    public void ShowPauseSprite(bool isShow) { }
    public bool IsChatPause => false;
    public void ShowChatSprite(bool isShow) { }
    public void ShowBadgeChat(int count) { }
    public void ShowSystemMessage(string msg) { }
    public void OnButtonStagePause(DelegateBool? deleFinish) { }
    public void OnStageResume() { }
    public void OnEvent_BackButton() { }

    public void ShowResultSuccess(bool isVictory, PC pc) { }
    public void ShowResultFailure() { }
    public void OnButtonToFieldMap() { }
}
