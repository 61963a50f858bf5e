using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>A hero's place in a window: his figure with skin, weapon and wings, as large as the node is scaled.</summary>
public sealed class HeroStand : Component
{
    private const string Idle = "idle";

    private (int Skin, int Weapon, string? Wing) shown;

    /// <summary>There is room for the player's wings too; words stand beside most heroes.</summary>
    [Setting] public bool HasWings { get; private set; }

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>Shows a hero as the player has dressed him; the one who fights holds his weapon.</summary>
    public bool ShowHero(int heroId, string animation = Idle)
    {
        var heroes = GameDataManager.Instance.HeroModule;
        var skin = heroes.GetHeroInfo(heroId)?.CurrentSkinId ?? Rows.TbHeroInfo[heroId].SkinGroup[0];
        var weapon = heroes.GetCurrentHeroInfo().ID == heroId ? GameDataManager.Instance.EquipmentAndBagModule.WornWeapon : null;
        var wing = HasWings ? WingModule.FigureOf(GameDataManager.Instance.WingModule.Current) : null;
        return ShowSkin(skin, weapon, wing, animation);
    }

    /// <summary>
    /// Shows a skin with a weapon, or with the one that belongs to it. Another animation than the usual one plays once. Who stands
    /// there already stays as he is; the answer tells whether somebody new has come.
    /// </summary>
    public bool ShowSkin(int skinId, int? weaponId = null, string? wing = null, string animation = Idle)
    {
        var skin = Rows.TbHeroSkin[skinId];
        var weapon = Rows.InWeapon.GetOrDefault(weaponId ?? 0) ?? Rows.InWeapon[skin.DefWeapon];
        if (shown == (skinId, weapon.ID, wing))
            return false;
        shown = (skinId, weapon.ID, wing);
        var figure = UIComonFun.LoadSkeletonAnim(
            $"Prefab/Hero/{skin.ResourceID}{AssetEndings.Template}", skin.SkeletonName, skin.HairSpineName,
            weapon.SkinAtlas, weapon.LeftResourceID, weapon.RightResourceID, Node.GetAbove<Canvas>()?.Order ?? 0, Node, animation, isUI: true, wing);
        if (animation != Idle && figure?.GetBelow<Animator>() is { } animator)
            animator.Player.Queue(Idle);
        return true;
    }

    /// <summary>Plays an animation once.</summary>
    public void Play(string animation)
    {
        if (Node.GetBelow<Animator>() is not { } animator)
            return;
        animator.Play(animation, from: 0);
        animator.Player.Queue(Idle);
    }
}
