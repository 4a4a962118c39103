/*
 * Reads one curve for each axis every frame and sets the results as the texture offset. Each axis
 * keeps its own start time, so curves of different lengths repeat independently.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Moves a picture over its surface by curves, again and again, in real time.</summary>
public sealed class ExUVAnimController : Component
{
    public bool FireOffsetX = true, FireOffsetY = true;
    public AnimationCurve CurveOffsetX = AnimationCurve.Linear(0, 0, 1, 1),
        CurveOffsetY = AnimationCurve.Linear(0, 0, 1, 1);
    double _startX, _startY;
    Visual? _renderer;

    protected override void OnStart()
    {
        _startX = _startY = Clock.RealTime;
        _renderer = Node.GetComponent<Visual>();
    }

    protected override void OnUpdate()
    {
        var offset = new Vector2(Step(FireOffsetX, CurveOffsetX, ref _startX),
            Step(FireOffsetY, CurveOffsetY, ref _startY));
        if (_renderer != null && _renderer.Enabled) _renderer.Material.SetTextureOffset("_MainTex", offset);
    }

    static float Step(bool on, AnimationCurve curve, ref double start)
    {
        if (!on) return 0;
        float time = (float)(Clock.RealTime - start);
        // The restart counts from the next frame: with an end at 1 and a time of 1.02, this frame
        // still reads the curve at 1.02.
        if (time > curve.EndTime) start = Clock.RealTime;
        return curve.Evaluate(time);
    }
}
