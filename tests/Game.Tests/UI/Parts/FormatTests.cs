/*
 * Pins down the texts that GameUITool makes of seconds, of large numbers and of name widths, each
 * as a table of inputs and results without any game running.
 */
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>How times and counts are written.</summary>
public sealed class FormatTests
{
    /// <summary>
    /// Hours appear from 3600 seconds on, or earlier if the full form is asked for. They run past
    /// 24 (90000 is 25 hours), and a negative time reads as zero.
    /// </summary>
    [Theory]
    [InlineData(59, false, false, "00:59")]
    [InlineData(3599, false, false, "59:59")]
    [InlineData(3600, false, false, "01:00:00")]
    [InlineData(59, true, false, "00:00:59")]
    [InlineData(90000, false, false, "25:00:00")]
    [InlineData(86399, false, true, "23:59:59")]
    [InlineData(-5, false, false, "00:00")]
    public void Times(int time, bool isFull, bool isDay, string text) =>
        Assert.Equal(text, GameUITool.FormatTime(time, isFull, isDay));

    /// <summary>
    /// 90061 seconds are 1 day, 1 hour, 1 minute and 1 second. With the days switched off they are
    /// dropped and not turned into 25 hours.
    /// </summary>
    [Theory]
    [InlineData(90061, true, true, true, "01:01:01")]
    [InlineData(90061, false, false, false, "01:01")]
    [InlineData(3661, false, true, true, "01:01")]
    public void Parts_of_times(int time, bool hour, bool minute, bool second, string text) =>
        Assert.Equal(text, GameUITool.FormatTime2(time, false, hour, minute, second));

    /// <summary>
    /// The simple form cuts to one decimal from 10000 on (19999 gives 19.9K), the other two round
    /// to whole units (20K). The second form shortens from 1000 on, the third only from 10000.
    /// </summary>
    [Theory]
    [InlineData(0, "0", "0", "0")]
    [InlineData(0.5f, "0.5", "0", "0")]
    [InlineData(-2.5f, "-2.5", "-3", "-2")]
    [InlineData(12, "12", "12", "12")]
    [InlineData(999.6f, "999.6", "1000", "1000")]
    [InlineData(1449, "1449", "1K", "1449")]
    [InlineData(9999.96f, "10000", "10K", "10000")]
    [InlineData(10000, "10K", "10K", "10K")]
    [InlineData(19999, "19.9K", "20K", "20K")]
    [InlineData(999999, "999.9K", "1000K", "1000K")]
    [InlineData(1234567, "1.2M", "1M", "1M")]
    [InlineData(1.5e9f, "1.5B", "2B", "2B")]
    public void Short_numbers(float value, string simple, string whole, string hit) =>
        Assert.Equal((simple, whole, hit), (GameUITool.GetSimpleNumber(value), GameUITool.GetSimpleNumberFloor(value), GameUITool.GetHitNumber(value)));

    /// <summary>
    /// Latin characters count one, Chinese ones and the emoji two: "a🙂" is 1 + 2 = 3.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("abc?", 4)]
    [InlineData("魔法师", 6)]
    [InlineData("a🙂", 3)]
    public void Widths_of_names(string name, int length) => Assert.Equal(length, GameUITool.StrLength(name));
}
