/*
 * Checks texts that appear bit by bit: the typewriter component and the helper for waiting texts.
 * Each test builds a panel from template text on a PartStage, moves its clock by seconds or steps,
 * and compares the label beside the component. Add also hooks both typewriter events to the list
 * heard, so a test can check which events came and in what order.
 */
using Vexa.Engine.Text;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>Texts that write themselves.</summary>
public sealed class TypingTests : IDisposable
{
    private readonly PartStage stage = new();
    private readonly List<string> heard = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_text_types_itself_letter_by_letter()
    {
        var typing = Add("<+Label text='Hello'/><+UITextScrollChange charactersPerSecond='8' useCursor='true'/>");
        Assert.Equal("H|", Shown(typing));
        // At 8 letters a second one is due each 0.125 s, and the first shows at once. After 0.27 s
        // two more have come, at 0.125 and 0.25, which gives Hel and the cursor.
        stage.Seconds(0.27);
        Assert.Equal("Hel|", Shown(typing));
        stage.Seconds(0.5);
        Assert.Equal(("Hello", false), (Shown(typing), typing.IsPlaying));
        // No start is heard, because this text stands in the template and begins before Add
        // attaches the listeners.
        Assert.Equal(["complete"], heard);
    }

    [Fact]
    public void A_fast_text_takes_no_longer_than_it_says()
    {
        var typing = Add("<+Label/><+UITextScrollChange charactersPerSecond='40'/>");
        typing.SetText(new string('x', 40));
        // 40 letters at 40 a second need 1 s, so only 0.05 s is left for rounding waits to whole
        // steps.
        stage.Seconds(1.05);
        Assert.False(typing.IsPlaying);
    }

    [Fact]
    public void Skipping_shows_all_and_a_pause_types_anew()
    {
        var typing = Add("<+Label/><+UITextScrollChange charactersPerSecond='8'/>");
        typing.SetText("Welcome");
        stage.Seconds(0.27);
        typing.PauseTypewriter();
        stage.Seconds(1);
        Assert.Equal("Wel", Shown(typing));
        // Resuming goes back to the first letter and raises start a second time; after the text is
        // complete it does nothing.
        typing.ResumeTypewriter();
        Assert.Equal("W", Shown(typing));
        typing.Skip();
        stage.Seconds(1);
        Assert.Equal("Welcome", Shown(typing));
        Assert.Equal(["start", "start", "complete"], heard);
        typing.ResumeTypewriter();
        Assert.False(typing.IsPlaying);
    }

    [Fact]
    public void A_listener_may_skip_the_text_that_begins()
    {
        var typing = Add("<+Label/><+UITextScrollChange/>");
        // Skip runs while the start event is still being raised, so typing must not carry on once
        // the listeners return.
        typing.OnTypewriterStart.Add(typing.Skip);
        typing.SetText("Welcome");
        stage.Seconds(1);
        Assert.Equal(("Welcome", false), (Shown(typing), typing.IsPlaying));
    }

    [Fact]
    public void A_hidden_text_starts_when_it_shows_and_is_whole_when_it_returns()
    {
        var typing = Add("<+Label/><+UITextScrollChange/>", isShown: false);
        typing.SetText("Welcome");
        typing.Node.Active = true;
        Assert.Equal("W", Shown(typing));
        typing.Node.Active = false;
        typing.Node.Active = true;
        stage.Seconds(0.1);
        Assert.Equal("Welcome", Shown(typing));
        Assert.Empty(stage.Complaints);
    }

    /// <summary>
    /// One text is expected after each single step, so the cases fix the pace as well. With two
    /// dots at most, a loop goes from Wait.. back to the bare word, while a single run keeps its
    /// last text.
    /// </summary>
    [Theory]
    [InlineData("DotAnimation", true, "Wait.", "Wait..", "Wait", "Wait.")]
    [InlineData("DotAnimation", false, "Wait.", "Wait..", "Wait..", "Wait..")]
    [InlineData("CharacterByCharacter", true, "W", "Wa", "Wai", "Wait", "", "W")]
    [InlineData("CharacterByCharacter", false, "W", "Wa", "Wai", "Wait", "Wait")]
    public void Waiting_texts_keep_moving(string mode, bool loop, params string[] shown)
    {
        var dots = stage.Add<DotAnimationHelper>($"""
            <Panel><+Label text='Wait'/><+DotAnimationHelper animationMode='{mode}' loop='{loop}' maxDots='2' dotCharacter='.' animationSpeed='0.02'/></Panel>
            """);
        foreach (var text in shown)
        {
            stage.Steps(1);
            Assert.Equal(text, dots.Get<Label>()!.Text);
        }
    }

    private static string Shown(UITextScrollChange typing) => typing.Get<Label>()!.Text;

    /// <summary>
    /// Listeners are attached after the panel is built, so they miss whatever a text in the
    /// template raises before that.
    /// </summary>
    private UITextScrollChange Add(string components, bool isShown = true)
    {
        var typing = stage.Add<UITextScrollChange>($"<Panel active='{isShown}'>{components}</Panel>");
        typing.OnTypewriterStart.Add(() => heard.Add("start"));
        typing.OnTypewriterComplete.Add(() => heard.Add("complete"));
        return typing;
    }
}
