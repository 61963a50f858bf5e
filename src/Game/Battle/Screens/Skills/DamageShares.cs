using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle.Screens;

/// <summary>How the damage of this run splits over the hero's weapon, his skills, his pet and the cards he has woken, the hardest first.</summary>
internal static class DamageShares
{
    /// <summary>Fills the cells of a column and hides those that are left over; returns how many there are to show.</summary>
    public static int Show(UIWindow window, IReadOnlyList<Node> cells)
    {
        var shares = Count();
        var total = shares.Sum(static share => share.Damage);
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].Active = i < shares.Count;
            if (i >= shares.Count)
                continue;
            var cell = window.WidgetOn<HurtWidget>(cells[i]);
            (cell.Name, cell.Icon, cell.IsHardest) = (shares[i].Name, shares[i].Icon, i == 0);
            (cell.Progress, cell.CurrValue) = ((float)(shares[i].Damage / total), (float)shares[i].Damage);
        }
        return shares.Count;
    }

    private static List<(string Name, Sprite? Icon, double Damage)> Count()
    {
        var (services, rows, icons, bySkill) = (GameBattleManager.Instance.SceService, TableManager.Instance.Config, IconMgr.Instance, CountSkills());
        var learned = services.SkillGroupService.Store.Select(unit =>
            (unit.Config().Name, Icon: icons.Skill.Get(unit.Config().Icon), Damage: bySkill.Where(skill => unit.HasSkill(skill.Key)).Sum(static skill => skill.Value)));
        var own = bySkill.Select(skill => (Row: rows.InSkill.Get(skill.Key), Damage: skill.Value)).ToLookup(static skill => skill.Row.Type);
        var blows = own[SkillType.WEAPON].Concat(own[SkillType.WEAPON_ENERGY]).ToArray();
        var weapon = rows.TbExternalPropItem.GetOrDefault(services.OutSideAttributeInfo.WeaponsID);
        var cards = services.StatisticsService.DamageOfCards.Select(card => (Row: rows.TbMagicCardList[card.Key], Damage: card.Value))
            .Select(card => (card.Row.Name, Icon: icons.Equip.Get(card.Row.Icon), card.Damage));
        var pet = rows.TbPet.DataList.FirstOrDefault(pet => pet.Entry > 0 && services.OutSideAttributeInfo.ModuleAttr.EntryArr.Contains(pet.Entry));
        var tricks = pet is null ? [] : PetModule.TricksOf(pet);
        (string Name, Sprite? Icon, double Damage)[] all =
        [
            .. learned, .. cards, .. own[SkillType.HERO_ACTIVE].Select(skill => (skill.Row.Name, icons.Skill.Get(skill.Row.Icon), skill.Damage)),
            .. blows.Take(1).Select(blow => (weapon?.Name ?? blow.Row.Name, weapon is null ? icons.Skill.Get(blow.Row.Icon) : icons.Equip.Get(weapon.Icon), blows.Sum(static one => one.Damage))),
            (pet?.Name ?? "", icons.Equip.Get(pet?.Icon ?? ""), tricks.Sum(trick => bySkill.GetValueOrDefault(trick))),
        ];
        return [.. all.Where(static share => share.Damage > 0).OrderByDescending(static share => share.Damage)];
    }

    /// <summary>What has ended and what is still at work.</summary>
    private static Dictionary<int, double> CountSkills()
    {
        var battle = GameBattleManager.Instance;
        var result = new Dictionary<int, double>(battle.SceService.StatisticsService.DamageCached);
        foreach (var entity in battle.EcsCache.SkillCache.All)
        {
            var skill = battle.EcsCache.SkillCache.Get(entity);
            if (skill.damage > 0 && battle.EcsCache.CasterCache.TryGet(skill.casterEntity, out var caster) && caster.camp == CharacterCamp.HERO)
                result[skill.id] = result.GetValueOrDefault(skill.id) + skill.damage;
        }
        return result;
    }
}
