using Brightmere.Engine;

namespace Brightmere.Game.Tests;

public class SingletonTests : GameTest
{
    sealed class Manager : ComponentSingleton<Manager>
    {
        public int Inits;
        protected override void InitOnCreate() => Inits++;
    }

    sealed class Keeper : ImmortalComponentSingleton<Keeper>;

    [Fact]
    public void One_is_made_on_first_use_and_a_second_one_goes_at_once()
    {
        var first = Manager.Inst;
        Assert.Equal((nameof(Manager), 1), (first.Node.Name, first.Inits));
        var second = new Node("second");
        var extra = second.AddComponent<Manager>();
        Assert.True(second.IsDestroyed && extra.Inits == 0);
        Assert.Same(first, Manager.Inst);
        EngineObject.DestroyNow(first.Node);
        Assert.NotSame(first, Manager.Inst);
        Assert.Single(Scenes.Roots);
    }

    [Fact]
    public void One_placed_in_the_scene_is_found()
    {
        var node = new Node("placed");
        node.SetActive(false);
        var placed = node.AddComponent<Manager>();
        Assert.Same(placed, Manager.Inst);
    }

    [Fact]
    public void Only_immortal_ones_survive_a_scene_and_none_the_end_of_the_game()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        Directory.CreateDirectory(Path.Combine(folder, "Scenes"));
        File.WriteAllText(Path.Combine(folder, "Scenes/next.xml"), "<Node />");
        Resources.Mount(folder);
        var (manager, keeper) = (Manager.Inst, Keeper.Inst);
        Assert.True(Scenes.Load("next"));
        Assert.True(manager == null && keeper != null);
        Assert.Same(keeper, Keeper.Inst);
        keeper!.Finished();
        Assert.NotSame(keeper, Keeper.Inst);
        _ = Manager.Inst;
        GameLoop.ShutDown();
        Assert.True(Manager.Inst == null && Keeper.Inst == null && Scenes.Roots.Count == 0);
        Directory.Delete(folder, recursive: true);
    }
}
