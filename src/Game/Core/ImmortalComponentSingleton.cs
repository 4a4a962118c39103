using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A singleton whose object lives on when scenes change, until Finished or the end of the game.</summary>
public abstract class ImmortalComponentSingleton<T> : ComponentSingleton<T>
    where T : ImmortalComponentSingleton<T>, new()
{
    private protected override void BeforeInit() => Scenes.Keep(Node);

    /// <summary>Destroys it at once; the next Inst creates a fresh one.</summary>
    public void Finished() => DestroyNow(Node);
}
