using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Lets a number rise from every hit. Each kind of hit has a pool of labels with a motion
/// of its own.</summary>
public sealed class DamageTextMgr : ComponentSingleton<DamageTextMgr>
{
    /// <summary>How high a pile of numbers grows.</summary>
    const float Heap = 110;

    /// <summary>The colours over monsters, over players, and over players that something wears down.</summary>
    public Color NPCDamageColor = new(1, .9215686f, .0156863f), PCDamageColor = new(1, 0, 0),
        PCDotDamageColor = new(1, 0, 1);
    /// <summary>Patterns of the pools; a kind without one shows nothing.</summary>
    public Template? NormalDamageText, DotDamageText, CriticalDamageText, PassiveDamageText;

    NormalDamageText? _normalDamageText, _dotDamageText;
    CriticalDamageText? _criticalDamageText;
    PassiveDamageText? _passiveDamageText;

    /// <summary>Once more after the battle's interface stands; a second time changes nothing.</summary>
    public void Init() => InitOnCreate();

    protected override void InitOnCreate()
    {
        if (_initialized || BattleView.Root is not { } root) return;
        Node.SetParent(root.Camera);
        Node.LocalScale = Vector3.One;
        _normalDamageText = Copy<NormalDamageText>(NormalDamageText);
        _dotDamageText = Copy<NormalDamageText>(DotDamageText);
        _criticalDamageText = Copy<CriticalDamageText>(CriticalDamageText);
        _passiveDamageText = Copy<PassiveDamageText>(PassiveDamageText);
        _initialized = true;
    }

    T? Copy<T>(Template? pattern) where T : DamageText =>
        pattern == null ? null : pattern.Instantiate(Node).GetComponent<T>();

    static Vector3 get2DPosFrom3DPos(Vector3 pos) => BattleView.PointOf(pos);

    /// <summary>Shows a number over a place of the world; the factor makes it rise less or more.</summary>
    public void AddNormalDamageText(int damage, Vector3 pos, Color color, float moveFactor) =>
        Add(_normalDamageText, damage, pos, color, moveFactor);
    public void AddCriticalDamageText(int damage, Vector3 pos, Color color, float moveFactor) =>
        Add(_criticalDamageText, damage, pos, color, moveFactor);
    public void AddDotDamageText(int damage, Vector3 pos, Color color, float moveFactor) =>
        Add(_dotDamageText, damage, pos, color, moveFactor, Pivot.Left);
    public void AddPassiveDamageText(int damage, Vector3 pos, Color color, float moveFactor) =>
        Add(_passiveDamageText, damage, pos, color, moveFactor);

    void Add(DamageText? pool, int damage, Vector3 pos, Color color, float moveFactor, Pivot pivot = Pivot.Center)
    {
        if (pool != null && pool.Make(damage, color, get2DPosFrom3DPos(pos), moveFactor, pivot) is { } number)
            Pile(number);
    }

    /// <summary>Lifts a number above those that still stand over the same victim, so that 7 and 8 don't read as 78.
    /// In a pile that is full the oldest makes room.</summary>
    void Pile(DamageText.TextInfo number)
    {
        if (_normalDamageText == null || _criticalDamageText == null) return;
        float foot = number.Foot;
        while ((_normalDamageText.At(number, foot) ?? _criticalDamageText.At(number, foot)) is { } lower)
            foot = lower.Foot + lower.High;
        if (foot > number.Foot + Heap)
        {
            var (old, large) = (_normalDamageText.OldestWith(number), _criticalDamageText.OldestWith(number));
            if (old is null || large?.AddedTime < old.AddedTime) old = large;
            foot = MathF.Max(number.Foot, old!.Foot);
            _normalDamageText.MakeRoom(number, foot);
            _criticalDamageText.MakeRoom(number, foot);
        }
        number.StartPos.Y += foot - number.Foot;
    }

    protected override void DestroyInSingleton()
    {
        foreach (var pool in (ReadOnlySpan<DamageText?>)[_normalDamageText, _dotDamageText,
            _criticalDamageText, _passiveDamageText])
            if (pool != null) Destroy(pool.Node);
        (_normalDamageText, _dotDamageText) = (null, null);
        (_criticalDamageText, _passiveDamageText) = (null, null);
    }
}
