namespace Vexa.Game.Battle.Screens;

/// <summary>Stands round the hero: where he aims, and the shots that are left.</summary>
public sealed partial class HeroAimWidget : UIWindowWidget
{
    private readonly List<Node> weaponEnergySlots = [];

    public Vector2 Way
    {
        set => m_rect_dir.Turn = AngleOf(value);
    }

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
            foreach (var pip in weaponEnergySlots)
                pip.Destroy();
            weaponEnergySlots.Clear();
            if (weapon.EnergyResouceID.Length > 0)
                m_img_energy_tmp.Sprite = IconMgr.Instance.WeaponUI.Get(weapon.EnergyResouceID);
            m_img_energy_tmp.Node.Active = false;
            for (var i = 0; i < TableManager.Instance.Config.InSkillEnergy[skill.ID].Count; i++)
                weaponEnergySlots.Add(m_img_energy_tmp.Node.Copy(m_img_energy_tmp.Node.Parent!));
        }
        if (weapon.AimResouceID.Length == 0)
            return;
        m_img_aim.Sprite = IconMgr.Instance.WeaponUI.Get(weapon.AimResouceID);
        m_img_aim.SetNativeSize();
    }

    private void OnHeroWeaponEnergy(int count)
    {
        m_go_energy_bar.Active = count > 0;
        for (var i = 0; i < weaponEnergySlots.Count; i++)
            weaponEnergySlots[i].Active = i < count;
    }
}
