using Vexa.Game.Battle;
using Vexa.Game.Battle.Services;

namespace Vexa.Studio.Tests;

/// <summary>A scripted player fights each of the other ways to play from its first second to its last.</summary>
[Collection("Assets")]
public sealed class RunTests
{
    private static MapService Map => GameBattleManager.Instance.SceService.MapService;

    [Theory]
    [InlineData("tower")]
    [InlineData("coins")]
    [InlineData("defence")]
    public void Whoever_is_strong_enough_wins(string way)
    {
        using var run = new ChapterRun(way, Skill.Good, seed: 1, isFilmed: false);
        ChapterRun.Grow(2);
        Assert.True(run.Fight(film: null));
    }

    [Fact]
    public void A_daily_challenge_that_was_interrupted_goes_on_with_its_next_wave()
    {
        using var run = new ChapterRun("daily", Skill.Good, seed: 1, isFilmed: false);
        ChapterRun.Grow(2);
        while (!run.IsOver && Map.CurrentWave < 3)
            run.Step();
        run.Resume();
        Assert.Equal(3, Map.CurrentWave);
        ChapterRun.Grow(2);
        Assert.True(run.Fight(film: null));
    }
}
