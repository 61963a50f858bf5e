namespace Vexa.Game.Player;

/// <summary>A count of what waits for the player at one place of the game.</summary>
public interface IRedotTreeNode
{
    RedotPath Name { get; }

    int Value { get; set; }

    /// <summary>None for the root, and for what was taken out of the tree.</summary>
    IRedotTreeNode? Parent { get; }

    IReadOnlyDictionary<RedotPath, IRedotTreeNode> Children { get; }

    void IncreaseNodeValue();

    void DecreaseNodeValue();

    /// <summary>Counts anew what waits at the places behind this one.</summary>
    void GetNodeValue();

    /// <summary>Calls at once with the present count, and at each change.</summary>
    void AddListener(Action<int> listener);

    void RemoveListener(Action<int> listener);

    void ClearListener();

    IRedotTreeNode GetOrAddChild(RedotPath name);

    /// <summary>Takes a place out with all behind it; false when there is none of that name.</summary>
    bool RemoveChildrenNode(RedotPath name);

    /// <summary>Forgets what is behind it and who listens.</summary>
    void Dispose();
}
