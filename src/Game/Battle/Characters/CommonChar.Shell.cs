using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

// Signatures whose bodies are on their way.
public partial class CommonChar
{
    public bool IsRight { get => _isRight; set => _isRight = value; }
    public Node? ProjectilePos => null;
    public Node? InstProjectileObj => null;
    public Node UIDummy = null!;
    public Dictionary<int, Node> EffectDummyDic = [];
    public float EffectScale = 1;
    public CharMaterialType CharMaterialType;
    public WeaponMaterialType WeaponMaterialType;
    public CinematicStuff? SpawnFXStuff;
    public FXStuff? DeathFXStuff, AirDeathFXStuff, DownDeathFXStuff;
    public List<DamageMaterial> DamageMatList = [];
    public Vector3 GetRootBonePos() => default;
    public bool OnActionCommonStatus { get; set; } = true;

    public void SetMyStatus(STATUS status) { }
    public void RemoveMyStatus(STATUS status) { }
    public void SetCommonStatus(STATUS value) { }
    public bool RemoveCommonStatus(STATUS value) => false;
    public void SetCommonStatusAsIdle() { }
    public void SetStatusHide() { }
    public void RemoveStatusHide() { }
    public void SetStatusSpecial(STATUS status, float duration) { }
    public void SetStatusSpecialNonDuration(STATUS status) { }
    public void RemoveStatusSpecialNonDuration(STATUS status) { }
    public void ApplyLife(float curLife) { }
    public float GetSpawnActionLength() => 0;
    public void SpawnReady() { }
    public float SpawnAction() => 0;
    public void ViewQuarterDirection(Vector3 moveDir) { }
    public Vector3 GetHorizontal() => default;
    public void ViewHorizontal(Vector3 moveDir) { }
    public void ViewHorizontal() { }
    public void ViewRight() { }
    public void ViewLeft() { }
    public Vector3 GetPosColliderEdge() => default;
    public void OnLull() { }
    public void ForceDeath(CommonChar? Attacker) { }

    public void Move(float vert, float horz) { }
    public void CustomMove(float vert, float horz, float customSpeed) { }
    public bool canIMove(float vert, float horz) => false;
    public bool checkMoveRaycast(float distance, int colliderPassGrade) => false;
    public void AnimMove(AnimationCurve? animMoveCurve, int colliderPassGrade, DefaultDelegate? dele) { }
    public void OnJumpEvent(float speed) { }
    public void JumpDown() { }
    public void FallJumpDown(float fallVelocity) { }

    public void OnApplyDamage(DamageInfo damageInfo) { }
    public void OnApplyMultipleDamage(DamageInfo damageInfo, int count, float interval, FXStuff? fxStuff) { }

    public void ApplyStatusTargetSelf(TARGETTYPE targetType, STATUS targetStatus, float[] targetStatus_Arg) { }
    public void ApplyStatusTargetFriend(CommonChar attacker, STATUS targetStatus, float[] targetStatus_Arg, AnimationCurve? animCurve, AirbounceStuff? airBounceStuff) { }
    public void ApplyStatusTargetEnemy(CommonChar attacker, STATUS targetStatus, float[] targetStatus_Arg, AnimationCurve? animCurve, AirbounceStuff? airBounceStuff) { }
    public void ApplyStatusTargetAll(CommonChar attacker, STATUS targetStatus, float[] targetStatus_Arg, AnimationCurve? animCurve, AirbounceStuff? airBounceStuff, FXStuff? fxStuff) { }
    public void Airbounce(AirbounceStuff? airbounceStuff) { }
    public bool Pulled(CommonChar attacker, float duration, float velocity) => false;
    public bool Falled(CommonChar attacker, float fallVelocity, float downTime) => false;
    public void Stun(float duration) { }
    public void Frozen(float duration) { }
    public void Pushed(CommonChar attacker, AnimationCurve? pushedCurve) { }
    public void Airborne(CommonChar attacker, float velocity, float angle, float downTime, float randomVelocityFactor) { }
    public void Down(CommonChar? attacker, float downTime, bool playAnim) { }
    public void Thrown(CommonChar attacker, float duration, float velocity, float downTime) { }
    public void Rolled(CommonChar attacker, float velocity, float angle, float downTime, float height) { }
    public void Groggy(float duration) { }

    public void ChangeSkin(string meshname, string materialName) { }
    public void MakeUPInDuration(string meshname, float duration) { }
    public void showShadow(bool isShow, float delay) { }
    public void ChangeDamageColor(bool show) { }
    public void ChangeFreezeColor(bool show) { }
    public void ChangeAngryModeColor(bool show) { }
    public void ChangePoisonColor(bool show) { }
    public void UpdateMaterialColor() { }
    public void UpdateMaterialColor(Color color) { }
    public void UpdateDefaultMaterialColor() { }
}

/// <summary>Plays what a character does: its clips, sounds and effects.</summary>
public sealed partial class ActionMgr(CommonChar character)
{
    public CharFXCollection GetAllFXInfo() => null!;
    public bool IsPlaying => false;
    public bool IsPlayingStunAnimation => false;
    public bool IsPlayAnim(string name) => false;
    public bool IsPlayMove() => false;
    public bool IsPlayJumpDown() => false;
    public bool IsPlayJumpTouch() => false;
    public float GetAnimLength(string animationName) => 0;
    public float GetAnimLength(AnimStuff? stuff) => 0;
    public float GetAnimLengthByName(string animName) => 0;
    public AnimationEvent[]? GetAnimationEvents(string animName) => null;
    public float GetRushSpeed(float rate) => 0;
    public float PlayAnim(string animName) => 0;
    public float PlayAnimStuff(AnimStuff? stuff, bool isAnimMove, bool playQueued) => 0;
    public float PlayNormalStuff(NormalStuff stuff, bool isAttackSpeed, bool isAnimMove, SkillComp? skillComp) => 0;
    public void PlayFXStuff(FXStuff? stuff, float customDuration, SkillComp? skillComp) { }
    public void PlayFXStuff(FXStuffSingle? stuff, float customDuration, SkillComp? skillComp) { }
    public void PlayFXStuff(FXStuffSingle? stuff, Vector3 pos) { }
    public void PlayIdle() { }
    public float PlayMove() => 0;
    public float PlayWin() => 0;
    public float PlayRush() => 0;
    public float PlayStandup() => 0;
    public float PlayDownDamage() => 0;
    public float PlayDamageAnim() => 0;
    public void PlayDamageTremble(Vector3 dir, AnimationCurve? damageTrembleCurve) { }
    public void PlayDamageFXSnd(WeaponMaterialType attackWeaponMatType, bool playEffect, bool playSound) { }
    public void CancelSkillParticleStuff() { }
    public void CancelAnimation() { }
    public void RewindAnimation() { }
    public void StopAnimation() { }
    public void ResumeAnimation() { }
    public void SetAllAniSpeed(float speed) { }
    public void SetAniSpeed(string animName, float speed) { }
    public float PlaySpawnStuff(CinematicStuff? stuff, bool showCinematicCam) => 0;
    public float PlayCinematicStuff(CinematicStuff? stuff) => 0;
    public void PlayPauseStuff(PauseStuff? stuff) { }
    public void PlayPauseZoomStuff(PauseZoomStuff? stuff) { }
    public float PlaySlowMotion(SlowMotionStuff? stuff) => 0;
    public void PlaySlowInfo(float startTime, SlowInfo[] slowInfos, DefaultDelegate? onSlowComplete) { }
    internal CommonChar Character => character;
}
