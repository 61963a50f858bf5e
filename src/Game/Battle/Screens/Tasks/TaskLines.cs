/*
 * Keeps task lines by their index in the task service's list and makes each one when an event
 * first names it. LineOf gives a new line its description, so the handlers can pass an empty text,
 * which Task1Widget takes as "keep the old one".
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>What the level asks for, a line each on the display.</summary>
internal sealed class TaskLines(UIWindow display, Animator board)
{
    private readonly Dictionary<int, Task1Widget> lines = [];

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public void OnTaskProgressChange(int index, int progress, int target) => LineOf(index).Display(progress, target, "");

    public void OnTaskFinish(int index, bool isInitial)
    {
        LineOf(index).Display(isFinish: true, "");
        // An initial finish only marks the line, without the board's animation and sound.
        if (isInitial)
            return;
        board.Play("task_completed", 0, 0);
        Battle.PlaySound(SoundRes.Sound_Task_Finish);
    }

    /// <summary>Says so of what can't be done any more.</summary>
    public void ShowMissed()
    {
        // Visits only lines that exist already; a task without one gets none here.
        foreach (var (index, line) in lines)
        {
            if (Battle.SceService.TaskService.TaskList[index].IsMissed)
                line.ShowMissed();
        }
    }

    private Task1Widget LineOf(int index)
    {
        if (lines.TryGetValue(index, out var line))
            return line;
        line = display.CreateWidgetByType<Task1Widget>(board.Node)!;
        line.Display(isFinish: false, TaskText.Of(Battle.SceService.TaskService.TaskList[index].Config, TaskText.OnField));
        lines.Add(index, line);
        return line;
    }
}
