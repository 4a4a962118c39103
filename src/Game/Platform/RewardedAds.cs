using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Told the result of a showing; only 2 earns the reward.</summary>
public delegate void DefaultRewardedAdsCallbackFunc(short result);

/// <summary>Offers an extra for watching an advertisement. One is always loaded ahead.</summary>
public sealed class RewardedAds : Singleton<RewardedAds>
{
    /// <summary>The service itself; tests put their own here.</summary>
    public static IAdService Service { get; set; } = new HouseAds();

    // settings of the account with the service
    public static string appID = "", adUnitId_banner = "", adUnitId_interstitial = "",
        adUnitId_RewardedAd = "", adUnitId_native = "";

    IAd? m_rewardedAd, m_bannerView, m_interstitial;
    bool m_isProcessingRequestRewardedAd;
    DefaultRewardedAdsCallbackFunc? OnCallbackResult;

    /// <summary>-1 nothing earned, 0 on the screen, 1 earned and still open, 2 closed after it was earned.</summary>
    public short ResultReward { get; set; } = -1;

    public void Initialize()
    {
        Log.Info("## RewardedAds - Initialize");
        Service.Initialize(appID);
    }

    public void RequestRewardedAd()
    {
        Log.Info("## RequestRewardedAd");
        if (m_isProcessingRequestRewardedAd) return;
        m_isProcessingRequestRewardedAd = true;
        m_rewardedAd = Service.Create(AdKind.Rewarded, adUnitId_RewardedAd);
        m_rewardedAd.Happened += OnRewardedAd;
        m_rewardedAd.Load();
    }

    /// <summary>False when no advertisement is there yet; then nothing is shown and the callback
    /// isn't called.</summary>
    public bool ShowRewardedAd(DefaultRewardedAdsCallbackFunc? callbackFunc)
    {
        ResultReward = -1;
        OnCallbackResult = callbackFunc;
        if (m_rewardedAd is not { IsLoaded: true })
        {
            Log.Info("## Rewarded ad is not ready yet");
            RequestRewardedAd();
            return false;
        }
        ResultReward = 0;
        m_rewardedAd.Show();
        return true;
    }

    /// <summary>Shows one and does what watching it to its end earns. Nothing happens when none is there yet.</summary>
    public void Watch(Action earned)
    {
        const short watched = 2;
        if (!ShowRewardedAd(result => { if (result == watched) earned(); }))
            Log.Info("##[Info] No rewarded ad can be shown.");
    }

    void OnRewardedAd(AdEvent what, string detail)
    {
        Log.Info($"## Rewarded ad : {what} {detail}");
        switch (what)
        {
            case AdEvent.Loaded or AdEvent.FailedToLoad: m_isProcessingRequestRewardedAd = false; break;
            case AdEvent.EarnedReward: ResultReward = 1; break;
            case AdEvent.FailedToShow:
                ResultReward = -1;
                OnCallbackResult?.Invoke(ResultReward);
                break;
            case AdEvent.Closed:
                ResultReward = ResultReward == 1 ? (short)2 : (short)-1;
                OnCallbackResult?.Invoke(ResultReward);
                RequestRewardedAd();
                break;
        }
    }

    public void RequestBanner(bool allowed)
    {
        if (!allowed || m_bannerView is not null) return;
        m_bannerView = Service.Create(AdKind.Banner, adUnitId_banner);
        m_bannerView.Happened += (what, detail) =>
        {
            Log.Info($"## Banner : {what} {detail}");
            if (what != AdEvent.LeftApplication) return;
            m_bannerView?.Destroy();
            m_bannerView = null;
            RequestBanner(true);
        };
        m_bannerView.Load();
    }

    public void ShowBanner(bool allowed) { if (allowed) m_bannerView?.Show(); }
    public void HideBanner() => m_bannerView?.Hide();

    /// <summary>After it was closed the next one is loaded. One that can't be loaded waits for the
    /// next request.</summary>
    public void RequestInterstitial(bool allowed)
    {
        if (!allowed) return;
        m_interstitial = Service.Create(AdKind.Interstitial, adUnitId_interstitial);
        m_interstitial.Happened += (what, detail) =>
        {
            Log.Info($"## Interstitial : {what} {detail}");
            if (what == AdEvent.Closed) RequestInterstitial(true);
            else if (what == AdEvent.LeftApplication) { m_interstitial?.Destroy(); m_interstitial = null; }
        };
        m_interstitial.Load();
    }

    public void ShowInterstitial(bool allowed)
    {
        if (!allowed) return;
        if (m_interstitial is { IsLoaded: true }) m_interstitial.Show();
        else Log.Info("Interstitial is not ready yet");
    }

    public void RequestNativeAd()
    {
        var ad = Service.Create(AdKind.Native, adUnitId_native);
        ad.Happened += (what, detail) => Log.Info($"## Native ad : {what} {detail}");
        ad.Load();
    }
}
