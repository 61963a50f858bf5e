/*
 * Gathers the damage statistics of the battle into named shares and paints them into a column of
 * cells. Count yields the shares source by source; Show drops those without damage, sorts the rest
 * and gives each cell its part of the whole.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle.Screens;

/// <summary>How the damage of this run splits over the hero's weapon, his skills, his pet and the cards he has woken, the hardest first.</summary>
internal static class DamageShares
{
    /// <summary>Fills the cells of a column and hides those that are left over; returns how many there are to show.</summary>
    public static int Show(UIWindow window, IReadOnlyList<Node> cells)
    {
        Share[] shares = [.. Count().Where(static share => share.Damage > 0).OrderByDescending(static share => share.Damage)];
        // Shares that find no cell count too: 600, 300 and 100 on two cells give bars of 0.6 and
        // 0.3, and 3 is returned. Zero shares are gone already, so a filled cell never divides by
        // zero.
        var total = shares.Sum(static share => share.Damage);
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].Active = i < shares.Length;
            if (i >= shares.Length)
                continue;
            var cell = window.WidgetOn<HurtWidget>(cells[i]);
            (cell.Name, cell.Icon, cell.IsHardest) = (shares[i].Name, shares[i].Icon, i == 0);
            (cell.Progress, cell.CurrValue) = ((float)(shares[i].Damage / total), (float)shares[i].Damage);
        }
        return shares.Length;
    }

    private static IEnumerable<Share> Count()
    {
        var (battle, rows, icons, bySkill) = (GameBattleManager.Instance.SceService, TableManager.Instance.Config, IconMgr.Instance, GameBattleManager.Instance.SceService.StatisticsService.CountSkills());
        // A group answers for all its skills: their damage is added up under the group's name.
        foreach (var pick in battle.SkillGroupService.Store)
            yield return new Share(pick.Config().Name, icons.Skill.Get(pick.Config().Icon), bySkill.Where(skill => pick.HasSkill(skill.Key)).Sum(static skill => skill.Value));
        foreach (var (id, damage) in battle.StatisticsService.DamageOfCards)
            yield return new Share(rows.TbMagicCardList[id].Name, icons.Equip.Get(rows.TbMagicCardList[id].Icon), damage);

        var byType = bySkill.ToLookup(skill => rows.InSkill.Get(skill.Key).Type);
        foreach (var (id, damage) in byType[SkillType.HERO_ACTIVE])
            yield return OfSkill(rows.InSkill.Get(id), damage);
        // Both kinds of weapon skill make one share, and without any there is none. If the
        // weapon's ID has no row, the first skill lends its name and icon.
        if (byType[SkillType.WEAPON].Concat(byType[SkillType.WEAPON_ENERGY]).ToArray() is [var blow, ..] blows)
        {
            var damage = blows.Sum(static one => one.Value);
            yield return rows.TbExternalPropItem.GetOrDefault(battle.OutSideAttributeInfo.WeaponsID) is { } weapon
                ? new Share(weapon.Name, icons.Equip.Get(weapon.Icon), damage) : OfSkill(rows.InSkill.Get(blow.Key), damage);
        }
        // The pet is recognised by its entry among the run's attributes; a trick that has no
        // damage recorded adds zero.
        if (rows.TbPet.DataList.FirstOrDefault(pet => pet.Entry > 0 && battle.OutSideAttributeInfo.ModuleAttr.EntryArr.Contains(pet.Entry)) is { } pet)
            yield return new Share(pet.Name, icons.Equip.Get(pet.Icon), PetModule.TricksOf(pet).Sum(trick => bySkill.GetValueOrDefault(trick)));

        Share OfSkill(SkillCfg skill, double damage) => new(skill.Name, icons.Skill.Get(skill.Icon), damage);
    }

    private readonly record struct Share(string Name, Sprite? Icon, double Damage);
}
