using System.Globalization;
using System.Xml.Linq;
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>How a battle will go for a hero, by the rules of damage. Its measures are those of heroes who fight by
/// themselves (--bench stages).</summary>
sealed class BattleOdds(DataMgr data, string content)
{
    /// <summary>Full blows that the hero lands, beside walking and dodging, and how many foes each reaches.</summary>
    const float BlowsASecond = 2.6f, Reached = 2.5f;
    /// <summary>How many foes attack at once, and how often each hits.</summary>
    const float Attackers = 3, WoundsASecond = 0.084f;
    const float Walking = 30;
    /// <summary>At dusk and by night more of them have something besides their blows.</summary>
    const float Later = 1.17f;
    /// <summary>So many levels after the first, half of what hits a beginner is held off by skills.</summary>
    const float Learning = 6;
    /// <summary>How often the first boss of each region hits by day, dusk and night, and the last: whose great attacks
    /// are harder to evade hits more. It takes longer to learn those of the last.</summary>
    static readonly float[][] firstBosses =
        [[2.7f, 3, 1.2f], [1.9f, 1.2f, 1.4f], [2.7f, 1.5f, 1.7f], [2.5f, 1.2f, 1.1f], [3.4f, 1.2f, 2]];
    static readonly float[][] lastBosses =
        [[1.9f, 0.9f, 1.1f], [1.3f, 1.5f, 1.6f], [1.6f, 1.5f, 1.4f], [2.8f, 1.8f, 2.2f], [2.3f, 2.4f, 1.4f]];
    const float LearningLast = 15;
    const int Samples = 20;

    /// <summary>The levels with which the road's monsters begin at these hours.</summary>
    readonly int dusk = LevelOf(Rooms(content, "forest-1-dusk")), night = LevelOf(Rooms(content, "forest-1-night"));

    static XElement Rooms(string content, string template) =>
        XDocument.Load(Path.Combine(content, $"StageRoom/{template}.xml")).Root!;

    static int LevelOf(XElement rooms) => (int)rooms.Attribute("_commonNPCLevel")!;

    /// <summary>How often each class is hit, against the first: a lance keeps foes away, who mows must stand
    /// among them.</summary>
    static float Exposed(CHARACTERCLASS who) => who switch
    {
        CHARACTERCLASS.PHAEDRA => 0.8f,
        CHARACTERCLASS.REAPER => 1.05f,
        _ => 1
    };

    /// <summary>Monsters of a kind that wait in a stage, and how often they hit, against those of a crowd.</summary>
    sealed record Foe(CharacterProperty Kind, int Count, float Hits);

    readonly Dictionary<string, Foe[]> foes = [];

    /// <summary>The monsters of all rooms; a region's last boss waits in a lair of his own.</summary>
    Foe[] FoesOf(string template)
    {
        if (foes.TryGetValue(template, out var known)) return known;
        var rooms = Rooms(content, template);
        int level = LevelOf(rooms);
        var here = rooms.Descendants().Select(node => (string?)node.Attribute("_mobTemplateList")).OfType<string>()
            .SelectMany(list => list.Split(','))
            .Select(mob => int.Parse(mob.Trim().Split(' ')[0], CultureInfo.InvariantCulture)).CountBy(kind => kind)
            .Select(group => (Row: data.GetNPCData(group.Key + level)!, Count: group.Value))
            .Select(group => new Foe(new(group.Row, data), group.Count, HitsOf(group.Row)));
        var lair = rooms.Descendants().Select(node => (string?)node.Attribute("_stageTemplateName"))
            .OfType<string>().SelectMany(FoesOf);
        return foes[template] = [.. here, .. lair];
    }

    float HitsOf(NPCData foe) => foe.CharacterGrade switch
    {
        CHARACTERGRADE.BOSS => lastBosses[Ids.NpcRegion(foe.Index) - 1][HourOf(foe)],
        CHARACTERGRADE.ACE => firstBosses[Ids.NpcRegion(foe.Index) - 1][HourOf(foe)],
        // what leads a crowd is seen coming
        CHARACTERGRADE.ELITE => 0,
        _ => 1
    };

    int HourOf(NPCData foe) => foe.Level < dusk ? 0 : foe.Level < night ? 1 : 2;

    float Blow(CharacterProperty attacker, CharacterProperty victim)
    {
        var (hit, result) = (new HitInfo { SkillDmgRate = 1 }, new DamageResult());
        float sum = 0;
        for (int i = 0; i < Samples; i++)
            sum += DamageCalculator.Calculate(attacker, victim, hit, default, result, data);
        return sum / Samples;
    }

    /// <summary>How long the hero needs for a battle, and what part of his life it costs. Foes above his level hit more
    /// often, but bosses, who hit anyway.</summary>
    public (float Seconds, float Cost) Of(CharacterProperty self, string template)
    {
        float seconds = Walking, wounds = 0;
        foreach (var foe in FoesOf(template))
        {
            float busy =
                foe.Count * foe.Kind.GetLife() / (Blow(self, foe.Kind) * BlowsASecond * Math.Min(foe.Count, Reached));
            seconds += busy;
            wounds += busy * Math.Min(foe.Count, Attackers) * Blow(foe.Kind, self) * WoundsASecond * foe.Hits
                * Exposed(self.CharClass)
                * (foe.Kind.Grade == CHARACTERGRADE.BOSS ? 1 + LearningLast / self.Level
                    : (1 + Learning / self.Level) * (foe.Kind.Level < dusk ? 1 : Later)
                        * (foe.Kind.IsBoss ? 1 : Math.Max(1, (float)foe.Kind.Level / self.Level)));
        }
        return (seconds, wounds / (self.GetLife() + seconds * self.GetLifePerSec()));
    }

    /// <summary>Some battles go better than expected, some worse: the luck is between these two,
    /// and whoever would pay more than all his life loses.</summary>
    const float Lucky = 0.5f, Unlucky = 1.5f;

    public static bool Wins(float cost, double luck) => cost * (Lucky + (Unlucky - Lucky) * luck) <= 1;
    /// <summary>How likely a victory is that should cost this part of his life.</summary>
    public static float Chance(float cost) => Math.Clamp((1 / cost - Lucky) / (Unlucky - Lucky), 0, 1);

    /// <summary>What the hero does to one foe in some seconds.</summary>
    public long Damage(CharacterProperty self, int npc, float seconds) =>
        (long)(Blow(self, new(data.GetNPCData(npc)!, data)) * BlowsASecond * seconds);
}
