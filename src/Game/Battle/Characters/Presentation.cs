using Brightmere.Engine;

namespace Brightmere.Game;

// What fighters show and let hear, as authored: plain records, all times in seconds of game time.

/// <summary>What strikes.</summary>
public enum WeaponMaterialType { none, Stike, Slash, Lambast, Phaedra, Reaper }

/// <summary>What is struck.</summary>
public enum CharMaterialType { none, Ghost, SoftSkin, HardSkin, Metal, BigBoss, Player, Stone }

/// <summary>The moments of a stage that have a camera move of their own.</summary>
public enum STAGE_ACTION_CAMERA_TYPE { None, Start, LastDamage }

/// <summary>An animation of the body and how the character moves along during it.</summary>
public sealed class AnimStuff
{
    public string AnimationName = "";
    /// <summary>0 starts it at once.</summary>
    public float BlendAnimLength;
    public AnimationCurve? AnimMoveCurve;
    public int ColliderPassGradeInAnimMove;
}

public sealed class SoundStuff
{
    public float DelayTime;
    public string SndABPath = "";
    public AudioClip? SoundName;
    public float Volume = 1;
}

public sealed class ParticleStuff
{
    public float DelayTime;
    public Template? ParticleObj;
    /// <summary>The effect goes along with the character.</summary>
    public bool Attached;
    /// <summary>Which of the character's anchors it starts at; 0 for none.</summary>
    public int ApplyEffectDummy;
    public bool ApplyEffectScale;
    /// <summary>0 leaves the effect its own length.</summary>
    public float DestroyAfterTime;
}

public sealed class AnimSndStuff
{
    public AnimStuff? Anim;
    public SoundStuff? Snd;
}

public sealed class NormalStuff
{
    public AnimStuff? Anim;
    public SoundStuff[] Snd = [];
    public ParticleStuff[] Fx = [];
}

public sealed class FXStuff
{
    public SoundStuff[] Snd = [];
    public ParticleStuff[] Fx = [];
}

public sealed class FXStuffSingle
{
    public SoundStuff? Snd;
    public ParticleStuff? Fx;
}

public sealed class CinematicStuff
{
    public AnimStuff? Anim;
    public SoundStuff[] Snd = [];
    public ParticleStuff[] Fx = [];
    public int CinematicCameraIndex = -1;
}

public sealed class CinematicStuffStageType
{
    public STAGE_ACTION_CAMERA_TYPE StageActionCameraType;
    public int CinematicCameraIndex = -1;
}

/// <summary>The effect of a hit by a kind of weapon.</summary>
public sealed class DamageEffectStuff
{
    public WeaponMaterialType WeaponMatType;
    public ParticleStuff? Fx;
}

/// <summary>The sounds of a hit by a kind of weapon on a kind of body; one of them is drawn for each hit.</summary>
public sealed class DamageSoundStuff
{
    public WeaponMaterialType WeaponMatType;
    public CharMaterialType CharMatType;
    public SoundStuff[] Snd = [];
}

/// <summary>A moment in which a hit holds the time; in real seconds.</summary>
public sealed class PauseStuff
{
    public float PauseDuration;
}

public sealed class PauseZoomStuff
{
    public SoundStuff? Snd;
    public ParticleStuff? Fx;
    public float PauseDuration, ZoomDist, ZoomRot, ZoomStartTime, ZoomDuration;
}

public sealed class RushAnimSndStuff
{
    public AnimSndStuff? AnimSnd;
    public float speed;
    public AnimationCurve? speedRateCurve;
}

public sealed class SlowMotionStuff
{
    public AnimStuff? Anim;
    public SoundStuff? Snd;
    public ParticleStuff? Fx;
    public float SlowMotionChanceRate, SlowMotionStartTime, SlowMotionScale = 1;
}

/// <summary>A body that a skill brings along and the animations that its owner plays in turn.</summary>
public sealed class MeshAnimStuff
{
    public Template? Mesh;
    public string FirstAnimName = "", SecondAnimName = "", ThirdAnimName = "";
}
