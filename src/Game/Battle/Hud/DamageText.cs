using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A pool of labels that rise and fade, on real time so that a pause or slow motion doesn't hold them.
/// The newest takes the oldest's place.</summary>
public abstract class DamageText : Component
{
    /// <summary>A number on the screen.</summary>
    public sealed class TextInfo
    {
        const float Near = 1.05f, Line = .85f;

        public double AddedTime;
        public float Offset, MoveFactor = 1;
        public Vector3 StartPos;
        public Label Text = null!;

        public float Foot => StartPos.Y + Offset;
        public float High => Text.FontSize * Line;

        /// <summary>Whether both stand in one pile.</summary>
        public bool IsWith(TextInfo other) => other != this
            && MathF.Abs(StartPos.X - other.StartPos.X) < (Text.Width + other.Text.Width) / 2 * Near;
        public bool IsAt(float foot, float high) => Foot < foot + high - 1 && Foot + High > foot + 1;
    }

    /// <summary>How the pool's labels look.</summary>
    public string LabelStyle = "number";
    /// <summary>Added to the size of the style; 0 keeps it.</summary>
    public float FontSize;
    public int MaxTextCount = 20;
    /// <summary>How far a number rises and how much of it is seen, over its age in seconds.</summary>
    public AnimationCurve OffsetCurve = AnimationCurve.EaseInOut(0, 0, 1, 40),
        AlphaCurve = AnimationCurve.EaseInOut(0, 1, 1, 0);

    protected readonly List<TextInfo> _usedTextInfoList = [], _unusedTextInfoList = [];
    int _namecount, _depth;

    /// <summary>The limit with which the pool starts.</summary>
    protected abstract int Limit { get; }
    protected abstract void updateTextInfo();

    protected override void OnStart()
    {
        MaxTextCount = Limit;
        for (int i = 0; i < MaxTextCount; i++) deleteTextInfo(createTextInfo(true));
    }

    protected override void OnUpdate() => updateTextInfo();

    protected override void OnDisable() { while (_usedTextInfoList.Count > 0) deleteTextInfo(_usedTextInfoList[^1]); }

    /// <summary>A new number over a place; null while the pool is switched off.</summary>
    public TextInfo? Make(int value, Color c, Vector3 pos, float moveFactor, Pivot pivot)
    {
        if (!Enabled) return null;
        var info = createTextInfo(false);
        (info.StartPos, info.MoveFactor, info.Offset) = (pos, moveFactor, OffsetCurve.Evaluate(0) * moveFactor);
        (info.Text.Color, info.Text.Pivot, info.Text.Node.LocalPosition) = (c, pivot, pos);
        info.Text.SetText($"{value}");
        return info;
    }

    /// <summary>The number that stands where another of its pile is to stand.</summary>
    internal TextInfo? At(TextInfo number, float foot)
    {
        foreach (var info in _usedTextInfoList)
            if (info.IsWith(number) && info.IsAt(foot, number.High)) return info;
        return null;
    }

    internal TextInfo? OldestWith(TextInfo number)
    {
        foreach (var info in _usedTextInfoList) if (info.IsWith(number)) return info;
        return null;
    }

    internal void MakeRoom(TextInfo number, float foot)
    {
        while (At(number, foot) is { } old) deleteTextInfo(old);
    }

    protected TextInfo createTextInfo(bool forced)
    {
        TextInfo info;
        if (!forced && _unusedTextInfoList.Count > 0)
        {
            info = _unusedTextInfoList[^1];
            _unusedTextInfoList.RemoveAt(_unusedTextInfoList.Count - 1);
        }
        else if (!forced && _usedTextInfoList.Count > MaxTextCount)
        {
            info = _usedTextInfoList[0];
            _usedTextInfoList.RemoveAt(0);
        }
        else
        {
            info = new() { Text = new Node($"{_namecount++}", Node).AddComponent<Label>() };
            Styles.Apply(info.Text, LabelStyle);
            if (FontSize > 0) info.Text.FontSize = FontSize;
        }
        (info.AddedTime, info.Offset) = (Clock.RealTime, 0);
        info.Text.Depth = ++_depth;
        info.Text.Node.LocalScale = Vector3.Zero;
        info.Text.Node.SetActive(true);
        _usedTextInfoList.Add(info);
        return info;
    }

    protected void deleteTextInfo(TextInfo ent)
    {
        _usedTextInfoList.Remove(ent);
        _unusedTextInfoList.Add(ent);
        ent.Text.Node.SetActive(false);
    }

    /// <summary>Shows a number as it is at its age, or puts it back when it is older than its life.</summary>
    protected void Show(TextInfo info, float age, float life, float moveFactor, float scale)
    {
        if (age > life) { deleteTextInfo(info); return; }
        info.Offset = OffsetCurve.Evaluate(age) * moveFactor;
        info.Text.Alpha = AlphaCurve.Evaluate(age);
        info.Text.Node.LocalScale = new(scale);
        info.Text.Node.LocalPosition = info.StartPos + new Vector3(0, info.Offset, 0);
    }
}
