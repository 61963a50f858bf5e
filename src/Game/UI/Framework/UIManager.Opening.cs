using Vexa.Engine.UI;

namespace Vexa.Game.UI;

public sealed partial class UIManager
{
    private static readonly Dictionary<string, Type> Windows = typeof(UIManager).Assembly.GetTypes()
        .Where(static type => !type.IsAbstract && type.IsSubclassOf(typeof(UIWindow))).ToDictionary(static type => type.Name);

    /// <summary>Windows whose templates are on their way, by class.</summary>
    private readonly Dictionary<string, Opening> loading = [];

    private int turn;

    /// <summary>Who waits for a window, when it was asked for, and whether it was hidden before it came.</summary>
    private sealed class Opening
    {
        public int Turn { get; set; }
        public List<Action<UIWindow>> Calls { get; } = [];
        public bool IsHidden { get; set; }
    }

    /// <summary>
    /// Shows the window of a class on top of its stack, and makes it before if it is not open. The call comes at once for an
    /// open window, else when its template has arrived; it does not come when that fails or the game moves on elsewhere.
    /// </summary>
    public void ShowWindow<T>(Action<T>? callback = null) where T : UIWindow, new() =>
        ShowWindow(typeof(T), window => callback?.Invoke((T)window));

    /// <summary>The same by the name of the class, for what tables and templates name; see <see cref="HasWindow"/>.</summary>
    public void ShowNamed(string typeName) => ShowWindow(Windows[typeName], null);

    /// <summary>Whether the game has a window of that name.</summary>
    public static bool HasWindow(string typeName) => Windows.ContainsKey(typeName);

    private void ShowWindow(Type type, Action<UIWindow>? callback)
    {
        var typeName = type.Name;
        turn++;
        if (GetUIWindowByType(typeName) is { } open && open.GetType() == type)
        {
            ShowWindowExp(open, turn);
            callback?.Invoke(open);
            return;
        }
        var isUnderWay = loading.TryGetValue(typeName, out var opening);
        opening ??= loading[typeName] = new Opening();
        (opening.Turn, opening.IsHidden) = (turn, false);
        if (callback is not null)
            opening.Calls.Add(callback);
        HoldClicks();
        if (isUnderWay)
            return;
        var made = (UIWindow)Activator.CreateInstance(type)!;
        CreateWindowByType(made, typeName, opening, isCreated =>
        {
            if (!isCreated)
            {
                Log.Error("严重错误，加载ui错误，" + typeName);
                return;
            }
            if (opening.IsHidden)
                made.Node.Active = false;
            else
                ShowWindowExp(made, opening.Turn);
            foreach (var call in opening.Calls)
                call(made);
        });
    }

    /// <summary>The same below another node, which the window then fills.</summary>
    public void ShowWindow<T>(Node parent, Action<T>? callback = null) where T : UIWindow, new() => ShowWindow<T>(window =>
    {
        window.Node.SetParent(parent, keepPlace: false);
        window.transform.FillParent();
        callback?.Invoke(window);
    });

    /// <summary>Hides the window of a class and takes it off its stack; it stays open. One that is on its way will come hidden.</summary>
    public T? HideWindow<T>() where T : UIWindow
    {
        if (loading.TryGetValue(typeof(T).Name, out var opening))
            opening.IsHidden = true;
        if (GetWindow<T>() is not { } window)
            return null;
        window.Show(false);
        var stack = GetUIWindowStack(window);
        stack.WindowsList.Remove(window.WindowId);
        ResortStackUI(stack, -1);
        return window;
    }

    /// <summary>Shows the windows of a stack from the top down to the first that fills the screen, and hides those beneath.</summary>
    public void ShowTopUI(UIWindowStack stack)
    {
        var isCovered = false;
        foreach (var id in stack.WindowsList.ToArray().Reverse())
        {
            if (FindWindow(id) is not { } window)
                continue;
            window.Show(!isCovered);
            isCovered |= window.IsFullScreen;
        }
    }

    private void CreateWindowByType(UIWindow window, string typeName, Opening opening, Action<bool> callback)
    {
        if (!m_uiType2TemplatePath.TryGetValue(typeName, out var path))
            m_uiType2TemplatePath.Add(typeName, path = $"Prefab/UI/{window.UIPath}{typeName}");
        VexaResourcesLoader.LoadAsync(path + AssetEndings.Template, go =>
        {
            if (!IsAwaited(typeName, opening))
            {
                DestroyNode(go);
                return;
            }
            loading.Remove(typeName);
            HoldClicks();
            if (!go.Exists())
                Log.Error("CreateWindowByType {0}: loading the template {1} failed.", typeName, path);
            callback(go.Exists() && Open(window, typeName, go));
        }, m_uiManagerGo);
    }

    /// <summary>While a window is on its way, nothing is clicked: the second of two quick clicks must not ask, pay or take again.</summary>
    private void HoldClicks() => GameRun.Scene.System<Pointers>().TakesClicks = loading.Count == 0;

    /// <summary>A template that arrives after its window was closed belongs to a part of the game that the player has left.</summary>
    private bool IsAwaited(string typeName, Opening opening) =>
        loading.TryGetValue(typeName, out var present) && ReferenceEquals(present, opening);

    private bool Open(UIWindow window, string typeName, Node go)
    {
        go.SetParent(GetUIWindowStack(window).ParentTrans, keepPlace: false);
        go.Name = typeName;
        window.AllocWindowId();
        if (window.NeedCenterUI)
            (go as Panel).SetMax();
        go.Angles = Vector3.Zero;
        go.Scale = Vector2.One;
        if (!TryCreate(window, go))
        {
            Log.Error("window create failed, typeName:{0}", typeName);
            window.Destroy();
            DestroyNode(go);
            return false;
        }
        m_typeToInst[typeName] = window;
        m_allWindow.Add(window.WindowId, window);
        m_tmpWindowListDirty = true;
        return true;
    }

    /// <summary>A window that fails half-way must not stay on the screen as a torso.</summary>
    private bool TryCreate(UIWindow window, Node go)
    {
        try
        {
            return window.Create(this, go);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
            return false;
        }
    }

    private static void DestroyNode(Node? go)
    {
        if (go.Exists())
            go.Destroy();
    }

    /// <summary>Shows a window over those of its stack that were asked for before it. The quicker one to arrive may be the later one.</summary>
    private void ShowWindowExp(UIWindow window, int asked)
    {
        window.AskedAt = asked;
        var list = GetUIWindowStack(window).WindowsList;
        var position = list.IndexOf(window.WindowId);
        list.Remove(window.WindowId);
        var place = list.FindLastIndex(id => FindWindow(id) is { } other && other.AskedAt < asked) + 1;
        list.Insert(place, window.WindowId);
        ResortStackUI(GetUIWindowStack(window), position < 0 ? place : Math.Min(position, place));
        window.Show();
    }

    /// <summary>Gives the windows from a position upwards their orders anew; without a position, only the topmost.</summary>
    private void ResortStackUI(UIWindowStack stack, int startIdx)
    {
        var position = startIdx >= 0 ? startIdx : stack.WindowsList.Count - 1;
        for (; position >= 0 && position < stack.WindowsList.Count; position++)
        {
            if (FindWindow(stack.WindowsList[position]) is { } window)
                window.SortingOrder = stack.OrderOf(window, position);
        }
    }
}
