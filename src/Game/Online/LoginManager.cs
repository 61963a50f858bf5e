using Newtonsoft.Json.Linq;
using Vexo;

namespace Vexa.Game.Online;

/// <summary>Turns a sign-in on the loading screen into a logged-in account of the back end.</summary>
public sealed class LoginManager : VexaSingleton<LoginManager>
{
    private readonly AnswerWatch watch = new();
    private readonly string run = Guid.NewGuid().ToString("N");
    private string loginToPlatformOpenId = "";

    /// <summary>Whether the back end has let the player in.</summary>
    public bool isLoginToPlatform { get; private set; }

    /// <summary>The player's number; -1 before the login.</summary>
    public int playerUid { get; private set; } = -1;

    /// <summary>The number of the player who has logged in; 0 before the first time.</summary>
    public static int PlayerUid => GameRun.Host.Preferences.GetInt("UID");

    /// <summary>The secret that proves the login with every command; empty before it.</summary>
    public static string Token => GameRun.Host.Secrets.Get("Token");

    public void Login(string openId)
    {
        loginToPlatformOpenId = openId;
        LoginToServer();
    }

    public void LoginToServer() => Guard(() =>
    {
        HttpManager.SendCommand("Login", new JObject
        {
            ["username"] = "",
            ["password"] = "",
            ["deviceId"] = PlatformManager.GetDeviceID(),
            ["autoCreate"] = true,
            ["serverId"] = 0,
            ["openId"] = loginToPlatformOpenId,
            ["token"] = "",
            ["run"] = run,
        }, answer => Guard(() => OnAnswer(answer)), OnUnreadable);
        watch.Start();
    });

    public override void Release()
    {
        SDKManager.instance!.sdkGooglePlay.googlePlayLoginSuccessEvent -= OnGooglePlayLoginSuccess;
        base.Release();
    }

    /// <summary>A sign-in that succeeded before this manager existed has been kept and arrives now.</summary>
    protected override void Init() => SDKManager.instance!.sdkGooglePlay.googlePlayLoginSuccessEvent += OnGooglePlayLoginSuccess;

    private void OnGooglePlayLoginSuccess(JObject? data) => Login("");

    private void OnAnswer(JObject answer)
    {
        watch.Stop();
        var code = (int?)answer["code"] ?? 0;
        if (code != 0)
        {
            GameEventMgr.Instance.Send(LoginPayDefine.OnLoginFailed, code);
            return;
        }
        var token = (string?)answer["token"] ?? throw new FormatException("The answer to the login has no token.");
        playerUid = (int)answer["playerUid"]!;
        GameRun.Host.Preferences.Set("UID", playerUid);
        GameRun.Host.Secrets.Set("Token", token);
        GameEventMgr.Instance.Send(LoginPayDefine.OnLoginSuccess);
        var isNew = (bool?)answer["isCreate"] ?? false;
        Log.Warning("Create : {0}", isNew);
        TAMgr.Track(TAEventName.register, (TAPropertyName.uid_create, isNew), (TAPropertyName.uid_create_time, DateTime.Now), (TAPropertyName.player_id, playerUid));
        if (isNew)
            AdjustManager.Instance.TrackSimpleEvent("register");
        isLoginToPlatform = true;
        EngineLog.Log("服务器登录成功");
    }

    /// <summary>An answer that nobody can read counts as a refusal, so that the player can try again.</summary>
    private void OnUnreadable()
    {
        watch.Stop();
        GameEventMgr.Instance.Send(LoginPayDefine.OnLoginFailed, -1);
    }

    /// <summary>Identity and token need room on the disk; without it the player learns why he does not get in.</summary>
    private void Guard(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            watch.Stop();
            Log.Error("The login could not be kept: {0}", error.Message);
            GameEventMgr.Instance.Send(LoginPayDefine.OnLoginFailed, UILoading.NothingStored);
        }
    }
}
