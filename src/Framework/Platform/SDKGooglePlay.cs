/*
 * Wraps the platform's own plug-in: requests leave through Call, and SDKManager's dispatch table
 * brings the callbacks to the public methods at the end, which raise the matching events. Sign-in
 * is the exception to this plain passing on, because its outcome is also remembered and told to
 * late listeners. The rewarded callbacks come here only while the manager's applovin_Enable is
 * off.
 */
using Newtonsoft.Json.Linq;

namespace Vexa.Framework;

/// <summary>Sign-in, store page, review, purchases and ads of the platform's own plug-in.</summary>
public sealed class SDKGooglePlay(SDKManager manager) : SDKPlugin(manager, Plugin)
{
    public const string Plugin = "com.vexa.googleiosservice.googlePlay.Plugins";

    private Action<JObject?>? loginSuccess;
    private bool hasSignedIn;
    /// <summary>
    /// Null before any sign-in and also after a guest's, which is why hasSignedIn is kept beside
    /// it.
    /// </summary>
    private JObject? signIn;

    public event Action<JObject>? googlePlayBuySuccessEvent;

    /// <summary>
    /// A sign-in succeeded; a guest's comes without a document. Who starts to listen later hears of it in the next step, so that a
    /// player may sign in before the game is ready for him.
    /// </summary>
    public event Action<JObject?>? googlePlayLoginSuccessEvent
    {
        add
        {
            loginSuccess += value;
            // Posting lets the subscriber finish its own set-up first. The document is read when
            // the posted step runs, so it is the latest one by then.
            if (hasSignedIn && value is not null)
                GameRun.Scene.Answers.Post(() => value(signIn));
        }
        remove => loginSuccess -= value;
    }

    public event Action<JObject>? googlePlayQueryPurchaseSuccessEvent;
    public event Action<JObject>? googlePlayLoginFaildEvent;
    public event Action<JObject>? googlePlayPayFaildEvent;
    public event Action<JObject>? showRewardAdFinishCallBackEvent;
    public event Action<JObject>? rewardAdLoadSuccessEvent;
    public event Action<JObject>? rewardAdAdDisplayedEvent;
    public event Action<JObject>? rewardAdAdClickedEvent;
    public event Action<JObject>? rewardAdLoadFailedEvent;
    public event Action<JObject>? rewardAdVideoCompletedEvent;

    public void doLogin(bool guest)
    {
        // A guest never reaches the platform: the success is raised at once, before doLogin
        // returns.
        if (guest)
            googlePlayLoginSuccess(null);
        else
            Call("doLogin");
    }

    public void doLogout() => Call("doLogout");

    public void openGooglePlay() => Call("openGooglePlay");

    public void showGoogleReview() => Call("showGoogleReview");

    public void loadVideo() => Call("loadVideo");

    public void showVideo() => Call("showVideo");

    /// <summary>
    /// This plug-in answers with JSON, not with a bare word: {"success":true} gives true, while an
    /// empty answer, a missing member or the text "true" in quotes gives false.
    /// </summary>
    public bool LoadVideoIsReady() => Call("loadVideoIsReady") is { Length: > 0 } answer && Utility.Json.ToTree(answer)["success"] is JValue { Value: true };

    public void googlePlayLoginSuccess(JObject? data)
    {
        (hasSignedIn, signIn) = (true, data);
        // The state is stored before the event is raised, so a listener added by one of the
        // handlers is not in this round but still gets the sign-in through the posted step.
        loginSuccess?.Invoke(data);
    }

    public void googlePlayLoginFaild(JObject data) => googlePlayLoginFaildEvent?.Invoke(data);
    public void googlePlayBuySuccess(JObject data) => googlePlayBuySuccessEvent?.Invoke(data);
    public void googlePlayQueryPurchaseSuccess(JObject data) => googlePlayQueryPurchaseSuccessEvent?.Invoke(data);
    public void googlePlayPayFaild(JObject data) => googlePlayPayFaildEvent?.Invoke(data);
    public void RewardAdLoadSuccess(JObject data) => rewardAdLoadSuccessEvent?.Invoke(data);
    public void RewardAdLoadFailed(JObject data) => rewardAdLoadFailedEvent?.Invoke(data);
    public void RewardAdAdDisplayed(JObject data) => rewardAdAdDisplayedEvent?.Invoke(data);
    public void RewardAdAdClicked(JObject data) => rewardAdAdClickedEvent?.Invoke(data);
    public void RewardAdVideoCompleted(JObject data) => rewardAdVideoCompletedEvent?.Invoke(data);
    public void RewardAdShowSuccess(JObject data) => showRewardAdFinishCallBackEvent?.Invoke(data);
}
