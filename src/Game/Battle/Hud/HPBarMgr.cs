using System.Numerics;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The small life bars over monsters. There are thirty; each goes from one that died to the next
/// that is hurt.</summary>
public sealed class HPBarMgr : ComponentSingleton<HPBarMgr>
{
    sealed class BarInfo
    {
        public bool IsUsed;
        public ProgressBar SprBar = null!;
        public CommonChar? Target;
        public List<Sprite> TypeMarks = [];
    }

    const int _bufferSize = 30;
    readonly BarInfo?[] _usedBarInfoList = new BarInfo?[_bufferSize];

    /// <summary>Gives a character a bar, hidden until it has lost life. The bar's number,
    /// or -1 when there is none for it.</summary>
    public int AddBar(float value, CommonChar target)
    {
        if (target == null || !target.Node.ActiveInHierarchy || target.IsDead()) return -1;
        int slot = Array.FindIndex(_usedBarInfoList, info => info is not { IsUsed: true });
        if (slot < 0) return -1;
        if (_usedBarInfoList[slot] is not { } bar)
        {
            if (ResourceMgr.Inst.LoadHPBar() is not { } made) return -1;
            _usedBarInfoList[slot] = bar = new() { SprBar = made };
            foreach (var mark in made.Node.GetComponentsInChildren<Sprite>())
                if (mark.Node.Name.Contains("Type")) bar.TypeMarks.Add(mark);
        }
        (bar.IsUsed, bar.Target) = (true, target);
        InGameUIHandler.Inst.SetParentDefaultIngameUI(bar.SprBar.Node, Vector3.One, Vector3.Zero, Quaternion.Identity);
        if (bar.SprBar.Node.GetComponent<UIFollowTarget>() is { } follow)
            follow.Init(target.UIDummy, 0);
        if (target.CharProp.CharClass == CHARACTERCLASS.NPC)
            foreach (var mark in bar.TypeMarks) ShowType(mark, target.CharProp.GetNPCData());
        bar.SprBar.Node.SetActive(false);
        bar.SprBar.Value = value;
        return slot;
    }

    /// <summary>Marks giants and humans, against which some equipment does more.</summary>
    internal static void ShowType(Sprite mark, NPCData? monster)
    {
        string? art = monster?.MonsterType switch { MONSTERTYPE.GIANT => "m_g", MONSTERTYPE.HUMAN => "m_h", _ => null };
        mark.Enabled = art is not null;
        if (art is not null) mark.Art = art;
    }

    public void UpdateBar(int index, float value)
    {
        if ((uint)index >= _bufferSize || _usedBarInfoList[index] is not { } bar) return;
        bar.SprBar.Value = value;
        if (bar.Target != null && (bar.Target.CurStatus & STATUS.HIDE) != 0) return;
        if (value is > 0 and < 1) bar.SprBar.Node.SetActive(true);
    }

    public void DelBar(int index)
    {
        if ((uint)index >= _bufferSize || _usedBarInfoList[index] is not { } bar) return;
        bar.SprBar.Node.SetActive(false);
        (bar.IsUsed, bar.Target) = (false, null);
    }

    public void ShowBar(int index, bool isShow)
    {
        if ((uint)index < _bufferSize && _usedBarInfoList[index] is { } bar) bar.SprBar.Node.SetActive(isShow);
    }
}
