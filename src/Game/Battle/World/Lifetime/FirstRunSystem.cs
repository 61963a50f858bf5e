/*
 * Collects the requests by parent in one pass, then walks the entities that have a parent once and
 * marks those whose parent was named, instead of searching the children anew for each request.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Passes marks for deletion on to the children.</summary>
public sealed class FirstRunSystem : IRunSystem
{
    private readonly Filter<SetDirtyComponent> requests = new();
    private readonly Filter<ParentComponent> children = new();
    private readonly World world = null!;
    private readonly Dictionary<int, bool> ending = [];

    public void Run()
    {
        if (requests.Count == 0)
            return;
        ending.Clear();
        foreach (var request in requests)
        {
            // With two requests for one parent, the autoDelete of the first one read counts.
            ending.TryAdd(requests.First(request).parent, requests.First(request).autoDelete);
            world.Delete(request);
        }
        foreach (var child in children)
        {
            if (ending.TryGetValue(children.First(child).parent, out var autoDelete))
                GameBattleManager.Instance.SetDirty(child, autoDelete);
        }
    }
}
