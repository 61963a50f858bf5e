/*
 * Changes how the hero looks by giving his figure other data, putting textures into its slots and
 * hanging a wing node on his back. Dress reads the player's record and calls the changers in
 * order, either for a monster's shape or for skin, weapon and wings. Each changer looks the scene
 * object up anew, and an empty name in a skin or weapon row leaves that part as it was. Only the
 * worn wings are remembered, so that the next change can remove them.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle.Services;

public sealed partial class HeroService
{
    /// <summary>Weapons are drawn small beside the body that holds them.</summary>
    private const float WeaponScale = 2.5f;

    private SkeletonAimController? aim;
    private Node? wings;

    private Figure? Body => HeroSceneObject.OrNone()?.GetBelow<Figure>();

    /// <summary>Skin, weapon and wings, or what he has turned into.</summary>
    public void Dress()
    {
        var record = Services.OutSideAttributeInfo;
        if (record.TransformSkinID is { Length: > 0 } other)
        {
            ChangeHeroTransformSkinAsset(other);
            // The old wings come off before the id is looked up; the weapon's slots are not
            // touched on this path.
            ChangeHeroWingAsset(0);
            return;
        }
        // The skin goes first because it can replace the figure's data, and the weapon is then put
        // into that figure's slots.
        ChangeHeroSkinAsset(record.SkinID);
        ChangeHeroWeaponAsset(record.WeaponsID);
        ChangeHeroWingAsset(record.WingID);
    }

    public void ChangeHeroSkinAsset(int skinId)
    {
        var row = Rows.TbHeroSkin[skinId];
        if (Body is not { } body)
            return;
        if (row.SkeletonName.Length > 0)
        {
            // One name serves as folder, file prefix and skin, so all three must agree in the art.
            body.Data = VexaResourcesLoader.Load<FigureData>($"ArtRaw/Skeleton/Hero/{row.SkeletonName}/{row.SkeletonName}_SkeletonData{AssetEndings.Figure}");
            body.Skin = row.SkeletonName;
        }
        if (row.HairSpineName.Length > 0)
            UIComonFun.ChangeSkeletonSlot(body, "hair", Load($"ArtRaw/Skeleton/Hero/{row.HairSpineName}/{row.HairSpineName}_Atlas"), "tf/hair", 1);
    }

    public void ChangeHeroWeaponAsset(int weaponId)
    {
        // Looked up before the row is checked, so it is renewed even for a weapon without art.
        aim = HeroSceneObject.OrNone()?.GetBelow<SkeletonAimController>();
        if (Rows.InWeapon.GetOrDefault(weaponId) is not { LeftResourceID.Length: > 0, SkinAtlas.Length: > 0 } row)
            return;
        if (Load($"ArtRaw/Skeleton/Weapon/{row.SkinAtlas}/{row.SkinAtlas}") is not { } atlas)
            return;
        UIComonFun.ChangeSkeletonSlot(Body, "weapon", atlas, row.LeftResourceID, WeaponScale);
        if (row.RightResourceID.Length > 0)
            UIComonFun.ChangeSkeletonSlot(Body, "right_weapon", atlas, row.RightResourceID, WeaponScale);
    }

    public void ChangeHeroWingAsset(int wingId)
    {
        // Removal comes before every check, so an id without art simply leaves him bare. The field
        // may go on holding a destroyed node, hence the test with Exists.
        if (wings.Exists())
            wings.Destroy();
        if (WingModule.FigureOf(wingId) is not { } art || HeroSceneObject.OrNone()?.Find("Skeleton/Wing") is not { } back)
            return;
        if (VexaResourcesLoader.Load($"Prefab/Wing/{art}{AssetEndings.Template}", back) is not { } worn)
            return;
        worn.LocalPosition = new Vector3(0, 1, 0);
        // The negative X mirrors the wings at the same size.
        worn.Scale = new Vector2(-3.5f, 3.5f);
        wings = worn;
    }

    /// <summary>Gives the hero the body of a monster.</summary>
    public void ChangeHeroTransformSkinAsset(string monster)
    {
        // The monster is built only as a source to copy figure and animator states from, and is
        // marked dirty at the end even if nothing could be copied.
        var display = Battle.CreateResContent(ResourceType.TEMPLATE, monster, ResPath.Monster, HeroPosition, out _);
        if (Battle.NodeOf(display) is { } other && HeroSceneObject.OrNone() is { } own)
        {
            if (other.GetBelow<Figure>() is { } figure && Body is { } body)
                (body.Data, body.Skin) = (figure.Data, figure.Skin);
            if (other.Get<Animator>() is { } states)
                own.Get<Animator>()?.TakeStatesOf(states);
        }
        Battle.SetAllDirty(display, true);
    }

    private static Atlas? Load(string path) => VexaResourcesLoader.Load<Atlas>(path + AssetEndings.Atlas);
}
