/*
 * Both services leave the showing to HouseAdScreen and turn its single answer, watched or not,
 * into the events that their callers wait for. Loading and initializing are answered before the
 * call returns, so handlers and listeners must be attached first. A showing that opens is answered
 * later, when the screen is closed or destroyed.
 */
namespace Brightmere.Game;

/// <summary>A desktop has no advertisers: the game's own people advertise instead, and the rewards are real.</summary>
public sealed class HouseAds : IAdService
{
    public void Initialize(string appID) { }
    public IAd Create(AdKind kind, string unit) => new HouseAd(kind);

    sealed class HouseAd(AdKind kind) : IAd
    {
        public event Action<AdEvent, string>? Happened;
        public bool IsLoaded { get; private set; }

        public void Load()
        {
            // A banner or native ad ends in FailedToLoad, and its IsLoaded stays false.
            IsLoaded = kind is AdKind.Rewarded or AdKind.Interstitial;
            if (IsLoaded) Happened?.Invoke(AdEvent.Loaded, "");
            else Happened?.Invoke(AdEvent.FailedToLoad, "Nobody advertises here.");
        }

        public void Show()
        {
            // One loading serves one showing: Load must run again before IsLoaded is true.
            IsLoaded = false;
            bool opened = HouseAdScreen.Open(watched =>
            {
                // The reward goes out before Closed, because RewardedAds turns a result of 1 into
                // 2 on Closed; the other way round it would report -1 and nothing would be earned.
                if (watched && kind == AdKind.Rewarded) Happened?.Invoke(AdEvent.EarnedReward, "");
                Happened?.Invoke(AdEvent.Closed, "");
            });
            if (opened) Happened?.Invoke(AdEvent.Opening, "");
            else Happened?.Invoke(AdEvent.FailedToShow, "There is no screen to show it on.");
        }

        public void Hide() { }
        public void Destroy() => IsLoaded = false;
    }
}

/// <summary>The same advertisements in the part of videos.</summary>
public sealed class HouseVideos : IVideoAdService
{
    readonly List<IVideoAdsListener> listeners = [];
    bool started;

    public void AddListener(IVideoAdsListener listener) => listeners.Add(listener);
    public void RemoveListener(IVideoAdsListener listener) => listeners.Remove(listener);

    public void Initialize(string gameId, bool testMode)
    {
        started = true;
        Tell(listener => listener.OnVideoAdsReady("rewardedVideo"));
    }

    public bool IsReady(string placementId) => started;

    public void Show(string placementId)
    {
        if (HouseAdScreen.Open(watched => Tell(
            listener => listener.OnVideoAdsDidFinish(placementId, watched ? ShowResult.Finished : ShowResult.Skipped))))
            Tell(listener => listener.OnVideoAdsDidStart(placementId));
        else Tell(listener => listener.OnVideoAdsDidFinish(placementId, ShowResult.Failed));
    }

    /// <summary>
    /// Goes through a copy, so that a listener may add or remove itself while it is being told.
    /// </summary>
    void Tell(Action<IVideoAdsListener> what) { foreach (var listener in listeners.ToArray()) what(listener); }
}
