using Common;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vexa.Game.Online;

/// <summary>
/// Keeps the settings store at the back end: fetched once after the login, sent back when something changed, every five
/// minutes and when the game ends. Nothing is sent before a download has succeeded in this run. What has not gone up yet is
/// kept on this machine every few seconds.
/// </summary>
public sealed class ArchiveMgr : VexaSingleton<ArchiveMgr>
{
    private const float autoSaveTime = 300;

    /// <summary>Seconds between two copies on this machine.</summary>
    private const double KeepPause = 3;

    /// <summary>The back end could no longer read the archive and has set it aside.</summary>
    private const int Damaged = 4;

    /// <summary>The player has signed in anew since, at another machine.</summary>
    private const int SignedOut = 2;

    private static readonly TimeSpan UploadPause = TimeSpan.FromMinutes(1);

    private readonly AnswerWatch watch = new();
    private readonly UnsentArchive unsent = new(GameRun.Host.WritableFolder);

    /// <summary>Digest of the settings that the back end has for certain.</summary>
    private string known = "";

    /// <summary>Digests of those that were sent since. Any of them may have arrived although no answer came back.</summary>
    private readonly List<string> sent = [];
    private bool dirty;

    /// <summary>What has changed is saved at once, whether it can go up or not.</summary>
    private bool isUrgent;

    /// <summary>The copy on this machine has all changes.</summary>
    private bool isKept = true;

    /// <summary>That copy has more than was sent last.</summary>
    private bool isAhead;
    private double keptTime;

    /// <summary>The next save goes up, whenever the last one did.</summary>
    private bool forceToServer = true;
    private bool hasDownloaded;

    /// <summary>The last upload has failed.</summary>
    private bool hasFailed;
    private bool isEnding;

    /// <summary>The player leaves without a save.</summary>
    private bool isGivenUp;

    /// <summary>When he last heard that an upload had failed.</summary>
    private double toldTime;
    private DateTime archiveServerTime = DateTime.MinValue;
    private DateTime archiveAutoTime;

    /// <summary>Asks everything that keeps state of its own to write it into the settings store.</summary>
    public event Action? Collecting;

    /// <summary>All that had to be kept at once is at the back end.</summary>
    public Signal Stored { get; } = new();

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
        watch.Start();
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
        isKept = false;
        isUrgent |= force;
        forceToServer |= force;
    }

    public void SaveArchive() => Save(mayGoUp: true);

    /// <summary>Sends everything a last time; over when the back end has answered.</summary>
    public IWait SaveAtEnd()
    {
        forceToServer = isEnding = true;
        hasFailed = false;
        var wasBusy = State == ArchiveState.Save;
        SaveArchive();
        return new UploadWait(this, wasBusy);
    }

    /// <summary>The archive as it travels: every value in Base64, and the whole again. Empty for an empty store.</summary>
    public string GetDeserializeByte()
    {
        var values = ReadSettings();
        if (values.Count == 0)
            return "";
        EngineLog.Log($"当前上传存档数据长度1:{values.Properties().Sum(static setting => ((string)setting.Value!).Length) / 1000}KB");
        foreach (var setting in values.Properties())
            setting.Value = CommonFun.Base64Encode((string)setting.Value!);
        return CommonFun.Base64Encode(values.ToString(Formatting.None));
    }

    /// <summary>Puts a downloaded archive into the store; settings that it does not name keep their values.</summary>
    public void CheckDeserializeArchive(string json)
    {
        Take(Parse(json));
        ReLoadArchive();
    }

    public void ReLoadArchive() => Settings.ReLoad();

    /// <summary>For developers: forgets every setting.</summary>
    public void TestClearArchive()
    {
        Settings.RemoveAllSettings();
        Settings.Save();
        ReLoadArchive();
    }

    /// <summary>For developers: nothing is saved until the back end has answered again.</summary>
    public void TestLoadArchive() => State = ArchiveState.Test;

    /// <summary>For developers: sends the settings as they stand, whatever else is under way.</summary>
    public void TestUploadArchive() => Upload();

    protected override void Init() => GameEventMgr.Instance.AddEventListener(LoginPayDefine.OnLoginSuccess, OnLoginSuccess);

    /// <summary>Settings as they were written.</summary>
    internal static JObject Parse(string json) => json.Length == 0 ? [] : Utility.Json.ToTree(json);

    private static void Take(JObject settings)
    {
        foreach (var setting in settings.Properties().Where(static setting => setting.Value.Type == JTokenType.String))
            Settings.SetString(setting.Name, (string)setting.Value!);
    }

    private static JObject ReadSettings()
    {
        var values = new JObject();
        foreach (var name in Settings.GetAllSettingNames())
            values[name] = Settings.GetString(name) ?? "";
        return values;
    }

    private void Save(bool mayGoUp)
    {
        if (State == ArchiveState.Test)
            return;
        Collecting.Raise();
        Settings.SetString("AppVersion", GameRun.Host.Version);
        Settings.Save();
        var goesUp = mayGoUp && IsWorking() && (forceToServer || (ServerTimeMgr.Instance.GetNowTime() - archiveServerTime).Duration() >= UploadPause);
        if (goesUp)
            Upload();
        (isKept, isAhead, keptTime) = (true, !goesUp, GameRun.Scene.Clocks.Real.Now);
        // Until the back end has answered, the game may be killed.
        if (hasDownloaded)
            unsent.Keep(LoginManager.Instance.playerUid, ReadSettings(), [known, .. sent]);
    }

    private void OnLateUpdate()
    {
        var now = ServerTimeMgr.Instance.GetNowTime();
        // Much changes in each frame of a fight. The clock may have been put back.
        var isDue = isUrgent || IsWorking() && (forceToServer || (now - archiveServerTime).Duration() >= UploadPause);
        if (!(dirty && isDue) && (now - archiveAutoTime).Duration().TotalSeconds <= autoSaveTime)
        {
            if (!isKept && GameRun.Scene.Clocks.Real.Now - keptTime >= KeepPause)
                Save(mayGoUp: false);
            return;
        }
        dirty = isUrgent = false;
        archiveAutoTime = now;
        SaveArchive();
    }

    private void Upload()
    {
        var archive = GetDeserializeByte();
        if (archive.Length == 0)
            return;
        forceToServer = false;
        sent.Add(UnsentArchive.DigestOf(ReadSettings()));
        State = ArchiveState.Save;
        HttpManager.SendCommand("SaveArchive", new JObject
        {
            ["archiveMd5"] = CommonFun.StringToMD5(archive),
            ["archive"] = archive,
            ["token"] = LoginManager.Token,
        }, OnSaveArchiveResponse, () => OnUploaded(isDone: false));
    }

    private void OnSaveArchiveResponse(JObject answer)
    {
        if ((int?)answer["code"] is not SignedOut)
        {
            OnUploaded((int?)answer["code"] is 0);
            return;
        }
        (State, hasDownloaded) = (ArchiveState.Init, false);
        LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Played_Elsewhere, MessageShowType.OneButton, LoadStyle.StyleEnum.Style_QuitApp, GameRun.Host.Quit);
    }

    private void OnUploaded(bool isDone)
    {
        State = ArchiveState.Working;
        archiveServerTime = ServerTimeMgr.Instance.GetNowTime();
        TAMgr.Track(TAEventName.archive_server, (TAPropertyName.reason, isDone ? "SaveSuccess" : "SaveFailed"));
        if (isDone)
        {
            Log.Warning("数据上传成功 !!!!!!!!");
            known = sent.LastOrDefault(known);
            sent.Clear();
            if (!forceToServer)
            {
                if (!isAhead)
                    unsent.Forget();
                Stored.Raise();
            }
        }
        else
        {
            TellOfFailure();
        }
        hasFailed = !isDone;
        if (forceToServer)
            dirty = true;
    }

    /// <summary>The player hears of it once, and later only at home and not with every try. Whoever leaves may make room first.</summary>
    private void TellOfFailure()
    {
        Log.Warning("数据上传失败 !!!!!!!!");
        if (isEnding)
        {
            LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Save_Failed, MessageShowType.TwoButton, LoadStyle.StyleEnum.Style_Retry,
                OnOk: static () => { }, OnCancle: () => isGivenUp = true);
            return;
        }
        var now = GameRun.Scene.Clocks.Real.Now;
        if (hasFailed && (GameDataManager.Instance.CurrenGameState != GameEnterDefine.Lobby || now - toldTime < autoSaveTime))
            return;
        toldTime = now;
        LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Save_Failed, MessageShowType.OneButton, OnOk: static () => { });
    }

    private void OnGetArchiveResponse(JObject answer)
    {
        watch.Stop();
        switch ((int?)answer["code"])
        {
            case 0:
                break;
            case Damaged:
                State = ArchiveState.Init;
                LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Archive_Damaged, MessageShowType.OneButton, OnOk: GetArchive);
                return;
            default:
                Log.Warning("Load Archive From Server ... Failed !!!!!!!!");
                TAMgr.Track(TAEventName.archive_server, (TAPropertyName.reason, "GetFailed"));
                OnGetArchiveFailed();
                return;
        }
        Log.Warning("Load Archive From Server ... Success !!!!!!!!");
        var json = CommonFun.Base64Decode((string?)answer["Data"] ?? "");
        EngineLog.Log($"当前存档数据长度:{json.Length / 1000}KB");
        CheckDeserializeArchive(json);
        var stored = Parse(json);
        known = UnsentArchive.DigestOf(stored);
        if (unsent.Find(LoginManager.Instance.playerUid, known) is { } kept)
        {
            // What is no longer there, such as a fight that has been won since, must not come back.
            foreach (var setting in stored.Properties().Where(setting => !kept.ContainsKey(setting.Name)))
                Settings.RemoveSetting(setting.Name);
            Take(kept);
            SetDirty(true);
        }
        archiveServerTime = ServerTimeMgr.Instance.GetNowTime();
        hasDownloaded = true;
        State = ArchiveState.Working;
    }

    /// <summary>Without the stored progress the game must not go on: it would overwrite it. A new login also brings a new token.</summary>
    private void OnGetArchiveFailed()
    {
        watch.Stop();
        EngineLog.Error("注意，获取玩家数据失败！");
        State = hasDownloaded ? ArchiveState.Working : ArchiveState.Init;
        if (!hasDownloaded)
            LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Archive_Missing, MessageShowType.TwoButton, LoadStyle.StyleEnum.Style_Retry,
                LoginManager.Instance.LoginToServer, GameRun.Host.Quit);
    }

    /// <summary>
    /// Over when everything is saved or the player gives up. An upload that was under way is followed by a last one, and so is a
    /// failure once the player has read of it, since he may have made room.
    /// </summary>
    private sealed class UploadWait(ArchiveMgr archive, bool needsAnother) : IWait
    {
        private bool isMissing = needsAnother;

        public bool IsOver
        {
            get
            {
                if (archive.State == ArchiveState.Save)
                    return false;
                if (archive.hasFailed && UILoadMgr.GetActiveUI(UIDefine.UILoadTip).Exists())
                {
                    GameRun.Host.HoldLonger();
                    return false;
                }
                if (archive.isGivenUp || !isMissing && !archive.hasFailed)
                    return true;
                isMissing = archive.hasFailed = false;
                archive.forceToServer = true;
                archive.SaveArchive();
                return archive.State != ArchiveState.Save;
            }
        }
    }
}
