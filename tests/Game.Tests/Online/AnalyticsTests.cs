using Vexa.Game.Online;

namespace Vexa.Game.Tests.Online;

public sealed class AnalyticsTests
{
    [Theory]
    [InlineData(0, -1)]
    [InlineData(297.9f, -1)]
    [InlineData(298, 0)]
    [InlineData(302, 0)]
    [InlineData(303, -1)]
    [InlineData(600.5f, 1)]
    [InlineData(902, 2)]
    public void A_level_reaches_a_milestone_after_five_ten_and_fifteen_minutes(float seconds, int rank) =>
        Assert.Equal(rank, AdjustManager.GetChapterEventRankByTime(seconds));
}
