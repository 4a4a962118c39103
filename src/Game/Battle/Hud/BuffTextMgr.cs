using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The names of buffs that rise over characters.</summary>
public partial class BuffTextMgr : ComponentSingleton<BuffTextMgr>
{
    public void AddBuffText(CommonChar targetChar, string buffName) { }
}
