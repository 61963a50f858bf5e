using GameConfig.Enum;
using GameConfig.Internal;
using GameConfig.Struct;
using Vexa.Framework;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

/// <summary>Makes effects and conditions by the numbers of the configuration, and tells conditions what happens.</summary>
public sealed class EffectService : ServiceBase
{
    private readonly MemoryClassFactory<EffectType, EffectBehaviourInterface> factory = new();
    private readonly MemoryClassFactory<EffectConditionType, EffectConditionInterface> cond_factory = new();
    private readonly List<EffectConditionInterface>[] effectConditions;
    private readonly Dictionary<(EffectConditionType, int), EffectModifyConditionParamCfg> ModifyConditionDic = [];
    private readonly Stack<List<EffectConditionInterface>> spareLists = new();

    public EffectService()
    {
        factory.RegisterMarked<EffectAttribute>();
        cond_factory.RegisterMarked<ConditionAttribute>();
        effectConditions = [.. Enum.GetValues<EffectConditionType>().Select(static _ => new List<EffectConditionInterface>())];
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

    public void RemoveCondition(EffectConditionInterface condition)
    {
        if (effectConditions[(int)condition.GetCondType()].Remove(condition))
            condition.Release();
    }

    /// <summary>Changes how conditions of one row answer, for the rest of the battle.</summary>
    public void ModifyConditionParam(EffectConditionType type, int id, EffectModifyConditionParamCfg modify) => ModifyConditionDic[(type, id)] = modify;

    /// <summary>
    /// Reports a happening. All its conditions look at it before the first one answers, so that answers may add and
    /// remove conditions.
    /// </summary>
    public void TrackCondition(EffectConditionType type, object? data, int entity)
    {
        var watching = effectConditions[(int)type];
        if (watching.Count == 0)
            return;
        var triggered = spareLists.Count > 0 ? spareLists.Pop() : [];
        for (var i = 0; i < watching.Count; i++)
        {
            watching[i].OnTrack(data, entity);
            if (watching[i].IsTrigger())
                triggered.Add(watching[i]);
        }
        foreach (var condition in triggered)
        {
            // An earlier answer may have ended it.
            if (!watching.Contains(condition))
                continue;
            if (ModifyConditionDic.TryGetValue((type, condition.GetId()), out var modify))
                condition.ModifyParam(modify);
            condition.OnTriiger();
        }
        triggered.Clear();
        spareLists.Push(triggered);
    }

    public override void OnDestroy()
    {
        foreach (var conditions in effectConditions)
        {
            foreach (var condition in conditions)
                condition.Release();
            conditions.Clear();
        }
        factory.Clear();
        cond_factory.Clear();
        ModifyConditionDic.Clear();
    }
}
