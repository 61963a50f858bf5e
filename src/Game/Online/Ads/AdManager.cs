namespace Vexa.Game.Online;

/// <summary>Adverts that earn something: whether one is ready, and who gets the reward.</summary>
public sealed class AdManager : VexaSingleton<AdManager>
{
    /// <summary>An advert is ready, or no longer.</summary>
    public static readonly EventId OnAdsStatusChange = new("AdManager.OnAdsStatusChange");

    /// <summary>An advert was watched to its end.</summary>
    public static readonly EventId OnAdsShowSuccess = new("AdManager.OnAdsShowSuccess");

    private const string RewardedUnit = "rewarded";

    private readonly Dictionary<string, AdRequest> _id2AdRequests = [];

    /// <summary>Whether an advert is ready; if not, one is asked for.</summary>
    public bool HasRewardVideo()
    {
        if (_id2AdRequests.Values.Any(static request => request.HasRewardVideo))
            return true;
        foreach (var request in _id2AdRequests.Values)
            request.LoadAd();
        return false;
    }

    /// <summary>Shows an advert, if one is ready. Reports name the place where it was asked for.</summary>
    public void ShowRewardVideo(AdsCallBack handle, string position) =>
        _id2AdRequests.Values.FirstOrDefault(static request => request.HasRewardVideo)?.ShowRewardVideo(handle, position);

    /// <summary>Takes adverts from somebody else from now on.</summary>
    public void StartQuestAds(IVideoAds ads)
    {
        var request = _id2AdRequests[RewardedUnit] = new AdRequest(RewardedUnit, ads);
        request.LoadAd();
    }

    protected override void Init() => StartQuestAds(new CardAds());
}
