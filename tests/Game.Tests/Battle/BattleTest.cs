using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;

namespace Brightmere.Game.Tests;

/// <summary>A battle of the small world: a scene with its camera, rooms as a test writes them, a hero,
/// and monsters that stand still.</summary>
public abstract class BattleTest : PlayerTest
{
    protected const int Mob = 7000, Giant = 7100;
    readonly string folder = Directory.CreateTempSubdirectory("battle").FullName;

    protected BattleTest()
    {
        Write("UI/Ingame/InGameUI", """<Node add="InGameUIHandler"/>""");
        DataMgr.Inst.GetPCData(SmallWorld.Swordhand)!.ResourceName = "Hero";
        Write("Hero", """<PC layer="PC" BoxCollider.size="0.6 1.2 0.6" BoxCollider.center="0 0.6 0"/>""");
        Write("Monster/Mob", """<NPC layer="NPC" BoxCollider.size="0.8 1 0.8" BoxCollider.center="0 0.5 0"/>""");
        Write("Scenes/field", """
            <Node>
              <InGameMain/><ObjectPool/>
              <CameraController position="0 2.5 -10.3"><Camera tag="MainCamera" field-of-view="30"/></CameraController>
              <CinematicCamera>
                <Animation add="TimeScaleIndependentAnimation"><Camera name="Lens"/></Animation>
              </CinematicCamera>
            </Node>
            """);
        Resources.Mount(folder);
        for (int level = 0; level < 3; level++)
        {
            DataMgr.Inst.Add(new NPCData
            {
                Index = Mob + level, CodeName = "Mob", Life = 10, CharacterGrade = CHARACTERGRADE.NORMAL
            });
            DataMgr.Inst.Add(new NPCData
            {
                Index = Giant + level, CodeName = "Mob", Life = 50, CharacterGrade = CHARACTERGRADE.BOSS
            });
        }
        GameMgr.IsExist = true;
        Player.MySpace = MYSPACE.InGame;
        Player.BaseInfo = new() { mName = "Rosa", mActivePCID = SmallWorld.Swordhand };
        Player.SetCharacterList([new() { mCharID = SmallWorld.Swordhand, mLevel = 1 }]);
        Player.PresetInfo = new() { mPresetList = [new()] };
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected string FileOf(string path) => Path.Combine(folder, path + ".xml");

    protected void Write(string path, string template)
    {
        string file = FileOf(path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, template);
    }

    protected static InGameMain Main => InGameMain.Inst;
    protected static StageMgr Stage => StageMgr.Inst;
    protected static PC Hero => Main.GamePlayer!;
    protected static List<NPC> Monsters => Stage.MonsterMgr.MonsterList;

    /// <summary>Enters a scene with rooms and waits until the fight runs.</summary>
    protected void Fight(string rooms)
    {
        // assets are kept by their paths from test to test
        string path = "StageRoom/" + Path.GetFileName(folder);
        Write(path, rooms);
        Resources.Mount(folder);
        Scenes.Load("field");
        Resources.Load<Template>(path)!.Instantiate();
        for (int i = 0; i < 600 && !Main.IsGameStart; i++) Frames(1);
        Assert.True(Main.IsGameStart, "The fight doesn't begin.");
    }

    /// <summary>What a hero does who walks through a trigger.</summary>
    protected static void Touch(string trigger) => Node.Find(trigger)!.Send("OnTrigger", Hero.Node);

    protected static void Kill(NPC monster)
    {
        monster.CurLife = 0;
        monster.ForceDeath(Hero);
    }

    protected static NPC Put(Vector3 at)
    {
        var monster = ResourceMgr.Inst.LoadNPC("", "Mob", at, Quaternion.Identity, true)!;
        monster.InitData(Mob);
        monster.CurLife = 10;
        Stage.MonsterMgr.Add(monster);
        return monster;
    }
}
