/*
 * Starts an asynchronous load for each path in the list and counts the callbacks; the one that
 * brings the count up to the number of paths raises PRELOAD_FINISH.
 */
using CTools;
using Vexa.Engine.Drawing;
using Vexa.Framework;

namespace CManager;

/// <summary>Loads pictures ahead and tells when all are here.</summary>
public sealed class PreLoadingManager : Singleton<PreLoadingManager>
{
    private int loadIndex;
    private int maxCount;

    public List<string> allPreloadingPath { get; } = [];

    public void StartPreLoading()
    {
        (loadIndex, maxCount) = (0, allPreloadingPath.Count);
        // Without paths no callback comes, so the finish is raised here.
        if (maxCount == 0)
            NotifyManager.Instance.Notify(CoreEventEnum.E.PRELOAD_FINISH);
        foreach (var path in allPreloadingPath)
            VexaResourcesLoader.LoadAsync<Texture>(path, LoadCallBack);
    }

    private void LoadCallBack(Texture? tex)
    {
        // The picture is not looked at, so a null one counts too.
        if (++loadIndex != maxCount)
            return;
        OutLogManager.Instance.Log("pre load finish." + maxCount);
        NotifyManager.Instance.Notify(CoreEventEnum.E.PRELOAD_FINISH);
    }
}
