/*
 * Opens the question window and the message window, presses their buttons by name and checks which
 * callbacks ran and whether the window has gone. Callbacks and the guide event write into one
 * shared list, so both the order and the number of calls can be compared. Press clicks and then
 * runs one step, so that the click has taken effect before the checks that follow.
 */
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>Questions and messages, and what their buttons lead to.</summary>
public sealed class DialogTests : UIFixture
{
    /// <summary>
    /// Answers in the order they came. An answer given twice, or by two buttons, would show up as
    /// an extra entry.
    /// </summary>
    private readonly List<string> heard = [];

    public DialogTests()
    {
        Restart("en");
        LocalizationMgr.Instance.Active();
        GameEventMgr.Instance.AddEventListener(GuideModule.ReSetCurrentGuideEvent, () => heard.Add("guide"));
    }

    [Theory]
    [InlineData("m_btn_Confirm", "ok")]
    [InlineData("m_btn_Cancel", "cancel")]
    [InlineData("m_btn_Close", "cancel")]
    public void Each_button_of_a_question_answers_it_once(string button, string answer)
    {
        var dialog = Open<LandscapeCommonOkCancelView>();
        dialog.ShowOkCancel("Sell it?", () => heard.Add("ok"), () => heard.Add("cancel"));
        Host.StepSeconds(1);
        // A tap beside the buttons must not answer a question, whereas the message box further
        // down does close on the same tap.
        Tap(-700, 0);
        Assert.False(dialog.IsDestroyed);
        Press(dialog, button);
        Assert.Equal([answer], heard);
        Assert.True(dialog.IsDestroyed);
    }

    [Fact]
    public void An_answer_may_lead_to_the_next_question()
    {
        var dialog = Open<LandscapeCommonOkCancelView>();
        // The callback opens a window of the same type while the first is still answering. The
        // same window must then carry the second question, so the first press may not destroy it
        // and only the second does.
        dialog.ShowOkCancel("Sell it?", () => Manager.ShowWindow<LandscapeCommonOkCancelView>(next => next.ShowOkCancel("Sure?")));
        Press(dialog, "m_btn_Confirm");
        Assert.False(dialog.IsDestroyed);
        Press(dialog, "m_btn_Confirm");
        Assert.True(dialog.IsDestroyed);
    }

    /// <summary>
    /// Exit and close raise the guide event before their own action, continue does not. The row
    /// with null taps beside the buttons and leaves the list of calls empty.
    /// </summary>
    [Theory]
    [InlineData("m_btn_continue", "continue")]
    [InlineData("m_btn_exit", "guide", "exit")]
    [InlineData("m_btn_Close", "guide", "close")]
    [InlineData(null)]
    public void Every_way_out_of_a_message_closes_it(string? button, params string[] calls)
    {
        var box = Open<MessageBoxView>();
        box.Display(new MessageBoxView.Setting
        {
            titleStr = "提示", contentStr = "Out of energy", continueStr = "好的", exitStr = "不了",
            ContinueAction = () => heard.Add("continue"), ExitAction = () => heard.Add("exit"), CloseAction = () => heard.Add("close"),
        });
        Host.StepSeconds(1);
        if (button is null)
            Tap(-700, 0);
        else
            Press(box, button);
        Assert.Equal(calls, heard);
        // The box is given half a second to go away; the question window above is checked after a
        // single step.
        Host.StepSeconds(0.5);
        Assert.True(box.IsDestroyed);
    }

    [Fact]
    public void An_action_may_show_the_next_message()
    {
        var box = Open<MessageBoxView>();
        box.Display(new MessageBoxView.Setting
        {
            contentStr = "One", continueStr = "好的",
            ContinueAction = () => Manager.ShowWindow<MessageBoxView>(next => next.Display(new MessageBoxView.Setting { contentStr = "Two", exitStr = "不了" })),
        });
        // A button without a text of its own is hidden: the first message gives none for exit, the
        // second none for continue.
        Assert.False(Button(box, "m_btn_exit").Node.Active);
        Press(box, "m_btn_continue");
        Host.StepSeconds(1);
        Assert.True(box.Visible);
        Assert.False(Button(box, "m_btn_continue").Node.Active);
        Press(box, "m_btn_exit");
        Host.StepSeconds(1);
        Assert.True(box.IsDestroyed);
    }

    private static Button Button(UIWindow window, string name) => window.Node.FindDeep(name)!.Get<Button>()!;

    private void Press(UIWindow window, string button)
    {
        Button(window, button).Click();
        Host.Step();
    }
}
