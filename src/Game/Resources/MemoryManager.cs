using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Hears that the device runs short of memory. Memory itself is given back at each change of scene.</summary>
public sealed class MemoryManager : Component
{
    public void ReceivedMemoryWarning(string message) =>
        Log.Warning("##[Warnning] Memory Manager RECEIVED LOW MEMORY WARNING !!!");
}
