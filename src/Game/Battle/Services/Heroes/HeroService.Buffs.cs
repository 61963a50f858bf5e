/*
 * Keeps the changes that a run makes to buffs, listed by buff row in the order they came.
 * InjectBuff files them, the two UnInjectBuff methods drop them, and DoModifyBuff applies them to
 * the figures of a buff.
 */
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

public sealed partial class HeroService
{
    private readonly Dictionary<int, List<BuffModifyInfo>> injectBuff = [];

    /// <summary>Changes all later buffs of some rows.</summary>
    public void InjectBuff(int[] targets, EffectModifyBuffCfg source)
    {
        foreach (var target in targets)
        {
            var change = new BuffModifyInfo();
            change.OnInit(source.ID, targets);
            if (!injectBuff.TryGetValue(target, out var changes))
                injectBuff.Add(target, changes = []);
            changes.Add(change);
        }
    }

    /// <summary>
    /// Drops all changes of that row, whichever source they came from.
    /// </summary>
    public void UnInjectBuff(int buffCfgId) => injectBuff.Remove(buffCfgId);

    /// <summary>Takes one change back.</summary>
    public void UnInjectBuff(EffectModifyBuffCfg source)
    {
        foreach (var target in source.BuffIds)
        {
            // Takes out the first entry with this ID, so a source injected twice still counts
            // once. A list left empty changes nothing.
            if (injectBuff.GetValueOrDefault(target) is { } changes && changes.FindIndex(change => change.id == source.ID) is var place and >= 0)
                changes.RemoveAt(place);
        }
    }

    /// <summary>The seconds of a new buff, and its effects, with all that the run has changed.</summary>
    public float DoModifyBuff(float duration, ref EffetInfo[] effects, int buffCfgId)
    {
        if (!injectBuff.TryGetValue(buffCfgId, out var changes))
            return duration;
        // Each change works on what the one before it has left, so their order can matter.
        foreach (var change in changes)
            change.Modify(ref duration, ref effects);
        return duration;
    }
}
