using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

/// <summary>Makes the behaviours of skills, and keeps what the run has changed about skills.</summary>
public sealed class SkillService : ServiceBase
{
    private readonly MemoryClassFactory<SkillType, SkillBehaviourInterface> factory = new();
    private readonly MemoryClassFactory<SkillModifyType, SkillModifyBase> mod_factory = new();
    private readonly Dictionary<SkillModifyType, List<SkillModifyBase>> injectSkill = [];

    public SkillService()
    {
        factory.RegisterMarked<SkillAttribute>();
        mod_factory.RegisterMarked<SkillModifierAttribute>();
    }

    public SkillBehaviourInterface? GetBehaviourt(SkillType type) => factory.Create(type);

    /// <summary>Changes some skills; the answer takes the changes back through <see cref="UnInjectSkil"/>.</summary>
    public IReadOnlyList<SkillModifyBase> InjectSkill(int[] targets, EffectModifySkillCfg source)
    {
        var made = new List<SkillModifyBase>();
        foreach (var modify in source.Array)
        {
            if (mod_factory.Create(modify.Type) is not { } change)
                continue;
            change.OnInit(modify, targets);
            if (!injectSkill.TryGetValue(modify.Type, out var changes))
                injectSkill.Add(modify.Type, changes = []);
            changes.Add(change);
            made.Add(change);
        }
        return made;
    }

    public void UnInjectSkil(SkillModifyBase modifier)
    {
        if (injectSkill.GetValueOrDefault(modifier.GetModType())?.Remove(modifier) == true)
            MemoryPool.Release(modifier);
    }

    /// <summary>A number of a skill as the run has changed it, in the order of the changes.</summary>
    public float DoModify(float baseValue, SkillModifyType type, int target)
    {
        if (!injectSkill.TryGetValue(type, out var changes))
            return baseValue;
        foreach (var change in changes)
        {
            if (change.IsInTarget(target))
                change.Modify(ref baseValue);
        }
        return baseValue;
    }

    /// <summary>The same for a list of effects, which is changed itself.</summary>
    public void DoModify(List<EffetInfo> effects, SkillModifyType type, int target)
    {
        if (!injectSkill.TryGetValue(type, out var changes))
            return;
        foreach (var change in changes)
        {
            if (change.IsInTarget(target))
                change.Modify(effects);
        }
    }

    public override void OnDestroy()
    {
        foreach (var change in injectSkill.Values.SelectMany(static changes => changes))
            MemoryPool.Release(change);
        injectSkill.Clear();
        factory.Clear();
        mod_factory.Clear();
    }
}
