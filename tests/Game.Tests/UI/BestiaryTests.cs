/*
 * Checks the bar's fill against rewards at 10, 30, 60 and 100 kills: 30 kills give 0.4, and 100
 * fill it.
 */
using Vexa.Game.Lobby;

namespace Vexa.Game.Tests.UI;

public sealed class BestiaryTests
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 0.15)]
    [InlineData(13, 0.275)]
    [InlineData(30, 0.4)]
    [InlineData(34, 0.55)]
    [InlineData(65, 0.85)]
    [InlineData(100, 1)]
    public void The_bar_reaches_each_reward_with_its_last_kill(int kills, float fill) =>
        Assert.Equal(fill, LandscapeMonsterCardDescView.CalculateProgress(kills, [10, 30, 60, 100]), 4);
}
