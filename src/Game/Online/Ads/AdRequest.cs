/*
 * Stands between the callers who want a reward and an IVideoAds that plays the adverts. LoadAd
 * asks for one, and OnLoaded either announces it or sets a timer for the next try. ShowRewardVideo
 * keeps the callback until OnRewarded, and OnCompleted ends the show by loading the next advert.
 */
namespace Vexa.Game.Online;

/// <summary>Keeps one advert ready, and asks for the next ever more rarely while none can be had.</summary>
public sealed class AdRequest
{
    private const int LongestPause = 6;

    private readonly string _adUnitId;
    private readonly IVideoAds ads;
    private AdsCallBack? _handle;
    private string position = "";
    private int _retryAttempt;
    private bool _isLoading;

    public AdRequest(string adUnitId, IVideoAds ads)
    {
        (_adUnitId, this.ads) = (adUnitId, ads);
        ads.Loaded.Add(OnLoaded);
        ads.Displayed.Add(OnDisplayed);
        ads.Rewarded.Add(OnRewarded);
        ads.Completed.Add(OnCompleted);
    }

    public bool HasRewardVideo => ads.IsReady;

    public void LoadAd()
    {
        if (_isLoading || HasRewardVideo)
            return;
        _isLoading = true;
        ads.Load();
    }

    public void ShowRewardVideo(AdsCallBack handle, string position)
    {
        if (!HasRewardVideo)
        {
            handle.OnFail(_adUnitId, "Reward based video ad is not ready yet");
            return;
        }
        (_handle, this.position) = (handle, position);
        // Server time stands still from here until OnCompleted, so an IVideoAds has to raise
        // Completed after every show.
        ServerTimeMgr.Instance.Stop();
        ads.Show();
    }

    private static void TellOfStatus() => GameEventMgr.Instance.Send(AdManager.OnAdsStatusChange);

    private void OnDisplayed()
    {
        TAMgr.Track(TAEventName.advertisement_show, (TAPropertyName.ad_positon, position), (TAPropertyName.ad_type, "video"));
        TellOfStatus();
    }

    private void OnLoaded(bool isReady)
    {
        _isLoading = false;
        TellOfStatus();
        TAMgr.Track(isReady ? TAEventName.advertisement_load_success : TAEventName.advertisement_load_fail, (TAPropertyName.ad_id, _adUnitId), (TAPropertyName.ad_type, "video"));
        // Failures in a row wait 2, 4, 8, 16, 32 and then 64 seconds, where LongestPause holds the
        // shift; one success starts the count again.
        _retryAttempt = isReady ? 0 : _retryAttempt + 1;
        if (!isReady)
            TimerMgr.Instance.AddTimer(_ => LoadAd(), 1 << Math.Min(_retryAttempt, LongestPause));
    }

    private void OnCompleted()
    {
        ServerTimeMgr.Instance.GoOn();
        LoadAd();
    }

    private void OnRewarded()
    {
        TellOfStatus();
        GameEventMgr.Instance.Send(AdManager.OnAdsShowSuccess);
        // The field is emptied before the call, so that a callback may show another advert without
        // losing its new handle.
        var handle = _handle;
        _handle = null;
        handle?.OnShowSuccess(_adUnitId);
        GameDataManager.Instance.AddDataField(DataFieldName.AdShowCount, 1);
    }
}
