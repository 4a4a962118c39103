using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Lets its widget come and go once a second, and hides it at the end.</summary>
public sealed class UIBlinkSprite : Component
{
    Routine? blinking;

    /// <summary>Seconds; 0 blinks until the object is hidden or blinks anew.</summary>
    public void Blink(float duration)
    {
        if (!Node.ActiveInHierarchy) return;
        StopRoutine(blinking);
        blinking = StartRoutine(Run(duration));
    }

    IEnumerator<Wait> Run(float duration)
    {
        yield return Fade(1, .01f);
        for (int elapsed = 0; duration == 0 || elapsed <= duration; elapsed++)
        {
            yield return Fade(0, .5f);
            yield return Fade(1, .5f);
        }
        yield return Fade(0, .1f);
        if (Node.GetComponent<TweenAlpha>() is { } fade) fade.Enabled = false;
        Node.SetActive(false);
    }

    Wait Fade(float alpha, float seconds)
    {
        TweenAlpha.Begin(Node, seconds, alpha).GameTime = true;
        return Wait.Seconds(seconds);
    }
}
