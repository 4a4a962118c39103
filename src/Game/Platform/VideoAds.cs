using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Told the result of a video; only 2 earns the reward.</summary>
public delegate void DelegateVideoAdsShowResult(short result);

/// <summary>Shows videos that the shop takes as payment.</summary>
public sealed class VideoAds : Singleton<VideoAds>, IVideoAdsListener
{
    const string rewarded_video_id = "rewardedVideo";

    /// <summary>The service itself; tests put their own here.</summary>
    public static IVideoAdService Service { get; set; } = new HouseVideos();
    public static string android_game_id = "";

    bool _initialized;
    DelegateVideoAdsShowResult? m_onCallbackFunc;

    /// <summary>-1 nothing earned, 0 on the screen (or never shown), 2 watched to the end.</summary>
    public short ResultReward { get; set; }
    public bool IsReady { get; set; }

    /// <summary>Lets the service know whom to tell.</summary>
    public void PreInitialize()
    {
        Log.Info("## VideoAds - PreInitialize");
        Service.RemoveListener(this);
        Service.AddListener(this);
    }

    public void Initialize()
    {
        if (_initialized) return;
        IsReady = false;
        _initialized = true;
        Service.Initialize(android_game_id, false);
    }

    /// <summary>False when no video is there; then nothing is shown and the callback isn't called.</summary>
    public bool ShowRewardedAd(DelegateVideoAdsShowResult? callbackFunc)
    {
        m_onCallbackFunc = callbackFunc;
        ResultReward = -1;
        if (!Service.IsReady(rewarded_video_id))
        {
            Log.Info("## ShowRewardedAd - False");
            return false;
        }
        ResultReward = 0;
        Service.Show(rewarded_video_id);
        return true;
    }

    /// <summary>Shows one and does what watching it to its end earns. Nothing happens when none is there yet.</summary>
    public void Watch(Action earned)
    {
        const short watched = 2;
        if (!ShowRewardedAd(result => { if (result == watched) earned(); }))
            Log.Warning("##[Warning] No rewarded ad can be shown.");
    }

    public void OnVideoAdsReady(string placementId) { if (placementId == rewarded_video_id) IsReady = true; }
    public void OnVideoAdsDidError(string message) => Log.Info(message);
    public void OnVideoAdsDidStart(string placementId) { }

    public void OnVideoAdsDidFinish(string placementId, ShowResult showResult)
    {
        if (showResult == ShowResult.Failed) Log.Warning("## The ad did not finish due to an error.");
        else Log.Info($"## The ad was {showResult}.");
        ResultReward = showResult == ShowResult.Finished ? (short)2 : (short)-1;
        m_onCallbackFunc?.Invoke(ResultReward);
    }
}
