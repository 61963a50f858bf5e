namespace Vexa.Game.Actors;

/// <summary>Lets the part below it begin while something holds.</summary>
public abstract class TreeCondition : TreePart
{
    [NotCopied] private TreePart? below;
    [NotCopied] private bool hasBegun;

    /// <summary>Ends the part below it, too, once it no longer holds.</summary>
    [Setting] public bool Interrupts { get; set; }

    public abstract bool Check();

    /// <summary>From now on it may end what runs below it.</summary>
    public virtual void OnAllowInterrupt() { }

    public virtual void OnDisallowInterrupt() { }

    public override void OnEnter()
    {
        (below, hasBegun) = (PartsBelow().FirstOrDefault(), false);
        if (Interrupts)
            OnAllowInterrupt();
    }

    public override TreeResult Execute()
    {
        if ((!hasBegun || Interrupts) && !Check())
            return TreeResult.Failure;
        hasBegun = true;
        return below.OrNone()?.Run() ?? TreeResult.Success;
    }

    public override void OnExit()
    {
        below.OrNone()?.Leave();
        if (Interrupts)
            OnDisallowInterrupt();
    }
}
