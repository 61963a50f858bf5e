using System.Collections;

namespace Vexa.Game.UI;

public abstract partial class UIWindowBase
{
    private readonly List<Routine> routines = [];

    /// <summary>The node at a path below this one, "Bg/Title" for instance, one level a step.</summary>
    public Node? FindChild(string path) => FindChild(Node, path);

    public Node? FindChild(Node node, string path) => node.Find(path);

    public T? FindChildComponent<T>(string path) where T : class => FindChildComponent<T>(Node, path);

    public T? FindChildComponent<T>(Node node, string path) where T : class =>
        node.Find(path) is { } found ? found.Get<T>() : null;

    /// <summary>For the fields that Forge writes: the node at the path, or its component. Each template may have it elsewhere.</summary>
    protected T Bound<T>(params ReadOnlySpan<string> paths) where T : SceneObject => BoundOrNone<T>(paths)
        ?? throw new InvalidOperationException($"{name} stands on a node without {string.Join(" or ", paths.ToArray())} ({typeof(T).Name}). Is it made from a template of its own?");

    /// <summary>The same for what only some templates of the class have.</summary>
    protected T? BoundOrNone<T>(params ReadOnlySpan<string> paths) where T : SceneObject
    {
        foreach (var path in paths)
        {
            if (FindChild(path) is { } node && (node as T ?? node.Get<T>()) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Makes a widget on a node of this window.</summary>
    public T? CreateWidget<T>(string path, bool visible = true) where T : UIWindowWidget, new()
    {
        if (FindChild(path) is { } node)
            return CreateWidget<T>(node, visible);
        Log.Error("CreateWidget failed, path: {0}, widget type: {1}", path, typeof(T).FullName);
        return null;
    }

    public T? CreateWidget<T>(Node node, string path, bool visible = true) where T : UIWindowWidget, new() =>
        FindChild(node, path) is { } found ? CreateWidget<T>(found, visible) : null;

    public T? CreateWidget<T>(Node go, bool visible = true) where T : UIWindowWidget, new()
    {
        var widget = new T();
        return widget.Create(this, go, visible) ? widget : null;
    }

    /// <summary>The widget on a node, made at the first call: for the cells of lists, which come back with other items.</summary>
    public T WidgetOn<T>(Node node) where T : UIWindowWidget, new()
    {
        foreach (var child in m_listChild)
        {
            if (child is T { HasNode: true } widget && ReferenceEquals(widget.Node, node))
                return widget;
        }
        return CreateWidget<T>(node) ?? throw new InvalidOperationException($"{name} cannot make a {typeof(T).Name} on {node.Name}.");
    }

    /// <summary>Makes a widget on a copy of a node.</summary>
    public T? CreateWidgetByTemplate<T>(Node template, Node? parentTrans, bool visible = true) where T : UIWindowWidget, new()
    {
        var widget = new T();
        return widget.CreateByTemplate(this, template, parentTrans, visible) ? widget : null;
    }

    /// <summary>Makes a widget from a template file of its own.</summary>
    public T? CreateWidgetByResPath<T>(string resPath, Node? parentTrans, bool visible = true) where T : UIWindowWidget, new()
    {
        var widget = new T();
        return widget.CreateByPath(resPath, this, parentTrans, visible) ? widget : null;
    }

    /// <summary>Makes a widget from the template of its class.</summary>
    public T? CreateWidgetByType<T>(Node? parentTrans, bool visible = true) where T : UIWindowWidget, new() =>
        CreateWidgetByResPath<T>(UIWindowWidget.PathOf<T>(), parentTrans, visible);

    public T? CreateWidgetByType<T>(string path, bool visible = true) where T : UIWindowWidget, new() =>
        FindChild(path) is { } parentTrans ? CreateWidgetByType<T>(parentTrans, visible) : null;

    /// <summary>Makes a widget on each direct child of a node.</summary>
    public T?[] CreateWidgets<T>(Node node) where T : UIWindowWidget, new() =>
        [.. node.Children.ToArray().Select(child => CreateWidget<T>(child))];

    public T?[] CreateWidgets<T>(string path) where T : UIWindowWidget, new() =>
        FindChild(path) is { } node ? CreateWidgets<T>(node) : [];

    /// <summary>Makes or destroys widgets at the end of a list until there are so many.</summary>
    public void AdjustIconNum<T>(List<T>? list, int number, Node? parentTrans, Node? prefab = null) where T : UIWindowWidget, new()
    {
        if (list is null)
        {
            Log.Fatal("List is null");
            return;
        }
        while (list.Count < number && MakeItem<T>(parentTrans, prefab) is { } item)
            list.Add(item);
        RemoveUnuseItem(list, number);
    }

    /// <summary>The same spread over several frames; the call hears of every item, reused ones too.</summary>
    public Routine? AsyncAdjustIconNum<T>(
        string tagName, List<T>? list, int tarNum, Node? parentTrans, int maxNumPerFrame = 5, Action<T, int>? updateAction = null,
        Node? prefab = null) where T : UIWindowWidget, new()
    {
        return StartStepRoutine(Adjust());

        IEnumerator Adjust()
        {
            if (list is null)
            {
                Log.Fatal("List is null");
                yield break;
            }
            for (var i = 0; i < tarNum; i++)
            {
                if (i > 0 && i % Math.Max(1, maxNumPerFrame) == 0)
                    yield return null;
                if (IsDestroyed)
                    yield break;
                if (i >= list.Count)
                {
                    if (MakeItem<T>(parentTrans, prefab) is not { } made)
                        yield break;
                    list.Add(made);
                }
                updateAction?.Invoke(list[i], i);
            }
            RemoveUnuseItem(list, tarNum);
        }
    }

    public void RemoveUnuseItem<T>(List<T> list, int number) where T : UIWindowWidget
    {
        while (list.Count > Math.Max(0, number))
        {
            list[^1].Destroy();
            list.RemoveAt(list.Count - 1);
        }
    }

    /// <summary>Starts a routine that ends with this window or widget; its first stretch runs inside this call.</summary>
    public Routine? StartStepRoutine(IEnumerator? routine)
    {
        routines.RemoveAll(static known => known.IsOver);
        if (IsDestroyed)
            return null;
        if (FrameUtility.StartCoroutine(routine) is not { } started)
            return null;
        routines.Add(started);
        return started;
    }

    public void StopStepRoutine(Routine? routine) => FrameUtility.StopCoroutine(routine);

    /// <summary>Stops the routines that were started here, and no others.</summary>
    public void StopAllStepRoutines()
    {
        foreach (var routine in routines.ToArray())
            routine.Stop();
        routines.Clear();
    }

    private T? MakeItem<T>(Node? parentTrans, Node? prefab) where T : UIWindowWidget, new() =>
        prefab.Exists() ? CreateWidgetByTemplate<T>(prefab, parentTrans) : CreateWidgetByType<T>(parentTrans);
}
