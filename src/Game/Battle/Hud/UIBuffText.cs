using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The name of a buff: it follows a character, rises over it and fades.
/// It holds while the game's time stands still.</summary>
public sealed class UIBuffText : Component
{
    public Label TextLabel = null!;
    /// <summary>Height, size and opacity over seconds; the last key of the height is its end.</summary>
    public AnimationCurve OffsetCurve = AnimationCurve.Through((0, 0), (.2f, 16), (1.2f, 34)),
        ScaleCurve = AnimationCurve.Through((0, .6f), (.12f, 1.15f), (.2f, 1)),
        AlphaCurve = AnimationCurve.Through((0, 1), (.8f, 1), (1.2f, 0));

    Routine? process;

    public void ShowBuffText(CommonChar targetChar, string buffName)
    {
        Node.SetActive(true);
        StopRoutine(process);
        process = StartRoutine(processShowBuffText(targetChar, buffName));
    }

    IEnumerator<Wait> processShowBuffText(CommonChar targetChar, string buffName)
    {
        if (targetChar == null) yield break;
        var point = targetChar.UIDummy != null ? targetChar.UIDummy : targetChar.CharTransform;
        if (point == null) yield break;
        (TextLabel.Codes, TextLabel.Text) = (true, buffName);
        for (float elapsed = 0; elapsed < OffsetCurve.EndTime && targetChar != null && point != null;)
        {
            elapsed += Clock.Delta;
            TextLabel.Alpha = AlphaCurve.Evaluate(elapsed);
            float scale = ScaleCurve.Evaluate(elapsed);
            TextLabel.Node.LocalScale = new(scale, scale, 1);
            TextLabel.Node.LocalPosition =
                BuffTextMgr.Get2DPosFrom3DPos(point.Position) + new Vector3(0, OffsetCurve.Evaluate(elapsed), 0);
            yield return Wait.Frame;
        }
        Node.SetActive(false);
    }
}
