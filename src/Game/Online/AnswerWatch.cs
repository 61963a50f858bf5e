using Vexa.Engine;
using Vexa.Framework;

namespace Vexa.Game.Online;

/// <summary>Tells the player that an answer has been missing for ten seconds: he may wait on or leave.</summary>
internal sealed class AnswerWatch
{
    private const double Patience = 10;

    private Routine? waiting;
    private bool isBoxOpen;

    public void Start()
    {
        Stop();
        waiting = LoaderUtilities.DelayFun(Ask, Patience);
    }

    /// <summary>The answer is there: what was asked is of no interest any more.</summary>
    public void Stop()
    {
        waiting?.Stop();
        if (isBoxOpen)
            UILoadMgr.Hide(UIDefine.UILoadTip);
        isBoxOpen = false;
    }

    private void Ask()
    {
        isBoxOpen = true;
        LoaderUtilities.ShowMessageBox(LoadText.Instance.Label_Net_Error, MessageShowType.TwoButton, LoadStyle.StyleEnum.Style_Retry, Start, GameRun.Host.Quit);
    }
}
