using System.Numerics;
using GameConfig;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

public sealed partial class LobbySceneModule
{
    /// <summary>The town is his: everybody else is smaller.</summary>
    private const float HeroSize = 1.8f;

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>Dresses the player's hero as he is now, and puts him where he last stood.</summary>
    private void LoadHeroAnim()
    {
        if (CameraRoot?.Parent is not { } map)
            return;
        playerObj.OrNone()?.Destroy();
        var skin = Rows.TbHeroSkin[GameDataManager.Instance.HeroModule.GetCurrentHeroInfo().CurrentSkinId];
        var weapon = Rows.InWeapon.GetOrDefault(GameDataManager.Instance.EquipmentAndBagModule.WornWeapon ?? 0) ?? Rows.InWeapon[skin.DefWeapon];
        playerObj = UIComonFun.LoadSkeletonAnim(
            $"Prefab/Hero/{skin.ResourceID}{AssetEndings.Template}", skin.SkeletonName, skin.HairSpineName,
            weapon.SkinAtlas, weapon.LeftResourceID, weapon.RightResourceID, 0, null, "idle", isUI: false);
        if (playerObj is null)
            return;
        playerObj.SetParent(map, keepPlace: false);
        playerObj.Scale = new Vector2(HeroSize);
        Stand(playerObj, lastPos.AsVector2());
        // One body is enough for the places where somebody waits.
        if (playerObj.Find("Body") is { } inner)
            inner.Layer = Node.UnseenLayer;
        walker = playerObj.GetOrAdd<Walker>();
        walker.TopSpeed = moveSpeed;
        walker.On = false;
        isMoving = false;
        footVfx = VexaResourcesLoader.Load(Dust, playerObj);
        if (!footVfx.Exists())
            return;
        footVfx.SetAllChildLayer(Node.UnseenLayer);
        footVfx.LocalPosition = Vector3.Zero;
        footVfx.Active = false;
    }
}
