using Vexa.Engine;

namespace Vexa.Studio;

/// <summary>Keeps the nodes of shots that have ended for the next ones.</summary>
internal sealed class ArenaNodes
{
    private readonly Stack<Node> spare = [];
    private readonly Func<Node> make;

    public ArenaNodes(Func<Node> make) => (this.make, GiveBack) = (make, Keep);

    public Action<Node> GiveBack { get; }

    public Node Take() => spare.TryPop(out var node) ? node : make();

    private void Keep(Node node)
    {
        node.Active = false;
        spare.Push(node);
    }
}
