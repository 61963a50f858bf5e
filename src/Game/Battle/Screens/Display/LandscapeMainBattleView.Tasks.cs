namespace Vexa.Game.Battle.Screens;

/// <summary>What the chapter asks for, a line each.</summary>
public partial class LandscapeMainBattleView
{
    private readonly Dictionary<int, Task1Widget> tasks = [];

    private void ShowTasks()
    {
        m_btn_task_panel.Node.Active = true;
        m_btn_task_panel.Get<PanelAnimator>()!.Intro();
    }

    private void OnTaskProgressChange(int index, int progress, int target) => TaskLine(index).Display(progress, target, "");

    private void OnTaskFinish(int index, bool isInitial)
    {
        TaskLine(index).Display(isFinish: true, "");
        if (isInitial)
            return;
        m_animator_task.Play("task_completed", 0, 0);
        Battle.PlaySound(SoundRes.Sound_Task_Finish);
    }

    private Task1Widget TaskLine(int index)
    {
        if (tasks.TryGetValue(index, out var line))
            return line;
        line = CreateWidgetByType<Task1Widget>(m_animator_task.Node)!;
        line.Display(isFinish: false, TaskText.Of(Services.TaskService.TaskList[index].Config, TaskText.OnField));
        tasks.Add(index, line);
        return line;
    }
}
