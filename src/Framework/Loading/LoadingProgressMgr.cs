/*
 * Sums what the five start-up tasks report and lets the bar follow that sum in small steps.
 * Initialize hooks OnUpdate and the download and unpacking events of LoadUpdateLogic; other tasks
 * report through SetTaskValue and LoadTaskFinish. Reports change curValueArr, from which OnUpdate
 * then moves showValue and passes it to UILoadMgr. Release unhooks but keeps the values, so
 * isComplete can still be read.
 */
namespace Vexa.Framework;

/// <summary>Moves the bar of the loading screen towards what the five tasks of the start report, never backwards and never beyond.</summary>
public static class LoadingProgressMgr
{
    /// <summary>
    /// Points per update: the full 1400 take at least 156 updates, however fast the tasks end.
    /// </summary>
    private const int setp = 9;

    private static readonly Action Listener = OnUpdate;
    /// <summary>
    /// Indexed by LoadTaskType, so the order must follow the enum. It stands above curValueArr and
    /// Total because static fields are initialised from top to bottom.
    /// </summary>
    private static readonly int[] taskValueArr = [200, 200, 500, 200, 300];
    private static readonly int[] curValueArr = new int[taskValueArr.Length];
    private static readonly int Total = taskValueArr.Sum();
    private static readonly Action Forget = static () =>
    {
        Array.Clear(curValueArr);
        (showValue, isComplete) = (0, false);
    };

    private static float showValue;

    /// <summary>The bar has been shown full.</summary>
    public static bool isComplete { get; private set; }

    /// <summary>Starts the bar afresh; starting it again replaces the first start.</summary>
    public static void Initialize()
    {
        // Unhooking first keeps a second start from adding the same handlers twice.
        Release();
        Forget();
        AutoResetHandler.AddAction(Forget);
        FrameUtility.AddUpdateListener(Listener);
        var news = LoadUpdateLogic.Instance;
        news.DownProgressAction += DownLoad_Progress_Action;
        news.DownloadCompleteAction += DownLoad_Complete_Action;
        news.UnpackedProgressAction += Unpacked_Progress_Action;
        news.UnpackedCompleteAction += Unpacked_Complete_Action;
    }

    public static void Release()
    {
        FrameUtility.RemoveUpdateListener(Listener);
        var news = LoadUpdateLogic.Instance;
        news.DownProgressAction -= DownLoad_Progress_Action;
        news.DownloadCompleteAction -= DownLoad_Complete_Action;
        news.UnpackedProgressAction -= Unpacked_Progress_Action;
        news.UnpackedCompleteAction -= Unpacked_Complete_Action;
    }

    public static void LoadTaskFinish(LoadTaskType type) => curValueArr[(int)type] = taskValueArr[(int)type];

    /// <summary>Reports a share from 0 to 1; only <see cref="LoadTaskFinish"/> ends a task.</summary>
    public static void SetTaskValue(LoadTaskType type, float value)
    {
        var weight = taskValueArr[(int)type];
        // Stops one point short: a Download share of 1 gives 499 of 500, so the bar cannot fill
        // before LoadTaskFinish.
        curValueArr[(int)type] = Math.Min((int)(weight * value), weight - 1);
    }

    private static void DownLoad_Progress_Action(long received)
    {
        if (LoadMgr.Instance.Downloader is { } download)
            SetTaskValue(LoadTaskType.Download, download.Progress);
    }

    private static void DownLoad_Complete_Action(int count) => LoadTaskFinish(LoadTaskType.Download);

    private static void Unpacked_Progress_Action(float share, GameStatus status) => SetTaskValue(LoadTaskType.UnPack, share);

    private static void Unpacked_Complete_Action(bool isWhole, GameStatus status) => LoadTaskFinish(LoadTaskType.UnPack);

    private static void OnUpdate()
    {
        // Tested before the step, so isComplete turns true one update after the full bar was sent.
        if (showValue >= Total)
            isComplete = true;
        var reported = curValueArr.Sum();
        if (isComplete || showValue >= reported)
            return;
        showValue = Math.Min(showValue + setp, reported);
        UILoadMgr.ShowProgress(showValue / Total);
    }
}
