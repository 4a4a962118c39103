/*
 * Waits LifeTime seconds, then lowers one material value by Speed a second until it reaches its
 * last value.
 */
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Lowers a value of the object's look after some time, once.</summary>
public abstract class MaskAnimation(string property, float first, float last) : Component
{
    public float LifeTime = 2, Speed = 1;

    protected override void OnStart() => StartRoutine(Run());

    IEnumerator<Wait> Run()
    {
        yield return Wait.Seconds(LifeTime);
        var look = Node.GetComponent<Visual>();
        for (float value = first; value > last;)
        {
            // The final step may pass the end: 0.01 less 0.02 writes -0.01.
            value -= Clock.Delta * Speed;
            if (look != null) look.Material.SetFloat(property, value);
            yield return Wait.Frame;
        }
    }
}
