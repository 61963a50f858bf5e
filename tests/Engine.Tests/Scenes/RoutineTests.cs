/*
 * Checks when routines run, wait and end, and when answers from background work arrive. Most tests
 * start a sequence built by Say, which notes each text with the current step number in said, then
 * move the scene with StepAndTell and compare the whole record. A result such as 2:open therefore
 * gives both the order of events and the step in which each one happened.
 */
using System.Collections;

namespace Vexa.Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    private readonly Scene scene = new();
    private readonly LogGuard log = new();
    private readonly List<string> said = [];

    public void Dispose()
    {
        scene.Dispose();
        log.Dispose();
    }

    private sealed class Host : Component;

    /// <summary>
    /// Texts are recorded at once and without a pause; anything else, including null, is yielded to
    /// the scene as something to wait for. Since this is an iterator, nothing runs until the
    /// routine is started.
    /// </summary>
    private IEnumerator Say(params object?[] parts)
    {
        foreach (var part in parts)
        {
            if (part is string text)
                said.Add($"{scene.StepNumber}:{text}");
            else
                yield return part;
        }
    }

    /// <summary>
    /// The record is not cleared, so each call returns everything said since the test began.
    /// </summary>
    private string StepAndTell(int steps)
    {
        scene.Steps(steps);
        return string.Join(" ", said);
    }

    [Fact]
    public void The_first_stretch_runs_inside_the_start_call()
    {
        // Null and zero seconds both cost one step: the text after null comes in step 1 and the
        // one after 0f in step 2.
        scene.Start(Say("now", null, "next", 0f, "zero"));
        Assert.Equal(["0:now"], said);
        Assert.Equal("0:now 1:next 2:zero", StepAndTell(3));
    }

    [Fact]
    public void Waits_end_when_they_should()
    {
        var open = false;
        // The condition is first true in step 2. Two and a half steps of waiting from there reach
        // 4.5 and so end in step 5. The fixed wait ends in step 6, and the end of that same frame
        // follows.
        scene.Start(Say(Wait.Until(() => open), "open", 2.5 / 48, "three steps", Wait.FixedStep, "fixed", Wait.EndOfFrame, "end"));
        scene.Step();
        open = true;
        Assert.Equal("2:open 5:three steps 6:fixed 6:end", StepAndTell(6));
    }

    [Fact]
    public void An_inner_sequence_starts_at_once_and_the_outer_goes_on_in_the_same_call()
    {
        // When the inner sequence ends with c in step 1, d follows in that step; nesting costs no
        // extra step.
        scene.Start(Say("a", Say("b", null, "c"), "d"));
        Assert.Equal("0:a 0:b 1:c 1:d", StepAndTell(1));
    }

    [Fact]
    public void Seconds_stand_still_with_their_clock()
    {
        // A routine counts seconds on the clock of its node, here Battle, while one started on the
        // scene runs on. With the scale at 0 the wait makes no progress; it ends one step after
        // the scale returns to 1.
        scene.Clocks.Battle.Scale = 0;
        var node = scene.Add("Field");
        node.ClockName = "Battle";
        node.Add<Host>().Start(Say(1.0 / 48, "battle"));
        scene.Start(Say(1.0 / 48, "engine"));
        Assert.Equal("1:engine", StepAndTell(5));
        scene.Clocks.Battle.Scale = 1;
        Assert.Equal("1:engine 6:battle", StepAndTell(1));
    }

    [Fact]
    public void A_routine_ends_with_its_node_but_not_with_its_component()
    {
        var host = scene.Add("A").Add<Host>();
        host.Start(Say(null, "1", null, "2", null, "3"));
        scene.Step();
        // Switching off only the component lets the routine go on, so 2 is still said.
        host.On = false;
        scene.Step();
        // Hiding the node ends the routine for good, even though the node is back before the next
        // step.
        host.Node.Active = false;
        host.Node.Active = true;
        Assert.Equal("1:1 2:2", StepAndTell(2));
        host.Node.Active = false;
        Assert.True(host.Start(Say("never")).IsOver);
        Assert.Contains("no routine can start", Assert.Single(log.Lines));
        Assert.Equal(2, said.Count);
    }

    [Fact]
    public void An_exception_ends_the_routine_and_those_that_wait_for_it()
    {
        var inner = scene.Start(Fail());
        var outer = scene.Start(Say(inner, "never"));
        StepAndTell(3);
        // The failure is passed on to the waiting routine, which ends without going on, yet only
        // one complaint is logged.
        Assert.True(inner.IsOver && outer.IsOver);
        Assert.Empty(said);
        Assert.Single(log.Lines);

        static IEnumerator Fail()
        {
            yield return null;
            throw new InvalidOperationException("lost");
        }
    }

    [Fact]
    public void A_routine_that_closes_its_own_window_finishes_what_it_is_doing()
    {
        var host = scene.Add("Window").Add<Host>();
        host.Start(Close(new List<string> { "reward" }));
        Assert.Equal("reward paid done", StepAndTell(3));

        IEnumerator Close(List<string> rewards)
        {
            var goods = rewards;
            try
            {
                yield return null;
                // The routine destroys its own owner while running. It must carry on to its next
                // yield, so the reward is still paid; there it is closed, which runs the finally
                // block but not the text after the yield.
                host.Node.DestroyNow();
                said.AddRange(goods);
                said.Add("paid");
                yield return null;
                said.Add("never");
            }
            finally
            {
                said.Add("done");
            }
        }
    }

    [Fact]
    public void A_routine_does_not_outlive_its_owner_when_what_it_waits_for_ends()
    {
        var host = scene.Add("Window").Add<Host>();
        var closing = scene.Start(Close());
        // When closing ends, this routine would be due to go on, but its owner was destroyed in
        // that same stretch, so late must not be said.
        host.Start(Say(closing, "late"));
        Assert.Equal("", StepAndTell(2));

        IEnumerator Close()
        {
            yield return null;
            host.Node.Destroy();
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_who_waits_for_another_acts_when_all_are_stopped(bool hides)
    {
        var host = scene.Add("Window").Add<Host>();
        var loading = host.Start(Say(null, null, "loaded"));
        // Stopping loading would normally release whoever waits for it. Here both routines are
        // stopped together, so the waiting one must not slip through, whichever is stopped first.
        host.Start(Say(loading, "late"));
        scene.Step();
        if (hides)
            host.Node.Active = false;
        else
            host.StopRoutines();
        Assert.Equal("", StepAndTell(3));
    }

    [Fact]
    public void Whoever_waited_for_a_stopped_routine_goes_on_at_its_own_turn()
    {
        var loading = scene.Start(Say(null, null, null, "loaded"));
        scene.Start(Say(loading, "after"));
        scene.Step();
        // Stop does not run the waiting routine inside the call: said is still empty afterwards,
        // and the text comes in the next step.
        loading.Stop();
        Assert.Empty(said);
        Assert.Equal("2:after", StepAndTell(1));
    }

    [Fact]
    public void A_frame_ends_once_for_each_routine()
    {
        var first = scene.Start(Say(Wait.EndOfFrame, "a"));
        // This routine is released at the end of frame 1, but its own wait for a frame's end must
        // not be met by that same frame, so b comes in step 2.
        scene.Start(Say(first, Wait.EndOfFrame, "b", Wait.EndOfFrame, "c"));
        Assert.Equal("1:a 2:b 3:c", StepAndTell(4));
    }

    [Fact]
    public void An_answer_never_comes_in_the_step_of_its_question()
    {
        scene.At(StepPhase.Pointers, () =>
        {
            if (scene.StepNumber > 1)
                return;
            // The task is already finished, yet its answer is held back until step 2, as is the
            // posted action.
            scene.Answers.Await(Task.FromResult<string?>("known"), answer => said.Add($"{scene.StepNumber}:{answer}"));
            scene.Answers.Post(() => said.Add($"{scene.StepNumber}:posted"));
        });
        Assert.Equal("2:known 2:posted", StepAndTell(3));
    }

    [Fact]
    public void Answers_come_in_a_later_step_in_the_order_of_the_questions_and_only_to_those_who_still_exist()
    {
        scene.Answers.WaitsForWorkers = true;
        var node = scene.Add("A");
        // The slow question sleeps for 20 milliseconds but still answers first, since answers keep
        // the order of asking. The one owned by the destroyed node and the cancelled one are
        // dropped, and the one that throws is answered with null.
        scene.Answers.Ask(() => { Thread.Sleep(20); return "slow"; }, said.Add!);
        scene.Answers.Ask(() => "quick", said.Add!);
        scene.Answers.Ask(() => "late", said.Add!, node);
        scene.Answers.Ask(() => "cancelled", said.Add!).Cancel();
        scene.Answers.Ask<string>(() => throw new IOException("unreadable"), answer => said.Add(answer ?? "nothing"));
        node.Destroy();
        Assert.Empty(said);
        scene.Step();
        scene.Step();
        Assert.Equal(["slow", "quick", "nothing"], said);
    }

    [Fact]
    public void Fixed_steps_follow_the_engine_clock_in_whole_steps()
    {
        var steps = 0;
        scene.At(StepPhase.Fixed, () => steps++);
        scene.Clocks.Engine.Scale = 0.25;
        StepAndTell(48);
        // At a quarter of the speed, 48 steps make 12 fixed steps, or 12/48 = 0.25 seconds on the
        // fixed clock, while the real clock reaches a full second.
        Assert.Equal(12, steps);
        Assert.Equal(0.25, scene.Clocks.Fixed.Now, 9);
        Assert.Equal(1, scene.Clocks.Real.Now, 9);
    }
}
