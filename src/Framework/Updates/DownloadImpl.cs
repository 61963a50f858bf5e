/*
 * Works through the list as a routine: each file is first checked on disk, and one that is missing
 * or has the wrong checksum is fetched by a DownloadHandlerFileRange while the routine waits frame
 * by frame. Results go to the callback, and the first failure ends the run. DownLoad may then be
 * started again from the top, where finished files pass the check and only add their size.
 */
using System.Collections;

namespace Vexa.Framework;

/// <summary>Fetches a list of files one after the other. Those that are here already are passed over.</summary>
public sealed class DownloadImpl(List<LoadResource> files, string path, Action<DownLoadResult> callback)
{
    private const double MeasureSeconds = 0.5;

    private DownloadHandlerFileRange? _downloader;
    private double _last_record_time;
    private long _last_record_process;

    /// <summary>Bytes of all files together.</summary>
    public long FileSize { get; } = files.Sum(static file => file.Size);

    /// <summary>Bytes of the files that are done.</summary>
    public long DownLoadSize { get; private set; }

    public long CurrentLoadSize => DownLoadSize + (_downloader?.CurrentSize ?? 0);

    /// <summary>From 0 to 1.</summary>
    public float Progress => (float)CurrentLoadSize / Math.Max(FileSize, 1);

    /// <summary>Bytes a second.</summary>
    public long Speed { get; private set; }

    public bool IsLoading => Statue == BackgroundDownloadStatus.Downloading;
    public BackgroundDownloadStatus Statue => _downloader?.Status ?? BackgroundDownloadStatus.NotBegin;

    /// <summary>A routine that ends with the last file, or with the first that fails.</summary>
    public IEnumerator DownLoad()
    {
        (DownLoadSize, _downloader) = (0, null);
        (_last_record_time, _last_record_process) = (GameRun.Scene.Clocks.Real.Now, 0);
        foreach (var file in files)
        {
            // The answer is the url when the local copy is right, and null when the file has to be
            // fetched.
            var known = GameRun.Scene.Answers.Ask(() => LoadMgr.CheckLocalResouceMd5(file.Url, file.Md5, out _) ? file.Url : null);
            yield return known;
            if (known.Value is null)
            {
                callback(DownLoadResult.StartDownLoad);
                // The using closes request and stream on the way out of this block, also when a
                // failure ends the routine.
                using var downloader = _downloader = new DownloadHandlerFileRange($"{file.RemoteUrl}?{GameRun.Host.Version}", path + file.Url, file.Size);
                downloader.StartDownload();
                while (!downloader.IsOver)
                {
                    ShowProgress();
                    yield return null;
                }
                var result = Check(downloader, file);
                // Cleared before the full size is added below, or CurrentLoadSize would count this
                // file twice.
                _downloader = null;
                callback(result);
                if (result != DownLoadResult.DownLoaded)
                    yield break;
            }
            DownLoadSize += file.Size;
        }
        callback(DownLoadResult.AllDownLoaded);
    }

    /// <summary>Breaks off the file that is being fetched.</summary>
    public void StopDownLoad() => _downloader?.Dispose();

    private void ShowProgress()
    {
        // The listener gets the bytes of the current file alone, not those of the whole list.
        LoadUpdateLogic.Instance.DownProgressAction?.Invoke(_downloader?.CurrentSize ?? 0);
        var now = GameRun.Scene.Clocks.Real.Now;
        var seconds = now - _last_record_time;
        if (seconds < MeasureSeconds)
            return;
        // 300,000 more bytes after 0.5 seconds give 600,000 a second. The Max keeps a count that
        // has dropped from giving a negative speed.
        Speed = (long)(Math.Max(CurrentLoadSize - _last_record_process, 0) / seconds);
        (_last_record_time, _last_record_process) = (now, CurrentLoadSize);
    }

    /// <summary>
    /// To be called once IsOver is true. Done falls to the last arm, where Accept also moves the
    /// file into place.
    /// </summary>
    private static DownLoadResult Check(DownloadHandlerFileRange downloader, LoadResource file) => downloader.Status switch
    {
        BackgroundDownloadStatus.NetworkError => DownLoadResult.NetChanged,
        BackgroundDownloadStatus.Failed => DownLoadResult.ReceiveError,
        _ => downloader.Accept(file.Md5) ? DownLoadResult.DownLoaded : DownLoadResult.Md5Wrong,
    };
}
