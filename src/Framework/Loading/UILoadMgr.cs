using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Framework;

/// <summary>Shows the windows of the start-up, before the game's own window system is there.</summary>
public static class UILoadMgr
{
    private const string RootName = "Loading";

    private static readonly Dictionary<string, string> UiList = [];
    private static readonly Dictionary<string, UIBase> UiMap = [];
    private static readonly Action Forget = static () =>
    {
        UiMap.Clear();
        _uiLoad = default;
    };

    private static Node? _uiLoad;

    /// <summary>Finds or makes the root of the windows.</summary>
    public static void Initialize()
    {
        Fonts.Language = LoadText.Language;
        _uiLoad = GameRun.Scene.Find(RootName);
        if (!_uiLoad.Exists())
        {
            var template = BuiltInResources.Load<Template>("Loading/UILoad");
            if (template is null)
            {
                Log.Error("Failed to load UILoad. Please check the resource path");
                return;
            }
            _uiLoad = template.Make(GameRun.Scene);
            _uiLoad.Name = RootName;
            _uiLoad.MoveToLast();
        }
        RegisitUI();
        AutoResetHandler.AddAction(Forget);
    }

    public static void RegisitUI() => UIDefine.RegisitUI(UiList);

    /// <summary>Shows a window, made at the first time; what it is given goes to its <see cref="UIBase.OnEnter"/>.</summary>
    public static void Show(string uiName, object? param = null)
    {
        if (string.IsNullOrEmpty(uiName))
            return;
        if (!_uiLoad.Exists())
            Initialize();
        if (!UiList.TryGetValue(uiName, out var path))
        {
            Log.Error("not define ui:" + uiName);
            return;
        }
        if (!UiMap.TryGetValue(uiName, out var window) || !window.Exists())
            UiMap[uiName] = window = Make(path);
        window.Node.Active = true;
        if (param is not null)
            window.OnEnter(param);
    }

    /// <summary>Sets the bar of the loading screen, from 0 to 1.</summary>
    public static void ShowProgress(float progress)
    {
        if (GetActiveUI(UIDefine.UILoading) is UILoading loading)
            loading.Progress = progress;
    }

    public static UIBase? GetActiveUI(string uiName) => UiMap.GetValueOrDefault(uiName).OrNone();

    public static void Hide(string uiName)
    {
        if (UiMap.Remove(uiName, out var window) && window.Exists())
            window.Node.DestroyNow();
    }

    /// <summary>Ends all windows with their root; the next <see cref="Show"/> makes it anew.</summary>
    public static void HideAll()
    {
        UiMap.Clear();
        if (_uiLoad.Exists())
            _uiLoad.Destroy();
        _uiLoad = default;
    }

    private static UIBase Make(string path)
    {
        var template = BuiltInResources.Load<Template>(path) ?? throw new FrameworkException($"The window {path} is missing.");
        var node = template.Make(_uiLoad!);
        node.ResetPlace();
        if (node is Panel panel)
            (panel.AnchoredPosition, panel.SizeDelta) = (Vector2.Zero, Vector2.Zero);
        var window = node.Get<UIBase>();
        return window.Exists() ? window : throw new FrameworkException($"{path} carries no window component.");
    }
}
