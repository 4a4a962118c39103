using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Plays a film over the screen. There are no films yet, so each ends at once.</summary>
public partial class MoviePlayer : Component
{
    public static bool IsPlay;
    public bool EnableSkip = true;
    public DefaultDelegate? DelegateStop;
    public bool Initialized => true;
    public bool IsPlaying => false;

    public void SetUrl(string url) { }
    public void SetExtraInfo(string text) { }
    public void StopLooping() { }
    public void Play() => Stop();
    public void Stop()
    {
        (var stopped, DelegateStop) = (DelegateStop, null);
        stopped?.Invoke();
    }
    public void OnSkip() => Stop();
}
