namespace Brightmere.Game;

/// <summary>The kinds of advertisements.</summary>
public enum AdKind { Banner, Interstitial, Rewarded, Native }

/// <summary>What can happen to an advertisement.</summary>
public enum AdEvent { Loaded, FailedToLoad, Opening, FailedToShow, EarnedReward, Closed, LeftApplication }

/// <summary>Who supplies advertisements.</summary>
public interface IAdService
{
    void Initialize(string appID);
    IAd Create(AdKind kind, string unit);
}

/// <summary>One advertisement. It is loaded, shown once, and tells what becomes of it,
/// with a reason or an amount in words.</summary>
public interface IAd
{
    event Action<AdEvent, string>? Happened;
    bool IsLoaded { get; }
    void Load();
    void Show();
    void Hide();
    void Destroy();
}

/// <summary>How the showing of a video ended.</summary>
public enum ShowResult { Failed, Skipped, Finished }

/// <summary>Hears from the video service.</summary>
public interface IVideoAdsListener
{
    void OnVideoAdsReady(string placementId);
    void OnVideoAdsDidError(string message);
    void OnVideoAdsDidStart(string placementId);
    void OnVideoAdsDidFinish(string placementId, ShowResult showResult);
}

/// <summary>Who supplies videos that are paid for with a reward.</summary>
public interface IVideoAdService
{
    void AddListener(IVideoAdsListener listener);
    void RemoveListener(IVideoAdsListener listener);
    void Initialize(string gameId, bool testMode);
    bool IsReady(string placementId);
    void Show(string placementId);
}
