/*
 * Drives a DownloadImpl and reacts to what it reports. StartUpdate makes one for a list, and
 * StartDownLoad runs two routines side by side: the download and a watch for stalls. A broken
 * connection leads to delayed retries and then to a question, a stall leads straight to the
 * question, and other failures leave the player only a button to quit. A restart uses the same
 * DownloadImpl, which passes over the files that are already right.
 */
using System.Collections;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Sees a download through: tries again when the connection breaks, and asks the player when that does not help.</summary>
public sealed class LoadMgr : VexaSingleton<LoadMgr>
{
    /// <summary>Sent with true once every file is here.</summary>
    public const string AllDownLoadedEvent = "DownLoadResult.AllDownLoaded";

    private const int MostTries = 3;
    private const double RetrySeconds = 3;
    private const double LongestStall = 20;
    private const int LeastBytes = 1024;

    private Routine? download;
    private Routine? _load_data_check;
    /// <summary>
    /// Retries since a file was last finished or the player last agreed to go on.
    /// </summary>
    private int _currentTryCount;

    public DownloadImpl? Downloader { get; private set; }

    private static string Root => FileSystem.ResourceRoot + "/";

    /// <summary>Whether a file was downloaded, and whether it is the right one. Any thread may ask.</summary>
    public static bool CheckLocalResouceMd5(string filePath, string md5, out bool resExists)
    {
        // Tells a missing file from an outdated one: the latter gives false with resExists true.
        resExists = File.Exists(Root + filePath);
        return resExists && LoaderUtilities.GetMd5Hash(Root + filePath) == md5;
    }

    /// <summary>Those files of a list that have to be fetched, when it is known what the installed ones are. A download that only repeats one is deleted.</summary>
    public static List<LoadResource> CheckLocalExitResource(IEnumerable<LoadResource> res, IReadOnlyDictionary<string, string> md5FileDic)
    {
        var changed = new List<LoadResource>();
        foreach (var file in res.Where(static file => !CheckLocalResouceMd5(file.Url, file.Md5, out _)))
        {
            // A url that md5FileDic lacks gives null, which does not match the checksum, so the
            // file is fetched.
            if (md5FileDic.GetValueOrDefault(file.Url) == file.Md5)
                LoaderUtilities.DeleteFile(Root + file.Url);
            else
                changed.Add(file);
        }
        return changed;
    }

    public void StartUpdate(List<LoadResource>? files)
    {
        if (files is not { Count: > 0 })
        {
            Log.Error("LoadMgr.StartUpdate， resource list is empty");
            return;
        }
        _currentTryCount = 0;
        Downloader = new DownloadImpl(files, Root, DownLoadCallBack);
        StartDownLoad();
    }

    /// <summary>Begins with the first file that is missing.</summary>
    public void StartDownLoad()
    {
        // Leaves when there is no Downloader or when one is in the middle of a file. While a local
        // copy is still being checked IsLoading is false, so a second call gets past this, and the
        // old routines are ended before new ones start.
        if (Downloader is not { IsLoading: false } downloader)
            return;
        StopDownLoad();
        download = FrameUtility.StartCoroutine(downloader.DownLoad());
        _load_data_check = FrameUtility.StartCoroutine(WatchForStalls(downloader));
    }

    public void StopDownLoad()
    {
        FrameUtility.StopCoroutine(_load_data_check);
        // The routine ends before the transfer is disposed. Disposing sets Failed, which a routine
        // still running would report as ReceiveError, and the player would see the message that
        // quits.
        FrameUtility.StopCoroutine(download);
        Downloader?.StopDownLoad();
    }

    public override void Release()
    {
        StopDownLoad();
        base.Release();
    }

    private static void Ask(string question, Action agree) =>
        LoaderUtilities.ShowMessageBox(question, MessageShowType.TwoButton, LoadStyle.StyleEnum.Style_DownZip, agree, GameRun.Host.Quit);

    private void DownLoadCallBack(DownLoadResult result)
    {
        switch (result)
        {
            case DownLoadResult.StartDownLoad:
                break;
            case DownLoadResult.DownLoaded:
                _currentTryCount = 0;
                break;
            case DownLoadResult.AllDownLoaded:
                FrameUtility.StopCoroutine(_load_data_check);
                LoadUpdateLogic.Instance.UnpackedProgressAction?.Invoke(1, GameStatus.AssetLoad);
                GameEventMgr.Instance.Send(AllDownLoadedEvent, true);
                break;
            case DownLoadResult.NetChanged:
                // Left running, the watch could take the wait for a retry or for the player's
                // answer for a stall.
                FrameUtility.StopCoroutine(_load_data_check);
                RetryConnect();
                break;
            default:
                FrameUtility.StopCoroutine(_load_data_check);
                // The player sees the number of the result, such as 12 for Md5Wrong.
                LoaderUtilities.ShowMessageBox(Utility.Text.Format(LoadText.Instance.Label_Load_Error, (int)result),
                    MessageShowType.OneButton, LoadStyle.StyleEnum.Style_QuitApp, GameRun.Host.Quit);
                break;
        }
    }

    private void RetryConnect()
    {
        // Counts of 0, 1 and 2 each schedule a retry; the fourth break without a finished file in
        // between finds 3 and asks the player.
        if (_currentTryCount < MostTries)
        {
            LoaderUtilities.DelayFun(TryAgain, RetrySeconds);
            return;
        }
        Ask(LoadText.Instance.Label_Net_Error, () =>
        {
            _currentTryCount = 0;
            TryAgain();
        });
    }

    private void TryAgain()
    {
        UILoadMgr.Show(UIDefine.UILoading, Utility.Text.Format(LoadText.Instance.Label_Net_Changed, ++_currentTryCount));
        StartDownLoad();
    }

    private IEnumerator WatchForStalls(DownloadImpl downloader)
    {
        long size;
        do
        {
            // Growth is measured over each wait: going from 5,000 to 5,800 bytes in 20 seconds is
            // 800, less than 1024, and counts as a stall.
            size = downloader.CurrentLoadSize;
            yield return Wait.Seconds(LongestStall);
        }
        while (downloader.CurrentLoadSize - size >= LeastBytes);
        // Cleared first, so that StopDownLoad does not stop this very routine before it has asked
        // its question.
        _load_data_check = null;
        StopDownLoad();
        Ask(LoadText.Instance.Label_DownLoadFailed, StartDownLoad);
    }
}
