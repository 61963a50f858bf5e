/*
 * Holds a scene's routines in the order of their start and offers them a turn in each round. A new
 * routine runs up to its first pause inside Start, and ended ones stay listed until the outermost
 * round is through.
 */
using System.Collections;

namespace Vexa.Engine;

/// <summary>Keeps a scene's routines going, the oldest first.</summary>
internal sealed class RoutineRunner(Scene scene)
{
    private readonly List<Routine> routines = [];
    private bool walking;

    public long Step => scene.StepNumber;

    /// <summary>Counts the rounds through all routines: one that pauses waits at least for the next.</summary>
    public long Round { get; private set; }

    public Clock ClockOf(Component? owner) => owner.Exists() ? owner.Clock : scene.Clocks.Engine;

    public Routine Start(IEnumerator sequence, Component? owner)
    {
        var routine = new Routine(this, sequence, owner);
        routines.Add(routine);
        routine.Continue();
        return routine;
    }

    public void Run(RoutinePhase phase)
    {
        var outer = walking;
        walking = true;
        Round++;
        // Counted before the walk: routines that start during it are appended behind this number
        // and get no turn in this round.
        var present = routines.Count;
        for (var i = 0; i < present; i++)
            routines[i].Resume(phase);
        walking = outer;
        // When a round runs inside another, removing here would shift the indices under the outer
        // walk.
        if (!walking)
            routines.RemoveAll(static routine => routine.IsOver);
    }

    public void StopAll(Component owner)
    {
        for (var i = 0; i < routines.Count; i++)
        {
            if (ReferenceEquals(routines[i].Owner, owner))
                routines[i].Stop();
        }
    }

    public void StopAllOf(Node node)
    {
        for (var i = 0; i < routines.Count; i++)
        {
            if (routines[i].Owner is { } owner && ReferenceEquals(owner.Node, node))
                routines[i].Stop();
        }
    }
}
