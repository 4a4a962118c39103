using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Numbers that rise by the same height for everyone.</summary>
public sealed class PassiveDamageText : DamageText
{
    protected override int Limit => 4;

    protected override void updateTextInfo()
    {
        float life = MathF.Max(OffsetCurve.EndTime, AlphaCurve.EndTime);
        for (int i = _usedTextInfoList.Count - 1; i >= 0; i--)
            Show(_usedTextInfoList[i], (float)(Clock.RealTime - _usedTextInfoList[i].AddedTime), life, 1, 1);
    }
}
