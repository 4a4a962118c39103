/*
 * Stands in for the ad service and plays the events of a rewarded ad by hand. The test class is
 * itself the service: RewardedAds has it create ads, which it keeps in a list, and the test tells
 * those ads what happened. RewardedAds.Service is static, so Dispose puts the usual one back.
 */
namespace Brightmere.Game.Tests;

public sealed class AdsTests : GameTest, IAdService
{
    sealed class Ad : IAd
    {
        public event Action<AdEvent, string>? Happened;
        public bool IsLoaded { get; set; }
        public void Load() { }
        public void Show() => IsLoaded = false;
        public void Hide() { }
        public void Destroy() { }
        /// <summary>
        /// The flag is set before the listeners hear of the event, so on Loaded they find the ad
        /// ready. With no listener this throws.
        /// </summary>
        public void Tell(AdEvent what) { IsLoaded |= what == AdEvent.Loaded; Happened!(what, ""); }
    }

    readonly IAdService usual = RewardedAds.Service;
    readonly List<Ad> ads = [];

    public AdsTests() => RewardedAds.Service = this;
    public override void Dispose() { RewardedAds.Service = usual; base.Dispose(); }
    void IAdService.Initialize(string appID) { }
    IAd IAdService.Create(AdKind kind, string unit) { ads.Add(new()); return ads[^1]; }

    [Theory]
    [InlineData(new[] { AdEvent.Opening, AdEvent.EarnedReward, AdEvent.Closed }, 2)]
    [InlineData(new[] { AdEvent.Opening, AdEvent.Closed }, -1)]
    [InlineData(new[] { AdEvent.FailedToShow }, -1)]
    public void Only_what_was_watched_to_the_end_is_rewarded(AdEvent[] course, short expected)
    {
        var results = new List<short>();
        // Nothing is loaded yet, so showing is refused; the check of results at the end also
        // proves that this call reported nothing.
        Assert.False(RewardedAds.Inst.ShowRewardedAd(results.Add));
        RewardedAds.Inst.RequestRewardedAd();
        Assert.Single(ads);
        ads[0].Tell(AdEvent.Loaded);
        Assert.True(RewardedAds.Inst.ShowRewardedAd(results.Add));
        Assert.Equal(0, RewardedAds.Inst.ResultReward);
        foreach (var what in course) ads[0].Tell(what);
        Assert.Equal([expected], results);
        // After Closed a second ad has been created for the next time; after FailedToShow there is
        // still just the first.
        Assert.Equal(course[^1] == AdEvent.Closed ? 2 : 1, ads.Count);
    }
}
