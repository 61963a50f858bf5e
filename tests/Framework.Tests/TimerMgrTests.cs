/*
 * Checks when timers fire, how much time they have left, and what their handlers may do to other
 * timers or to themselves. Frame passes one stretch of time of a chosen length, while Steps passes
 * many short ones, so a test can put a timer several intervals behind at once. Most handlers only
 * raise a shared counter, which the tests compare with the number of firings they expect.
 */
using Vexa.Tests;

namespace Vexa.Framework.Tests;

public sealed class TimerMgrTests : GameFixture
{
    private readonly TimerMgr timers;
    private int calls;

    public TimerMgrTests()
    {
        timers = TimerMgr.Instance;
        Steps(1);
    }

    /// <summary>
    /// In a frame of 0.35 an interval of 0.1 passes three times, and 0.05 is left of the fourth. In
    /// the last row 14400 intervals have passed, yet the timer fires only 100 times in the frame,
    /// and the remainder of 0.125 still counts towards the next interval.
    /// </summary>
    [Theory]
    [InlineData(0.1f, true, 0.35, 3, 0.05f)]
    [InlineData(0.1f, true, 0.05, 0, 0.05f)]
    [InlineData(0.1f, false, 0.35, 1, 0f)]
    [InlineData(0f, false, 0.001, 1, 0f)]
    [InlineData(0.25f, true, 3600.125, 100, 0.125f)]
    public void A_looping_timer_fires_for_each_interval_that_has_passed(float time, bool isLoop, double frame, int expected, float left)
    {
        var id = timers.AddTimer(Count, time, isLoop);
        Frame(frame);
        Assert.Equal(expected, calls);
        Assert.Equal(left, timers.GetLeftTime(id), 1e-5f);
        Assert.Equal(isLoop, timers.IsRunning(id));
    }

    [Fact]
    public void A_day_is_counted_as_exactly_as_a_second()
    {
        var id = timers.AddTimer(Count, 86400);
        Steps(480);
        // 480 steps make 10 seconds, so one lasts 1/48. Near 86400 a float moves in steps of
        // 1/128, so a countdown kept in float would take 3/128 each time and lose 11.25 seconds.
        Assert.Equal(86390, timers.GetLeftTime(id), 0.01f);
    }

    [Fact]
    public void Real_time_runs_on_while_the_game_stands()
    {
        timers.AddTimer(Count, 1, isUnscaled: false);
        timers.AddTimer(_ => calls += 10, 1, isUnscaled: true);
        Scene.Clocks.Engine.Scale = 0;
        Steps(49);
        Assert.Equal(10, calls);
    }

    [Fact]
    public void A_stopped_timer_keeps_its_time()
    {
        var id = timers.AddTimer(Count, 0.5f);
        Frame(0.3);
        timers.Stop(id);
        Frame(1);
        Assert.False(timers.IsRunning(id));
        timers.Resume(id);
        Frame(0.1);
        Assert.Equal(0, calls);
        Frame(0.11);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void A_timer_removed_or_stopped_by_another_one_stays_silent_even_when_it_is_behind()
    {
        int removed = 0, stopped = 0;
        // The handler reads both ids only when it fires, after they have been set below. By then
        // each loop is five intervals behind, and none of these may be made up.
        timers.AddTimer(_ =>
        {
            timers.RemoveTimer(removed);
            timers.Stop(stopped);
        }, 0.05f);
        removed = timers.AddTimer(Count, 0.1f, isLoop: true);
        stopped = timers.AddTimer(Count, 0.1f, isLoop: true);
        Frame(0.5);
        Assert.Equal(0, calls);
        Frame(0.5);
        Assert.Equal(0, calls);
    }

    [Fact]
    public void A_looping_timer_can_end_itself_while_it_catches_up()
    {
        var id = 0;
        id = timers.AddTimer(_ =>
        {
            calls++;
            timers.RemoveTimer(id);
        }, 0.1f, isLoop: true);
        Frame(1);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void A_timer_that_fires_once_can_start_itself_again()
    {
        var id = 0;
        id = timers.AddTimer(_ =>
        {
            if (++calls < 3)
                timers.Restart(id);
        }, 0.1f);
        // Each frame is longer than the interval, so the timer fires in the first three and stays
        // silent in the last two.
        for (var i = 0; i < 5; i++)
            Frame(0.15);
        Assert.Equal(3, calls);
    }

    [Fact]
    public void A_failing_timer_fires_once_and_starves_nobody()
    {
        var failed = 0;
        timers.AddTimer(_ =>
        {
            failed++;
            throw new InvalidOperationException("broken");
        }, 0.1f);
        timers.AddTimer(Count, 0.2f);
        Frame(0.3);
        Frame(0.3);
        Assert.Equal((1, 1), (failed, calls));
        Assert.Contains("broken", Assert.Single(Complaints));
    }

    [Fact]
    public void Handlers_may_add_remove_and_reset_timers()
    {
        var last = timers.AddTimer(Count, 0.3f);
        timers.AddTimer(_ => timers.AddTimer(Count, 0.001f), 0.1f);
        Frame(0.2);
        // The timer added by the handler waits for the next frame, although this one still had 0.1
        // to spare.
        Assert.Equal(0, calls);
        Frame(0.05);
        Assert.Equal(1, calls);
        timers.Reset(last, 0.1f, isLoop: false, isUnscaled: true);
        Frame(0.2);
        Assert.Equal(2, calls);
        timers.AddTimer(_ => timers.RemoveAllTimer(), 0.1f);
        // This timer is due in the same frame as the one that removes them all, and must not fire
        // after it.
        timers.AddTimer(Count, 0.1f);
        Frame(0.2);
        Frame(0.2);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void A_thousand_running_timers_allocate_nothing_in_a_frame()
    {
        for (var i = 0; i < 1000; i++)
            timers.AddTimer(Count, 0.01f + i * 0.001f, isLoop: true, isUnscaled: i % 2 == 0);
        Steps(100);
        // The steps before this let each timer fire at least once, so what is set up on first use
        // is not measured.
        Assert.Equal(0, Memory.AllocatedBy(timers.Update));
        Assert.True(calls > 1000);
    }

    private void Count(object[] args) => calls++;
}
