using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Text;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Asks the update service for the newest version: then the game starts, fetches files first, or sends the player to its shop.</summary>
public sealed partial class ProcedureCheckVersion : ProcedureBase
{
    private const int MaxTryCount = 300;
    private const double RetrySeconds = 1;
    private const double LongestAnswer = 10;

    /// <summary>Kept on this machine: whoever has just installed the game may play before his first update.</summary>
    private const string FirstUpdate = "__FIRST_UPDATE__";

    private int _curTryCount;
    private IFsm<IProcedureManager> _procedureOwner = null!;

    private enum Way { Start, Compare, Shop }

    /// <summary>The record in a JSON file; false, with a complaint, when there is none.</summary>
    public static bool VerifyJsonObject<T>(byte[] data, [NotNullWhen(true)] out T? jsonObject)
    {
        var text = Encoding.UTF8.GetString(data);
        try
        {
            jsonObject = Utility.Json.ToObject<T>(text);
            if (jsonObject is not null)
                return true;
        }
        catch (FrameworkException)
        {
            jsonObject = default;
        }
        Log.Error("json " + text + " parse to object " + typeof(T).Name + " error !");
        return false;
    }

    protected internal override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        _procedureOwner = fsm;
        UILoadMgr.Initialize();
        LoadingProgressMgr.Initialize();
        ShowTry();
        LoadingProgressMgr.LoadTaskFinish(LoadTaskType.Lanunch);
        FrameUtility.StartCoroutine(RequestVersion());
    }

    private static void Ask(string question, MessageShowType buttons, LoadStyle.StyleEnum style, Action agree) =>
        LoaderUtilities.ShowMessageBox(question, buttons, style, agree, GameRun.Host.Quit);

    private static Way Choose(OnlineVersionInfo online)
    {
        var config = GameConfig.Instance;
        var preferences = GameRun.Host.Preferences;
        if (config.ResId >= online.ResourceVersion)
            return Way.Start;
        if (online.UpdateStyle == UpdateStyle.Optional && config.ResId == 1 && preferences.GetInt(FirstUpdate, 1) == 1)
        {
            preferences.Set(FirstUpdate, 0);
            return Way.Start;
        }
        var fits = config.EqualVersion(online.GameVersion) || online.UpdateStyle != UpdateStyle.Froce || online.IsReview;
        return fits ? Way.Compare : Way.Shop;
    }

    private void ShowTry() =>
        UILoadMgr.Show(UIDefine.UILoading, Utility.Text.Format(LoadText.Instance.Label_Load_Checking, _curTryCount));

    /// <summary>Asks until there is an answer that can be used.</summary>
    private IEnumerator RequestVersion()
    {
        while (true)
        {
            if (_curTryCount > 0)
                yield return Wait.Seconds(RetrySeconds);
            if (++_curTryCount > MaxTryCount)
            {
                Ask(LoadText.Instance.Label_Net_Error, MessageShowType.TwoButton, LoadStyle.StyleEnum.Style_Retry, () =>
                {
                    _curTryCount = 0;
                    FrameUtility.StartCoroutine(RequestVersion());
                });
                yield break;
            }
            ShowTry();
            var host = GameRun.Host;
            var address = Utility.Text.Format(HotUpdateMgr.Instance.CheckVersionUrl, host.Platform, host.ApplicationId, host.Version);
            if (address.Length == 0)
            {
                Log.Error("LoadMgr.RequestVersion, remote url is empty or null");
                Ask(LoadText.Instance.Label_RemoteUrlisNull, MessageShowType.OneButton, LoadStyle.StyleEnum.Style_QuitApp, host.Quit);
                yield break;
            }
            Log.Info("Check Version Url=>" + address);
            using var request = WebQuery.Get(address, LongestAnswer);
            yield return request;
            if (!Read<OnlineVersionInfo>(request, out var online))
                continue;
            Log.Info("Latest game version is '{0} ({1})', local game version is '{2} ({3})'.",
                online.GameVersion, online.InternalResourceVersion, Version.GameVersion, Version.InternalGameVersion);
            HotUpdateMgr.Instance.Review = online.IsReview;
            switch (Choose(online))
            {
                case Way.Start:
                    StartGame();
                    yield break;
                case Way.Shop:
                    Ask(LoadText.Instance.Label_Load_Package, MessageShowType.TwoButton, LoadStyle.StyleEnum.Style_QuitApp,
                        () => host.OpenAddress(online.AndroidAppUrl));
                    yield break;
            }
            yield return CalculateMd5(online);
            if (!ReferenceEquals(_procedureOwner.CurrentState, this))
                yield break;
        }
    }

    private static bool Read<T>(WebQuery request, [NotNullWhen(true)] out T? answer)
    {
        answer = default;
        if (request.Error is null)
            return VerifyJsonObject(request.Data, out answer);
        Log.Warning("{0}: {1}", request.Address, request.Error);
        return false;
    }

    private void StartGame()
    {
        LoadingProgressMgr.LoadTaskFinish(LoadTaskType.CheckVersion);
        LoadingProgressMgr.LoadTaskFinish(LoadTaskType.Download);
        LoadingProgressMgr.LoadTaskFinish(LoadTaskType.UnPack);
        ChangeState<ProcedureStartGame>(_procedureOwner);
    }
}
