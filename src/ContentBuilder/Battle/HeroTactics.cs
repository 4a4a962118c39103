using System.Text.Json;
using Brightmere.GameData;

namespace Brightmere.ContentBuilder.Battle;

/// <summary>How a hero fights by himself: great skills as soon as they are ready, a rush to close in,
/// then his combo to its end.</summary>
static class HeroTactics
{
    public static string Of(CHARACTERCLASS who, bool arena, DataMgr data)
    {
        var row = data.GetPCData(who) ?? throw new InvalidDataException($"{who} has no row.");
        var poses = new List<object>();
        // in a duel each blow breaks off what the other one does: heavy weapons rest between them
        float rest = arena && who != CHARACTERCLASS.PHAEDRA ? 0.1f : 0;
        // each great skill once: without a charge of energy
        var great = data._activeSkillDataTable
            .Where(skill => skill.CharacterClass == who && skill.SkillType == SKILLTYPE.SPECIAL
                && Ids.Grade(skill.Index) == 0);
        poses.Add(Pose([.. great.Select(skill => skill.Index)], range: Tactics.Box(2, 0, 4)));
        Chain(row.MountCombo_Skill_Index, target: "Downed");
        poses.Add(Pose([row.RushAttack_Skill_Index], range: Tactics.Box(2, 2, 7)));
        Chain(row.AirCombo_Skill_Index, air: true);
        Chain(row.GroundCombo_Skill_Index);
        poses.Add(Pose([row.SwipeUpGround_Skill_Index, row.SwipeDownGround_Skill_Index], share: .2f));
        return JsonSerializer.Serialize(new
        {
            PhaseList = (object[])
            [
                new
                {
                    Setting = new
                    {
                        AIGrade = arena ? "Normal" : "Elite", Speed = 0,
                        ImmuneInfoList = (object[])(arena
                            ? [new { Ability = nameof(ABILITY.INC_BASESKILLDMGRATE), Amount = BlowsInDuels(who) }] : [])
                    },
                    Action = new
                    {
                        AIMoveType = "TargetPos", MoveList = (object[])[new { Probability = 1 }], AttackPoseList = poses
                    }
                }
            ]
        });

        // later steps first, so that a combo goes on before it begins anew
        void Chain(int[] steps, bool air = false, string? target = null)
        {
            steps = [.. steps.TakeWhile(id => id != 0)];
            for (int i = steps.Length - 1; i >= 0; i--)
                poses.Add(Pose([steps[i]], i > 0 ? steps[i - 1] : 0, air, target, rest: rest));
        }
    }

    /// <summary>Where each blow breaks off what the other one does, combos don't come to their end: the blows of those
    /// whose strength lies there weigh more.</summary>
    static float BlowsInDuels(CHARACTERCLASS who) => who switch
    {
        CHARACTERCLASS.PHAEDRA => 0.72f,
        CHARACTERCLASS.REAPER => 0.12f,
        _ => 0
    };

    static object Pose(int[] skills, int after = 0, bool air = false, string? target = null, object? range = null,
        float share = 1, float rest = 0) => new
        {
            MyAttackPos = air ? "Air" : "Ground", ComboIndex = after,
            TargetSpecialStatusList = target is null ? (string[])[] : [target],
            AttackPoseDataList = skills.Where(id => id != 0)
            .Select(id => new { SkillID = id, Probability = share, SkillToStopTime = rest }).ToArray(),
            Range = range ?? Tactics.Box(0, 0, 0)
        };
}
