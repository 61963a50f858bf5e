using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle.Screens;

/// <summary>How the damage of this run splits over the skills that the hero holds and the cards he has woken, the hardest first.</summary>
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
        var (services, bySkill) = (GameBattleManager.Instance.SceService, CountSkills());
        var skills = services.SkillGroupService.Store.Select(unit =>
            (unit.Config().Name, Icon: IconMgr.Instance.Skill.Get(unit.Config().Icon), Damage: bySkill.Where(skill => unit.HasSkill(skill.Key)).Sum(static skill => skill.Value)));
        var cards = services.StatisticsService.DamageOfCards.Select(static card => (Row: TableManager.Instance.Config.TbMagicCardList[card.Key], Damage: card.Value))
            .Select(static card => (card.Row.Name, Icon: IconMgr.Instance.Equip.Get(card.Row.Icon), card.Damage));
        return [.. skills.Concat(cards).Where(static share => share.Damage > 0).OrderByDescending(static share => share.Damage)];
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
