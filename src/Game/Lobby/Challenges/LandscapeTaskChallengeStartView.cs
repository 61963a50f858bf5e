/*
 * Shows the current chapter's title, place, handicaps and tasks before the battle. All is read
 * anew in OnVisible, so another chapter or a task done since is seen when the window appears
 * again; the start button goes straight to StartTaskMainBattle.
 */
namespace Vexa.Game.Lobby;

/// <summary>The last look before a chapter with handicaps: what is against the player, and what earns a star.</summary>
public partial class LandscapeTaskChallengeStartView : DialogView
{
    private static Tables Rows => TableManager.Instance.Config;

    private static GameDataManager Player => GameDataManager.Instance;

    public override bool IsFullScreen => false;

    protected override void OnRegisterEvent() => m_btn_Start.Clicked.Add(Player.StartTaskMainBattle);

    protected override void OnVisible()
    {
        base.OnVisible();
        var chapter = Player.PlayerModule.GetChapter();
        var row = Rows.TbChapterMain[chapter];
        var done = Player.PlayerModule.GetChapterTaskData(chapter).Status;
        m_text_Title.SetLocalText(row.Title);
        LandscapeCombatWidget.ShowArea(m_rect_Place, row.SourceID);
        ShowRow<HandicapWidget, MapEffectCfg>(m_tf_BuffGroup, row.TaskEntry.Select(static id => Rows.InMapEffect[id]), static (cell, handicap) => cell.Display(handicap));
        // Tasks and states are matched by their place in the list. A task beyond the end of Status
        // counts as not done: with three tasks and one state, the last two are open.
        ShowRow<ChapterTaskWidget, (InnerTask Task, bool IsDone)>(
            m_rect_task_root, row.Task.Select((id, place) => (Rows.TbInnerTask[id], done.ElementAtOrDefault(place))), static (cell, task) => cell.Display(task.Task, task.IsDone));
    }
}
