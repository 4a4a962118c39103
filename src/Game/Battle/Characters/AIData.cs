using System.Numerics;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>How often a fighter thinks.</summary>
public enum AI_GRADE { Stupid, Normal, Smart, Elite }

/// <summary>Where it walks: after its target all the time, to a place once chosen, or about.</summary>
public enum AI_MOVETYPE { RealTime, TargetPos, Random }

public enum AI_MY_POS_STATUS { Ground, Air }
public enum AI_MY_ACTION_STATUS { None, Fury }
public enum AI_TARGET_STATUS { Airborne, Downed }
public enum AI_SETTING_MY_STATUS { SUPERARMOR, INVINCIBLE, RESTRICTION }
public enum AI_PHASE_OPTION { AngryMode }

/// <summary>
/// How a character decides in battle, as authored: phases with the life at which they begin, the manners of each, how
/// it moves in it and which skills it uses when. Shared by all of its kind, and never changed by them.
/// </summary>
public sealed partial class AIData
{
    /// <summary>It is exhausted after each such share of life that it lost, while more than the
    /// limit is left.</summary>
    public bool IsGroggy;
    public float GroggyConditionHP, GroggyLimitValidHP, GroggyDuration;
    /// <summary>It begins with the first.</summary>
    public List<Phase> PhaseList = [];

    public sealed partial class Phase
    {
        public Condition Condition = new();
        public Setting Setting = new();
        public Action Action = new();
    }

    /// <summary>The shares of life between which a monster enters the phase.</summary>
    public sealed partial class Condition
    {
        public float HPMin, HPMax = 1;
    }

    public sealed partial class Setting
    {
        public AI_GRADE AIGrade;
        /// <summary>A monster's; 0 keeps what it has.</summary>
        public float Speed = 3;
        public float SpeedAttack = 1;
        public List<AI_PHASE_OPTION> PhaseOptionInfoList = [];
        public List<ImmuneInfo> ImmuneInfoList = [];
        public List<SpecialStateInfo> SpecialStateInfoList = [];
    }

    /// <summary>An ability that is raised in the phase.</summary>
    public sealed partial class ImmuneInfo
    {
        public ABILITY Ability;
        public float Amount = 1;

        public ImmuneInfo() { }
        public ImmuneInfo(ABILITY ability, float amount) => (Ability, Amount) = (ability, amount);
    }

    /// <summary>A state that is held in the phase.</summary>
    public sealed class SpecialStateInfo
    {
        public AI_SETTING_MY_STATUS CharState;
        public float Amount = 1;

        public SpecialStateInfo() { }
        public SpecialStateInfo(AI_SETTING_MY_STATUS state, float amount) => (CharState, Amount) = (state, amount);
    }

    public sealed partial class Action
    {
        public AI_MOVETYPE AIMoveType = AI_MOVETYPE.TargetPos;
        /// <summary>One is drawn; their shares make 1 together.</summary>
        public List<Move> MoveList = [];
        /// <summary>The first that fits is used.</summary>
        public List<AttackPose> AttackPoseList = [];
    }

    public sealed partial class Move
    {
        /// <summary>To walk there and stand a while, or only to stand.</summary>
        public enum TYPE { MoveToStopTime, StopTime }

        public TYPE Type;
        public float Probability = 1, MoveToStopTime, StopTimeMin, StopTimeMax, RandomAreaX = 7, RandomAreaZ = 3;

        public Move() { }
        public Move(float probability, float moveToStopTime, float stopTimeMax, float stopTimeMin)
        {
            editorProbability = probability;
            editorMoveToStopTime = moveToStopTime;
            editorStopTimeMax = stopTimeMax;
            editorStopTimeMin = stopTimeMin;
        }
    }

    /// <summary>A situation and the skills for it.</summary>
    public sealed partial class AttackPose
    {
        public AI_MY_POS_STATUS MyAttackPos;
        public AI_MY_ACTION_STATUS MySpecialStatus;
        public List<AI_TARGET_STATUS> TargetSpecialStatusList = [];
        /// <summary>Only right after this skill; 0 for always.</summary>
        public int ComboIndex;
        public List<AttackPoseData> AttackPoseDataList = [];
        /// <summary>Where the target may stand when the skill's own box doesn't reach it: depth,
        /// least and greatest distance.</summary>
        public Vector3 Range;
    }

    public sealed partial class AttackPoseData
    {
        public float Probability = 1;
        public int SkillID;
        /// <summary>How long it rests afterwards.</summary>
        public float SkillToStopTime;
    }
}
