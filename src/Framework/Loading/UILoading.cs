using System.Collections;
using Newtonsoft.Json.Linq;
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Framework;

/// <summary>The loading screen: first the player signs in here, then a bar shows how far the start has come.</summary>
public sealed class UILoading : UIDownload
{
    /// <summary>A login failed because nothing can be written, here or at the back end.</summary>
    public const int NothingStored = 5;

    /// <summary>The preference that keeps a player's number from his first login on.</summary>
    private const string KnownPlayer = "UID";

    private static readonly EventId<int> LoginFailed = new("Purchase.OnLoginFailed");

    [Setting("progress")] private ScrollBar _img_progress = null!;
    [Setting("percentage")] private Label _label_progress = null!;
    [Setting("description")] private Label _label_desc = null!;
    [Setting("version")] private Label _label_appid = null!;
    [Setting("message")] private Label _label_message = null!;
    [Setting("notice")] private Node cn = null!;
    [Setting] private Node loadingUIRoot = null!;
    [Setting] private Node platformLoginObj = null!;
    [Setting] private Node googleLoginBtn = null!;
    [Setting] private Node whiteLoginBtn = null!;
    [Setting("clear")] private Node _btn_clear = null!;
    private float _progress;

    /// <summary>From 0 to 1.</summary>
    public float Progress
    {
        get => _progress;
        set => SetProgress(value);
    }

    private static SDKGooglePlay? SignIn => SDKManager.instance.OrNone()?.sdkGooglePlay;

    public override void OnEnter(object param)
    {
        base.OnEnter(param);
        _label_desc.Text = param.ToString()!;
        ShowVersion();
    }

    public void SetProgress(float progress)
    {
        _progress = progress;
        _img_progress.Size = Math.Clamp(progress, 0.04f, 0.965f);
        _label_progress.Text = Utility.Text.Format("{0:F1}%", progress * 100);
    }

    /// <summary>Shows the bar in place of the sign-in.</summary>
    public void ShowLoading() => ShowSignIn(false);

    /// <summary>Signs in with the platform's account a moment later.</summary>
    public static IEnumerator Delay01f()
    {
        yield return Wait.Seconds(0.1);
        SignIn?.doLogin(false);
    }

    protected override void OnShown()
    {
        base.OnShown();
        if (SignIn is { } signIn)
            signIn.googlePlayLoginSuccessEvent += OnGooglePlayLoginSuccess;
        GameEventMgr.Instance.AddEventListener(LoginFailed, OnLoginFailed);
        ShowVersion();
        _label_message.Text = "";
        ShowSignIn(true);
        whiteLoginBtn.Active = true;
        if (GameRun.Host.Preferences.Has(KnownPlayer))
            whiteLoginBtn.GetBelow<Label>()!.Text = LoadText.Instance.Label_Play;
        _btn_clear.Active = ResourceComponent.IsValid && ResourceComponent.Instance.ResourceMode != ResourceMode.Package;
        googleLoginBtn.Active = SDKManager.instance.OrNone()?.Adapter.HasSignIn ?? false;
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        if (SignIn is { } signIn)
            signIn.googlePlayLoginSuccessEvent -= OnGooglePlayLoginSuccess;
        GameEventMgr.Instance.RemoveEventListener(LoginFailed, OnLoginFailed);
    }

    protected override string Describe(DownloadImpl download) => Utility.Text.Format(LoadText.Instance.Label_Downloading,
        LoaderUtilities.FormatData(download.Speed), LoaderUtilities.FormatData(download.CurrentLoadSize), LoaderUtilities.FormatData(download.FileSize));

    /// <summary>The bar shows the whole start, of which a download is only a part.</summary>
    protected override void Tell(string text, float? share = null) => _label_desc.Text = text;

    private void OnClickWhiteLoginBtn() => SignIn?.doLogin(true);

    private void OnClickGoogleLoginBtn() => SignIn?.doLogin(false);

    private void OnShinianBtnClick() => cn.Active = true;

    private void OnCloseShinianBtnClick() => cn.Active = false;

    private void OnGooglePlayLoginSuccess(JObject? data) => ShowLoading();

    /// <summary>The back end refused the player: he gets another try instead of a bar that never fills.</summary>
    private void OnLoginFailed(int code)
    {
        _label_message.Text = code == NothingStored
            ? LoadText.Instance.Label_Login_NoRoom
            : Utility.Text.Format(LoadText.Instance.Label_Login_Refused, code);
        ShowSignIn(true);
    }

    private void ShowSignIn(bool isShown)
    {
        platformLoginObj.Active = isShown;
        loadingUIRoot.Active = !isShown;
    }

    private void ShowVersion() =>
        _label_appid.Text = Utility.Text.Format(LoadText.Instance.Label_Version, GameConfig.Instance.GameBundleVersion);
}
