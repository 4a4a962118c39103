using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The numbers of ordinary hits, and of what wears a character down.</summary>
public class NormalDamageText : DamageText
{
    const float LeastScale = .001f;

    public AnimationCurve ScaleCurve = AnimationCurve.EaseInOut(0, 0, 1, 1);

    protected override int Limit => 10;

    protected override void updateTextInfo()
    {
        float life = MathF.Max(OffsetCurve.EndTime, MathF.Max(ScaleCurve.EndTime, AlphaCurve.EndTime));
        for (int i = _usedTextInfoList.Count - 1; i >= 0; i--)
        {
            var info = _usedTextInfoList[i];
            float age = (float)(Clock.RealTime - info.AddedTime);
            Show(info, age, life, info.MoveFactor, MathF.Max(ScaleCurve.Evaluate(age), LeastScale));
        }
    }
}
