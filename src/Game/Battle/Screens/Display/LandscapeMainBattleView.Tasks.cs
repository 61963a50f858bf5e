/*
 * Brings in the task panel once the start tips close or time has already passed.
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>What the chapter asks for.</summary>
public partial class LandscapeMainBattleView
{
    private TaskLines tasks = null!;

    private void ShowTasks()
    {
        m_btn_task_panel.Node.Active = true;
        m_btn_task_panel.Get<PanelAnimator>()!.Intro();
    }
}
