using Brightmere.ContentBuilder.Battle;
using Brightmere.Effects;
using Brightmere.Engine;
using Brightmere.GameData;
using static Brightmere.ContentBuilder.LookWriter;

namespace Brightmere.ContentBuilder;

/// <summary>How a skill itself looks: clip, step, box, and what its blows do to bodies, camera and time.</summary>
static class CastLooks
{
    /// <summary>The next blow may begin so soon after the last, unless the clip says when it chains:
    /// the rest is only for those who wait.</summary>
    const float Breath = 0.07f;

    /// <summary>How long a monster runs that has drawn breath.</summary>
    const float ChargeTime = 0.55f;

    /// <summary>When the next blow may follow a clip's last one; 0 when it strikes none.</summary>
    static float End(FigureClip clip) =>
        clip.Events.LastOrDefault(e => e.Name == "chain") is { } chain ? chain.Time
        : clip.Events.LastOrDefault(e => e.Name == "AnimEvent") is { } blow ? blow.Time + Breath : 0;

    /// <param name="clips">The clip of each figure that casts the skill.</param>
    public static object Of(LookWriter looks, SkillLook skill, IReadOnlyList<FigureClip> clips)
    {
        float[][] blows =
            [.. clips.Select(clip => clip.Events.Where(e => e.Name == "AnimEvent").Select(e => e.Time).ToArray())];
        float first = blows.Min(times => times.Length > 0 ? times[0] : 0.3f), last = clips.Max(End);
        float firing = last > 0 ? last : clips.Max(clip => clip.Length) * 0.8f;
        bool charges = skill.IsMonster && MathF.Abs(skill.Number("step")) > 2;
        if (charges) firing = MathF.Max(firing, first + ChargeTime);
        // they all set off together, and only hurt from their own blow on
        if (charges && blows.Max(times => times.Length > 0 ? times[0] : 0) > first + 0.2f)
            throw skill.Row.Wrong($"the clips \"{skill.Row["clip"]}\" of its monsters strike at too different times");
        int weight = skill.Row.Int("weight");
        bool ground = OnGround(skill), air = skill.Row["clip"].StartsWith("air");
        // victims fall faster than who strikes them in the air
        float below = air ? 1 : 0, height = ground && !skill.IsMonster ? 1.8f : 2.4f;
        float push = skill.Number("push"), step = skill.Number("step"), back = skill.Number("back");
        return new
        {
            FiringTime = MathF.Round(firing, 3),
            Range = new
            {
                Distance = skill.Number("reach") + back, Height = below + height,
                Depth = skill.Number("width"), CenterY = -below, CenterZ = -back
            },
            TargetStatusGroup = skill.Sent is not null && skill.IsMonster ? null : State(skill),
            _attackFxStuff = new
            {
                Anim = new
                {
                    AnimationName = skill.Row["clip"], BlendAnimLength = 0.034f,
                    AnimMoveCurve = charges
                        ? [[0, 0], [first, 0], [first + ChargeTime * 0.8f, step * 0.9f], [first + ChargeTime, step]]
                        : Move(step, first, firing),
                    ColliderPassGradeInAnimMove = MathF.Abs(step) > 2 ? 3 : 0
                },
                Snd = Swings(skill, blows[0]),
                Fx = (object[])[.. Announce(looks, skill, first, firing), .. Timed(looks, skill)]
            },
            _startTimeforAttackSlow = 0f,
            _attackSlowInfos = weight == 3 && !skill.IsMonster ? new[]
            {
                new { Scale = 0.35f, Start = MathF.Max(0, first - 0.08f), Duration = 0.22f }
            } : null,
            _eventCamShakeInfo = weight == 0 ? null : new
            {
                Use = true, Length = 0.06f + 0.05f * weight, Amount = 0.02f + 0.04f * weight
            },
            _blowFxStuffs = skill.Row["shows"] == "" ? null : AtBlows(looks, skill, blows[0].Length),
            _eventTargetFxStuff = skill.Row["struck"] != "" ? looks.Show(skill.Effect("struck", Skills.Impact))
                : skill.Element == Element.None ? null
                : new { Fx = new[] { Particles(looks.Template(Blows.Of(skill.Element)), anchor: 1) } },
            // the sparks of a light blow hold the time by themselves
            _eventPauseStuff = weight < 2 ? null : new { PauseDuration = 0.03f * weight - 0.02f },
            _damageTrembleCurve = weight == 0 ? null
                : new[]
                {
                    [0f, 0], [0.03f, 0.05f * weight], [0.07f, -0.04f * weight],
                    [0.12f, 0.02f * weight], new[] { 0.16f, 0 }
                },
            _targetPushedCurve = push == 0 ? null : new[] { [0f, 0], [0.08f, -push * 0.75f], new[] { 0.2f, -push } },
            _airbounceStuff = skill.Skill.SkillType is SKILLTYPE.BASE or SKILLTYPE.SWIPEUP && !skill.IsMonster
                && !skill.Row["state"].StartsWith(nameof(STATUS.FALLED))
                ? new { Use = true, Speed = ground || air ? 1.6f : 3.2f, Angle = 82f } : null
        };
    }

    /// <summary>Who stands on the ground doesn't keep his victims over his head.</summary>
    static bool OnGround(SkillLook skill) => skill.Row["clip"].StartsWith("attack");

    /// <summary>Steps come with the first blow; dashes and rushes go through the whole of it.</summary>
    static float[][]? Move(float step, float first, float firing) => step == 0 ? null
        : MathF.Abs(step) > 2 ? [[0, 0], [firing * 0.7f, step * 0.85f], [firing, step]]
        : [[0, 0], [MathF.Max(0.02f, first - 0.1f), step * 0.15f], [first + 0.02f, step]];

    static object[] Swings(SkillLook skill, float[] blows)
    {
        string name = skill.Skill.CodeName;
        int step = char.IsDigit(name[^1]) ? name[^1] - '1' : 0; // of a combo
        Func<int, string>? weapon = skill.Skill.CharacterClass switch
        {
            CHARACTERCLASS.LAMBAST => blow => $"sword-swing-{(step + blow) % 3 + 1}",
            CHARACTERCLASS.PHAEDRA => _ => "spear-thrust",
            CHARACTERCLASS.REAPER => _ => "scythe-sweep",
            _ when skill.Sent is null => _ => MonsterWeapon(name[..name.IndexOf('_')]),
            _ => null
        };
        if (weapon is null) return [];
        return [.. blows.Select((at, i) => Sound(weapon(i), MathF.Max(0.001f, at - 0.09f), 0.8f))];
    }

    static string MonsterWeapon(string owner) => owner switch
    {
        "pack" or "rosemaw" or "gildbeak" or "kettleback" or "meander" => "jaws",
        "charger" or "flyer" or "vesper" or "tether" or "noon" => "claws",
        _ => "club"
    };

    /// <summary>The effects that the sheet lists for some moment: "NAME", "NAME@last",
    /// "NAME@each" or "NAME@SECONDS".</summary>
    static IEnumerable<(Recipe Effect, string When)> Listed(SkillLook skill) =>
        skill.Row.List("shows").Select(entry => entry.Split('@'))
            .Select(parts => (skill.Effect(parts[0]), parts.Length > 1 ? parts[1] : "first"));

    static IEnumerable<object> Timed(LookWriter looks, SkillLook skill) =>
        Listed(skill).Where(entry => char.IsAsciiDigit(entry.When[0]))
            .Select(entry => Particles(looks.Template(entry.Effect, tint: skill.Tint),
                delay: SkillTables.Floats(entry.When)[0]));

    static object?[] AtBlows(LookWriter looks, SkillLook skill, int blows) =>
    [
        .. Enumerable.Range(0, blows).Select(blow => Listed(skill)
            .Where(entry => entry.When == "each" || entry.When == "first" && blow == 0
                || entry.When == "last" && blow == blows - 1)
            .Select(entry => Particles(looks.Template(entry.Effect, tint: skill.Tint)))
            .ToArray() is { Length: > 0 } effects ? new { Fx = effects } : null)
    ];

    /// <summary>Blows whose middle lies further ahead are no rounds but lanes.</summary>
    const float FarAhead = 1.5f;

    /// <summary>Hard blows of monsters are seen coming: the ground before them fills until
    /// they fall. Heroes gather light, which stays on their weapon.</summary>
    static object[] Announce(LookWriter looks, SkillLook skill, float first, float firing)
    {
        if (!skill.IsMonster)
        {
            if (skill.Skill.SkillType != SKILLTYPE.SPECIAL) return [];
            var gathering = skill.Row.Int("weight") == 3 ? HeroSkills.GreatGather : HeroSkills.Gather;
            return [Particles(looks.Template(gathering, seconds: MathF.Round(firing + 0.15f, 2),
                tint: skill.Tint, worn: true), tied: true)];
        }
        bool hard = skill.Skill.SkillPriority > 1;
        float breath = MathF.Round(first, 2), ahead = skill.Number("reach") / 2;
        var ground = ahead > FarAhead ? Skills.DangerLane : Skills.DangerArea;
        float size = ahead / ground.Layers[0].Stretch;
        bool zone = skill.Sent?.SkillObjectType == SKILLOBJECTTYPE.DAMAGEZONE,
            around = zone && skill.Sent!.SkillObject_Arg[1] > 0;
        if (zone)
            (ground, size, ahead) = (Skills.DangerArea, ObjectLooks.ZoneRadius(skill), skill.Sent!.SkillObject_Arg[0]);
        return
        [
            .. hard ? [Particles(looks.Template(BossSkills.Menace, seconds: breath, worn: true), tied: true)]
                : (object[])[],
            .. zone || skill.Sent is null && skill.Row.Int("weight") > 1
                ? [Particles(looks.Template(ground, size, breath, ahead: ahead / size),
                    anchor: around ? 0 : FighterSteps.BlowsBegin)] : (object[])[]
        ];
    }

    /// <summary>What the skill does to the bodies that it strikes.</summary>
    public static object? State(SkillLook skill)
    {
        if (skill.Row["state"] is "") return skill.Number("push") == 0 ? null : Status(STATUS.PUSHED, []);
        string[] parts = skill.Row["state"].Split(' ', 2);
        return Enum.TryParse<STATUS>(parts[0], out var status) ? Status(status, SkillTables.Floats(parts[1]))
            : throw skill.Row.Wrong($"there is no state {parts[0]}");
    }

    static object Status(STATUS status, float[] numbers) =>
        new
        {
            TargetStatus = status.ToString(), TargetStatus_Arg = numbers,
            TargetStatus_StartType = nameof(ATTACKSTARTTYPE.ATTACKEVENT)
        };
}
