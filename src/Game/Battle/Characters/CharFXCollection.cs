using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The animations, sounds, effects and colours that all fighters share.</summary>
public sealed class CharFXCollection
{
    public AnimSndStuff? Win;
    public AnimStuff? Idle;
    public AnimSndStuff[] Move = [];
    public AnimStuff[] Damage = [], AirDamage = [], BackDamage = [];
    public AnimStuff? DownDamage, Death, DownDeath, AirDeath, Air, AirTouch, Thrown, RollTouch, Fall;
    public NormalStuff? FallTouch;
    /// <summary>Height over time.</summary>
    public AnimationCurve JumpAnimCurve = AnimationCurve.Through((0, 0), (1, 5));
    public float JumpDownGravityWeight = 4;
    public AnimStuff? JumpDown, JumpTouch, Stun, Down, Standup, Pull, GroggyStart, Groggy, GroggyEnd, AngryMode;
    public FXStuffSingle? LastDamage;
    public RushAnimSndStuff? Rush;
    public DamageEffectStuff[] DmgEffectStuff = [];
    public DamageSoundStuff[] DmgSoundStuff = [];
    public float DamageDuration = 0.2f;
    public Color DamageColor = new(1, 0, 0), FreezeColor = new(0, 0, 1), PoisonColor = new(0, 1, 0),
        AngryModeColor = new(1, 0, 1);
    public float AngryModeBlink = 0.5f;
    public FXStuffSingle? Critical, Block, Resist;

    public DamageEffectStuff? GetDmgEffectStuff(WeaponMaterialType weaponMatType)
    {
        foreach (var stuff in DmgEffectStuff) if (stuff.WeaponMatType == weaponMatType) return stuff;
        return null;
    }

    public DamageSoundStuff? GetDmgSoundStuff(CharMaterialType charMatType, WeaponMaterialType weaponMatType)
    {
        foreach (var stuff in DmgSoundStuff)
            if (stuff.CharMatType == charMatType && stuff.WeaponMatType == weaponMatType) return stuff;
        return null;
    }
}

/// <summary>The height over time of those who are struck into the air, by the class of the attacker.</summary>
public sealed class AirborneCollection
{
    public AnimationCurve LambastAnimCurve = Leap(), PhaedraAnimCurve = Leap(),
        ReaperAnimCurve = Leap(), NPCAnimCurve = Leap();

    AnimationCurve Of(CHARACTERCLASS charClass) => charClass switch
    {
        CHARACTERCLASS.NPC => NPCAnimCurve,
        CHARACTERCLASS.PHAEDRA => PhaedraAnimCurve,
        CHARACTERCLASS.REAPER => ReaperAnimCurve,
        _ => LambastAnimCurve
    };

    public float GetEndTimeAirborneAnimCurv(CHARACTERCLASS charClass) => Of(charClass).EndTime;
    public float GetPosAirborneAnimCurve(CHARACTERCLASS charClass, float curTime) => Of(charClass).Evaluate(curTime);

    static AnimationCurve Leap() => AnimationCurve.Through((0, 0), (0.5f, 1), (1, 0));
}
