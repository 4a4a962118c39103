/*
 * Gives the authored battle settings a second set of properties, kept out of the JSON, that read
 * the plain fields and bound what is written to them. Counts go through Resize, which cuts or
 * fills a list; numbers are clamped, and a few setters also look at a neighbouring field. Code
 * that writes the fields directly passes these bounds by. Move's constructor uses the setters too,
 * so a bound changed here also changes moves made in code.
 */
using System.Text.Json.Serialization;
using Brightmere.GameData;

namespace Brightmere.Game;

// What an editor of these settings writes through: it keeps every value in its bounds.
public partial class AIData
{
    /// <summary>
    /// Entries are cut from the end and added with their defaults, so those that stay keep their
    /// place. A negative count becomes least: -1 empties a list, or leaves one entry where least is
    /// 1.
    /// </summary>
    static void Resize<T>(List<T> list, int count, int least = 0) where T : new()
    {
        count = Math.Max(count, least);
        if (count < list.Count) list.RemoveRange(count, list.Count - count);
        while (list.Count < count) list.Add(new());
    }

    static float Share(float value) => Math.Clamp(value, 0, 1);
    /// <summary>
    /// Also bounds the random areas of a move, which are distances.
    /// </summary>
    static float Seconds(float value) => Math.Clamp(value, 0, 1000);

    /// <summary>
    /// One phase stays even when 0 is written, since a character begins with the first.
    /// </summary>
    [JsonIgnore] public int editorPhaseCount { get => PhaseList.Count; set => Resize(PhaseList, value, 1); }

    public partial class Condition
    {
        /// <summary>
        /// A minimum that would meet or pass the maximum is ignored, not clamped, so the span never
        /// becomes empty. To go from 0 to .3 up to .5 to .8, write the maximum first: .5 is refused
        /// while the maximum is .3.
        /// </summary>
        [JsonIgnore] public float editorHPMin { get => HPMin; set { if (Share(value) < HPMax) HPMin = Share(value); } }
        /// <summary>
        /// The other way round, a span that moves down needs its minimum written first.
        /// </summary>
        [JsonIgnore] public float editorHPMax { get => HPMax; set { if (Share(value) > HPMin) HPMax = Share(value); } }
    }

    public partial class Setting
    {
        [JsonIgnore] public AI_GRADE editorAIGrade { get => AIGrade; set => AIGrade = value; }
        /// <summary>
        /// 0 is within the bounds and has a meaning: ChangePhase then leaves the speed alone.
        /// </summary>
        [JsonIgnore] public float editorSpeed { get => Speed; set => Speed = Math.Clamp(value, 0, 100); }
        [JsonIgnore]
        public float editorSpeedAttack { get => SpeedAttack; set => SpeedAttack = Math.Clamp(value, 0, 10); }
        [JsonIgnore]
        public int editorImmuneInfoCount { get => ImmuneInfoList.Count; set => Resize(ImmuneInfoList, value); }
        [JsonIgnore]
        public int editorSpecialStateInfoCount
        {
            get => SpecialStateInfoList.Count;
            set => Resize(SpecialStateInfoList, value);
        }
        /// <summary>
        /// A new entry is the enum's zero value, AngryMode, so raising the count already switches
        /// that option on.
        /// </summary>
        [JsonIgnore]
        public int editorPhaseOptionInfoCount
        {
            get => PhaseOptionInfoList.Count;
            set => Resize(PhaseOptionInfoList, value);
        }
    }

    /// <summary>The resistances that a phase can have.</summary>
    public enum AIEDITOR_SETTING_MY_ABILITY
    {
        ResistancePushed, ResistancePulled, ResistanceAirborne, ResistanceDown, ResistanceFalled, ResistanceRolled,
        ResistanceThrown, ResistanceDamaged,
        ResistanceStunPhysical, ResistanceStunFrozen
    }

    public partial class ImmuneInfo
    {
        /// <summary>
        /// Must keep the order of AIEDITOR_SETTING_MY_ABILITY: editorAbility turns one into the
        /// other by index, so an entry put into only one of them shifts all that follow.
        /// </summary>
        static readonly ABILITY[] offered =
        [
            ABILITY.RESISTANCEPUSHED, ABILITY.RESISTANCEPULLED, ABILITY.RESISTANCEAIRBORNE,
            ABILITY.RESISTANCEDOWN, ABILITY.RESISTANCEFALLED,
            ABILITY.RESISTANCEROLLED,
            ABILITY.RESISTANCETHROWN, ABILITY.RESISTANCEDAMAGED,
            ABILITY.RESISTANCESTUNPHYSICAL, ABILITY.RESISTANCESTUNFROZEN
        ];

        [JsonIgnore]
        public AIEDITOR_SETTING_MY_ABILITY editorAbility
        {
            // An ability that isn't offered shows as ResistanceStunFrozen; reading it leaves the
            // field as it is.
            get => Array.IndexOf(offered, Ability) is >= 0 and var at ? (AIEDITOR_SETTING_MY_ABILITY)at
                : AIEDITOR_SETTING_MY_ABILITY.ResistanceStunFrozen;
            // As uint a negative value becomes huge, so the one comparison catches both ends; -1
            // ends in the fallback.
            set => Ability = (uint)value < offered.Length ? offered[(int)value] : ABILITY.RESISTANCESTUNFROZEN;
        }
        [JsonIgnore] public float editorAmount { get => Amount; set => Amount = Share(value); }
    }

    public partial class Action
    {
        [JsonIgnore] public AI_MOVETYPE editorAIMoveType { get => AIMoveType; set => AIMoveType = value; }
        [JsonIgnore] public int editorMoveCount { get => MoveList.Count; set => Resize(MoveList, value); }
        [JsonIgnore]
        public int editorAttackPoseCount { get => AttackPoseList.Count; set => Resize(AttackPoseList, value); }
    }

    public partial class Move
    {
        [JsonIgnore]
        public TYPE editorType
        {
            get => Type;
            set
            {
                Type = value;
                // Clears the times that belong to the other kind. They are lost: switching back
                // gives 0, not the former values.
                if (value == TYPE.StopTime) MoveToStopTime = 0; else StopTimeMin = StopTimeMax = 0;
            }
        }
        [JsonIgnore] public float editorProbability { get => Probability; set => Probability = Share(value); }
        [JsonIgnore]
        public float editorMoveToStopTime { get => MoveToStopTime; set => MoveToStopTime = Seconds(value); }
        [JsonIgnore] public float editorStopTimeMin { get => StopTimeMin; set => StopTimeMin = Seconds(value); }
        [JsonIgnore]
        public float editorStopTimeMax
        {
            get => StopTimeMax;
            // With a minimum of 3, a written 2 becomes 3.
            set => StopTimeMax = Math.Max(StopTimeMin, Seconds(value));
        }
        [JsonIgnore] public float editorRandomAreaX { get => RandomAreaX; set => RandomAreaX = Seconds(value); }
        [JsonIgnore] public float editorRandomAreaZ { get => RandomAreaZ; set => RandomAreaZ = Seconds(value); }
    }

    public partial class AttackPose
    {
        [JsonIgnore]
        public int editorAttackPoseDataCount
        {
            get => AttackPoseDataList.Count;
            // A pose keeps at least one skill entry; writing 0 leaves one.
            set => Resize(AttackPoseDataList, value, 1);
        }
        [JsonIgnore]
        public int editorTargetSpecialStateCount
        {
            get => TargetSpecialStatusList.Count;
            set => Resize(TargetSpecialStatusList, value);
        }
    }

    public partial class AttackPoseData
    {
        [JsonIgnore] public float editorProbability { get => Probability; set => Probability = Share(value); }
        [JsonIgnore] public int editorSkillID { get => SkillID; set => SkillID = value; }
        [JsonIgnore]
        public float editorSkillToStopTime { get => SkillToStopTime; set => SkillToStopTime = Seconds(value); }
    }
}
