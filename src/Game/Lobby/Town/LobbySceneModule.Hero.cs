/*
 * Builds the hero's figure and his pet from the current skin, weapon, wings and pet. LoadHeroAnim
 * runs once the map is there and again when his looks change; it replaces the old figure, puts the
 * new one at lastPos and leaves it idle. It loads the pet as well, whose follower is then driven
 * from OnFrame.
 */
namespace Vexa.Game.Lobby;

public sealed partial class LobbySceneModule
{
    /// <summary>The town is his: everybody else is smaller.</summary>
    private const float HeroSize = 1.8f;

    private const float PetSize = 1.4f;

    /// <summary>
    /// About 1.5 from the hero, which is less than the distance at which the follower sets out, so
    /// a new pet stays put until he walks off.
    /// </summary>
    private static readonly Vector2 BesideHim = new(-1.5f, -0.2f);

    private Node? playerPet;
    private FollowerComponent? follower;

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>Dresses the player's hero as he is now, and puts him where he last stood.</summary>
    private void LoadHeroAnim()
    {
        // The map is reached as the camera root's parent, so CameraRoot must be set first.
        if (CameraRoot.OrNone()?.Parent is not { } map)
            return;
        playerObj.OrNone()?.Destroy();
        var skin = Rows.TbHeroSkin[GameDataManager.Instance.HeroModule.GetCurrentHeroInfo().CurrentSkinId];
        // With no weapon worn, or one without a row, the skin's own weapon is used; that one must
        // have a row.
        var weapon = Rows.InWeapon.GetOrDefault(GameDataManager.Instance.EquipmentAndBagModule.WornWeapon ?? 0) ?? Rows.InWeapon[skin.DefWeapon];
        playerObj = UIComonFun.LoadSkeletonAnim(
            $"Prefab/Hero/{skin.ResourceID}{AssetEndings.Template}", skin.SkeletonName, skin.HairSpineName,
            weapon.SkinAtlas, weapon.LeftResourceID, weapon.RightResourceID, 0, null, "idle", isUI: false,
            WingModule.FigureOf(GameDataManager.Instance.WingModule.Current));
        if (!playerObj.Exists())
            return;
        playerObj.SetParent(map, keepPlace: false);
        playerObj.Scale = new Vector2(HeroSize);
        Stand(playerObj, lastPos.AsVector2());
        LoadPet(map);
        walker = playerObj.GetOrAdd<Walker>();
        walker.TopSpeed = moveSpeed;
        // A new figure stands still even if the old one was walking; MoveToTargetPos switches the
        // walker on again.
        walker.On = false;
        isMoving = false;
        // The dust hangs on the hero and goes with him when he is replaced. It stays off until
        // SetFootSteps turns it on.
        footVfx = VexaResourcesLoader.Load(Dust, playerObj);
        if (!footVfx.Exists())
            return;
        footVfx.SetAllChildLayer(Node.UnseenLayer);
        footVfx.LocalPosition = Vector3.Zero;
        footVfx.Active = false;
    }

    /// <summary>The pet that goes along stands beside him.</summary>
    private void LoadPet(Node map)
    {
        playerPet.OrNone()?.Destroy();
        // Cleared before the return below, which is taken when the pet has no row, no prefab name
        // or fails to load.
        playerPet = null;
        var pets = GameDataManager.Instance.PetModule;
        if (pets.GetPetCfgByStar(pets.Current, 0) is not { Prefab.Length: > 0 } pet || VexaResourcesLoader.Load($"Prefab/Monster/{pet.Prefab}{AssetEndings.Template}") is not { } node)
            return;
        playerPet = node;
        node.SetParent(map, keepPlace: false);
        node.SetAllChildLayer(Node.UnseenLayer);
        node.Scale = new Vector2(PetSize);
        Stand(node, lastPos.AsVector2() + BesideHim);
        follower = node.GetOrAdd<FollowerComponent>();
        // The hero's own speed, so that the pet can keep up.
        follower.speed = moveSpeed;
    }
}
