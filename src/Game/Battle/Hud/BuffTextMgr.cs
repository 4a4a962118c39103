using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Lets the names of buffs rise over characters, one at a time for each.</summary>
public sealed class BuffTextMgr : ComponentSingleton<BuffTextMgr>
{
    readonly Dictionary<int, UIBuffText> _buffTextDic = [];

    protected override void InitOnCreate()
    {
        if (BattleView.Root is { } root) Node.SetParent(root.Camera);
        Node.LocalScale = Vector3.One;
        Node.GetOrAddComponent<Panel>().Depth = -1;
    }

    public static Vector3 Get2DPosFrom3DPos(Vector3 pos) => BattleView.PointOf(pos);

    public void AddBuffText(CommonChar targetChar, string buffName)
    {
        if (!_buffTextDic.TryGetValue(targetChar.Node.InstanceID, out var text))
        {
            text = ResourceMgr.Inst.LoadBuffText();
            if (text == null) return;
            text.Node.SetParent(Node);
            text.Node.LocalScale = Vector3.One;
            _buffTextDic.Add(targetChar.Node.InstanceID, text);
        }
        text.ShowBuffText(targetChar, buffName);
    }
}
