/*
 * Lists the tasks of the running battle in a top window, a Task2Widget row for each entry of the
 * task service's list. The rows are filled in OnVisible, and the exit button hides the window
 * before it sends PopProcedure.
 */
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Screens;

/// <summary>What the chapter asks for, read in peace.</summary>
public sealed partial class TaskInfoView : UIWindow
{
    public override string UIPath => "Battle/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    protected override void OnRegisterEvent() => m_btn_exit.Clicked.Add(OnClickExit);

    protected override void OnVisible()
    {
        PlaySound("Lobby/Sound_Pop_Open");
        // The task's own flags go in unchanged; Task2Widget decides which one shows.
        ShowRow<Task2Widget, TaskBase>(m_rect_root, GameBattleManager.Instance.SceService.TaskService.TaskList,
            static (row, task) => row.Display(task.Progress, task.ProgressTarget, task.IsFinish, task.IsMissed, TaskText.Of(task.Config, TaskText.OnPaper)));
    }

    private void OnClickExit()
    {
        Show(false);
        EventMgr.Send(BattleEvent.PopProcedure);
    }
}
