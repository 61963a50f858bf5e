using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;
using Vexa.Framework;

namespace Common;

public static partial class CommonFun
{
    /// <summary>The size for which older screens were laid out.</summary>
    private static readonly Vector2 Reference = new(1920, 1080);

    private static Vector2 ScreenSize => GameRun.Host.ScreenSize;

    /// <summary>Puts a node at the origin of another one, without turn and at scale 1.</summary>
    public static void SetSceneObjectParent(Node? parent, Node? child, bool show)
    {
        if (!parent.Exists() || !child.Exists())
            return;
        child.SetParent(parent, keepPlace: false);
        child.ResetPlace();
        child.Active = show;
    }

    /// <summary>The same, and the panel fills the one above.</summary>
    public static void SetSceneObjectParent(Panel parent, Panel child, bool show)
    {
        child.SetParent(parent, keepPlace: false);
        child.ResetPlace();
        child.FillParent();
        child.Active = show;
    }

    public static void NormalTransform(Node ts) => ts.ResetPlace();

    public static void RemoveCompent<T>(T component) where T : Component => component.Destroy();

    /// <summary>The node itself or the first active one below it of that name.</summary>
    public static Node? TransformFindByName(Node parent, string name) =>
        parent.Name == name ? parent : parent.AllBelow(includeHidden: false).FirstOrDefault(node => node.Name == name);

    /// <summary>The first panel of that name below, hidden ones too.</summary>
    public static Panel? GetTransform(Panel parent, string transformName) => parent.FindDeep(transformName) as Panel;

    /// <summary>Sets the layer of a node and of everything below that shows something.</summary>
    public static void SetLayer(Node? gameObject, int layer, bool isDefault)
    {
        if (!gameObject.Exists())
            return;
        if (!isDefault || gameObject.Layer == 0)
            gameObject.Layer = layer;
        foreach (var renderer in gameObject.GetAll<Renderer>(includeHidden: false))
            renderer.Node.Layer = layer;
    }

    /// <summary>Gives a panel a place of its own in the order.</summary>
    public static void SetCanvasOrder(Node gameObject, int order, bool needRaycaster)
    {
        var canvas = gameObject.GetOrAdd<Canvas>();
        canvas.Order = order;
        canvas.TakesHits |= needRaycaster;
    }

    public static void ClearTrailRenderPoint(Node? gameObject)
    {
        if (!gameObject.Exists())
            return;
        foreach (var trail in gameObject.GetAll<Trail>(includeHidden: false))
            trail.Clear();
    }

    /// <summary>The corners in the world, from the lower left clockwise.</summary>
    public static Vector3[] GetWorldCorners(Panel rectTransform)
    {
        var area = rectTransform.Area;
        return [.. ((Vector2[])[area.Min, new(area.Min.X, area.Max.Y), area.Max, new(area.Max.X, area.Min.Y)])
            .Select(corner => new Vector3(rectTransform.ToWorld(corner), rectTransform.Depth))];
    }

    /// <summary>Hides whatever an effect shows outside the place where a panel is now.</summary>
    public static void EffectSetMask(Node item, Panel mask) => item.GetOrAdd<EffectLimit>().Area = mask.WorldCorners.Bounds;

    /// <summary>Turns a node about its upright axis towards another one.</summary>
    public static void LookAt(Node? ts, Node? target)
    {
        if (target.Exists())
            LookAtPos(ts, target.Position);
    }

    /// <summary>The same for a point of the ground plane.</summary>
    public static void LookAtPos(Node? ts, Vector3 target)
    {
        if (ts.Exists())
            ts.Angles = new Vector3(0, angle_360(Vector2.UnitY, new Vector2(target.X - ts.Position.X, target.Z - ts.Position.Z)), 0);
    }

    /// <summary>How far a point of the ground plane lies off a node's own heading, from 0 to 360 degrees.</summary>
    public static float ComputAngle(Vector3 pos, Node ts)
    {
        var way = new Vector2(pos.X - ts.Position.X, pos.Z - ts.Position.Z);
        return (angle_360(Vector2.UnitY, way) - ts.Angles.Y % 360 + 720) % 360;
    }

    /// <summary>Where something in the scene appears among the windows.</summary>
    public static Vector3 GetWorldPointToUIPos(Camera uiCamera, Camera worldCamera, Vector3 pos) =>
        new(uiCamera.ScreenToWorld(worldCamera.WorldToScreen(pos.AsVector2())), 0);

    /// <summary>Opens a web address in the player's browser; anything else is refused.</summary>
    public static void OpenUrl(string url) => GameRun.Host.OpenAddress(url);

    public static Vector2 PixelsToResolution(Vector2 target) => target / ScreenSize * Reference;

    /// <summary>How much older screens shrink in windows narrower than theirs.</summary>
    public static float GetAdaptionScale() => ScreenSize.Y / ScreenSize.X <= Reference.Y / Reference.X
        ? 1
        : MathF.Round(Reference.Y / ScreenSize.Y * ScreenSize.X) / Reference.X;

    public static Vector2 GetAdjustStaticUIRectTransformSize(Panel? rectTransform) =>
        rectTransform.Exists() ? rectTransform.SizeDelta * ScreenSize / Reference : Vector2.Zero;

    /// <summary>A place of the older layout, counted from its lower left, relative to the middle of a root panel.</summary>
    public static Vector2 TransFromStandardConfigPositionToScreenPosition(float posX, float posY, Panel uiRoot) =>
        (new Vector2(posX, posY) / Reference - new Vector2(0.5f)) * uiRoot.SizeDelta;
}
