/*
 * Fetches one file into a temporary neighbour of its target, so that the target stays as it was
 * until the new bytes have passed their checksum. StartDownload opens the temporary file and the
 * request, the caller polls IsOver until it is true, and Accept then closes both, compares the
 * hash and swaps the file in. Status carries the outcome from one step to the next.
 */
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Something that is being fetched.</summary>
public interface IDownload : IDisposable
{
    /// <summary>From 0 to 1.</summary>
    float Progress { get; }

    long TotalSize { get; }

    long CurrentSize { get; }

    BackgroundDownloadStatus Status { get; }

    void StartDownload();
}

/// <summary>Fetches one file beside the one it will replace.</summary>
public sealed class DownloadHandlerFileRange(string url, string path, long totalLength) : IDownload, IWait
{
    private readonly string unfinished = path + SafeFile.Unfinished;
    private FileStream? _fileStream;
    private WebQuery? request;

    public float Progress => totalLength > 0 ? (float)CurrentSize / totalLength : 0;

    public long TotalSize => totalLength;
    public long CurrentSize => request?.FileLength ?? 0;
    public BackgroundDownloadStatus Status { get; private set; }

    /// <summary>
    /// Reading this is what moves Status on once the request has ended, so a caller has to keep
    /// polling. It is also true before the start and after a start that failed.
    /// </summary>
    public bool IsOver
    {
        get
        {
            if (Status == BackgroundDownloadStatus.Downloading && request is { IsOver: true })
                Status = Outcome(request);
            return Status != BackgroundDownloadStatus.Downloading;
        }
    }

    public void StartDownload()
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            // Create empties whatever an earlier attempt left here, so each attempt begins at byte
            // zero.
            _fileStream = new FileStream(unfinished, FileMode.Create, FileAccess.Write);
            request = WebQuery.Download(url, _fileStream, totalLength);
            Status = BackgroundDownloadStatus.Downloading;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("DownloadHandlerFileRange.StartDownload,Exception," + failure.Message);
            Status = BackgroundDownloadStatus.Failed;
        }
    }

    /// <summary>Puts a file with the right checksum in its place; removes any other.</summary>
    public bool Accept(string md5)
    {
        // The stream has to be closed before the file is hashed and moved. A Status of Done
        // survives this, since Dispose changes only Downloading.
        Dispose();
        var actual = LoaderUtilities.GetMd5Hash(unfinished);
        try
        {
            if (actual == md5)
            {
                Replace();
                return true;
            }
            Log.Error($"DownloaderImpl._DownLoaded, Current md5：{actual},Target md5：{md5} not match,path:{path}");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("{0} cannot be replaced: {1}", path, failure.Message);
        }
        LoaderUtilities.DeleteFile(unfinished);
        return false;
    }

    /// <summary>Breaks it off if need be.</summary>
    public void Dispose()
    {
        // A transfer cut short counts as Failed, which also ends a loop that waits on IsOver.
        if (Status == BackgroundDownloadStatus.Downloading)
            Status = BackgroundDownloadStatus.Failed;
        request?.Dispose();
        _fileStream?.Dispose();
    }

    private void Replace()
    {
        try
        {
            File.Move(unfinished, path, overwrite: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Windows replaces no pack that is open, but lets it be renamed.
            var former = path + ".old";
            // An IOException from these moves reaches Accept, which logs it and answers false.
            File.Move(path, former, overwrite: true);
            File.Move(unfinished, path);
            LoaderUtilities.DeleteFile(former);
        }
    }

    /// <summary>
    /// A local write error is kept apart from a network error because LoadMgr tries again only
    /// after the latter.
    /// </summary>
    private static BackgroundDownloadStatus Outcome(WebQuery request) =>
        request.Error is null ? BackgroundDownloadStatus.Done
        : request.CannotWrite ? BackgroundDownloadStatus.Failed
        : BackgroundDownloadStatus.NetworkError;
}
