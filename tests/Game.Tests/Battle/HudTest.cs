using System.Numerics;
using System.Reflection;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game.Tests;

/// <summary>A battle that runs, with the real interface over it and a hero who stands still.</summary>
public abstract class HudTest : GameTest
{
    protected static readonly Vector2 Middle = new(640, 360);
    protected readonly InGameUIHandler Hud;
    protected readonly PC Hero;

    protected HudTest()
    {
        Resources.Mount(Path.Combine(ContentTests.Root, "content/resources"));
        // the scene isn't built: the tests bring what they need
        InGameMain.Inst.Enabled = false;
        Hero = new Node("Hero").AddComponent<PC>();
        Set(Hero, "_characterProperty",
            new CharacterProperty(new PCData { CharacterClass = CHARACTERCLASS.LAMBAST }, 1, Levels));
        Hero.CurLife = 100;
        Set(InGameMain.Inst, "_pc", Hero);
        (InGameMain.Inst.IsGameStart, InGameMain.Inst.IsLull) = (true, false);
        Hud = Resources.Load<Template>("UI/Ingame/InGameUI")!.Instantiate().GetComponent<InGameUIHandler>()!;
        Hud.Init();
        Frames(2);
    }

    static DataMgr Levels
    {
        get
        {
            var data = new DataMgr();
            data._expDataTable.Add(new EXPData { Index = 1 });
            return data;
        }
    }

    protected static void Set(object target, string field, object value)
    {
        for (var type = target.GetType(); ; type = type.BaseType!)
            if (type.GetField(field,
                BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly) is { } found)
            {
                found.SetValue(target, value);
                return;
            }
    }

    protected T Find<T>() where T : class => Hud.Node.GetComponentInChildren<T>(includeInactive: true)!;
}
