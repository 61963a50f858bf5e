/*
 * Puts yes-or-no questions to the PopupManager and answers them through the message box on the
 * screen. One question is shown while the rest wait, and an answer, by button or by a tap outside,
 * runs its callback and brings up the next. Content must be loaded and the manager initialised
 * before the first question.
 */
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Game.Actors;
using Vexa.Game.Tests.UI;
using Vexa.Game.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Actors;

public sealed class QuestionTests : UIFixture
{
    [Fact]
    public void Questions_come_one_after_the_other()
    {
        var answers = new List<string>();
        GameStart.LoadContent();
        PopupManager.Instance.InitManager();
        PopupManager.Instance.ShowOkCancelPopup("A?", "", () => answers.Add("yes"), () => answers.Add("no"));
        PopupManager.Instance.ShowOkCancelPopup("B?", "", () => answers.Add("yes"), () => answers.Add("no"));
        // Waiting counts the questions behind the visible one: two asked, one shown, one waiting.
        Assert.Equal((true, 1), (PopupManager.Instance.isShowing, PopupManager.Instance.Waiting));
        var box = Open<MessageBoxView>();
        Assert.Equal("A?", Text(box));
        Press(box, "m_btn_continue");
        // The same box now shows the second question, so the reference taken before the first
        // answer still serves.
        Assert.Equal("B?", Text(box));
        Press(box, "m_btn_exit");
        Assert.Equal(["yes", "no"], answers);
        Assert.Equal((false, 0), (PopupManager.Instance.isShowing, PopupManager.Instance.Waiting));
    }

    [Fact]
    public void A_tap_beside_a_question_says_no_and_the_next_one_comes()
    {
        var answers = new List<string>();
        GameStart.LoadContent();
        PopupManager.Instance.InitManager();
        // Each callback captures its own question. The list therefore tells which one was refused,
        // and a single "A" shows that one tap does not answer both. There is no callback for yes.
        foreach (var question in new[] { "A", "B" })
            PopupManager.Instance.ShowOkCancelPopup(question, "", null, () => answers.Add(question));
        Assert.Equal("A", Text(Open<MessageBoxView>()));
        Host.StepSeconds(1);
        Tap(-600, -300);
        Host.StepSeconds(1);
        Assert.Equal(["A"], answers);
        Assert.Equal("B", Text(Open<MessageBoxView>()));
    }

    private static string Text(MessageBoxView box) => box.Node.FindDeep("m_text_content")!.Get<Label>()!.Text;

    private static void Press(MessageBoxView box, string button) => box.Node.FindDeep(button)!.Get<Button>()!.Click();
}
