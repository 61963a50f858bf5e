/*
 * Tests the components that change a shown value over time: rolling numbers, filling bars and
 * images, and countdowns. Each test writes a small template, lets PartStage build it, starts the
 * change and then steps the stage by hand to look at the value on its way and at its end. Values
 * halfway are checked within a range, because time moves in steps; end values must be exact.
 */
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>Numbers that roll, bars that fill and clocks that run.</summary>
public sealed class NumberTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no test sees the clocks or
    /// complaints of another.
    /// </summary>
    private readonly PartStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_first_number_stands_at_once_and_the_next_ones_roll_in_real_time()
    {
        var text = stage.Add<Label>("<Panel><+Label/></Panel>");
        var heard = new List<double>();
        // The label rounds 1234.7 to 1,235 while the callback gets the cut number 1234, and gets
        // it once.
        NumberRoll.NumberAnimation(text, 1234.7, 1, 0, heard.Add);
        Assert.Equal(("1,235", 1234.0), (text.Text, heard.Single()));

        // With the engine clock standing still, the roll can only advance by real time.
        stage.Scene.Clocks.Engine.Scale = 0;
        var roll = NumberRoll.NumberAnimation(text, 2000, 1, 1000);
        Assert.Equal("1,000", text.Text);
        stage.Seconds(0.5);
        // Half of a one-second roll from 1000 to 2000 is 1500, give or take a few steps.
        Assert.InRange(roll.CurNum, 1480, 1520);
        stage.Seconds(0.6);
        Assert.Equal("2,000", text.Text);
    }

    /// <summary>
    /// Up to 9999 the number stands in full. From 10000 on it is divided by 1000 and given one
    /// decimal: 1234567 becomes 1234.6k.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(9999, "9999")]
    [InlineData(10000, "10.0k")]
    [InlineData(15000, "15.0k")]
    [InlineData(1234567, "1234.6k")]
    public void Large_numbers_show_as_thousands(int target, string shown)
    {
        var number = stage.Add<TextNumberChange>("<Panel><+Label text='7'/><+TextNumberChange/></Panel>");
        number.NumberChangeToTarget("x{0}", target, 0.5f);
        stage.Seconds(0.6);
        Assert.Equal("x" + shown, number.Get<Label>()!.Text);
        // The remembered value is the plain target, without the prefix or the shortening.
        Assert.Equal(target, number.GetOldText());
    }

    [Fact]
    public void A_step_of_one_needs_no_counting()
    {
        var number = stage.Add<TextNumberChange>("<Panel><+Label/><+TextNumberChange/></Panel>");
        number.NumberSetToTarget("{0}", 100);
        // No time passes before the check, so a difference of one has to stand at once.
        number.NumberChangeToTarget("{0}", 101);
        Assert.Equal("101", number.Get<Label>()!.Text);
        // A hundred steps are counted out: a quarter of a second later the value is about halfway
        // from 101 to 201.
        number.NumberChangeToTarget("{0}", 201);
        stage.Seconds(0.25);
        Assert.InRange(number.GetOldText(), 140, 165);
    }

    [Fact]
    public void A_number_that_is_none_shows_nothing_and_complains()
    {
        var number = stage.Add<TextNumberChange>("<Panel><+Label/><+TextNumberChange/></Panel>");
        // The filled text "3 coins" does not read as a number, so the label falls back to 0 and
        // the text is reported.
        number.NumberSetToTarget("{0} coins", 3);
        Assert.Equal("0", number.Get<Label>()!.Text);
        Assert.Contains("Invalid value: 3 coins", Assert.Single(stage.Complaints));
    }

    [Fact]
    public void What_is_set_while_hidden_stands_when_it_shows()
    {
        // The panel starts inactive, so the value has to be kept until the panel is switched on.
        var number = stage.Add<TextNumberChange>("<Panel active='false'><+Label/><+TextNumberChange/></Panel>");
        number.NumberSetToTarget("{0}", 42);
        number.Node.Active = true;
        Assert.Equal("42", number.Get<Label>()!.Text);
    }

    /// <summary>
    /// Expected shares follow the usual formulas: 0.5² = 0.25, 1 - 0.5⁵ = 0.96875, 2⁻⁵ = 0.03125.
    /// EaseOutBack may pass 1, and an unknown curve gives back its input.
    /// </summary>
    [Theory]
    [InlineData(UISliderChange.EaseType.Linear, 0.5f, 0.5f)]
    [InlineData(UISliderChange.EaseType.EaseInQuad, 0.5f, 0.25f)]
    [InlineData(UISliderChange.EaseType.EaseOutQuint, 0.5f, 0.96875f)]
    [InlineData(UISliderChange.EaseType.EaseInOutSine, 0.25f, 0.14645f)]
    [InlineData(UISliderChange.EaseType.EaseInExpo, 0.5f, 0.03125f)]
    [InlineData(UISliderChange.EaseType.EaseOutBack, 0.5f, 1.0877f)]
    [InlineData(UISliderChange.EaseType.EaseInOutElastic, 1, 1)]
    [InlineData(UISliderChange.EaseType.EaseInOutBounce, 0.5f, 0.5f)]
    [InlineData((UISliderChange.EaseType)99, 0.3f, 0.3f)]
    public void Curves_bear_their_names(UISliderChange.EaseType ease, float t, float share) =>
        Assert.Equal(share, UISliderChange.ApplyEase(t, ease), 0.0001f);

    [Theory]
    [InlineData("<+Image/><+Slider/>")]
    [InlineData("<+Image fill='Bar'/>")]
    public void A_bar_reaches_its_end_and_never_overshoots(string shown)
    {
        // This curve swings past both ends, so the bar itself has to hold the value between start
        // and target. It does so for a slider as well as for a filled image.
        var bar = stage.Add<UISliderChange>($"<Panel>{shown}<+UISliderChange easeType='EaseInOutBack'/></Panel>");
        // A duration of zero sets the value at once, without a step.
        bar.NumberChangeToTarget(0.2f, 0);
        Assert.Equal(0.2f, Value());
        bar.NumberChangeToTarget(0.6f, 0.5f);
        for (var i = 0; i < 30; i++)
        {
            stage.Steps(1);
            Assert.InRange(Value(), 0.2f, 0.6f);
        }
        Assert.Equal(0.6f, Value());

        float Value() => bar.Get<Slider>() is { } slider ? slider.Value : bar.Get<Image>()!.FillAmount;
    }

    [Fact]
    public void An_image_fills_after_its_delay_and_calls_back_once()
    {
        var ring = stage.Add<UIImageSliderChange>("<Panel><+Image fill='Ring'/><+UIImageSliderChange/></Panel>");
        var calls = 0;
        // Half a second of delay, then one second of filling: empty at 0.5 s, half full at 1 s,
        // full at 2 s.
        ring.StartFillChange(1, 1, () => calls++, 0.5f);
        stage.Seconds(0.5);
        Assert.Equal(0, ring.Get<Image>()!.FillAmount, 0.03f);
        stage.Seconds(0.5);
        Assert.Equal(0.5f, ring.Get<Image>()!.FillAmount, 0.03f);
        stage.Seconds(1);
        Assert.Equal((1f, 1), (ring.Get<Image>()!.FillAmount, calls));

        // The second start replaces the first, and hiding the node drops the second. Neither may
        // call back, so the count stays at 1.
        ring.StartFillChange(0, 0, () => calls++);
        ring.StartFillChange(1, 1, () => calls++);
        ring.Node.Active = false;
        stage.Seconds(2);
        Assert.Equal(1, calls);
    }

    /// <summary>
    /// Without days the hours hold everything: 90000 s are 25 hours. With days the first place is
    /// the day: 93780 s = 86400 + 7200 + 180, so 1 day, 2 hours, 3 minutes.
    /// </summary>
    [Theory]
    [InlineData("刷新倒计时：{0}:{1}:{2}", false, 65, "刷新倒计时：0:1:5")]
    [InlineData("{0}:{1}:{2}", false, 90000, "25:0:0")]
    [InlineData("重置时间：{0}天{1}时{2}分", true, 93780, "重置时间：1天2时3分")]
    public void A_countdown_shows_all_the_time_that_is_left(string format, bool showDay, int seconds, string shown)
    {
        var timer = stage.Add<UITimerChange>("<Panel><+Label/><+UITimerChange/></Panel>");
        (timer.timeFormat, timer.showDay) = (format, showDay);
        timer.SetDuration(TimeSpan.FromSeconds(seconds));
        Assert.Equal(shown, timer.Get<Label>()!.Text);
    }

    [Fact]
    public void A_countdown_ends_once_and_its_listener_may_start_the_next()
    {
        var timer = stage.Add<UITimerChange>("<Panel><+Label/><+UITimerChange/></Panel>");
        var ends = 0;
        // Starts a second countdown from within the end of the first. The early return keeps the
        // second end from starting a third.
        timer.OnTimerComplete.Add(() =>
        {
            if (++ends > 1)
                return;
            timer.SetDuration(2);
            timer.StartTimer();
        });
        timer.SetDuration(1);
        timer.StartTimer();
        stage.Seconds(1.5);
        // Half a second of the new two-second countdown has gone; the 1.5 s left are cut to 1.
        Assert.Equal((1, "0:0:1"), (ends, timer.Get<Label>()!.Text));
        stage.Seconds(5);
        Assert.Equal((2, "0:0:0", false), (ends, timer.Get<Label>()!.Text, timer.isRunning));
    }
}
