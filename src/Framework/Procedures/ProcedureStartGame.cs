using System.Collections;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Brings the game's entry into the scene, and closes the loading screens once the bar is full.</summary>
public sealed class ProcedureStartGame : ProcedureBase
{
    private const string EntryPath = "Entry/GameEnter" + AssetEndings.Template;

    private bool isComplete;
    private int dotCount;
    private Routine? showCor;

    protected internal override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        LoadEntry();
        UILoadMgr.Show(UIDefine.UILoading, LoadText.Instance.Label_Entering);
        showCor = FrameUtility.StartCoroutine(ShowWaitTxt());
    }

    protected internal override void OnUpdate(IFsm<IProcedureManager> fsm, float elapseSeconds, float realElapseSeconds)
    {
        if (isComplete || !LoadingProgressMgr.isComplete)
            return;
        isComplete = true;
        LoadingProgressMgr.Release();
        FrameUtility.StopCoroutine(showCor);
        UILoadMgr.Show(UIDefine.UILoading, LoadText.Instance.Label_Waiting);
        FrameUtility.StartCoroutine(Close());
    }

    /// <summary>What the player is being asked does not go with the loading screens.</summary>
    private static IEnumerator Close()
    {
        yield return Wait.Seconds(0.5);
        yield return Wait.Until(static () => !UILoadMgr.GetActiveUI(UIDefine.UILoadTip).Exists());
        GameEventMgr.Instance.Send(VexaAOTEvent.OnLoadingClose);
        UILoadMgr.HideAll();
    }

    /// <summary>Without it the bar would stand still for good, so the player learns it and can leave.</summary>
    private static void LoadEntry()
    {
        try
        {
            VexaResourcesLoader.LoadAsync(EntryPath, static entry =>
            {
                if (!entry.Exists())
                    TellOfMissingFiles();
            });
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
            TellOfMissingFiles();
        }
    }

    private static void TellOfMissingFiles() => LoaderUtilities.ShowMessageBox(
        LoadText.Instance.Label_Load_Incomplete, MessageShowType.OneButton, LoadStyle.StyleEnum.Style_QuitApp, GameRun.Host.Quit);

    private IEnumerator ShowWaitTxt()
    {
        while (true)
        {
            UILoadMgr.Show(UIDefine.UILoading, LoadText.Instance.Label_Waiting + " " + new string('.', dotCount++ % 4));
            yield return Wait.Seconds(0.5);
        }
    }
}
