/*
 * Holds the count of one badge and passes changes both to its listeners and up the tree. A changed
 * Value hands the parent to RedotMgr as dirty; Sum then works out that parent's count from its
 * children, and by setting Value marks the next node above.
 */
using GameConfig.Enum;

namespace Vexa.Game.Lobby;

/// <summary>One place of the tree of badges.</summary>
internal sealed class RedotTreeNode(RedotTreeNode? parent) : IRedotTreeNode
{
    private readonly Dictionary<RedotPath, RedotTreeNode> children = [];
    private int value;
    private Action<int>? OnValueChanged;

    /// <summary>How much waits there.</summary>
    public int Value
    {
        get => value;
        set
        {
            // An equal count stops here, so neither listeners nor parents are troubled.
            if (value == this.value)
                return;
            OnValueChanged?.Invoke(value);
            this.value = value;
            if (parent is not null)
                RedotMgr.Instance.AddDirtyNode(parent);
        }
    }

    public void AddListener(Action<int> listener)
    {
        listener(value);
        OnValueChanged += listener;
    }

    public void RemoveListener(Action<int> listener) => OnValueChanged -= listener;

    public void ClearListener() => OnValueChanged = null;

    public RedotTreeNode GetOrAddChild(RedotPath name)
    {
        if (!children.TryGetValue(name, out var child))
            children.Add(name, child = new RedotTreeNode(this));
        return child;
    }

    /// <summary>
    /// Meant for nodes with children: without any, the sum is 0 and replaces the count.
    /// </summary>
    public void Sum() => Value = children.Values.Sum(static child => child.value);
}
