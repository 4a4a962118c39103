using Brightmere.Engine;

namespace Brightmere.Game;

public delegate void DelOnAnimEvent();
public delegate void DelegateJumpEvent(float speed);
public delegate void DelegateCameraShakeEvent(CameraShakeMode mode, float length, float amount, float decreaseFactor);
public delegate void DelegateSkillCancelEvent(bool cancel);

/// <summary>Hands on what a body's clips call. Whoever binds a call last gets it.</summary>
public sealed class AnimationEventReceiver : Component
{
    /// <summary>The blow of an attack lands now.</summary>
    public DelOnAnimEvent? OnAnimEvent;
    public DelegateJumpEvent? OnJumpEvent;
    public DelegateCameraShakeEvent? OnCameraShakeEvent;
    public DelegateSkillCancelEvent? OnSkillCancelEvent;

    void AnimEvent() => OnAnimEvent?.Invoke();
    void Jump(float speed) => OnJumpEvent?.Invoke(speed);
    void CameraShakeEvent(CameraShakeMode mode, float length, float amount, float decreaseFactor) =>
        OnCameraShakeEvent?.Invoke(mode, length, amount, decreaseFactor);
    void SkillCancelOn() => OnSkillCancelEvent?.Invoke(true);
    void SkillCancelOff() => OnSkillCancelEvent?.Invoke(false);
}
