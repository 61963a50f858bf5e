using System.Collections;

namespace Vexa.Game.Online;

/// <summary>Tells the player that an answer has been missing for ten seconds: he may wait on or leave.</summary>
internal sealed class AnswerWatch
{
    private const double Patience = 10;

    private Routine? waiting;

    public void Start()
    {
        Stop();
        waiting = FrameUtility.StartCoroutine(Watch());
    }

    /// <summary>The answer is there: what was asked is of no interest any more.</summary>
    public void Stop()
    {
        waiting?.Stop();
        if (UILoadMgr.GetActiveUI(UIDefine.UILoadTip) is UILoadTip box && box.OnOk == Start)
            UILoadMgr.Hide(UIDefine.UILoadTip);
    }

    /// <summary>There is one box for all questions, so that this one waits until it is free.</summary>
    private IEnumerator Watch()
    {
        while (true)
        {
            yield return Wait.Seconds(Patience);
            if (!UILoadMgr.GetActiveUI(UIDefine.UILoadTip).Exists())
                LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Net_Error, MessageShowType.TwoButton, LoadStyle.StyleEnum.Style_Retry, Start, GameRun.Host.Quit);
        }
    }
}
