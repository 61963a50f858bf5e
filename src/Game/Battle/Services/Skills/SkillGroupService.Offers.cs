/*
 * Chooses which skills the player is offered. Selector empties one shared list and fills it by
 * calls of Draw, each with its own test of who may come and a size for the whole offer, not for
 * its own share. IsActive and IsPassive are the gates, WeightOf gives the odds, and supply skills
 * step in when nothing else came.
 */
namespace Vexa.Game.Battle.Services;

public sealed partial class SkillGroupService
{
    private readonly List<SkillGroupUnit> selector = [];

    /// <summary>What the player may choose from. The list is the same at every call.</summary>
    /// <param name="enableRefresh">There is more where this comes from.</param>
    /// <param name="turnedDown">He has just seen these and does not want them: they come only if there is nothing else.</param>
    public List<SkillGroupUnit> Selector(int MaxSelectCount, bool isContract, out bool enableRefresh, params IReadOnlyCollection<SkillGroupUnit> turnedDown)
    {
        // Store builds a new list at each read, so one snapshot serves the tests and weights of
        // this call.
        var held = Store;
        selector.Clear();
        enableRefresh = false;
        if (isContract)
        {
            // Contract offers hold up to 3 whatever MaxSelectCount says, and get neither a refresh
            // nor supply skills.
            Draw(held, static unit => !unit.IsDirty && Is(unit, SkillGroupType.CONTRACT), 3);
        }
        else
        {
            // The last stage whose Level the learned skills have reached draws this number;
            // without one it is MaxSelectCount. With 1 here and a MaxSelectCount of 3, the first
            // draw stops at one skill and passives fill the other two places.
            var active = CountOfActive(MaxSelectCount);
            var isFull = Draw(held, unit => IsActive(unit, held) && !turnedDown.Contains(unit), active);
            isFull |= Draw(held, unit => IsPassive(unit) && !turnedDown.Contains(unit), MaxSelectCount);
            if (turnedDown.Count > 0)
            {
                // Skills not yet refused fill the gaps first, then the refused ones. The |= runs
                // each draw even after one has succeeded.
                isFull |= Draw(held, unit => IsActive(unit, held) && !turnedDown.Contains(unit), MaxSelectCount);
                isFull |= Draw(held, unit => IsActive(unit, held) || IsPassive(unit), MaxSelectCount);
            }
            if (selector.Count > 0)
                enableRefresh = isFull;
            else
                selector.AddRange(GetSupplySkill().Take(MaxSelectCount));
        }
        foreach (var unit in selector)
            unit.ShowTimes++;
        return selector;
    }

    public List<SkillGroupUnit> GetHeightSkill()
    {
        var held = Store;
        return userData.skillGroupPool.FindAll(unit => IsActive(unit, held) && Is(unit, SkillGroupType.HEIGHT));
    }

    /// <summary>What the hero could learn and doesn't know yet.</summary>
    public List<SkillGroupUnit> GetNewSkills()
    {
        var held = Store;
        return userData.skillGroupPool.FindAll(unit => !unit.IsStore && (IsActive(unit, held) || IsPassive(unit)));
    }

    public List<SkillGroupUnit> GetSupplySkill() => userData.skillGroupPool.FindAll(static unit => Is(unit, SkillGroupType.RESUME));

    public List<SkillGroupUnit> GetCoinSkill() =>
        userData.skillGroupPool.FindAll(static unit => Is(unit, SkillGroupType.COIN) || Is(unit, SkillGroupType.RESUME));

    /// <summary>
    /// Empty requirements pass. RequireGroup accepts any held level, RequireID only the level held
    /// now: if it names 102 out of a group 101, 102, 103, a hero at Index 2 fails.
    /// </summary>
    private static bool HasRequirements(SkillGroupUnit unit, List<SkillGroupUnit> held)
    {
        var row = unit.Config();
        return row.RequireGroup.All(group => held.Exists(other => other.GroupID == group))
            && row.RequireID.All(skill => held.Exists(other => other.GetSkillID() == skill));
    }

    /// <summary>How many of the offers are active skills; that changes as the hero learns.</summary>
    private int CountOfActive(int most) =>
        Array.FindLast(ruleCfg.ActiveSkillWeight, stage => stage.Level <= userData.learnTimes) is { } stage
            ? MathCommonFunction.RandWeight(stage.Weight)
            : most;

    private bool IsActive(SkillGroupUnit unit, List<SkillGroupUnit> held)
    {
        if (unit.IsDirty)
            return false;
        // A unit with conditions needs neither a pool of this run nor a free place among the
        // kinds.
        if (unit.HasCondition())
            return HasRequirements(unit, held) && Is(unit, SkillGroupType.HEIGHT);
        return unit.IsInRule && Is(unit, SkillGroupType.NORMAL) && (userData.nolrmalCount < MostOfAKind || unit.IsStore);
    }

    private bool IsPassive(SkillGroupUnit unit) =>
        !unit.IsDirty && Is(unit, SkillGroupType.PASSIVE) && (userData.passiveCount < MostOfAKind || unit.IsStore);

    /// <summary>Draws until the offer holds so many; false when there was not enough.</summary>
    private bool Draw(List<SkillGroupUnit> held, Func<SkillGroupUnit, bool> mayCome, int count)
    {
        if (selector.Count >= count)
            return true;
        var candidates = userData.skillGroupPool.FindAll(unit => mayCome(unit) && !selector.Contains(unit));
        var weights = candidates.ConvertAll(unit => WeightOf(unit, held));
        // Both lists must shrink at the same place, or the weights would belong to other skills.
        while (selector.Count < count && candidates.Count > 0)
        {
            var chosen = MathCommonFunction.RandWeight([.. weights]);
            selector.Add(candidates[chosen]);
            candidates.RemoveAt(chosen);
            weights.RemoveAt(chosen);
        }
        return selector.Count >= count;
    }

    private int WeightOf(SkillGroupUnit unit, List<SkillGroupUnit> held)
    {
        // A pool's weights go before the row's, and the last one serves all higher levels: with 40
        // and 20, Index 3 gives 20.
        if (unit.Weight is { Length: > 0 } byLevel)
            return byLevel[Math.Clamp(unit.Index, 0, byLevel.Length - 1)];
        // A held partner group scales the weight, and the cast cuts fractions: 25 at a factor of
        // 1.5 becomes 37.
        var row = unit.Config();
        return row.ChangeWeightGroup.Length > 0 && held.Exists(other => row.ChangeWeightGroup.Contains(other.GroupID))
            ? (int)(row.Weight * ruleCfg.FettersWeightFactor)
            : row.Weight;
    }
}
