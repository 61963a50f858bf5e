namespace Vexa.Framework;

/// <summary>Fetches the files that have changed, checks them all once more and notes the new version.</summary>
public sealed class ProcedureResourcesUpdate : ProcedureBase
{
    internal const string Md5Hash = "Md5Hash";
    internal const string LoadDataList = "LoadDataList";
    internal const string OnlineVersion = "OnlineVersionInfo";

    private IFsm<IProcedureManager> _procedureOwner = null!;

    protected internal override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        _procedureOwner = fsm;
        GameEventMgr.Instance.AddEventListener<bool>(LoadMgr.AllDownLoadedEvent, AllDownLoaded);
        LoadMgr.Instance.StartUpdate(fsm.GetData<List<LoadResource>>(LoadDataList));
    }

    protected internal override void OnLeave(IFsm<IProcedureManager> fsm, bool isShutdown) =>
        GameEventMgr.Instance.RemoveEventListener<bool>(LoadMgr.AllDownLoadedEvent, AllDownLoaded);

    private void AllDownLoaded(bool result)
    {
        var files = _procedureOwner.GetData<List<LoadResource>>(LoadDataList)!;
        GameRun.Scene.Answers.Ask(
            () => result && files.TrueForAll(static file => LoadMgr.CheckLocalResouceMd5(file.Url, file.Md5, out _)) ? files : null,
            whole => Finish(whole is not null));
    }

    private void Finish(bool isWhole)
    {
        if (!isWhole)
        {
            ChangeState<ProcedureCheckVersion>(_procedureOwner);
            return;
        }
        var online = _procedureOwner.GetData<OnlineVersionInfo>(OnlineVersion)!;
        GameConfig.Instance.WriteResVersion(online.ResourceVersion, _procedureOwner.GetData<string>(Md5Hash)!);
        // Whoever clicked meanwhile has heard a sound from the old ones.
        ResMgr.Instance.TryReload();
        LoadUpdateLogic.Instance.DownloadCompleteAction?.Invoke(_procedureOwner.GetData<List<LoadResource>>(LoadDataList)!.Count);
        LoadUpdateLogic.Instance.UnpackedCompleteAction?.Invoke(true, GameStatus.AssetLoad);
        UILoadMgr.Show(UIDefine.UILoading, LoadText.Instance.Label_Downloaded);
        ChangeState<ProcedureStartGame>(_procedureOwner);
    }
}
