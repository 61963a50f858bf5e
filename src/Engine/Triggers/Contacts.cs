/*
 * Keeps the shown bodies and the triggers, and lets the triggers look at the bodies once in each
 * contacts phase. Components join through Add when shown; only Run drops them.
 */
namespace Vexa.Engine;

/// <summary>Has each trigger look round after the fixed calls of a step.</summary>
internal sealed class Contacts : SceneSystem
{
    private readonly List<Box> bodies = [];
    private readonly List<TriggerBox> triggers = [];

    public void Add(Box body)
    {
        if (!body.IsListed)
            bodies.Add(body);
        body.IsListed = true;
    }

    public void Add(TriggerBox trigger)
    {
        if (!trigger.IsListed)
            triggers.Add(trigger);
        trigger.IsListed = true;
    }

    protected internal override void Join() => Scene.At(StepPhase.Contacts, Run);

    private void Run()
    {
        // The test also clears the flag of whatever it drops, so that Add can list it again later.
        triggers.RemoveAll(static trigger => !(trigger.IsListed = !trigger.Gone && !trigger.IsIdle));
        bodies.RemoveAll(static body => !(body.IsListed = body.IsShown));
        if (triggers.Count == 0)
            return;
        foreach (var body in bodies)
            body.Bounds = body.WorldBounds;
        // A trigger added by a handler meanwhile waits for the next round.
        for (int i = 0, present = triggers.Count; i < present; i++)
        {
            if (!triggers[i].Gone)
                triggers[i].Look(bodies);
        }
    }
}
