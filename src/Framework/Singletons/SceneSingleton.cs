using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>A component of which there is one, on a node named after its class; it is called every frame.</summary>
public abstract class SceneSingleton<T> : Component, IUpdateSystem where T : SceneSingleton<T>, new()
{
    private static T? _instance;

    /// <summary>The component that stands in the scene, or a new one.</summary>
    public static T Instance
    {
        get
        {
            if (_instance.Exists())
                return _instance;
            var name = typeof(T).Name;
            if (GameRun.Scene.Find<T>() is { } found)
            {
                found.Node.Name = name;
                _instance = found;
                SingletonMamager.Retain(found.Node);
                return found;
            }
            var node = SingletonMamager.Find(name);
            _instance = (node.Exists() ? node : SingletonMamager.FindOrAdd(name)).GetOrAdd<T>();
            return _instance;
        }
    }

    public static bool IsValid => _instance.Exists();

    protected virtual int Priority => 1;

    /// <summary>Creates the singleton when there is none.</summary>
    public static void Active() => _ = Instance;

    /// <summary>Forgets the instance and destroys its node.</summary>
    public static void Release()
    {
        var node = _instance.Exists() ? _instance.Node : default;
        _instance = null;
        if (node.Exists())
            SingletonMamager.Release(node);
    }

    public int GetPriority() => Priority;

    /// <summary>False for a second component of the class, which takes its node with it.</summary>
    public bool CheckInstance()
    {
        if (ReferenceEquals(Instance, this))
            return true;
        Node.Destroy();
        return false;
    }

    public virtual void OnUpdate(float elapseSeconds, float realElapseSeconds) { }

    /// <summary>Once, when this has become the instance.</summary>
    protected virtual void OnLoad() { }

    protected override void OnCreated()
    {
        if (!CheckInstance())
            return;
        UpdateInstance.Instance.Retain(this);
        OnLoad();
        Node.SetParent(SingletonMamager.Root);
    }

    /// <summary>Only the instance itself ends the singleton; a duplicate that was refused leaves it alone.</summary>
    protected override void OnDestroyed()
    {
        // Some are buried after the run has ended, when nobody calls them any more.
        if (GameRun.IsRunning)
            UpdateInstance.Instance.Release(this);
        if (!ReferenceEquals(_instance, this))
            return;
        _instance = null;
        SingletonMamager.Release(Node);
    }
}
