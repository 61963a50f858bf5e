using Vexa.Engine;
using Vexa.Framework;

namespace CManager;

/// <summary>Holds a loaded resource and knows which components show it, and for whom. With the last of them it is given back.</summary>
public abstract class ResExpandBase : Base
{
    private readonly Dictionary<Base, Dictionary<SceneObject, Action>> allLoadInfo = [];
    private AssetData? record;

    public string SourcePath { get; private set; } = "";

    /// <summary>The resource itself; none when it could not be loaded.</summary>
    public virtual IAsset? obj => record?.AssetObject;

    protected AssetData? Record => record;

    /// <summary>Takes the resource back from what shows it for somebody.</summary>
    public virtual void RecoverRes(Base caller)
    {
        if (!allLoadInfo.Remove(caller, out var shown))
            return;
        foreach (var clear in shown.Values)
            clear();
        ReleaseUnused();
    }

    /// <summary>Takes the resource back from one component.</summary>
    public void RecoverRes(Base caller, SceneObject component)
    {
        if (!allLoadInfo.TryGetValue(caller, out var shown) || !shown.Remove(component, out var clear))
            return;
        clear();
        if (shown.Count == 0)
            allLoadInfo.Remove(caller);
        ReleaseUnused();
    }

    /// <summary>Takes the resource back from everybody and lets it go.</summary>
    public virtual void RecoverResExpandBase()
    {
        foreach (var clear in allLoadInfo.Values.SelectMany(static shown => shown.Values))
            clear();
        allLoadInfo.Clear();
        if (record is not null && ResLoadManager.Instance.RecoverSource(this))
            LetGo();
    }

    internal virtual void SetSourceEntity(string path, AssetData loaded)
    {
        (SourcePath, record) = (path, loaded);
        loaded.AddRef();
    }

    internal void LetGo()
    {
        record?.DecRef();
        record = null;
    }

    /// <summary>Notes that a component shows the resource, and how to empty it again.</summary>
    protected bool Show<T>(Base caller, T component, Action<T> show, Action<T> clear) where T : SceneObject
    {
        if (obj is null || !component.Exists())
            return false;
        if (!allLoadInfo.TryGetValue(caller, out var shown))
            allLoadInfo.Add(caller, shown = []);
        shown[component] = () =>
        {
            if (component.Exists())
                clear(component);
        };
        show(component);
        return true;
    }

    private void ReleaseUnused()
    {
        if (allLoadInfo.Count == 0)
            RecoverResExpandBase();
    }
}
