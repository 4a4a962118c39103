using System.Text.Json;
using Brightmere.GameData;

namespace Brightmere.ContentBuilder.Battle;

/// <summary>How monsters fight, by what their shapes promise: the pack keeps moving, brutes wait and
/// strike hard, throwers keep their distance, bosses change with their wounds.</summary>
static class Tactics
{
    /// <param name="Grade">How fast it thinks.</param>
    /// <param name="Rest">Seconds after a blow in which the hero may answer.</param>
    /// <param name="From">Where the special skill is begun: least and greatest distance to the hero.</param>
    /// <param name="Waits">The share of its moves in which it only stands and threatens.</param>
    readonly record struct Manner(string Grade, float Rest, float SpecialRest, float From, float To, float Waits);

    static Manner Of(string role) => role switch
    {
        "Pack" => new("Normal", .7f, 1.2f, 1.6f, 4.5f, .3f),
        "Charger" => new("Normal", 1, 1.6f, 2.5f, 8, .3f),
        "Heavy" => new("Stupid", 1.2f, 1.8f, 0, 1.8f, .35f),
        "Shield" => new("Normal", 1.1f, 1.4f, 1.5f, 5, .4f),
        "Thrower" => new("Normal", 1.4f, 1.8f, 1.5f, 8, .45f),
        "Flyer" => new("Smart", .8f, 1.3f, 2, 7, .25f),
        "Healer" or "Drummer" => new("Normal", 1.2f, 1.5f, 0, 12, .5f),
        "Summoner" => new("Normal", 1.4f, 2, 0, 12, .5f),
        _ => new("Smart", .7f, 1, 0, 9, .2f)
    };

    public static string Of(Monster monster, DataMgr data)
    {
        var manner = Of(monster.Role);
        int[] skills = monster.SkillIds(data);
        bool boss = monster.IsBoss;
        float speed = data.GetNPCData(Ids.Npc(monster.Region, monster.Kind, 1))!.MoveSpeed;
        object[] phases = !boss ? [Phase(manner, skills, boss, 1, 0, 1, false)] :
        [
            Phase(manner, skills[..Math.Min(2, skills.Length)], boss, 1, 0, 1, false),
            Phase(manner, skills[..Math.Min(3, skills.Length)], boss, 1.1f, 0, .7f, false),
            // his rage: faster, and with all that he has
            Phase(manner with { Rest = .4f, SpecialRest = .7f, Waits = .05f }, skills,
                boss, 1.25f, 0, .35f, true, speed * 1.25f)
        ];
        return JsonSerializer.Serialize(new
        {
            IsGroggy = boss, GroggyConditionHP = .22f, GroggyLimitValidHP = .1f,
            GroggyDuration = 4.5f, PhaseList = phases
        });
    }

    static object Phase(Manner manner, int[] skills, bool boss, float haste, float from, float to,
        bool angry, float speed = 0) => new
        {
            Condition = new { HPMin = from, HPMax = to },
            Setting = new
            {
                AIGrade = manner.Grade, Speed = speed, SpeedAttack = haste,
                PhaseOptionInfoList = angry ? (string[])["AngryMode"] : []
            },
            Action = new
            {
                AIMoveType = "TargetPos",
                MoveList = (object[])
            [
                new { Type = "MoveToStopTime", Probability = 1 - manner.Waits, MoveToStopTime = .1f },
                new { Type = "StopTime", Probability = manner.Waits, StopTimeMin = .3f, StopTimeMax = 1.1f }
            ],
                // the rarest first; the plain blow when nothing else is ready
                AttackPoseList = skills.Select((id, variant) => (id, variant)).Reverse().Select(skill => (object)new
                {
                    // not all of a pack charge at once
                    AttackPoseDataList = (object[])
                    [
                        new
                    {
                        SkillID = skill.id, Probability = skill.variant == 0 || boss ? 1 : .08f,
                        SkillToStopTime = skill.variant == 0 ? manner.Rest : manner.SpecialRest
                    }
                    ],
                    Range = skill.variant == 0 ? Box(0, 0, 0) : Box(2.4f, manner.From, manner.To)
                }).ToArray()
            }
        };

    public static object Box(float depth, float least, float greatest) => new { X = depth, Y = least, Z = greatest };
}
