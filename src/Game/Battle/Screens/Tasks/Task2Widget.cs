/*
 * Fills a row from the values handed in and keeps no state, so a changed task needs another
 * Display call.
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>A task in the list of a paused battle.</summary>
public sealed partial class Task2Widget : UIWindowWidget
{
    private const string Done = "8EFF4A";

    public void Display(int progress, int targetProgress, bool isFinish, bool isMissed, string desc)
    {
        m_text_desc.Text = desc;
        // Order matters: finished wins over missed, and a count such as 3/10 appears only when
        // neither holds.
        m_text_progress.Text = isFinish ? GameUITool.GetColorTagStr(Done, Say("已完成")) : isMissed ? Say("错过了")
            : targetProgress < 1 ? Say("未完成") : $"{progress}/{targetProgress}";
        (m_img_star_light.Node.Active, m_img_star.Node.Active) = (isFinish, !isFinish);
    }

    private static string Say(string text) => LocalizationMgr.Instance.GetText(text, TextSheet.UI);
}
