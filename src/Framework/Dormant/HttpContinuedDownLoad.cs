using System.Collections;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Fetches one file and goes on where an earlier try has ended.</summary>
public sealed class HttpContinuedDownLoad
{
    private const double LongestSilence = 30;
    private const double RetrySeconds = 1;

    private static readonly Action Forget = static () => canDownLoad = false;
    private static bool mayDownLoad;

    private WebQuery? request;

    /// <summary>All downloads wait until somebody sets this.</summary>
    public static bool canDownLoad
    {
        get => mayDownLoad;
        set
        {
            mayDownLoad = value;
            if (value)
                AutoResetHandler.AddAction(Forget);
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float progress => totalLength > 0 ? (float)fileLength / totalLength : 0;

    public bool isDone { get; private set; }
    public bool isStop { get; private set; }

    /// <summary>How much of the file is here.</summary>
    public long fileLength { get; private set; }

    public long totalLength { get; private set; }

    /// <summary>A routine that ends with the download; only a whole file is reported.</summary>
    public IEnumerator Start(string url, string filePath, Action<string>? callBack = null)
    {
        (isDone, isStop, fileLength, totalLength) = (false, false, 0, 0);
        while (!isStop && !isDone)
        {
            request = WebQuery.Head(url);
            yield return request;
            totalLength = request.Length;
            if (totalLength > 0)
            {
                yield return Wait.Until(() => canDownLoad || isStop);
                yield return Fetch(url, filePath, request.Modified);
            }
            if (!isDone && !isStop)
                yield return Wait.Seconds(RetrySeconds);
        }
        if (isDone)
            callBack?.Invoke(filePath);
    }

    /// <summary>What has come stays, for the next try.</summary>
    public void Stop()
    {
        isStop = true;
        request?.Dispose();
    }

    private IEnumerator Fetch(string url, string filePath, DateTime? modified)
    {
        if (isStop)
            yield break;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(filePath))!);
        using var fs = new FileStream(filePath, FileMode.OpenOrCreate, FileAccess.Write, FileShare.Read);
        // A longer one is another file, and so is one from before the server's last change.
        if (fs.Length > totalLength || File.GetLastWriteTimeUtc(fs.SafeFileHandle) < modified)
            fs.SetLength(0);
        fileLength = fs.Length;
        if (fileLength < totalLength)
        {
            var clock = GameRun.Scene.Clocks.Engine;
            var lastNews = clock.Now;
            using var download = request = WebQuery.Download(url, fs, totalLength);
            while (!download.IsOver && clock.Now - lastNews <= LongestSilence)
            {
                if (download.FileLength != fileLength)
                    (fileLength, lastNews) = (download.FileLength, clock.Now);
                yield return null;
            }
            download.Dispose();
            fileLength = fs.Length;
            if (modified is { } time)
                File.SetLastWriteTimeUtc(fs.SafeFileHandle, time);
        }
        isDone = !isStop && fileLength == totalLength;
    }
}
