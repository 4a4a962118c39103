using System.Diagnostics;
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;

namespace Brightmere.Game.Tests;

/// <summary>Rooms, waves and gates, and how a stage ends.</summary>
public sealed class StageFlowTests : BattleTest
{
    static string Room(int number, float x, string waves, string more = "") => $"""
        <StageRoom ref="_stageRoomList" x="{x}" BoxCollider.enabled="false" BoxCollider.size="20 10 4">
          <TriggerGate name="Enter{number}" x="-8" add="BoxCollider">
            <EnvObjectWall ref="_envObjectList StageRoom._startGate" x="-2" BoxCollider.size="1 4 4"/>
          </TriggerGate>
          <EnvObjectWall ref="_endGate" x="10" BoxCollider.size="1 4 4"/>
          <TriggerSpawn name="Wave{number}" add="BoxCollider">{waves}</TriggerSpawn>{more}
        </StageRoom>
        """;

    static string Wave(params string[] monsters) => """<GroupSpawnMob ref="_listGroupSpawnMob">"""
        + string.Concat(monsters.Select(m => $"""<SpawnMob ref="ListGroupSpawnMob" _mobTemplateList="{m}"/>"""))
        + "</GroupSpawnMob>";

    static string Rooms(params string[] rooms) =>
        $"""<StageRoomMgr _commonNPCLevel="1">{string.Concat(rooms)}</StageRoomMgr>""";

    static StageRoomMgr All => Stage.StageRoomMgr!;
    static float Left => All.CheckBattleArea(new(-9999, 0, 0), Vector3.Zero).X;
    static float Right => All.CheckBattleArea(new(9999, 0, 0), Vector3.Zero).X;

    [Fact]
    public void A_stage_is_played_from_its_first_room_to_victory()
    {
        int told = -1;
        Fight(Rooms(Room(1, 5, Wave("7000 KeyMob", "7000") + Wave("7000 KeyMob")),
            Room(2, 25, Wave("7100 KeyMob", "7000"))));
        Stage.UISetCurrRoom = room => told = room;
        Assert.Equal((-4.5f, 14.5f), (Left, Right));
        Assert.Empty(Monsters);

        Touch("Wave1");
        Frames(20);
        Assert.Equal(2, Monsters.Count);
        Assert.All(Monsters, monster => Assert.Equal(7001, monster.MobIndex));
        Kill(Monsters[0]);
        Frames(60);
        Assert.Single(Monsters); // the next wave waits for the last of this one
        Kill(Monsters[0]);
        Frames(60);
        Assert.Single(Monsters);
        Assert.Equal(14.5f, Right);
        Kill(Monsters[0]);
        Frames(60);

        // the way is free, and closes behind the hero
        Assert.Equal((-4.5f, 34.5f, 1, 1), (Left, Right, Stage.CurrRoomIndex, told));
        Assert.True(Main.IsGameStart);
        Touch("Enter2");
        Frames(2);
        Assert.Equal((15.5f, 34.5f), (Left, Right));
        Assert.Null(All.GetPrevStageRoom());

        Touch("Wave2");
        Frames(20);
        var giant = Monsters.Single(monster => monster.IsKeyMob);
        Kill(giant);
        Assert.False(Main.IsGameStart);
        Assert.Empty(Monsters); // who isn't a key monster falls with him
        Assert.True(Clock.Scale < 1);
        float time = Stage.TotalClearTimeOfStage;
        Frames(600);
        Assert.Equal((1, time, 5), (Clock.Scale, Stage.TotalClearTimeOfStage, Stage.TotalMonsterKillCount));
        Assert.Equal((int)(time * 1000), Stage.GetClearTimeForNetModule());
    }

    [Fact]
    public void A_raid_is_won_once_all_are_beaten_whom_others_have_left()
    {
        DataMgr.Inst.Add(new CorpsBattleData { Index = 9, MonsterNumber = 50 });
        (GameMgr.Inst.StageType, GameMgr.Inst.CorpsBattleIndex) = (STAGE_TYPE.CorpsBattle, 9);
        GameMgr.Inst.CorpsBattleLeft = 2;
        Fight(Rooms(Room(1, 5, Wave("7000 KeyMob", "7000 KeyMob", "7000 KeyMob", "7000 KeyMob"))));
        Touch("Wave1");
        Frames(20);
        Kill(Monsters[0]);
        Assert.True(Main.IsGameStart);
        Kill(Monsters[0]);
        Assert.Equal((true, false, 2), (Stage.IsOver, Main.IsGameStart, Stage.TotalMonsterKillCount));
        Frames(600);
        Assert.True(Stage.IsResult);
    }

    [Fact]
    public void A_way_on_opens_when_nobody_is_left_and_takes_the_hero_along()
    {
        const string way = """
            <TriggerZone name="Way" ref="StageRoomMgr._triggerZoneList" add="BoxCollider"
              _nextSceneName="nowhere" _stageTemplateName="none"/>
            """;
        string rooms = Rooms(Room(1, 5, Wave("7000 KeyMob"), way));
        Fight(rooms);
        Touch("Way");
        Assert.Equal(0, Stage.CurrStageIndex);
        Touch("Wave1");
        Frames(20);
        Hero.CurLife = 7;
        Kill(Monsters[0]);
        Frames(60);
        Assert.True(Main.IsGameStart);
        Touch("Way");
        Touch("Way");
        Assert.Equal((1, 1, 7f), (Stage.CurrStageIndex, Stage.CurrRoomIndex, Stage.GamePlayerHP));
        Stage.RevivalCount = 17;
        Fight(rooms);
        Assert.Equal(17, Stage.RevivalCount); // the next scene gives none back
    }

    [Fact]
    public void Each_place_has_combo_goals_of_its_own()
    {
        foreach (var (spot, met) in new[] { (SmallWorld.FirstSpot, 1), (SmallWorld.SecondSpot, 0) })
        {
            Player.SetCurrSpot(new SpotInfo_Client
            { Data = DataMgr.Inst.GetSpotData(spot)!, Info = new() { mSpotID = spot, mComboClear = (byte)met } });
            Fight(Rooms(Room(1, 5, Wave("7000 KeyMob"))));
            Assert.Equal(met, Stage.StageComboClear);
            Stage.ForceDestroy();
            Frames(2); // the old scene's last frames ask for a stage once more
            _ = Stage;
        }
    }

    [Fact]
    public void The_hero_falls_and_is_revived()
    {
        Fight(Rooms(Room(1, 5, Wave("7000 KeyMob"))));
        var dying = Put(new(3, 0, 0));
        dying.CurLife = 0; // a bomb on it was to end it
        Hero.CurLife = 0;
        Hero.ForceDeath(null);
        Assert.False(Main.IsGameStart);
        Assert.Empty(Stage.AllyPCList);
        Frames(300);
        float time = Stage.TotalClearTimeOfStage;
        Stage.ReviveGamePlayer();
        Frames(200);
        Assert.True(Main.IsGameStart);
        Assert.Equal([Hero], Stage.AllyPCList);
        Assert.DoesNotContain(dying, Monsters);
        Assert.True(Stage.TotalClearTimeOfStage > time);
    }

    [Theory]
    [InlineData("SameTime", "7000 0, 7000 0.3, 7000 0.9", "0.1 1|0.3 2|0.7 2|0.95 3")]
    [InlineData("SeriesAfterSpawn", "7000 0.5, 7000 1, 7000 1", "0.4 0|0.6 1|0.9 1|1.1 2|1.9 2|2.2 3")]
    [InlineData("SeriesAfterDeath", "7000 0, 7000 0.3", "0.1 1|3 1|kill 0|0.1 0|0.8 1")]
    [InlineData("RandomAfterDeath", "7000 0, 7000 0, 7000 0", "0.1 1|kill 0|0.6 1|kill 0|0.6 1|kill 0|2 0")]
    public void Monsters_come_as_their_place_says(string timer, string monsters, string course)
    {
        Fight(Rooms(Room(1, 5, $"""<SpawnMob _spawnTimerType="{timer}" _mobTemplateList="{monsters}"/>""")
            + Room(2, 25, Wave("7000 KeyMob"))));
        Touch("Wave1");
        float start = Clock.Time;
        foreach (string step in course.Split('|'))
        {
            var (when, count) = (step.Split(' ')[0], int.Parse(step.Split(' ')[1]));
            if (when == "kill") { Kill(Monsters[0]); start = Clock.Time; }
            else while (Clock.Time - start < float.Parse(when)) Frames(1);
            Assert.True(count == Monsters.Count, $"{step}: there are {Monsters.Count}");
        }
    }

    [Fact]
    public void The_camera_stays_in_the_room_and_looks_ahead()
    {
        Fight(Rooms(Room(1, 15, Wave("7000 KeyMob")), Room(2, 35, Wave("7000 KeyMob"))));
        var camera = CameraController.Inst;
        camera.SetFollowLimitPos(0, 40);
        void Stand(float x, float y, bool right)
        {
            (Hero.Node.Position, Hero.IsRight) = (new(x, y, 0), right);
            for (int i = 0; i < 240; i++) { Hero.Node.Position = new(x, y, 0); Frames(1); }
        }
        Hero.CheckBattleArea = null;
        Stand(20, 0, true);
        float ahead = camera.Node.Position.X - 20;
        Assert.InRange(ahead, 1, 3);
        Stand(20, 0, false);
        Assert.Equal(-ahead, camera.Node.Position.X - 20, .02f);
        Stand(2, 3, true);
        Assert.Equal((7, 2.5f), (MathF.Round(camera.Node.Position.X, 1), camera.Node.Position.Y));
        Stand(39, 6, true);
        Assert.Equal((33, 4.5f), (MathF.Round(camera.Node.Position.X, 1), MathF.Round(camera.Node.Position.Y, 3)));
    }

    [Fact]
    public void A_fight_in_which_nothing_begins_needs_no_memory()
    {
        Fight(Rooms(Room(1, 5, Wave("7000 KeyMob", "7000"))));
        Frames(120);
        int busy = 120;
        // until the runtime has compiled for good what runs often, numbers become objects on their way into texts;
        // on a busy machine that takes seconds
        for (var waiting = Stopwatch.StartNew(); busy > 2 && waiting.Elapsed.TotalSeconds < 30; Thread.Sleep(50))
        {
            busy = 0;
            for (int i = 0; i < 120; i++)
            {
                long before = GC.GetAllocatedBytesForCurrentThread();
                Frames(1);
                if (GC.GetAllocatedBytesForCurrentThread() > before) busy++;
            }
        }
        // once a second the interface looks for news
        Assert.InRange(busy, 0, 2);
    }
}
