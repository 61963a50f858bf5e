/*
 * Checks that work started through ThreadDo runs off the main thread while its callbacks and
 * errors come back to it. They arrive during the fixture's steps, so the tests step with Until or
 * Pass before they look at calls.
 */
using Vexa.Game.Online;

namespace Vexa.Game.Tests.Online;

public sealed class GameThreadTests : SocketFixture
{
    private readonly ThreadDo threads = new();
    private readonly List<string> calls = [];

    [Fact]
    public void Work_runs_beside_the_main_thread_and_its_answers_come_there()
    {
        var main = GameThreadManager.Instance;
        threads.Task(() => main.IsMain ? "main" : "beside").OnComplete(() => Note("done")).OnComplete(result => Note($"{result}")).Start();
        Until(() => calls.Count == 2);
        // Work that throws calls OnError instead of OnComplete, so one entry is added and not two.
        threads.Task(() => throw new InvalidOperationException("broken")).OnComplete(() => Note("done")).OnError(error => Note(error.Message)).Start();
        Until(() => calls.Count == 3);
        main.GameCoreThread(() => Note("at once"));
        Assert.Equal(["done", "beside", "broken", "at once"], calls);

        void Note(string call) => calls.Add(main.IsMain ? call : "on a wrong thread");
    }

    [Fact]
    public void Delayed_work_waits_for_its_time_and_can_be_cancelled()
    {
        threads.Task(() => null).Delay(2).OnComplete(() => calls.Add("late")).Start();
        threads.Task(() => null).Delay(1).OnComplete(() => calls.Add("cancelled")).Start().Cancel();
        GameThreadManager.Instance.DelayFun(1, () => calls.Add("one second"));
        // 1.1 seconds are enough for the one-second call but not for the delay of 2, which has its
        // time after the second Pass, at 2.1.
        Pass(1.1);
        Step();
        Assert.Equal(["one second"], calls);
        Pass(1);
        Until(() => calls.Count == 2);
        Assert.Equal("late", calls[1]);
    }
}
