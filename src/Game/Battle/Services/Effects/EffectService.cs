using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

/// <summary>Makes effects and conditions by the numbers of the configuration, and tells conditions what happens.</summary>
public sealed class EffectService : ServiceBase
{
    private readonly MemoryClassFactory<EffectType, EffectBehaviourInterface> factory = new();
    private readonly MemoryClassFactory<EffectConditionType, EffectConditionInterface> cond_factory = new();
    private readonly ConditionWatch[] effectConditions;

    public EffectService()
    {
        factory.RegisterMarked<EffectAttribute>();
        cond_factory.RegisterMarked<ConditionAttribute>();
        effectConditions = [.. Enum.GetValues<EffectConditionType>().Select(static _ => new ConditionWatch())];
    }

    public EffectBehaviourInterface? GetBehaviour(EffetInfo reference, int casterEntity, int ownerEntity, int parent, float damageRatio,
        EffectParamsInterface[]? userParams)
    {
        var behaviour = factory.Create(reference.Type);
        if (reference.Params.Length > 0)
            behaviour?.OnInit(reference.ID, casterEntity, ownerEntity, parent, damageRatio, userParams, reference.Params);
        else
            behaviour?.OnInit(reference.ID, casterEntity, ownerEntity, parent, damageRatio, userParams);
        return behaviour;
    }

    /// <summary>An effect that the caster has on himself.</summary>
    public EffectBehaviourInterface? GetBehaviour(EffectType type, int id, int casterEntity, float damageRatio, EffectParamsInterface[]? userParams)
    {
        var behaviour = factory.Create(type);
        behaviour?.OnInit(id, casterEntity, casterEntity, casterEntity, damageRatio, userParams);
        return behaviour;
    }

    public EffectConditionInterface? RegisterCondition(EffectCondition reference, ConditionAction action)
    {
        var condition = cond_factory.Create(reference.Type);
        if (condition is null)
            return null;
        condition.OnInit(reference.ID, reference.Type, action);
        effectConditions[(int)reference.Type].Add(condition);
        return condition;
    }

    public void RemoveCondition(EffectConditionInterface condition) => effectConditions[(int)condition.GetCondType()].Remove(condition);

    /// <summary>Changes how conditions of one row answer, for the rest of the battle; nothing takes the change back.</summary>
    public void ModifyConditionParam(EffectConditionType type, int id, EffectModifyConditionParamCfg? modify) =>
        effectConditions[(int)type].Modify(id, modify);

    /// <summary>Reports a happening to all who wait for it.</summary>
    public void TrackCondition(EffectConditionType type, object? data, int entity) => effectConditions[(int)type].Tell(data, entity);

    /// <summary>The same; without anybody who waits for it nothing is made of the record.</summary>
    public void TrackCondition<T>(EffectConditionType type, T data, int entity) where T : struct
    {
        if (effectConditions[(int)type].IsWaitedFor)
            TrackCondition(type, (object)data, entity);
    }

    public override void OnDestroy()
    {
        foreach (var conditions in effectConditions)
            conditions.Clear();
        factory.Clear();
        cond_factory.Clear();
    }
}
