using System.Globalization;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

public sealed partial class UIManager
{
    /// <summary>With more tips than this on the screen, the oldest of a class starts anew instead of another one joining it.</summary>
    private const int MostTips = 10;

    private static readonly string tipPath = "Prefab/UI/Lobby/Widget/{0}" + AssetEndings.Template;

    /// <summary>Tips at rest, and those on the screen, the oldest first.</summary>
    private readonly List<UIWindow> FreePool = [];
    private readonly List<UIWindow> UsedPool = [];

    private int tipsLoading;

    /// <summary>A tip is on its way over the screen, or about to be.</summary>
    public bool HasTip => tipsLoading > 0 || UsedPool.Exists(static tip => tip.Node.Exists() && tip.Node.IsActiveInTree);

    public void ShowMessageTip<T>(Action<T>? callback) where T : UIWindow, new() => GetTipWidget(callback);

    /// <summary>Lends a tip of a class. The tip itself gives it back with <see cref="CollectTip"/>.</summary>
    public void GetTipWidget<T>(Action<T>? callback) where T : UIWindow, new()
    {
        var known = FreePool.OfType<T>().FirstOrDefault();
        if (known is not null)
            FreePool.Remove(known);
        else if (UsedPool.Count > MostTips && UsedPool.OfType<T>().FirstOrDefault() is { } oldest)
            UsedPool.Remove(known = oldest);
        if (known is not null)
        {
            UsedPool.Add(known);
            callback?.Invoke(known);
            return;
        }
        var path = string.Format(CultureInfo.InvariantCulture, tipPath, typeof(T).Name);
        tipsLoading++;
        VexaResourcesLoader.LoadAsync(path, go =>
        {
            tipsLoading = Math.Max(0, tipsLoading - 1);
            if (!go.Exists() || HighTipLayer is not { } layer)
                return;
            go.SetParent(layer, keepPlace: false);
            (go as Panel).SetMax();
            var tip = new T();
            if (!tip.CreatUnCanvas(this, go))
                return;
            UsedPool.Add(tip);
            callback?.Invoke(tip);
        }, m_uiManagerGo);
    }

    /// <summary>Takes a tip back whose time is over.</summary>
    public void CollectTip(UIWindow tip)
    {
        UsedPool.Remove(tip);
        if (!FreePool.Contains(tip))
            FreePool.Add(tip);
    }
}
