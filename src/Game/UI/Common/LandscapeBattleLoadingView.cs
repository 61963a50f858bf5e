using System.Collections;

namespace Vexa.Game.UI;

/// <summary>Covers the way from one part of the game to another and shows how far it is.</summary>
public partial class LandscapeBattleLoadingView : UIWindow, ILoadingListener
{
    public override string UIPath => "Loading/";

    public void OnTaskStart() => OnTaskLoading(0);

    public void OnTaskLoading(float progress)
    {
        if (!IsCreated)
            return;
        m_img_progress.FillAmount = m_Scrollbar_Scrollbar.Size = Math.Clamp(progress, 0.072f, 0.965f);
        m_text_progress.Text = WordsFor(progress);
    }

    /// <summary>Closes by itself a moment later, also while the game stands still.</summary>
    public IEnumerator ReadyClose()
    {
        yield return Wait.Seconds(1, Node.Scene.Clocks.Real);
        Close();
    }

    protected virtual string WordsFor(float progress) => $"{progress:P0}";

    public void OnTaskFinish()
    {
        if (!IsCreated)
            return;
        m_go_root.Active = false;
        Close();
    }
}
