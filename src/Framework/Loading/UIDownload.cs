using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>A window of the start-up that tells of a download while it is shown. From it the player can stop one, or have all that was downloaded deleted.</summary>
public abstract class UIDownload : UIBase
{
    public void OnContinue() => LoadMgr.Instance.StartDownLoad();

    public void OnStop() => LoadMgr.Instance.StopDownLoad();

    /// <summary>Without what was downloaded the game starts from its installed files, and fetches the newest ones again.</summary>
    public void OnClear()
    {
        OnStop();
        LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Clear_Comfirm, MessageShowType.TwoButton, LoadStyle.StyleEnum.Style_Clear, Clear, OnContinue);
    }

    protected override void OnShown()
    {
        var news = LoadUpdateLogic.Instance;
        news.DownProgressAction += DownLoad_Progress_Action;
        news.UnpackedProgressAction += Unpacked_Progress_Action;
        news.UnpackedCompleteAction += Unpacked_Complete_Action;
    }

    protected override void OnHidden()
    {
        var news = LoadUpdateLogic.Instance;
        news.DownProgressAction -= DownLoad_Progress_Action;
        news.UnpackedProgressAction -= Unpacked_Progress_Action;
        news.UnpackedCompleteAction -= Unpacked_Complete_Action;
    }

    /// <summary>Shows a line of text and, where the window has a bar of its own, how full it is.</summary>
    protected abstract void Tell(string text, float? share = null);

    /// <summary>What the window says while files come.</summary>
    protected abstract string Describe(DownloadImpl download);

    private static void Clear()
    {
        try
        {
            LoaderUtilities.DeleteFolder(FileSystem.ResourceRoot);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("What was downloaded cannot be deleted: {0}", error.Message);
        }
        GameRun.Host.Quit();
    }

    private void DownLoad_Progress_Action(long received)
    {
        if (LoadMgr.Instance.Downloader is { } download)
            Tell(Describe(download), download.Progress);
    }

    private void Unpacked_Progress_Action(float share, GameStatus status) =>
        Tell(status == GameStatus.First ? LoadText.Instance.Label_Load_FirstUnpack : LoadText.Instance.Label_Load_Unpacking, share);

    private void Unpacked_Complete_Action(bool isWhole, GameStatus status) => Tell(LoadText.Instance.Label_Load_UnpackComplete, 1);
}
