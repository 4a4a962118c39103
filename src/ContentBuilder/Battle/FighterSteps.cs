using System.Numerics;
using Brightmere.ContentBuilder.Figures;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.ContentBuilder.Battle;

/// <summary>The templates of all fighters and the tactics that they follow.</summary>
public static class FighterSteps
{
    /// <summary>The point of a monster from which its blows reach forward.</summary>
    public const int BlowsBegin = 5;

    /// <summary>A hero's height and width, and those of a monster before its size.</summary>
    const float Tall = 1.1f, Wide = .6f;
    /// <summary>How much of the road's depth a boss fills at least.</summary>
    const float Lane = 2.4f;
    /// <summary>Where a hero would run into something large, which is looked at in slices.</summary>
    const float Knee = .5f, Head = 1.6f, Slice = .25f;

    static readonly string[] figures = [.. Monsters.All.Select(m => "figures of " + m.Home).Distinct()],
        sounds = ["sounds MonsterVoices", "sounds BossVoices", "sounds BossEffects"];

    public static readonly ContentStep[] All =
    [
        new("fighters", Templates) { After = [.. figures, .. sounds] },
        new("tactics", output =>
        {
            var data = new DataMgr();
            DataFile.Read(output.Read("GameData/GameData.bytes"), data.Tables);
            foreach (var monster in Monster.Read(new TableBook(data, output.ProjectRoot)))
                Write(output, "AIData/aidata_" + CodeName(monster.Name).ToLowerInvariant(), Tactics.Of(monster, data));
            foreach (var who in GearTables.Classes)
                foreach (bool arena in (bool[])[false, true])
                    Write(output, $"AIData/aidata_{who}{(arena ? "_pvp" : "")}", HeroTactics.Of(who, arena, data));
        }) { After = ["game data"] }
    ];

    static void Write(ContentOutput output, string path, string json) => output.Write(path + ".json", json);

    static string CodeName(string name) => name.Replace(" ", "");

    static void Templates(ContentOutput output)
    {
        foreach (var kind in Monster.Read(new TableBook(new DataMgr(), output.ProjectRoot)))
        {
            var row = kind.Row;
            bool boss = kind.IsBoss;
            string model = $"Figures/Monsters/{kind.Name}.figure",
                voice = $"{(boss ? "Boss" : "Monster")}/{row["voice"]}";
            if (!output.Has(model)) throw row.Wrong($"Monsters.All has no figure {kind.Name}");
            if (!output.Has($"Sound/{voice}-attack.ogg")) throw row.Wrong($"there is no voice {voice}");
            if (boss && !output.Has($"Sound/Battle/boss-{row["arrival"]}.ogg"))
                throw row.Wrong($"there is no arrival \"{row["arrival"]}\"");
            using var file = new MemoryStream(output.Read(model));
            var figure = FigureFile.Read(file);
            float wide = Width(figure), deep = wide;
            // nobody slips past a boss
            if (boss) (wide, deep) = (MathF.Max(wide, Lane), MathF.Max(wide, 2 * Front(figure)));
            float tall = figure.Size * Tall;
            Fighter(output, "Monster/" + CodeName(kind.Name), "NPC", tall, (wide, deep),
                boss ? tall : MathF.Max(tall, Top(figure)), row["arrival"],
                $"""char-material-type="{row.Member<CharMaterialType>("skin")}" """
                + $"""weapon-material-type="{row.Member<WeaponMaterialType>("weapon")}" layer="NPC" """
                + Cries(voice, "attack", "hurt", "death"),
                $"""<Figure name="basebody" add="Animation" model="Monsters/{kind.Name}">"""
                + string.Concat(BodyTemplates.Anchors) + "</Figure>"
                + FormattableString.Invariant($"""<Node name="effectdummy{BlowsBegin}" z="{deep / 2:0.##}"/>"""));
        }
        foreach (var who in GearTables.Classes)
            Fighter(output, HeroTables.Resource(who), "PC", Tall, (Wide, Wide), Tall, "",
                $"""char-material-type="Player" weapon-material-type="{who}" layer="PC" """
                + Cries("Hero/" + HeroTables.Resource(who), "attack", "hurt", "death", "win"),
                "<!-- costumes are put on -->");
    }

    /// <summary>As much of a body as must be in the way: tails, arms and weapons may pass.</summary>
    static float Width(FigureModel figure)
    {
        float[] reach = [.. figure.Mesh.DistantData.Vertices.Select(
            v => MathF.Max(MathF.Abs(v.Pos.X), MathF.Abs(v.Pos.Z))).Order()];
        return MathF.Round(Math.Clamp(reach[reach.Length * 7 / 10] * 1.7f, .5f, 1.5f) * figure.Size, 2);
    }

    /// <summary>How far a body that stands still reaches forward between a hero's knees and his head. Single horns,
    /// leaves and claws may pass.</summary>
    static float Front(FigureModel figure) =>
        Standing(figure).Where(point => point.Height is > Knee and < Head).GroupBy(point => (int)(point.Height / Slice))
            .Max(slice => slice.Select(point => point.Ahead).Order().ElementAt(slice.Count() * 9 / 10));

    /// <summary>The top of its head with all that is on it; 0 for one without a head.</summary>
    static float Top(FigureModel figure) => Standing(figure).Where(point => point.Bone == Bone.Head)
        .Select(point => point.Height).DefaultIfEmpty().Max();

    /// <summary>The points of a body that stands still.</summary>
    static IEnumerable<(Bone Bone, float Height, float Ahead)> Standing(FigureModel figure)
    {
        var actor = new Actor(figure) { Facing = 0 };
        actor.Show();
        return figure.Mesh.DistantData.Vertices.Select(v =>
        {
            uint bone = (v.Skin >> 16 & 255) > 127 ? v.Skin >> 8 & 255 : v.Skin & 255;
            var at = new Vector4(v.Pos, 1);
            return ((Bone)bone, Vector4.Dot(actor.Bones[bone * 3 + 1], at),
                Vector4.Dot(actor.Bones[bone * 3 + 2], at));
        });
    }

    static string Cries(string voice, params string[] cries) =>
        string.Concat(cries.Select(what => $" _{what}Voice=\"Sound/{voice}-{what}\""));

    /// <summary>The camera moves up along him.</summary>
    static string Entrance(string arrival) => $$"""
        {
          "Anim": { "AnimationName": "spawn" }, "CinematicCameraIndex": 3,
          "Fx": [{ "ParticleObj": "Effects/fall", "DelayTime": 0.3 }],
          "Snd": [{ "SoundName": "Sound/Battle/boss-{{arrival}}", "DelayTime": 0.3 }]
        }
        """;

    /// <summary>Monsters turn to embers; heroes stay where they fell, since they may get up again.</summary>
    /// <param name="arrival">What is heard when a boss arrives; "" for all others.</param>
    static void Fighter(ContentOutput output, string path, string component, float tall,
        (float Wide, float Deep) size, float top, string arrival,
        string values, string body)
    {
        string name = path[(path.LastIndexOf('/') + 1)..];
        var (spawn, death, embers) = component == "PC" ? ("enter", "death", "")
            : arrival != "" ? ("enter-" + arrival, "boss_death", "boss_dissolve") : ("spawn", "death", "dissolve");
        if (arrival != "") Write(output, "Skill/Fighter/" + spawn, Entrance(arrival));
        string material = embers == "" ? "" : $"_deathMat=\"Skill/Fighter/{embers}\" ";
        FormattableString template = $"""
            <{component} name="{name}" add="BoxCollider" {values.Trim()}
                BoxCollider.size="{size.Wide:0.##} {tall:0.##} {size.Deep:0.##}"
                BoxCollider.center="0 {tall / 2:0.##} 0"
                _spawn="Skill/Fighter/{spawn}" _death="Skill/Fighter/{death}"
                _airDeath="Skill/Fighter/death" _downDeath="Skill/Fighter/death"
                {material}effect-scale="{Math.Clamp(tall / Tall, .8f, 2):0.##}">
              {body}
              <FigureShadow name="Shadow"/>
              <Node name="uidummy" y="{top * 1.1f:0.##}"/>
              <Node name="effectdummy1" y="{tall * .55f:0.##}"/>
            </{component}>
            """;
        output.Write(path + ".xml", FormattableString.Invariant(template));
    }
}
