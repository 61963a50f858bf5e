/*
 * Holds one count in the tree of badges and tells its listeners when it changes. A new Value
 * doesn't touch the parent at once: the parent is queued in RedotMgr, whose Update later calls
 * GetNodeValue there, and that sum may in turn queue the next parent.
 */
namespace Vexa.Game.Player;

/// <summary>One place of the tree of badges.</summary>
public sealed class RedotTreeNode(RedotPath name, IRedotTreeNode? parent = null) : IRedotTreeNode
{
    private readonly Dictionary<RedotPath, IRedotTreeNode> children = [];
    private int _value;
    private Action<int>? OnValueChanged;

    public RedotPath Name => name;

    public IRedotTreeNode? Parent { get; private set; } = parent;

    public IReadOnlyDictionary<RedotPath, IRedotTreeNode> Children => children;

    public int Value
    {
        get => _value;
        set
        {
            // An equal count ends the climb here: if one child goes from 2 to 3 and another from 3
            // to 2, the sum stays 5 and nothing above is queued.
            if (value == _value)
                return;
            OnValueChanged?.Invoke(value);
            _value = value;
            if (Parent is not null)
                RedotMgr.Instance.AddDirtyNode(Parent);
        }
    }

    public void IncreaseNodeValue() => Value++;

    public void DecreaseNodeValue() => Value--;

    /// <summary>
    /// Without children the sum is 0, so a call on the end of a path wipes the count set there.
    /// </summary>
    public void GetNodeValue() => Value = children.Values.Sum(static child => child.Value);

    public void AddListener(Action<int> listener)
    {
        listener(_value);
        OnValueChanged += listener;
    }

    public void RemoveListener(Action<int> listener) => OnValueChanged -= listener;

    public void ClearListener() => OnValueChanged = null;

    public IRedotTreeNode GetOrAddChild(RedotPath name)
    {
        if (!children.TryGetValue(name, out var child))
            children.Add(name, child = new RedotTreeNode(name, this));
        return child;
    }

    public bool RemoveChildrenNode(RedotPath name)
    {
        if (!children.Remove(name, out var child))
            return false;
        child.Dispose();
        return true;
    }

    public void Dispose()
    {
        foreach (var child in children.Values)
            child.Dispose();
        children.Clear();
        ClearListener();
        // Without a parent, later changes of this node no longer queue anything above it.
        Parent = null;
    }
}
