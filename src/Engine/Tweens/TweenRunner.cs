/*
 * Advances tweens from one list, walked once in the fixed phase and once in the tween phase, each
 * time only those whose clock matches. A tween's work may add others or start another walk, so
 * nothing is taken out meanwhile. Finished tweens go when a Run ends and no other walk is open.
 */
namespace Vexa.Engine;

/// <summary>Keeps a scene's tweens going, the oldest first; those on the fixed clock move with its steps.</summary>
internal sealed class TweenRunner : SceneSystem
{
    private readonly List<Tween> running = [];
    private int walks;

    public void Add(Tween tween) => running.Add(tween);

    public void ForEachOn(Node node, Action<Tween> act)
    {
        walks++;
        // The count is taken beforehand, so a tween that act adds at the end waits for the next
        // walk.
        for (int i = 0, present = running.Count; i < present; i++)
        {
            if (!running[i].IsOver && running[i].Moves(node))
                act(running[i]);
        }
        walks--;
    }

    protected internal override void Join()
    {
        Scene.At(StepPhase.Fixed, () => Run(isFixed: true));
        Scene.At(StepPhase.Tweens, () => Run(isFixed: false));
    }

    protected internal override void Release(Node node)
    {
        if (node.Gone || !node.IsTweened)
            return;
        node.IsTweened = false;
        foreach (var tween in running)
            tween.Forget(node);
    }

    protected internal override void Close() => running.Clear();

    private void Run(bool isFixed)
    {
        walks++;
        for (int i = 0, present = running.Count; i < present; i++)
        {
            if (ReferenceEquals(running[i].Clock, Scene.Clocks.Fixed) == isFixed)
                Advance(running[i]);
        }
        if (--walks == 0)
            running.RemoveAll(static tween => tween.IsOver);
    }

    private static void Advance(Tween tween)
    {
        try
        {
            tween.Advance();
        }
        catch (Exception error)
        {
            // Stops only the tween that threw; the walk goes on with the next.
            tween.Stop();
            EngineLog.Exception(error);
        }
    }
}
