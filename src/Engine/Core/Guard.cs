namespace Brightmere.Engine;

/// <summary>Keeps a fault in one component from stopping the frame: it is logged, and the game goes on.</summary>
static class Guard
{
    public static void Run(Component component, Action<Component> call)
    {
        try { call(component); }
        catch (Exception e) when (!GameLoop.Strict)
        {
            Log.Error($"{component.GetType().Name} on {component.Node.Name}: {e}");
        }
    }
}
