using Brightmere.Engine;
using Brightmere.GameData;
using System.Xml.Linq;
using static Brightmere.ContentBuilder.Markup;

namespace Brightmere.ContentBuilder;

/// <summary>
/// Lays out the rooms of a battle: where the player enters, what sets off each wave, and from where it comes. Rooms
/// stand in a row, each as long as a battle ground, and the player starts near the first one's left gate.
/// </summary>
sealed class RoomWriter(StagePlan plan, IReadOnlyDictionary<(int Region, int Kind), Monster> monsters)
{
    const float Gate = PlaceData.GateAt, Long = 2 * Gate, Deep = 4, Tall = 8;
    /// <summary>Where the player stands in the first room, and where gates of later ones close behind him.</summary>
    const float Entrance = 4.6f - Gate, Inside = 2.6f - Gate;

    /// <summary>What dusk and night leave of the places' light. Where it is dark anyway, the night takes
    /// less.</summary>
    string Hour => plan.Template.Replace("-lair", "").Split('-') switch
    {
        // the tide caves are one cavern in the light of seven days
        ["cave", "mon", _] => "1.12 1.02 0.86", // shells
        ["cave", "tue", _] => "0.92 1.04 1.14", // salt
        ["cave", "wed", _] => "0.50 0.46 0.78", // ink
        ["cave", "thu", _] => "1.04 0.56 0.62", // coral
        ["cave", "fri", _] => "1.08 0.90 1.10", // pearl
        ["cave", "sat", _] => "1.22 0.88 0.46", // amber
        ["cave", "sun", _] => "0.58 0.74 1.16", // the moon
        // and the tower's stair climbs through a day in fifty floors
        ["tower", var floor] => ((int.Parse(floor) - 1) / 10 % 5) switch
        {
            0 => "1 1 1",
            1 => "1.00 0.88 0.86",
            2 => "1.02 0.78 0.78",
            3 => "0.72 0.62 0.96",
            _ => "0.48 0.56 0.92"
        },
        ["lava", _, "dusk"] => "0.98 0.74 0.72",
        ["ruined", _, "day"] => "0.90 0.88 0.94",
        ["ruined", _, "dusk"] => "0.88 0.65 0.69",
        [.., "dusk"] => "1.10 0.84 0.72",
        ["lava" or "ruined", _, "night"] => "0.60 0.62 0.90",
        ["desert", _, "night"] => "0.42 0.55 1",
        ["stone", _, "night"] => "0.44 0.50 0.83",
        [.., "night"] => "0.50 0.56 0.86",
        _ => "1 1 1"
    };

    enum Way { Front, Pincer, Ring, Stream }

    /// <summary>The templates of the stage's scenes; a region's last boss has one of his own.</summary>
    public IEnumerable<(string Name, string Scene, XElement Template)> Write()
    {
        bool lair = plan.Rooms.Length > 1 && plan.Rooms[^1].Any(wave => wave.Any(band => Of(band)?.IsLastBoss == true));
        string next = plan.Template + "-lair", nextScene = plan.Scene;
        if (!lair) { yield return (plan.Template, plan.Scene, Scene(plan.Rooms, plan.Scene, null)); yield break; }
        yield return (plan.Template, plan.Scene,
            Scene(plan.Rooms[..^1], SceneAfter(plan.Scene, 8), // two places before the last one
                                                               // behind the gate: nobody stands in it before it opens
                Zone("TriggerZone", 3, ("ref", "StageRoomMgr._triggerZoneList"), ("layer", "Room"),
                    ("x", Gate + 2.2f), ("_nextSceneName", nextScene), ("_stageTemplateName", next))));
        yield return (next, nextScene, Scene(plan.Rooms[^1..], nextScene, null));
    }

    XElement Scene(Band[][][] rooms, string scene, XElement? wayOn)
    {
        bool arena = rooms is [[]] or [[[]]],
            raid = plan.Template.StartsWith("warband-") && !plan.Template.EndsWith("-boss");
        var all = E("StageRoomMgr", ("name", "Rooms"), ("_commonNPCLevel", plan.Level));
        for (int i = 0; i < rooms.Length; i++)
        {
            var room = E("StageRoom", ("name", $"Room{i + 1}"),
                ("ref", "_stageRoomList"), ("x", (arena ? 0 : -Entrance) + i * Long),
                ("scenery", "Places/" + SceneAfter(scene, i)), ("hour", Hour), ("BoxCollider.enabled", "false"),
                ("BoxCollider.size", $"{F(Long)} 15 {F(Deep)}"));
            // the way in closes behind the player
            room.Add(Zone("TriggerGate", 1, ("name", "Entrance"), ("layer", "Room"), ("x", Inside),
                Wall("_envObjectList StageRoom._startGate", -2.6f)));
            room.Add(Wall("_endGate", Gate));
            if (i == rooms.Length - 1 && wayOn is not null) room.Add(wayOn);
            if (!arena) room.Add(raid ? Raid(rooms[i]) : Waves(rooms[i], i));
            all.Add(room);
        }
        all.Add(E("Node", ("name", "Player"), ("ref", "_pcSpawnPointList"), ("x", arena ? -3.5f : 0)));
        all.Add(E("Node", ("name", "Opponent"), ("ref", "_EnemyPCSpawnPointList"), ("x", 3.5f)));
        return all;
    }

    static XElement Wall(string field, float x) =>
        Zone("EnvObjectWall", 0.8f, ("name", "Gate"), ("ref", field), ("layer", "Room"), ("x", x));

    /// <summary>Each wave has a line on the floor that sets it off; those beyond the second follow the one
    /// before them.</summary>
    IEnumerable<XElement> Waves(Band[][] waves, int room)
    {
        // before a lone boss there is a stretch in which to breathe; others meet whoever comes from the last room
        // right behind the gate
        float[] lines = waves.Length == 1 ? [-3] : [room == 0 ? Entrance + 4.5f : Inside, 3];
        var triggers = new List<XElement>();
        for (int i = 0; i < waves.Length; i++)
        {
            float line = lines[Math.Min(i, lines.Length - 1)];
            if (i < lines.Length)
                triggers.Add(Zone("TriggerSpawn", 1, ("name", $"Wave{i + 1}"), ("layer", "Room"), ("x", line)));
            triggers[^1].Add(Wave(waves[i], WayOf(room, i), line, Math.Max(0, i - lines.Length) % 3));
        }
        return triggers;
    }

    Way WayOf(int room, int wave)
    {
        if (room == 0 && wave == 0) return Way.Front;
        int dice = plan.Dice;
        foreach (char c in plan.Template) dice = unchecked(dice * 31 + c);
        return (Way)(((dice >> 3) + room * 2 + wave) & 3);
    }

    XElement Wave(Band[] bands, Way way, float line, int step)
    {
        bool boss = bands.Any(IsBoss);
        var wave = E("GroupSpawnMob", ("ref", "_listGroupSpawnMob"));
        int total = bands.Sum(band => band.Count), number = 0;
        foreach (var band in bands)
            for (int i = 0; i < band.Count; i++, number++)
            {
                float depth = Deep * 0.36f * ((number * 5 % 7 - 3) / 3f), x, delay;
                bool behind = false;
                if (IsBoss(band)) (x, depth, delay) = (8, 0, 0.4f);
                else if (boss) // his company comes when he has shown what he can do
                    (x, behind, delay) = (number % 2 == 0 ? 11 : -6, number % 2 != 0, 9 + number);
                else
                    (x, behind, delay) = way switch
                    {
                        // at the first lesson they come within reach of the first blow
                        _ when plan.Template == "tutorial" => (2.4f + number % 3 * 1.1f, false, number * 0.12f),
                        Way.Pincer when number % 2 != 0 => (-1.5f - number * 0.5f, true, 1.4f + number * 0.1f),
                        Way.Ring => (4.6f * MathF.Cos(number * MathF.Tau / total) + 5,
                            MathF.Cos(number * MathF.Tau / total) < 0, 0.3f + number * 0.15f),
                        Way.Stream => (7 + number % 2 * 3, false, number * 0.9f),
                        _ => (5.5f + number % 3 * 1.3f, false, number * 0.12f)
                    };
                if (!boss && way != Way.Ring && StaysBack(band)) x += behind ? -3 : 3.5f;
                x = Math.Clamp(line + x + step, 1.5f - Gate, Gate - 1.5f) - line; // nobody stands in a gate
                bool key = !boss || IsBoss(band);
                wave.Add(E("SpawnMob", ("ref", "ListGroupSpawnMob"), ("x", x), ("z", depth),
                    ("_mobTemplateList", $"{band.Kind}{(key ? " KeyMob" : "")}{(behind ? " Right" : "")} {F(delay)}")));
            }
        return wave;
    }

    /// <summary>Raiders come again and again, a few at a time, until the warband is used up.</summary>
    static IEnumerable<XElement> Raid(Band[][] waves)
    {
        var trigger = Zone("TriggerSpawn", 1, ("name", "Raid"), ("layer", "Room"), ("x", Entrance + 3));
        var wave = E("GroupSpawnMob", ("ref", "_listGroupSpawnMob"));
        trigger.Add(wave);
        for (int i = 0; i < waves.Length; i++)
        {
            // the first kind three times, one soon after the other
            int first = waves[i][0].Kind;
            string[] raiders = [$"{first} 0.2", $"{first} 0.4", .. waves[i].Select(band => $"{band.Kind} 0.{4 + i}")];
            wave.Add(E("SpawnMob", ("ref", "ListGroupSpawnMob"), ("x", 4 + i * 3.5f), ("z", i % 3 - 1),
                ("_spawnTimerType", "SeriesAfterDeath"), ("_repeat", "true"),
                ("_mobTemplateList", string.Join(", ", raiders))));
        }
        yield return trigger;
    }

    /// <summary>The kind, whatever the variant; null for a world boss.</summary>
    Monster? Of(Band band) => monsters.GetValueOrDefault((Ids.NpcRegion(band.Kind), Ids.NpcKind(band.Kind) % 10));
    /// <summary>Bosses, and single strong ones who stand for them.</summary>
    bool IsBoss(Band band) =>
        Of(band) is not { IsBoss: false } || Ids.NpcKind(band.Kind) / 10 == 1 && band.Count == 1;
    bool StaysBack(Band band) => Of(band)?.Role is "Healer" or "Drummer" or "Summoner" or "Thrower";

    /// <summary>The battle ground so many further along the region's road.</summary>
    static string SceneAfter(string scene, int steps)
    {
        if (scene is StagePlan.Beach or StagePlan.Pool or StagePlan.Cavern or StagePlan.Stair) return scene;
        int dash = scene.LastIndexOf('-');
        return $"{scene[..dash]}-{(int.Parse(scene[(dash + 1)..]) - 1 + steps) % 10 + 1}";
    }

    /// <summary>An element as deep as the room that notices who touches it.</summary>
    static XElement Zone(string name, float wide, params object[] parts) =>
        E(name, [.. parts, ("BoxCollider.size", $"{F(wide)} {F(Tall)} {F(Deep + 2)}"),
            ("BoxCollider.center", $"0 {F(Tall / 2)} 0")]);
}
