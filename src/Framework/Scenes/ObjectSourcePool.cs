using System.Numerics;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Keeps instances of templates for the next who needs one, so that a battle neither makes nor destroys any.</summary>
public sealed class ObjectSourcePool : SceneSingleton<ObjectSourcePool>
{
    private readonly Dictionary<Template, PoolData> _poolDictionary = [];
    private readonly Dictionary<Node, Template> _searchDictionary = [];

    /// <summary>An instance of the template at that path; none when there is no such template.</summary>
    public Node? Get(string path)
    {
        var source = VexaResourcesLoader.LoadWithoutInstantiate(path);
        return source is null ? default : Get(source);
    }

    /// <summary>An active instance in its authored state, on the top level of the scene.</summary>
    public Node Get(Template source, int capacity = -1)
    {
        if (!_poolDictionary.TryGetValue(source, out var pool))
            _poolDictionary.Add(source, pool = new PoolData(source.Top.Name + "(Clone)", Node, capacity));
        var clone = pool.Pop();
        if (!clone.Exists())
            clone = source.Make(Scene);
        clone.MoveToLast();
        _searchDictionary[clone] = source;
        return clone;
    }

    /// <summary>Takes an instance back. One that came from elsewhere, or is here already, is only moved to the origin.</summary>
    public void Push(Node ret)
    {
        if (!ret.Exists())
            return;
        ret.Position = Vector3.Zero;
        if (!_searchDictionary.TryGetValue(ret, out var source))
            return;
        if (!_poolDictionary.TryGetValue(source, out var pool))
            _poolDictionary.Add(source, pool = new PoolData(ret.Name, Node, -1));
        pool.Push(ret);
    }

    /// <summary>Destroys the stored instances of one template.</summary>
    public void Release(Template source)
    {
        if (_poolDictionary.Remove(source, out var pool))
            pool.ParentObject.Destroy();
    }

    public void Clear()
    {
        foreach (var pool in _poolDictionary.Values)
            pool.ParentObject.Destroy();
        _poolDictionary.Clear();
        _searchDictionary.Clear();
    }

    private sealed class PoolData(string name, Node parent, int capacity)
    {
        private readonly Stack<Node> _stack = new();

        /// <summary>Hidden, so that nobody walks over what rests here.</summary>
        public Node ParentObject { get; } = new(name, parent) { Active = false };

        public Node? Pop()
        {
            while (_stack.TryPop(out var clone))
            {
                if (!clone.Exists())
                    continue;
                clone.SetParent(null, keepPlace: false);
                clone.Active = true;
                return clone;
            }
            return default;
        }

        public void Push(Node clone)
        {
            if (ReferenceEquals(clone.Parent, ParentObject))
                return;
            if (capacity > 0 && _stack.Count > capacity)
                throw new FrameworkException($"VexaAOT Pool:{clone.Name} Over Max Count:{_stack.Count}");
            clone.Active = false;
            clone.ResetToTemplate();
            _stack.Push(clone);
            clone.SetParent(ParentObject, keepPlace: false);
        }
    }
}
