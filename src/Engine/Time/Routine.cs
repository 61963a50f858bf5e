/*
 * Steps a stack of enumerators and pauses on what they hand out. Continue runs the top one until
 * Settle reports a pause; RoutineRunner then calls Resume in its rounds, which checks phase, step,
 * round, clock and condition before it calls Continue again. A routine that waits for another is
 * left out of these rounds until the other one ends. A normal finish continues the followers at
 * once, Stop puts them back into the Frame rounds, and an exception ends them as well.
 */
using System.Collections;

namespace Vexa.Engine;

/// <summary>A sequence of actions that goes on over several steps.</summary>
public sealed class Routine
{
    /// <summary>
    /// Shared by all routines as the answer for no followers, so it has to stay empty; callers only
    /// walk through it.
    /// </summary>
    private static readonly List<Routine> None = [];

    private readonly Stack<IEnumerator> sequences = new();
    private readonly RoutineRunner runner;
    private List<Routine>? followers;
    private IWait? condition;
    private Clock? clock;
    private double due;
    private long earliestStep;
    private long pausedIn;
    private Phase phase;
    private bool running;

    internal Routine(RoutineRunner runner, IEnumerator sequence, Component? owner)
    {
        this.runner = runner;
        Owner = owner;
        sequences.Push(sequence);
    }

    /// <summary>
    /// The first three carry the same numbers as RoutinePhase, because Resume compares them by
    /// cast. Follow is 3 and matches none of those, so no round resumes a follower.
    /// </summary>
    private enum Phase { Frame, FixedStep, EndOfFrame, Follow }

    public bool IsOver { get; private set; }

    internal Component? Owner { get; }

    /// <summary>Ends the routine; harmless when it is over. Those that wait for it go on when it is their turn.</summary>
    public void Stop()
    {
        if (IsOver)
            return;
        foreach (var follower in End())
            (follower.phase, follower.earliestStep) = (Phase.Frame, 0);
    }

    internal void Resume(RoutinePhase now)
    {
        if (Owner is { Gone: true })
            Stop();
        // The round check keeps a routine from going on twice in one walk: a follower continued by
        // an older routine may pause for a fixed step before its own turn comes in that same
        // round.
        if (IsOver || running || (int)phase != (int)now || runner.Step < earliestStep || runner.Round == pausedIn)
            return;
        if (clock is not null && clock.Now < due - Clock.Grain)
            return;
        if (condition is not null && !Ask(condition))
            return;
        Continue();
    }

    internal void Continue()
    {
        if (Owner is { Gone: true })
        {
            Stop();
            return;
        }
        condition = null;
        clock = null;
        running = true;
        try
        {
            // A finished inner sequence gives way to its outer one within the same call, so
            // nesting costs no extra step.
            while (!IsOver && sequences.TryPeek(out var sequence))
            {
                if (!sequence.MoveNext())
                    sequences.Pop();
                else if (!IsOver && Settle(sequence.Current))
                    return;
            }
        }
        catch (Exception error)
        {
            Fail(error);
        }
        finally
        {
            running = false;
            if (IsOver)
                DropSequences();
        }
        if (!IsOver)
            ReleaseFollowers(End());
    }

    private bool Ask(IWait wait)
    {
        try
        {
            return wait.IsOver;
        }
        catch (Exception error)
        {
            Fail(error);
            return false;
        }
    }

    /// <summary>Takes what the sequence handed out; true when the routine has to pause for it.</summary>
    private bool Settle(object? wish)
    {
        phase = Phase.Frame;
        earliestStep = runner.Step + 1;
        pausedIn = runner.Round;
        switch (wish)
        {
            case null:
                return true;
            case IEnumerator inner:
                sequences.Push(inner);
                return false;
            case Routine other:
                if (other.IsOver)
                    return false;
                phase = Phase.Follow;
                (other.followers ??= []).Add(this);
                return true;
            case IWait wait:
                condition = wait;
                return true;
            case Wait.TimeWait time:
                return Sleep(time.Length, time.Clock);
            case float or double or int:
                return Sleep(Convert.ToDouble(wish), null);
        }
        if (ReferenceEquals(wish, Wait.FixedStep))
            phase = Phase.FixedStep;
        else if (ReferenceEquals(wish, Wait.EndOfFrame))
            phase = Phase.EndOfFrame;
        else
            throw new InvalidOperationException($"A routine cannot wait for a {wish.GetType().Name}.");
        // Replaces the next step set above, so a fixed step or frame end of the present step can
        // still resume it, as long as that is a new round.
        earliestStep = 0;
        return true;
    }

    private bool Sleep(double seconds, Clock? named)
    {
        clock = named ?? runner.ClockOf(Owner);
        // With the clock at 2 s, a wait of 0.5 s is due at 2.5, which is 24 steps later at 48
        // steps a second and normal speed. A wait of 0 is due already, yet Settle's earliest step
        // still holds it until the next one.
        due = clock.Now + seconds;
        return true;
    }

    /// <summary>Ends the routine and all that wait for it.</summary>
    private void Fail(Exception error)
    {
        EngineLog.Exception(error);
        EndWithFollowers();
    }

    private void EndWithFollowers()
    {
        foreach (var follower in End())
            follower.EndWithFollowers();
    }

    private static void ReleaseFollowers(List<Routine> waiting)
    {
        foreach (var follower in waiting)
        {
            if (!follower.IsOver)
                follower.Continue();
        }
    }

    /// <summary>Answers with the routines that waited for this one.</summary>
    private List<Routine> End()
    {
        IsOver = true;
        // While a sequence is executing, its disposal is left to the finally block in Continue.
        if (!running)
            DropSequences();
        var waiting = followers ?? None;
        followers = null;
        return waiting;
    }

    /// <summary>Runs what the sequences still have to clean up. One that is at work loses its variables by this, so it comes last.</summary>
    private void DropSequences()
    {
        while (sequences.TryPop(out var sequence))
        {
            try
            {
                (sequence as IDisposable)?.Dispose();
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
    }
}

internal enum RoutinePhase { Frame, FixedStep, EndOfFrame }
