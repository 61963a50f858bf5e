namespace Vexa.Framework;

/// <summary>Why files are being prepared.</summary>
public enum GameStatus { First = 0, AssetLoad = 1 }

/// <summary>Tells the bar and the windows of the start-up how a download goes.</summary>
public sealed class LoadUpdateLogic : VexaSingleton<LoadUpdateLogic>
{
    /// <summary>All files are here and have been checked; so many.</summary>
    public Action<int>? DownloadCompleteAction { get; set; }

    /// <summary>So many bytes of the present file have come.</summary>
    public Action<long>? DownProgressAction { get; set; }

    /// <summary>The files are ready for use.</summary>
    public Action<bool, GameStatus>? UnpackedCompleteAction { get; set; }

    /// <summary>A share from 0 to 1 of the files has been prepared.</summary>
    public Action<float, GameStatus>? UnpackedProgressAction { get; set; }
}
