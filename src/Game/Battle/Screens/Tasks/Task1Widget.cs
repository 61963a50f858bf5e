/*
 * Writes a task as its description followed by a state, either a count or a finished mark. The
 * description and target are remembered between calls, so later updates may pass an empty text and
 * a finish can still show the full count.
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>A task on the display: a star, what it asks for, how far it is.</summary>
public sealed partial class Task1Widget : UIWindowWidget
{
    private const string Done = "0EFF4A";
    private const string Missed = "FFB0A0";

    private string _desc = "";
    private int target;

    public void Display(int progress, int targetProgress, string desc)
    {
        // Nothing to count below 1, so the row takes the unfinished (0/1) form.
        if (targetProgress < 1)
        {
            Display(isFinish: false, desc);
            return;
        }
        Take(desc);
        target = targetProgress;
        m_text_progress.Text = $"{_desc} ({Math.Min(progress, target)}/{target})";
    }

    public void ShowMissed() => m_text_progress.Text = $"{_desc} {GameUITool.GetColorTagStr(Missed, LocalizationMgr.Instance.GetText("错过了", TextSheet.UI))}";

    public void Display(bool isFinish, string desc)
    {
        Take(desc);
        // After a target of 10 a finish reads (10/10); with no target stored it reads (1/1).
        var state = isFinish && target > 0 ? $"({target}/{target})" : LocalizationMgr.Instance.GetText(isFinish ? "(1/1)" : "(0/1)", TextSheet.UI);
        m_text_progress.Text = $"{_desc} {(isFinish ? GameUITool.GetColorTagStr(Done, state) : state)}";
        (m_img_star_light.Node.Active, m_img_star.Node.Active) = (isFinish, !isFinish);
        if (isFinish)
            m_text_progress.Get<Animator>()!.Play("pop", 0, 0);
    }

    private void Take(string desc) => _desc = desc.Length > 0 ? desc : _desc;
}
