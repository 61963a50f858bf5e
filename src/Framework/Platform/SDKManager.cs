/*
 * Joins the game to the platform in both directions. On creation it makes the three wrappers,
 * fills a table from event names to their methods, and only then initialises the plug-ins through
 * the adapter. Calls travel from a wrapper through CallJava to the adapter; callbacks enter at
 * SDKCall as JSON, are looked up by their member "Fun" and end as events of a wrapper. The
 * settings decide which optional plug-ins are initialised and which wrapper hears the rewarded
 * ads.
 */
using Newtonsoft.Json.Linq;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>The one road between the game and the services of the platform.</summary>
public sealed class SDKManager : Component
{
    private const string FirebasePlugin = "com.vexa.googleiosservice.firebase.Plugins";

    [Setting] public string appsflyer_DevKey = "";
    [Setting] public string appsflyer_AppId = "";
    [Setting] public bool appsflayer_Enable;
    [Setting] public string applovin_RewardAdId = "";
    [Setting] public string applovin_interstAdId = "";
    [Setting] public string applovin_bannerAdId = "";
    /// <summary>
    /// Decides two things in OnCreated: whether the plug-in is initialised, and which wrapper
    /// receives the rewarded callbacks. Changing it afterwards alters neither.
    /// </summary>
    [Setting] public bool applovin_Enable;

    /// <summary>
    /// Names are compared by exact case, and the platform's are not uniform: "RewardAdLoadSuccess"
    /// stands beside "onRewarAdRevenuePaid".
    /// </summary>
    private readonly Dictionary<string, Action<JObject>> dispatch = new(StringComparer.Ordinal);

    /// <summary>
    /// Null until the manager is created, and again after Forget.
    /// </summary>
    public static SDKManager? instance { get; private set; }

    /// <summary>The platform's side; tests and stand-ins put their own here before the manager is created.</summary>
    [field: NotCopied]
    public IPlatformAdapter Adapter { get; set; } = new DesktopPlatform();

    public SDKGooglePlay sdkGooglePlay { get; private set; } = null!;

    /// <summary>
    /// Made even when its plug-in is disabled, so after creation it can be subscribed to without a
    /// null check.
    /// </summary>
    public SDKApplovin sdkApplovin { get; private set; } = null!;

    public SDKAppsFlyer sdkAppsFlyer { get; private set; } = null!;

    /// <summary>Sends one call to the platform and returns its answer.</summary>
    public string CallJava(string call) => Adapter.CallSDKFuncation(call);

    /// <summary>Receives every callback of the platform: a JSON object whose member "Fun" names the event.</summary>
    public void SDKCall(string json)
    {
        EngineLog.Error("SDKCall:");
        var data = Utility.Json.ToTree(json);
        // A member that is absent or JSON null gives null here and ends in the exception.
        var name = (string?)data["Fun"] ?? throw new FormatException("The callback has no member Fun.");
        EngineLog.Error(name);
        // A name that is not in the table is logged above and otherwise ignored.
        if (dispatch.TryGetValue(name, out var raise))
            raise(data);
    }

    protected override void OnCreated()
    {
        instance = this;
        // A static reference would outlive this object, so its clearing is handed to the reset
        // handler.
        AutoResetHandler.AddAction(Forget);
        sdkGooglePlay = new SDKGooglePlay(this);
        sdkApplovin = new SDKApplovin(this);
        sdkAppsFlyer = new SDKAppsFlyer(this);
        // The table binds to the wrappers and therefore needs them made first. It is filled before
        // the platform starts, so that a callback raised during initialisation already finds its
        // method.
        FillDispatch();
        InitAndroidSDK();
    }

    private static void Forget() => instance = null;

    private void InitAndroidSDK()
    {
        Adapter.InitJavaSdkManager();
        // This plug-in and the Firebase one are initialised regardless of the settings.
        Adapter.CallInitSDKPlugin(SDKGooglePlay.Plugin);
        if (applovin_Enable)
            Adapter.CallInitSDKPlugin(SDKApplovin.Plugin);
        if (appsflayer_Enable)
            Adapter.CallInitSDKPlugin(SDKAppsFlyer.Plugin);
        Adapter.CallInitSDKPlugin(FirebasePlugin);
    }

    private void FillDispatch()
    {
        dispatch["googlePlayLoginSuccess"] = sdkGooglePlay.googlePlayLoginSuccess;
        dispatch["googlePlayLoginFaild"] = sdkGooglePlay.googlePlayLoginFaild;
        dispatch["googlePlayBuySuccess"] = sdkGooglePlay.googlePlayBuySuccess;
        dispatch["googlePlayQueryPurchaseSuccess"] = sdkGooglePlay.googlePlayQueryPurchaseSuccess;
        dispatch["googlePlayPayFaild"] = sdkGooglePlay.googlePlayPayFaild;
        // Both ad plug-ins report rewarded ads under the same names, so the table can hold only
        // one receiver for each; the setting picks it.
        dispatch["RewardAdLoadSuccess"] = applovin_Enable ? sdkApplovin.RewardAdLoadSuccess : sdkGooglePlay.RewardAdLoadSuccess;
        dispatch["RewardAdLoadFailed"] = applovin_Enable ? sdkApplovin.RewardAdLoadFailed : sdkGooglePlay.RewardAdLoadFailed;
        dispatch["RewardAdAdDisplayed"] = applovin_Enable ? sdkApplovin.RewardAdAdDisplayed : sdkGooglePlay.RewardAdAdDisplayed;
        dispatch["RewardAdAdClicked"] = applovin_Enable ? sdkApplovin.RewardAdAdClicked : sdkGooglePlay.RewardAdAdClicked;
        dispatch["RewardAdVideoCompleted"] = applovin_Enable ? sdkApplovin.RewardAdVideoCompleted : sdkGooglePlay.RewardAdVideoCompleted;
        dispatch["RewardAdShowSuccess"] = applovin_Enable ? sdkApplovin.RewardAdShowSuccess : sdkGooglePlay.RewardAdShowSuccess;
        // From here on SDKGooglePlay has no counterpart, so there is nothing to choose.
        dispatch["onRewarAdRevenuePaid"] = sdkApplovin.OnRewarAdRevenuePaid;
        dispatch["InterstitialAdLoadSuccess"] = sdkApplovin.InterstitialAdLoadSuccess;
        dispatch["InterstitialAdLoadFailed"] = sdkApplovin.InterstitialAdLoadFailed;
        dispatch["InterstitialAdDisplayFailed"] = sdkApplovin.InterstitialAdDisplayFailed;
        dispatch["InterstitialAdAdDisplayed"] = sdkApplovin.InterstitialAdAdDisplayed;
        dispatch["InterstitialAdClicked"] = sdkApplovin.InterstitialAdClicked;
        dispatch["onInterstitialAdRevenuePaid"] = sdkApplovin.OnInterstitialAdRevenuePaid;
    }
}
