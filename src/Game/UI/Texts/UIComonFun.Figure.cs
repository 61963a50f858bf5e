/*
 * Builds a dressed, animated figure from loaded resources and hangs it under a parent node.
 * LoadSkeletonAnim runs the whole path: it loads the body, attaches it, starts the animation, and
 * then lays skin, hair, weapons and wing over it in that order. Hair and weapons both go through
 * ChangeSkeletonSlot, which swaps one atlas region into one slot. In a window, body and wing each
 * get the caller's order, fixed depths and the layer of figures. Nothing is kept between calls.
 */
using Common;
using Vexa.Engine.Drawing;

namespace Vexa.Game.UI;

public static partial class UIComonFun
{
    private const int FigureLayer = 5;
    private const string FigureFolder = "ArtRaw/Skeleton/Hero/";
    private const string WeaponFolder = "ArtRaw/Skeleton/Weapon/";

    /// <summary>
    /// Makes a hero's figure with skin, hair, weapons and wings, and plays an animation. In a window it stands among the elements
    /// at the given order. What is not named is left as the template has it.
    /// </summary>
    public static Node? LoadSkeletonAnim(
        string path, string? skin, string? hair, string? weapon, string? leftWeapon, string? rightWeapon, int sortingOrder,
        Node? parent, string animName, bool isUI, string? wing = null, float wingScale = 1, string? wingAnim = null)
    {
        if (VexaResourcesLoader.Load(path) is not { } body)
        {
            Log.Error("The figure {0} cannot be loaded.", path);
            return null;
        }
        if (parent.Exists())
        {
            // Emptied only once the new body has loaded, so a failed load leaves the former figure
            // standing.
            parent.RemoveAllChild();
            CommonFun.SetSceneObjectParent(parent, body, true);
        }
        // Comes before the search for a figure, so that a body without one is still animated
        // before it is returned.
        if (body.GetBelow<Animator>() is { } animator)
            animator.Play(animName, 0, 0);
        if (body.GetBelow<Figure>() is not { } figure)
            return body;
        figure.Order = sortingOrder;
        if (isUI)
            PlaceInWindow(body, figure, sortingOrder);
        if (!string.IsNullOrEmpty(skin))
        {
            // The name serves as both folder and file: skin "a" reads "a/a_SkeletonData" plus the
            // ending, below the hero folder.
            figure.Data = VexaResourcesLoader.Load<FigureData>($"{FigureFolder}{skin}/{skin}_SkeletonData{AssetEndings.Figure}");
            figure.Skin = skin;
        }
        if (!string.IsNullOrEmpty(hair))
            ChangeSkeletonSlot(figure, "hair", LoadAtlas($"{FigureFolder}{hair}/{hair}_Atlas"), "tf/hair", 1);
        if (!string.IsNullOrEmpty(weapon))
        {
            // One atlas serves both hands, and its file name lacks the "_Atlas" that hair has. A
            // hand whose region is null or empty keeps what it holds.
            if (LoadAtlas($"{WeaponFolder}{weapon}/{weapon}") is not { } atlas)
                return body;
            ChangeSkeletonSlot(figure, "weapon", atlas, leftWeapon, FigurePart.WeaponScale);
            ChangeSkeletonSlot(figure, "right_weapon", atlas, rightWeapon, FigurePart.WeaponScale);
        }
        if (!string.IsNullOrEmpty(wing))
            AddWing(figure, wing, sortingOrder, isUI);
        return body;
    }

    /// <summary>Puts a region of an atlas into a figure's slot; whatever is missing leaves the figure as it is.</summary>
    public static void ChangeSkeletonSlot(Figure? figure, string? slotName, Atlas? atlas, string? regionName, float scale)
    {
        if (!figure.Exists() || string.IsNullOrEmpty(slotName) || string.IsNullOrEmpty(regionName))
            return;
        if (atlas?[regionName] is { } region)
            figure.PutIn(slotName, new FigurePart(region, scale));
    }

    private static Atlas? LoadAtlas(string path) => VexaResourcesLoader.Load<Atlas>(path + AssetEndings.Atlas);

    private static void PlaceInWindow(Node body, Figure figure, int sortingOrder)
    {
        figure.Node.LocalPosition = new Vector3(0, 0, 0.1f);
        foreach (var sprite in body.GetAll<SpriteView>())
        {
            sprite.Order = sortingOrder;
            if (sprite.Node.Name == "Shadow")
                sprite.Node.LocalPosition = new Vector3(0, 0, 0.05f);
        }
        Settle(body);
    }

    private static void AddWing(Figure figure, string wing, int sortingOrder, bool isUI)
    {
        if (VexaResourcesLoader.Load($"Prefab/Wing/{wing}{AssetEndings.Template}") is not { } node)
            return;
        CommonFun.SetSceneObjectParent(figure.Node.Find("Wing"), node, true);
        // The negative width mirrors the wing; both directions are enlarged 3.5 times.
        node.Scale = new Vector2(-3.5f, 3.5f);
        node.LocalPosition = new Vector3(0, 1, isUI ? 0.1f : 0);
        if (!isUI)
            return;
        foreach (var part in node.GetAll<Figure>())
        {
            part.Order = sortingOrder;
            // Only the depth changes; X and Y stay as the template places them.
            part.Node.LocalPosition = part.Node.LocalPosition with { Z = -0.01f };
        }
        // PlaceInWindow ran before the wing was attached, so its layer and sorter must be set
        // here.
        Settle(node);
    }

    /// <summary>In a window the order alone decides what lies over what, not the height on the field.</summary>
    private static void Settle(Node node)
    {
        node.SetAllChildLayer(FigureLayer);
        if (node.GetBelow<RuntimePlayerOrderLayerToY>() is { } sorter)
            sorter.On = false;
    }
}
