using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Moves an object through steps. It has none yet.</summary>
public partial class UISequenceTweenEvent : Component
{
    public void Begin(int eventIndex, DefaultDelegate? delegateTweenEnd) { }
    public void SequentiallyBegin(DefaultDelegate? delegateTweenEnd) => delegateTweenEnd?.Invoke();
}
