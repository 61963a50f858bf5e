using Common;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Vexa.Engine;
using Vexa.Framework;

namespace Vexa.Game.Online;

/// <summary>
/// Keeps the settings store at the back end: fetched once after the login, sent back when something changed, every five
/// minutes and when the game ends. Nothing is sent before a download has succeeded in this run.
/// </summary>
public sealed class ArchiveMgr : VexaSingleton<ArchiveMgr>
{
    private const float autoSaveTime = 300;
    private static readonly TimeSpan UploadPause = TimeSpan.FromMinutes(1);

    private bool dirty;
    private bool forceToServer = true;
    private bool hasDownloaded;
    private bool hasFailed;
    private DateTime archiveServerTime = DateTime.MinValue;
    private DateTime archiveAutoTime;

    /// <summary>Asks everything that keeps state of its own to write it into the settings store.</summary>
    public event Action? Collecting;

    public ArchiveState State { get; private set; }

    private static SettingComponent Settings => SettingComponent.Instance;

    /// <summary>The player's archive is here and nothing is under way.</summary>
    public bool IsWorking() => State == ArchiveState.Working && hasDownloaded;

    public override void Release()
    {
        GameEventMgr.Instance.RemoveEventListener(LoginPayDefine.OnLoginSuccess, OnLoginSuccess);
        base.Release();
    }

    public void OnLoginSuccess() => GetArchive();

    public void GetArchive()
    {
        if (State == ArchiveState.Get)
            return;
        State = ArchiveState.Get;
        HttpManager.SendCommand("GetArchive", new JObject { ["token"] = LoginManager.Token }, OnGetArchiveResponse, OnGetArchiveFailed);
    }

    /// <summary>Looks after changes from now on.</summary>
    public void StartAutoSave()
    {
        FrameUtility.AddLateUpdateListener(OnLateUpdate);
        archiveAutoTime = ServerTimeMgr.Instance.GetNowTime();
    }

    /// <summary>Something worth keeping has changed; forced, it goes up whenever the last upload was.</summary>
    public void SetDirty(bool force)
    {
        dirty = true;
        forceToServer |= force;
    }

    public void SaveArchive()
    {
        if (State == ArchiveState.Test)
            return;
        Collecting?.Invoke();
        Settings.SetString("AppVersion", GameRun.Host.Version);
        Settings.Save();
        if (!IsWorking())
            return;
        if (!forceToServer && ServerTimeMgr.Instance.GetNowTime() - archiveServerTime < UploadPause)
            return;
        Upload();
    }

    /// <summary>Sends everything a last time; over when the back end has answered.</summary>
    public IWait SaveAtEnd()
    {
        forceToServer = true;
        var wasBusy = State == ArchiveState.Save;
        SaveArchive();
        return new UploadWait(this, wasBusy);
    }

    /// <summary>The archive as it travels: every value in Base64, and the whole again. Empty for an empty store.</summary>
    public string GetDeserializeByte()
    {
        var names = Settings.GetAllSettingNames();
        if (names.Length == 0)
            return "";
        var values = new JObject();
        foreach (var name in names)
            values[name] = CommonFun.Base64Encode(Settings.GetString(name) ?? "");
        return CommonFun.Base64Encode(values.ToString(Formatting.None));
    }

    /// <summary>Puts a downloaded archive into the store; settings that it does not name keep their values.</summary>
    public void CheckDeserializeArchive(string json)
    {
        if (json.Length > 0)
        {
            using var reader = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None };
            foreach (var setting in JObject.Load(reader).Properties().Where(static setting => setting.Value.Type == JTokenType.String))
                Settings.SetString(setting.Name, (string)setting.Value!);
        }
        ReLoadArchive();
    }

    public void ReLoadArchive() => Settings.ReLoad();

    protected override void Init() => GameEventMgr.Instance.AddEventListener(LoginPayDefine.OnLoginSuccess, OnLoginSuccess);

    private void OnLateUpdate()
    {
        var now = ServerTimeMgr.Instance.GetNowTime();
        if (!dirty && (now - archiveAutoTime).TotalSeconds <= autoSaveTime)
            return;
        dirty = false;
        archiveAutoTime = now;
        SaveArchive();
    }

    private void Upload()
    {
        var archive = GetDeserializeByte();
        if (archive.Length == 0)
            return;
        forceToServer = false;
        State = ArchiveState.Save;
        HttpManager.SendCommand("SaveArchive", new JObject
        {
            ["archiveMd5"] = CommonFun.StringToMD5(archive),
            ["archive"] = archive,
            ["token"] = LoginManager.Token,
        }, OnSaveArchiveResponse, () => OnUploaded(isDone: false));
    }

    private void OnSaveArchiveResponse(JObject answer) => OnUploaded((int?)answer["code"] is 0);

    private void OnUploaded(bool isDone)
    {
        State = ArchiveState.Working;
        if (isDone)
            archiveServerTime = ServerTimeMgr.Instance.GetNowTime();
        else
            TellOfFailure();
        hasFailed = !isDone;
        if (forceToServer)
            dirty = true;
    }

    /// <summary>The player hears of it once, not with every try that follows.</summary>
    private void TellOfFailure()
    {
        Log.Warning("数据上传失败 !!!!!!!!");
        if (!hasFailed)
            LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Save_Failed, MessageShowType.OneButton, OnOk: static () => { });
    }

    private void OnGetArchiveResponse(JObject answer)
    {
        if ((int?)answer["code"] is not 0)
        {
            OnGetArchiveFailed();
            return;
        }
        CheckDeserializeArchive(CommonFun.DecodeBase64(System.Text.Encoding.UTF8, (string?)answer["Data"] ?? ""));
        archiveServerTime = ServerTimeMgr.Instance.GetNowTime();
        hasDownloaded = true;
        State = ArchiveState.Working;
    }

    /// <summary>Without the stored progress the game must not go on: it would overwrite it.</summary>
    private void OnGetArchiveFailed()
    {
        EngineLog.Error("注意，获取玩家数据失败！");
        State = hasDownloaded ? ArchiveState.Working : ArchiveState.Init;
        if (!hasDownloaded)
            LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Net_Error, MessageShowType.TwoButton, LoadStyle.StyleEnum.Style_Retry, GetArchive, GameRun.Host.Quit);
    }

    /// <summary>Over when nothing is on its way up any more; an upload that was under way is followed by a last one.</summary>
    private sealed class UploadWait(ArchiveMgr archive, bool needsAnother) : IWait
    {
        private bool isMissing = needsAnother;

        public bool IsOver
        {
            get
            {
                if (archive.State == ArchiveState.Save)
                    return false;
                if (!isMissing)
                    return true;
                isMissing = false;
                archive.forceToServer = true;
                archive.SaveArchive();
                return archive.State != ArchiveState.Save;
            }
        }
    }
}
