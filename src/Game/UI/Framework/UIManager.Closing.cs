namespace Vexa.Game.UI;

public sealed partial class UIManager
{
    /// <summary>Windows that lie over everything for the whole time between two entry switches.</summary>
    private static readonly HashSet<string> FixedViews = [nameof(LandscapeScreenPointView), nameof(LandscapeFightValueChangeView)];

    public void CloseWindow<T>() where T : UIWindow => CloseWindow(typeof(T).Name);

    /// <summary>A window whose template is on its way does not come any more.</summary>
    public void CloseWindow(string typeName)
    {
        if (GetUIWindowByType(typeName) is { } window)
            CloseWindow(window);
        else if (!FixedViews.Contains(typeName) && loading.Remove(typeName))
            HoldClicks();
    }

    public void CloseWindow(UIWindow window)
    {
        if (window.IsDestroyed || FixedViews.Contains(window.name))
            return;
        var stack = GetUIWindowStack(window);
        var position = stack.WindowsList.IndexOf(window.WindowId);
        DestroyWindowObject(window);
        ResortStackUI(stack, position);
    }

    /// <summary>Closes all windows but the one of a class; that one is then the only screen.</summary>
    public void ComeBackWidow<T>() where T : UIWindow => ComeBackWidow(typeof(T).Name);

    public void ComeBackWidow(string typeName) => ComeBackWidow(GetUIWindowByType(typeName));

    public void ComeBackWidow(UIWindow? window)
    {
        foreach (var other in GetAllWindowList())
        {
            if (!ReferenceEquals(other, window))
                CloseWindow(other);
        }
    }

    /// <summary>For the switch between lobby and battle: destroys all windows and forgets those whose templates are on their way.</summary>
    public void CloseAllWindows()
    {
        foreach (var window in GetAllWindowList())
        {
            if (!window.IsDestroyed)
                DestroyWindowObject(window);
        }
        loading.Clear();
        tipsLoading = 0;
        HoldClicks();
    }

    public void DestroyWindowObject(UIWindow window)
    {
        if (ReferenceEquals(GetUIWindowByType(window.name), window))
            m_typeToInst.Remove(window.name);
        m_allWindow.Remove(window.WindowId);
        GetUIWindowStack(window).WindowsList.Remove(window.WindowId);
        m_tmpWindowListDirty = true;
        window.Destroy();
    }
}
