/*
 * Types into an InputField through raw input events and checks its value, the text shown, its
 * caret and its events. The constructor builds a field with a label and a hint on a fresh stage
 * for each case. A field takes input after a tap has selected it, so the tests tap first and then
 * call Type or Press, which feed events and step the scene once.
 */
using System.Numerics;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Engine.Tests.UI;

public sealed class InputFieldTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly InputField field;

    public InputFieldTests()
    {
        // The label is 380 wide in the middle of the field, so its text begins at x = -190; the
        // caret test counts from there.
        field = stage.Add("Field", 0, 0, 400, 60).Add<InputField>();
        field.Text = new Panel("Text", field.Node) { Size = new Vector2(380, 50) }.Add<Label>();
        field.Hint = new Node("Hint", field.Node);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// A limit of 0 means none. With limit 3, "ab😀" stops at "ab", because the emoji takes two
    /// chars and half of it must not get in.
    /// </summary>
    [Theory]
    [InlineData("text arrives as typed", FieldKind.Text, 0, "<b>Né 你好", "<b>Né 你好", "<b>Né 你好")]
    [InlineData("up to its limit", FieldKind.Text, 4, "abcdef", "abcd", "abcd")]
    [InlineData("without half characters", FieldKind.Text, 3, "ab😀", "ab", "ab")]
    [InlineData("numbers only", FieldKind.Number, 0, "1a2-b3", "123", "123")]
    [InlineData("passwords stay hidden", FieldKind.Password, 0, "abc", "abc", "•••")]
    public void A_field_takes_what_it_may(string rule, FieldKind kind, int limit, string typed, string value, string shown)
    {
        (field.Kind, field.Limit) = (kind, limit);
        // Nothing is selected yet, so this first typing must be lost.
        Type(typed);
        Assert.Equal("", field.Value);

        stage.Tap(0, 0);
        Type(typed);

        Assert.True((value, shown) == (field.Value, field.Text!.Text), $"{rule}: {field.Value}");
        Assert.False(field.Hint!.Active);
    }

    [Fact]
    public void Keys_edit_at_the_caret()
    {
        List<string> heard = [];
        field.Changed.Add(heard.Add);
        field.Finished.Add(text => heard.Add($"finished {text}"));
        stage.Tap(0, 0);

        // The thumb with its skin tone is four chars but one sign to the reader, so a single
        // Backspace must remove it whole.
        Type("abe👍🏽");
        Press(Key.Backspace, Key.Left);
        Type("cd");
        // Enter finishes the editing and gives up the selection, so the Backspace queued behind it
        // in the same step changes nothing.
        Press(Key.Home, Key.Delete, Key.End, Key.Enter, Key.Backspace);
        stage.Steps(2);

        Assert.Equal(["abe👍🏽", "abe", "abcde", "bcde", "finished bcde"], heard);
        Assert.Null(stage.Scene.System<Pointers>().Selected);
    }

    [Fact]
    public void A_tap_puts_the_caret_between_letters()
    {
        field.Value = "WWWW";
        var half = TextLayout.Measure("WW", new TextStyle(field.Text!.Size)).X;
        // Two units past the end of the second W, so the nearest gap is the one in the middle. The
        // second tap meets a field that is already selected and must find the same gap.
        stage.Tap(-190 + half + 2, 0);
        stage.Tap(-190 + half + 2, 0);

        Type("i");

        Assert.Equal("WWiWW", field.Value);
        var caret = field.Text.Panel.Find("Caret");
        Assert.True(caret!.Active);
        stage.Tap(600, 300);
        Assert.False(caret.Active);
    }

    [Fact]
    public void A_long_text_moves_so_that_its_caret_shows()
    {
        var window = new Panel("Window", field.Node) { Size = new Vector2(380, 50) };
        window.Add<Mask>();
        field.Text!.Node.SetParent(window);
        stage.Tap(0, 0);

        // Sixty letters are wider than the window, so the text shifts left until the caret's left
        // edge stands 3 units before the window's right edge.
        Type(new string('W', 60));
        Assert.Equal(window.Area.Max.X - 3, CaretPlace(), 0.1f);

        Press(Key.Home);
        Assert.Equal(window.Area.Min.X, CaretPlace(), 0.1f);

        // Leaving the field must bring the text back to its starting place.
        Press(Key.End, Key.Enter);
        Assert.Equal(Vector2.Zero, field.Text.Panel.AnchoredPosition);

        float CaretPlace() => ((Panel)field.Text.Panel.Find("Caret")!).BoundsIn(window).Min.X;
    }

    private void Type(string text)
    {
        stage.Scene.Input.Feed(new InputEvent(InputKind.Text, Text: text));
        stage.Scene.Step();
    }

    private void Press(params Key[] keys)
    {
        // All keys are queued before one step, so the field has to handle them in order within it.
        foreach (var key in keys)
        {
            stage.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: key));
            stage.Scene.Input.Feed(new InputEvent(InputKind.KeyUp, Key: key));
        }
        stage.Scene.Step();
    }
}
