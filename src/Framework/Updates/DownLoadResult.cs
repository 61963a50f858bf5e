namespace Vexa.Framework;

/// <summary>How far one file is.</summary>
public enum BackgroundDownloadStatus { NotBegin = 0, Downloading = 1, NetworkError = 2, Done = 3, Failed = 4 }

/// <summary>What a download tells. Players see the numbers of what stops it.</summary>
public enum DownLoadResult
{
    StartDownLoad = 0, HeadRequestFail = 1, DownLoadRequestFail = 2, AreadyDownLoaded = 3, DownLoading = 4, NetChanged = 5,
    DownLoaded = 6, DownLoadingError = 7, HeadRequestError = 8, ReceiveNullData = 9, DownError = 10, ReceiveError = 11,
    Md5Wrong = 12, AllDownLoaded = 13,
}
