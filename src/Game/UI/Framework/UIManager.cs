using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>The one owner of all screens: opens them by their class, stacks, sorts and closes them.</summary>
public sealed partial class UIManager : VexaSingleton<UIManager>
{
    private readonly Dictionary<uint, UIWindow> m_allWindow = [];
    private readonly Dictionary<string, UIWindow> m_typeToInst = [];
    private readonly Dictionary<string, string> m_uiType2TemplatePath = [];
    private readonly UIWindowStack[] m_listWindowStack;
    private readonly Node m_uiManagerGo;
    private readonly Panel m_canvasTrans;
    private readonly Animator? cameraAnimator;
    private readonly Node? _lowTipLayer;
    private readonly Node? _midTipLayer;
    private readonly Node? _hightTipLayer;
    private List<UIWindow> m_tmpWindowList = [];
    private bool m_tmpWindowListDirty = true;

    public UIManager()
    {
        m_uiManagerGo = BuiltInResources.Load<Template>("UIRoot")!.Make(GameRun.Scene);
        m_uiManagerGo.SurvivesSceneChange = true;
        m_uiManagerGo.Add<FrameCaller>();
        var cameraNode = m_uiManagerGo.Find("Camera")!;
        Camera = cameraNode.Get<Camera>()!;
        cameraAnimator = cameraNode.Get<Animator>();
        var canvas = m_uiManagerGo.GetBelow<Canvas>()!;
        canvas.ReferenceSize = UIDefine.CanvasSize;
        m_canvasTrans = (Panel)canvas.Node;
        m_listWindowStack =
        [
            new UIWindowStack(WindowStackIndex.StackNormal, 1000, m_canvasTrans),
            new UIWindowStack(WindowStackIndex.StackTop, 2000, m_canvasTrans),
        ];
        if (VexaResourcesLoader.Load("Prefab/UI/Lobby/View/UILayer" + AssetEndings.Template, m_canvasTrans) is not { } layers)
            return;
        (layers as Panel).SetMax();
        (_lowTipLayer, _midTipLayer, _hightTipLayer) = (layers.Children[0], layers.Children[1], layers.Children[2]);
    }

    /// <summary>The camera that shows all canvases.</summary>
    public Camera Camera { get; }

    public Node? LowTipLayer => Layer(_lowTipLayer);

    public Node? MidTipLayer => Layer(_midTipLayer);

    public Node? HighTipLayer => Layer(_hightTipLayer);

    public T? GetWindow<T>() where T : UIWindow => GetUIWindowByType(typeof(T).Name) as T;

    public UIWindow? GetUIWindowByType(string typeName) => m_typeToInst.GetValueOrDefault(typeName);

    /// <summary>Whether a window is open or about to come.</summary>
    public bool IsOpening<T>() where T : UIWindow => GetWindow<T>() is not null || loading.ContainsKey(typeof(T).Name);

    /// <summary>Whether a screen is open with nothing over it, or about to come, that the player has to close first.</summary>
    public bool IsOnTop<T>() where T : UIWindow => GetWindow<T>() is { Visible: true } screen
        && GetAllWindowList().All(window => ReferenceEquals(window, screen) || !window.Visible || FixedViews.Contains(window.name))
        && loading.All(static coming => coming.Value.IsHidden || FixedViews.Contains(coming.Key));

    /// <summary>Whether another page lies over this one. Windows only stand before it.</summary>
    public bool IsCovered(UIWindow page) => page.GetWindowType() == UIWindowType.WindowNormal
        && GetUIWindowStack(page).WindowsList.LastOrDefault() != page.WindowId;

    public UIWindow? FindWindow(uint windowId) => m_allWindow.GetValueOrDefault(windowId);

    public UIWindow? GetWindowById(uint windowId) => FindWindow(windowId);

    public string GetWindowTypeName<T>() where T : UIWindow => typeof(T).Name;

    public string GetWindowTypeName(UIWindow window) => window.GetType().Name;

    /// <summary>All windows as they were when asked; read the list and drop it.</summary>
    public IReadOnlyList<UIWindow> GetAllWindowList()
    {
        if (!m_tmpWindowListDirty)
            return m_tmpWindowList;
        m_tmpWindowListDirty = false;
        return m_tmpWindowList = [.. m_allWindow.Values];
    }

    public int GetIndexByWindowType(UIWindowType windowType) =>
        (int)(windowType == UIWindowType.WindowTop ? WindowStackIndex.StackTop : WindowStackIndex.StackNormal);

    public UIWindowStack GetUIWindowStack(UIWindowType windowType) => m_listWindowStack[GetIndexByWindowType(windowType)];

    public UIWindowStack GetUIWindowStack(UIWindow window) => GetUIWindowStack(window.GetWindowType());

    /// <summary>Plays a state of the camera, a shake for instance.</summary>
    public void PlayCameraAnim(string stateName)
    {
        if (!cameraAnimator.Exists())
            return;
        cameraAnimator.On = true;
        cameraAnimator.Play(stateName, 0, 0);
    }

    /// <summary>Where the pointer is in the world of the canvases; tells whether a finger or the mouse is down.</summary>
    public bool GetMouseDownUiPos(out Vector3 pos)
    {
        var input = GameRun.Scene.Input;
        var place = input.Pointers.Count > 0 ? input.Pointers[0].Place : input.MousePlace;
        pos = new Vector3(ScreenPoints.ToWorld(GameRun.Scene, place, Camera), 0);
        return input.Pointers.Any(static pointer => pointer.IsDown);
    }

    /// <summary>Hears one kind of pointer event on an element.</summary>
    public static void AddCustomEventListener(Node control, PointerKind type, Action<PointerEvent> callback) =>
        control.GetOrAdd<PointerListener>().Hear(type).Add(callback);

    /// <summary>Passes a frame on to the windows that want it.</summary>
    public void OnUpdate()
    {
        foreach (var window in GetAllWindowList())
        {
            if (window.WantsFrames)
                window.Update();
        }
    }

    public override void Release()
    {
        CloseAllWindows();
        foreach (var tip in FreePool.Concat(UsedPool).ToArray())
            tip.Destroy();
        if (m_uiManagerGo.Exists())
            m_uiManagerGo.Destroy();
        base.Release();
    }

    private static Node? Layer(Node? layer)
    {
        if (layer.Exists())
            return layer;
        Log.Error("UI层级初始化失败");
        return null;
    }

    /// <summary>Passes the frames on for as long as the manager lives.</summary>
    private sealed class FrameCaller : Component
    {
        protected override void OnFrame() => Instance.OnUpdate();
    }
}
