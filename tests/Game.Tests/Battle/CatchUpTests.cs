/*
 * Checks the factor on experience for a hero who has made few choices.
 */
using GameConfig.Struct;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Tests.Battle;

/// <summary>Who has chosen little for the time learns faster.</summary>
public sealed class CatchUpTests
{
    /// <summary>
    /// With bounds 2 and 6, four choices lie halfway, so 1.5 falls to 1.25. Equal bounds make a
    /// plain step: 3 still gets 1.5, 4 gets 1.
    /// </summary>
    [Theory]
    [InlineData(2, 6, 0, 1.5)]
    [InlineData(2, 6, 4, 1.25)]
    [InlineData(2, 6, 9, 1)]
    [InlineData(3, 3, 3, 1.5)]
    [InlineData(3, 3, 4, 1)]
    public void Help_fades_from_the_lower_bound_to_the_upper_one(int from, int to, int choices, float factor) =>
        Assert.Equal(factor, HeroService.Help(new ExpCatch { MinLevel = from, MaxLevel = to, MaxMul = 1.5f }, choices));
}
