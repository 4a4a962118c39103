using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The first scene: it brings up the platform's services behind the studio's logo,
/// then launches the game.</summary>
public sealed class Logo : Component
{
    Node _goCI = null!, _goBIBack = null!;
    TweenAlpha _tweenAlpha = null!;

    protected override void OnStart() => StartRoutine(Show());

    IEnumerator<Wait> Show()
    {
        Log.Info(Environment.Version.ToString());
        MobileDeviceInfo.Show();
        VideoAds.Inst.PreInitialize();
        RewardedAds.Inst.Initialize();
        SocialInfo.Inst.Initialize();
        _goCI.SetActive(false);
        _goBIBack.SetActive(false);
        yield return Wait.Frame;
        _goCI.SetActive(true);
        yield return Wait.Frame;
        _tweenAlpha.Restart();
    }

    void OnFinishedTweenAlpha()
    {
        Log.Info("##[info] OnFinishedTweenAlpha.");
        _goCI.SetActive(false);
        _goBIBack.SetActive(true);
        GameLaunch.Inst.Ready();
    }
}
