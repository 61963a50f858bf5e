/*
 * Keeps the aiming aids on the hero while he moves. Setting Way drives it: the direction mark is
 * turned, then Follow moves the widget to his feet and resizes the ring. The ring depends on
 * reach, which OnHeroWeaponInit works out once per weapon so that Follow needs no table or pool.
 * The energy event only switches the pips that the weapon event has made, so the weapon has to be
 * announced first.
 */
using Vexa.Engine.UI;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Screens;

/// <summary>Stands round the hero's feet, from where he strikes: where he aims, how far a near weapon goes, and the shots that are left.</summary>
public sealed partial class HeroAimWidget : UIWindowWidget
{
    private readonly List<Node> weaponEnergySlots = [];

    /// <summary>From the hero to the middle of his blow, and from there to its edge.</summary>
    private (float Arm, float Blow) reach;

    /// <summary>
    /// Setting it also moves the widget, so it has to be set again whenever the hero or the camera
    /// moves, even if he aims the same way.
    /// </summary>
    public Vector2 Way
    {
        set
        {
            m_rect_dir.Turn = AngleOf(value);
            Follow();
        }
    }

    /// <summary>
    /// Degrees from straight up, positive to the left: (0, 1) gives 0, (1, 0) gives -90 and (-1, 0)
    /// gives 90. That is why X goes first into Atan2.
    /// </summary>
    public static float AngleOf(Vector2 way) => -float.RadiansToDegrees(MathF.Atan2(way.X, way.Y));

    protected override void OnRegisterEvent()
    {
        AddUIEvent(BattleEvent.OnHeroWeaponInit, OnHeroWeaponInit);
        AddUIEvent(BattleEvent.OnHeroWeaponEnergy, OnHeroWeaponEnergy);
    }

    private void OnHeroWeaponInit(SkillCfg skill, int weaponId)
    {
        var weapon = TableManager.Instance.Config.InWeapon[weaponId];
        if (skill.Type == SkillType.WEAPON_ENERGY)
        {
            // The nodes go before the list is cleared, for nothing else here remembers them.
            foreach (var pip in weaponEnergySlots)
                pip.Destroy();
            weaponEnergySlots.Clear();
            if (weapon.EnergyResouceID.Length > 0)
                m_img_energy_tmp.Sprite = IconMgr.Instance.WeaponUI.Get(weapon.EnergyResouceID);
            m_img_energy_tmp.Node.Active = false;
            for (var i = 0; i < TableManager.Instance.Config.InSkillEnergy[skill.ID].Count; i++)
                weaponEnergySlots.Add(m_img_energy_tmp.Node.Copy(m_img_energy_tmp.Node.Parent!));
        }
        // Other jobs get a reach of zero, which hides the ring and lets Follow stop early.
        reach = weapon.Job is Job.SWORDSMAN or Job.KNIGHT ? ReachOf(skill) : default;
        m_rect_Reach.Active = reach.Arm > 0;
        if (weapon.AimResouceID.Length == 0)
            return;
        m_img_aim.Sprite = IconMgr.Instance.WeaponUI.Get(weapon.AimResouceID);
        m_img_aim.SetNativeSize();
    }

    /// <summary>
    /// Measures the first line emitter's first bullet on a sample from the pool. With an offset of
    /// 0.5, a size of 1 and a scale of 2 the blow reaches (0.5 + 1) * 2 = 3; a scale of 0 or less
    /// counts as 1.
    /// </summary>
    private static (float Arm, float Blow) ReachOf(SkillCfg skill)
    {
        var rows = TableManager.Instance.Config;
        if (skill.Effect.FirstOrDefault(static effect => effect.Type == EffectType.EMI_LINE) is not { } strike)
            return default;
        var swing = rows.InEffectEmitterLine[strike.ID];
        var blow = rows.InBullet[swing.BulletIDs[0]];
        if (ObjectSourcePool.Instance.Get(ResPathDefine.TemplateOf(ResPath.Bullet, blow.Res.ID)) is not { } sample)
            return default;
        var border = sample.Get<TemplateContent>()?.GetBorder();
        // Given back before the border is checked, so a bullet without one returns its sample too.
        ObjectSourcePool.Instance.Push(sample);
        return border is { } body ? (swing.DisOffset.Y, (body.Offset.Y + body.Size.Y) * (blow.Scale > 0 ? blow.Scale : 1)) : default;
    }

    /// <summary>The camera may come nearer, and his blows grow.</summary>
    private void Follow()
    {
        var (hero, camera, above) = (GameBattleManager.Instance.SceService.HeroService, GameBattleManager.Instance.SceService.CameraService.Camera, (Panel)Node.Parent!);
        var feet = above.FromWorld(hero.HeroPosition, camera);
        Node.LocalPosition = new Vector3(feet, 0);
        // Nobody aims who is still on his way down to the field.
        Node.Active = !hero.IsInvisible;
        if (reach.Arm == 0)
            return;
        // Only the blow grows with the attribute, not the arm: an arm of 1 and a blow of 2 at size
        // 1.5 reach 4.
        var far = reach.Arm + reach.Blow * hero.HeroAttributes.GetOr(AttrType.BULLET_SIZE, 1);
        // A second point is projected and the feet subtracted, which turns field steps into panel
        // units at the camera's present distance.
        var edge = above.FromWorld(hero.HeroPosition + far * Vector2.UnitY, camera).Y - feet.Y;
        m_rect_Reach.Size = new Vector2(2 * edge);
        ((Panel)m_img_aim.Node).AnchoredPosition = new Vector2(0, edge - m_img_aim.Sprite!.Size.Y / 2);
    }

    /// <summary>
    /// With five pips and a count of 3, pips 0 to 2 are lit; a count above the number of pips
    /// lights them all.
    /// </summary>
    private void OnHeroWeaponEnergy(int count)
    {
        m_go_energy_bar.Active = count > 0;
        for (var i = 0; i < weaponEnergySlots.Count; i++)
            weaponEnergySlots[i].Active = i < count;
    }
}
