/*
 * Keeps nodes for reuse in one list per key: pushing hides a node under TPool and appends it,
 * getting takes the first one. A node comes back still hidden and under TPool, so the caller must
 * place and show it.
 */
using Vexa.Engine;
using Vexa.Framework;

namespace CManager;

/// <summary>Parks hidden nodes by key, the longest parked first.</summary>
public sealed class FastPoolManager : Singleton<FastPoolManager>
{
    private readonly Dictionary<string, List<Node>> allPool = [];
    private Node? parking;

    public Node TPool
    {
        get => parking.Exists() ? parking : parking = GameRun.Scene.Add(nameof(TPool));
        set => parking = value;
    }

    public Node? GetFreeSceneObjectByPool(string key)
    {
        if (!allPool.TryGetValue(key, out var parked))
            return default;
        // Nodes may have been destroyed while parked; these must not be handed out.
        parked.RemoveAll(static node => !node.Exists());
        if (parked.Count == 0)
            return default;
        var oldest = parked[0];
        parked.RemoveAt(0);
        return oldest;
    }

    public void PushFreeSceneObjectToPool(string key, Node? item)
    {
        if (!item.Exists())
            return;
        if (!allPool.TryGetValue(key, out var parked))
            allPool.Add(key, parked = []);
        // A second entry would let one node be handed out twice.
        if (parked.Contains(item))
            return;
        item.SetParent(TPool);
        item.Active = false;
        parked.Add(item);
    }
}
