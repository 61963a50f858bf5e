/*
 * Checks how GameUITool writes times of a day or more in English, which needs the restart and the
 * activated localization first.
 */
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>How long times are written in the player's language.</summary>
public sealed class DayTests : UIFixture
{
    [Fact]
    public void Days_are_counted_in_words()
    {
        Restart("en");
        LocalizationMgr.Instance.Active();
        Assert.Equal("1 day", GameUITool.FormatTime(86400, isDay: true));
        // One second short of two days still reads as one, since whole days are cut and not
        // rounded.
        Assert.Equal("1 day", GameUITool.FormatTime(172799, isDay: true));
        Assert.Equal("2 days", GameUITool.FormatTime(200000, isFull: true, isDay: true));
        Assert.Equal("1 day 01:01:01", GameUITool.FormatTime2(90061, true, true, true, true));
        Assert.Equal("1 day:01:01", GameUITool.FormatTime2(90061, true, false, true, true));
    }
}
