using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The numbers that rise from hits. It shows none yet.</summary>
public partial class DamageTextMgr : ComponentSingleton<DamageTextMgr>
{
    public Color NPCDamageColor = new(1, 1, 1), PCDamageColor = new(1, .3f, .2f), PCDotDamageColor = new(.7f, .3f, 1);
    public void Init() { }
    public void AddNormalDamageText(int damage, Vector3 pos, Color color, float moveFactor) { }
    public void AddCriticalDamageText(int damage, Vector3 pos, Color color, float moveFactor) { }
    public void AddDotDamageText(int damage, Vector3 pos, Color color, float moveFactor) { }
}

/// <summary>The life bars over monsters. It shows none yet.</summary>
public partial class HPBarMgr : ComponentSingleton<HPBarMgr>
{
    public int AddBar(float value, CommonChar target) => -1;
    public void UpdateBar(int index, float value) { }
    public void DelBar(int index) { }
    public void ShowBar(int index, bool isShow) { }
}
