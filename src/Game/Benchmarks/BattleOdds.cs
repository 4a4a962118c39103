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
    const float BlowsASecond = 1.6f, Reached = 2.5f;
    /// <summary>How many foes attack at once, and how often each hits.</summary>
    const float Attackers = 3, WoundsASecond = 0.16f;
    const float Walking = 22;
    /// <summary>What hits of a leader's blows: one sees them coming, except in the lair of a last boss.</summary>
    const float Foreseen = 0.4f;
    const int Samples = 6;

    /// <summary>Monsters of a kind that wait in a stage.</summary>
    sealed record Foe(CharacterProperty Kind, int Count, bool IsForeseen);

    readonly Dictionary<string, Foe[]> foes = [];

    /// <summary>The monsters of all rooms; a region's last boss waits in a lair of his own.</summary>
    Foe[] FoesOf(string template)
    {
        if (foes.TryGetValue(template, out var known)) return known;
        var rooms = XDocument.Load(Path.Combine(content, $"StageRoom/{template}.xml"));
        int level = (int)rooms.Root!.Attribute("_commonNPCLevel")!;
        var here = rooms.Descendants().Select(node => (string?)node.Attribute("_mobTemplateList")).OfType<string>()
            .SelectMany(list => list.Split(','))
            .Select(mob => int.Parse(mob.Trim().Split(' ')[0], CultureInfo.InvariantCulture)).CountBy(kind => kind)
            .Select(group => (Row: data.GetNPCData(group.Key + level)!, Count: group.Value))
            .Select(group => new Foe(new(group.Row, data), group.Count,
                group.Row.CharacterGrade is CHARACTERGRADE.ELITE or CHARACTERGRADE.BOSS
                    && !template.EndsWith("-lair")));
        var lair = rooms.Descendants().Select(node => (string?)node.Attribute("_stageTemplateName"))
            .OfType<string>().SelectMany(FoesOf);
        return foes[template] = [.. here, .. lair];
    }

    float Blow(CharacterProperty attacker, CharacterProperty victim)
    {
        var (hit, result) = (new HitInfo { SkillDmgRate = 1 }, new DamageResult());
        float sum = 0;
        for (int i = 0; i < Samples; i++)
            sum += DamageCalculator.Calculate(attacker, victim, hit, default, result, data);
        return sum / Samples;
    }

    /// <summary>How long the hero needs for a battle, and what part of his life it costs.</summary>
    public (float Seconds, float Cost) Of(CharacterProperty self, string template)
    {
        float seconds = Walking, wounds = 0;
        foreach (var foe in FoesOf(template))
        {
            float busy =
                foe.Count * foe.Kind.GetLife() / (Blow(self, foe.Kind) * BlowsASecond * Math.Min(foe.Count, Reached));
            seconds += busy;
            wounds += busy * Math.Min(foe.Count, Attackers) * Blow(foe.Kind, self) * WoundsASecond
                * (foe.IsForeseen ? Foreseen : 1);
        }
        return (seconds, wounds / (self.GetLife() + seconds * self.GetLifePerSec()));
    }

    /// <summary>What the hero does to one foe in some seconds.</summary>
    public long Damage(CharacterProperty self, int npc, float seconds) =>
        (long)(Blow(self, new(data.GetNPCData(npc)!, data)) * BlowsASecond * seconds);
}
