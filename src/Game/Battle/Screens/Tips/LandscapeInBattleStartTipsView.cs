/*
 * Shows the battle's title and its first goal for 3.7 seconds, then leaves through the timer that
 * PassingTip starts in OnVisible.
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>Where the fight is and what it asks for, as it begins.</summary>
public sealed partial class LandscapeInBattleStartTipsView() : PassingTip(3.7f)
{
    /// <summary>What the level has to teach stands where others have their goal.</summary>
    public void Teach(string text)
    {
        // OnVisible writes the same label, so a text set before it runs would be overwritten. An
        // empty text leaves the goal standing.
        if (text.Length > 0)
            m_text_Title.SetLocalText(text, TextSheet.UI);
    }

    protected override void OnVisible()
    {
        base.OnVisible();
        PlaySound("Battle/begin");
        var (services, texts) = (GameBattleManager.Instance.SceService, LocalizationMgr.Instance);
        var run = services.OutSideAttributeInfo.EchoInfo;
        var title = BattleResult.TitleOf(new SettleInfo { EchoInfo = run });
        // Only an area chapter adds its description; otherwise the title stands alone.
        var about = run.Type == WarType.AreaChapter ? texts.GetText(TableManager.Instance.Config.TbAreaChapter[run.Index].Desc, TextSheet.UI) : "";
        m_text_Title_1.Text = about.Length > 0 ? $"{title} - {about}" : title;
        m_go_VfxAnim.Active = services.TaskService.TaskList.Count > 0;
        m_text_Title.Text = services.TaskService.TaskList is [var goal, ..]
            ? texts.GetText("目标: ", TextSheet.UI) + TaskText.Of(goal.Config, TaskText.OnField) : "";
    }

    protected override void Leave()
    {
        // This object was switched on only if there were tasks, so the event tells listeners that
        // a goal has been shown.
        if (m_go_VfxAnim.Active)
            EventMgr.Send(BattleEvent.OnLandscapeInBattleStartTipsViewClose);
        base.Leave();
    }
}
