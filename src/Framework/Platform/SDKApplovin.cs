/*
 * Passes ad requests to one plug-in of the platform and turns the answers into events. Requests go
 * out through the inherited Call, which joins plug-in name, method and JSON argument into one
 * string for SDKManager. Callbacks come in through the public methods at the end, which SDKManager
 * keeps in its dispatch table; they hand the JSON object on unchanged and do nothing when nobody
 * listens. The rewarded callbacks that SDKGooglePlay also has arrive here only while
 * applovin_Enable is set.
 */
using Newtonsoft.Json.Linq;

namespace Vexa.Framework;

/// <summary>Rewarded ads, interstitials and banners of the ad plug-in.</summary>
public sealed class SDKApplovin(SDKManager manager) : SDKPlugin(manager, Plugin)
{
    /// <summary>
    /// Serves both as the first part of each call and as the name the manager initialises, so the
    /// two cannot drift apart.
    /// </summary>
    public const string Plugin = "com.vexa.googleiosservice.applovin.Plugins";

    public event Action<JObject>? showRewardAdFinishCallBackEvent;
    public event Action<JObject>? rewardAdLoadSuccessEvent;
    public event Action<JObject>? rewardAdAdDisplayedEvent;
    public event Action<JObject>? rewardAdAdClickedEvent;
    public event Action<JObject>? rewardAdLoadFailedEvent;
    public event Action<JObject>? rewardAdVideoCompletedEvent;
    public event Action<JObject>? onRewarAdRevenuePaidEvent;
    public event Action<JObject>? interstitialAdClickedEvent;
    public event Action<JObject>? interstitialAdLoadSuccessEvent;
    public event Action<JObject>? interstitialAdLoadFailedEvent;
    public event Action<JObject>? interstitialAdDisplayFailedEvent;
    public event Action<JObject>? interstitialAdAdDisplayedEvent;
    public event Action<JObject>? onInterstitialAdRevenuePaidEvent;

    /// <summary>
    /// For the id "42" the argument becomes {"user_id":"42"}.
    /// </summary>
    public void setUserId(string userId) => Call("setUserId", new JObject { ["user_id"] = userId });

    public void loadVideo() => Call("loadVideo");

    public void showVideo() => Call("showVideo");

    /// <summary>
    /// Only the exact lower-case text "true" counts; an empty answer or "True" means not ready.
    /// </summary>
    public bool LoadVideoIsReady() => Call("loadVideoIsReady") == "true";

    /// <summary>Loads an interstitial.</summary>
    public void loadFreeVideo() => Call("loadFreeVideo");

    public void showFreeVideo() => Call("showFreeVideo");

    public void LoadBannerAd() => Call("LoadBannerAd");

    public void CloseBannerAd() => Call("CloseBannerAd");

    public void RewardAdLoadSuccess(JObject data) => rewardAdLoadSuccessEvent?.Invoke(data);
    public void RewardAdLoadFailed(JObject data) => rewardAdLoadFailedEvent?.Invoke(data);
    public void RewardAdAdDisplayed(JObject data) => rewardAdAdDisplayedEvent?.Invoke(data);
    public void RewardAdAdClicked(JObject data) => rewardAdAdClickedEvent?.Invoke(data);
    public void RewardAdVideoCompleted(JObject data) => rewardAdVideoCompletedEvent?.Invoke(data);
    /// <summary>
    /// The callback and its event have different names here: RewardAdShowSuccess raises
    /// showRewardAdFinishCallBackEvent.
    /// </summary>
    public void RewardAdShowSuccess(JObject data) => showRewardAdFinishCallBackEvent?.Invoke(data);
    /// <summary>
    /// Entered in the dispatch table as "onRewarAdRevenuePaid", with a small first letter, and
    /// whether or not the plug-in is enabled.
    /// </summary>
    public void OnRewarAdRevenuePaid(JObject data) => onRewarAdRevenuePaidEvent?.Invoke(data);
    public void InterstitialAdLoadSuccess(JObject data) => interstitialAdLoadSuccessEvent?.Invoke(data);
    public void InterstitialAdLoadFailed(JObject data) => interstitialAdLoadFailedEvent?.Invoke(data);
    public void InterstitialAdDisplayFailed(JObject data) => interstitialAdDisplayFailedEvent?.Invoke(data);
    public void InterstitialAdAdDisplayed(JObject data) => interstitialAdAdDisplayedEvent?.Invoke(data);
    public void InterstitialAdClicked(JObject data) => interstitialAdClickedEvent?.Invoke(data);
    public void OnInterstitialAdRevenuePaid(JObject data) => onInterstitialAdRevenuePaidEvent?.Invoke(data);
}
