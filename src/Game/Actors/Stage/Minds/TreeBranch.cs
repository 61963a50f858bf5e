namespace Vexa.Game.Actors;

/// <summary>Runs the parts below it in order for as long as they come to the same result.</summary>
public abstract class TreeBranch(TreeResult usual) : TreePart
{
    [NotCopied] private TreePart[] parts = [];
    [NotCopied] private int current;

    public override void OnEnter() => (parts, current) = ([.. PartsBelow()], 0);

    public override TreeResult Execute()
    {
        for (; current < parts.Length; current++)
        {
            var result = parts[current].Run();
            if (result != usual)
                return result;
        }
        return usual;
    }

    public override void OnExit()
    {
        if (current < parts.Length)
            parts[current].Leave();
    }
}

/// <summary>One after the other, until one fails.</summary>
public sealed class TreeSequence() : TreeBranch(TreeResult.Success);

/// <summary>The first that doesn't fail.</summary>
public sealed class TreeSelector() : TreeBranch(TreeResult.Failure);
