using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>A reusable part of a window, with fields, hooks and widgets of its own.</summary>
public abstract class UIWindowWidget : UIWindowBase
{
    public override UIAnimation DefaultUIAnimation => UIAnimation.None;

    public override UIWindowBaseType BaseType => UIWindowBaseType.Widget;

    /// <summary>The window in which the widget stands, however deep.</summary>
    public UIWindow? OwnerWindow
    {
        get
        {
            var above = Parent;
            while (above is { BaseType: not UIWindowBaseType.Window })
                above = above.Parent;
            return above as UIWindow;
        }
    }

    /// <summary>The order of the widget's own canvas, 0 without one.</summary>
    public int SortingOrder
    {
        get => OwnOrder;
        set
        {
            if (m_canvas.Exists() && value != OwnOrder)
                MoveCanvases(value, value - OwnOrder);
        }
    }

    /// <summary>Works on a node that is there.</summary>
    public bool Create(UIWindowBase? parent, Node go, bool visible = true) => CreateImp(parent, go, visible);

    /// <summary>Works on a copy of a node.</summary>
    public bool CreateByTemplate(UIWindowBase parent, Node goPrefab, Node? parentTrans, bool visible = true) =>
        CreateImp(parent, goPrefab.Copy(parentTrans.Exists() ? parentTrans : parent.Node), visible);

    /// <summary>Works on an instance of a template file.</summary>
    public bool CreateByPath(string resPath, UIWindowBase parent, Node? parentTrans = null, bool visible = true)
    {
        var go = VexaResourcesLoader.Load(resPath, parentTrans.Exists() ? parentTrans : parent.Node);
        if (!CreateImp(parent, go, visible))
            return false;
        Node.Scale = Vector2.One;
        if (!IsArranged)
            Node.LocalPosition = Vector3.Zero;
        return true;
    }

    public bool CreateByType<T>(UIWindowBase parent, Node? parentTrans = null) where T : UIWindowWidget =>
        CreateByPath(PathOf<T>(), parent, parentTrans);

    internal static string PathOf<T>() => (TemplatePaths.Of(typeof(T).Name) ?? $"UI/{typeof(T).Name}") + AssetEndings.Template;

    private bool IsArranged =>
        Node is Panel { IsFree: false } && Node.Parent?.Get<Arrange>() is { On: true, Kind: not ArrangeKind.Nothing };

    private bool CreateImp(UIWindowBase? parent, Node? go, bool visible)
    {
        if (!CreateBase(go))
            return false;
        RestChildCanvas(parent);
        BelongTo(parent);
        if (m_canvas.Exists())
            m_canvas.Order ??= OrderAt(Node.Parent) ?? 0;
        RunCreation();
        if (IsDestroyed)
            return false;
        if (visible)
            Show();
        else
            Node.Active = false;
        return true;
    }

    /// <summary>Brings the widget's canvases into the band of orders that its window owns.</summary>
    private void RestChildCanvas(UIWindowBase? parent)
    {
        if (parent is null || OrderAt(parent.Node) is not { } ground)
            return;
        foreach (var canvas in Node.GetAll<Canvas>())
            canvas.Order = ground + canvas.Order % UIWindow.MaxCanvasSortingOrder;
    }
}
