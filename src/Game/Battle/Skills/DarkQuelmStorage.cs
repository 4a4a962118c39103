using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The spirits that wait around a character until a skill sends them out. It holds none yet.</summary>
public sealed partial class DarkQuelmStorage : Component
{
    public int GetQuelmCount() => 0;
    public Node? GetQuelm(int index) => null;
    public void Refill() { }
}
