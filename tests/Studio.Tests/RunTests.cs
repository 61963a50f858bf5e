/*
 * Plays whole battles with a scripted player and checks how they end, what they leave behind and
 * how they go on after an interruption. ChapterRun drives one fight step by step or through Fight,
 * which tells whether it was won; Career plays a series of them. The seeds are fixed.
 */
using GameConfig;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Services;

namespace Vexa.Studio.Tests;

/// <summary>A scripted player fights every level, and each of the other ways to play, from its first second to its last.</summary>
[Collection("Assets")]
public sealed class RunTests
{
    /// <summary>The first seven chapters of an area show its seven ideas, the tenth belongs to the boss; all others are like one of them.</summary>
    public static TheoryData<string> Levels => ["0", .. from area in Enumerable.Range(0, 5) from chapter in (int[])[1, 2, 3, 4, 5, 6, 7, 10] select $"{100 * area + chapter}"];

    /// <summary>What there is after a fight: always the same.</summary>
    private static readonly HashSet<string> rests = [];

    /// <summary>
    /// Looked up at each use, so that after Resume it is the service of the current battle.
    /// </summary>
    private static HeroService Hero => GameBattleManager.Instance.SceService.HeroService;

    private static MapService Map => GameBattleManager.Instance.SceService.MapService;

    [Theory, MemberData(nameof(Levels))]
    [InlineData("501")]
    [InlineData("1440")]
    [InlineData("daily2")]
    [InlineData("daily3")]
    [InlineData("daily4")]
    [InlineData("daily5")]
    [InlineData("tower")]
    [InlineData("coins")]
    [InlineData("defence")]
    public void Whoever_is_strong_enough_wins_and_leaves_nothing_behind(string way)
    {
        using var run = new ChapterRun(way, Skill.Good, seed: 1, isFilmed: false, grown: 2);
        Assert.True(run.Fight(film: null));
        run.Battle.Leave();
        ((HeadlessHost)GameRun.Host).StepSeconds(1);
        // The set is static because xUnit makes a new instance for each case. The first case sets
        // the measure; a root node or listener more or less adds a second text, and from then on
        // the later cases fail as well.
        rests.Add($"{string.Join(", ", GameRun.Scene.Roots.Select(static root => root.Name))}, {GameEventMgr.Instance.ListenerCount} listeners");
        Assert.Single(rests);
    }

    /// <summary>One of the five ways to fight never came, and another one once.</summary>
    [Fact]
    public void Twenty_fights_begin_as_differently_as_those_of_players()
    {
        // For each of 20 seeds the first number is thrown away and the second chooses among four;
        // all four choices have to turn up.
        var first = Enumerable.Range(1, 20).Select(static number =>
        {
            var random = new SharedRandom((uint)RunCommand.SeedOf(number));
            random.Next();
            return random.NextInt(4);
        });
        Assert.Equal(4, first.Distinct().Count());
    }

    /// <summary>They fill all his places at once, and make some stronger than most.</summary>
    [Fact]
    public void Nobody_wins_without_a_step_in_what_the_first_chests_hold()
    {
        using var run = new ChapterRun("4", Skill.Still, seed: 1, isFilmed: false, grown: 1.4f);
        Assert.False(run.Fight(film: null));
    }

    [Fact]
    public void A_daily_challenge_that_was_interrupted_goes_on_with_its_next_wave()
    {
        using var run = new ChapterRun("daily", Skill.Good, seed: 1, isFilmed: false, grown: 2);
        // A fight that ends early also leaves the loop, and the wave check below then fails
        // instead of the test hanging.
        while (!run.IsOver && Map.CurrentWave < 3)
            run.Step();
        run.Resume();
        Assert.Equal(3, Map.CurrentWave);
        // Noted after Resume: time and hero must both move on within 100 steps, which shows that
        // the battle runs again and was not merely restored.
        var (time, place) = (run.Notes.Time, Hero.HeroPosition);
        for (var steps = 0; steps < 100; steps++)
            run.Step();
        Assert.True(run.Notes.Time > time);
        Assert.NotEqual(place, Hero.HeroPosition);
        Assert.True(run.Fight(film: null));
    }

    [Fact]
    public void An_interrupted_night_goes_on_after_its_last_wave()
    {
        using var run = new ChapterRun("4", Skill.Good, seed: 1, isFilmed: false, grown: 2);
        while (!run.IsOver && Map.RealTime < 40)
            run.Step();
        var sight = GameBattleManager.Instance.SceService.CameraService.Size;
        run.Resume();
        // The fight had reached 40, so Resume goes back to about 35, and what came after the last
        // wave is fought again.
        Assert.InRange(Map.RealTime, 34, 36);
        Assert.Equal(2, Map.WavesBehind);
        // The night and the camera's size are checked after one step of the resumed battle.
        run.Step();
        Assert.True(Map.Component.Node.FindDeep("night")!.Active);
        Assert.Equal(sight, GameBattleManager.Instance.SceService.CameraService.Size, 0.1f);
    }

    [Fact]
    public void Whoever_has_grown_stays_so_when_a_card_wakes()
    {
        using var run = new ChapterRun("810", Skill.Good, seed: 1, isFilmed: false, grown: 1);
        var health = Hero.HeroAttributes.GetValue(AttrType.BASE_HP);
        GameBattleManager.Instance.SceService.MagicCardService.ActiveOneCard(502, 0);
        Assert.Equal(health, Hero.HeroAttributes.GetValue(AttrType.BASE_HP), 1f);
    }

    [Fact]
    public void Whoever_loses_a_chapter_of_his_career_comes_home_and_tries_again()
    {
        using var career = new Career(Habit.Plain, Skill.Still, seed: 1);
        // Number counts the tries at a chapter, and the third try ends the list. If chapter 1 is
        // won and chapter 2 lost twice, the last two entries are tries 1 and 2 of chapter 2.
        var tries = career.Play(10).TakeWhile(static fight => fight.Number < 3).ToArray();
        Assert.Equal(1, tries[0].Chapter);
        Assert.False(tries[^2].IsWon);
        Assert.Equal((tries[^2].Chapter, 2), (tries[^1].Chapter, tries[^1].Number));
    }
}
