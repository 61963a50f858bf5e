namespace Vexa.Game.Actors;

/// <summary>What a part of a mind comes to.</summary>
public enum TreeResult { Success, Failure, Running }

/// <summary>A part of an actor's mind; it is entered, executed until it is done, and left.</summary>
public abstract class TreePart : Component
{
    [NotCopied] private bool isEntered;

    public virtual void OnEnter() { }

    public abstract TreeResult Execute();

    public virtual void OnExit() { }

    internal TreeResult Run()
    {
        if (!isEntered)
        {
            isEntered = true;
            OnEnter();
        }
        var result = Execute();
        if (result != TreeResult.Running)
            Leave();
        return result;
    }

    /// <summary>Ends it, done or not.</summary>
    internal void Leave()
    {
        if (!isEntered)
            return;
        isEntered = false;
        OnExit();
    }

    private protected IEnumerable<TreePart> PartsBelow() => Node.Children.Select(static node => node.Get<TreePart>()).OfType<TreePart>();
}
