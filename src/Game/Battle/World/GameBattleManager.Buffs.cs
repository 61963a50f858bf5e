using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    /// <summary>Lists of units that have gone, for those that come.</summary>
    private readonly Stack<List<Buff>> spareStacks = new();

    /// <summary>Puts one more stack of a buff on a unit; none when it has as many as it may. Of what the hero gives himself the oldest one begins anew then.</summary>
    public Buff? AddBuff(EffectBuffCfg config, float duration, int casterEntity, int ownerEntity, int target, int parent, float damageRatio,
        EffectParamsInterface[]? effectParams)
    {
        var buffs = EcsCache.CasterCache.Get(target).buffs ??= [];
        if (!buffs.TryGetValue(config.ID, out var stacks))
            buffs.Add(config.ID, stacks = spareStacks.TryPop(out var spare) ? spare : []);
        else if (stacks.Count >= config.Overlays)
        {
            if (config.IsSelf && target == SceService.HeroService.heroEntity)
                RenewOldest(stacks);
            return null;
        }

        var effects = config.Effects;
        var buff = Buff.New();
        buff.duration = SceService.HeroService.DoModifyBuff(duration, ref effects, config.ID);
        (buff.casterEntity, buff.target, buff.parent, buff.id, buff.configInterval) = (casterEntity, target, parent, config.ID, config.Interval);
        buff.effectEntity = stacks.Count > 0 ? stacks[0].effectEntity : config.ResID >= 1 ? CreateBoundEffectDisplay(config.ResID, target) : -1;
        if (target == SceService.HeroService.heroEntity)
            SceService.EffectService.TrackCondition(EffectConditionType.GET_BUFF, config.ID, target);
        else if (EcsCache.CasterCache.Get(target).camp == CharacterCamp.MONSTER)
            SceService.EffectService.TrackCondition(EffectConditionType.ENEMY_ADD_BUFF, config.ID, target);

        var behaviours = buff.MakeRoom(effects.Length);
        for (var i = 0; i < effects.Length; i++)
        {
            behaviours[i] = SceService.EffectService.GetBehaviour(effects[i], casterEntity, ownerEntity, parent, damageRatio, effectParams);
            if (config.Immediate)
                behaviours[i]?.OnUpdate(0);
        }
        if (config.RemoveCondition is { } ending)
            buff.EndOn(ending);
        stacks.Add(buff);
        EcsCache.CasterCache.Get(target).buffCount++;
        PlaySound(config.EnterSound);
        return buff;
    }

    private static void RenewOldest(List<Buff> stacks)
    {
        var oldest = stacks[0];
        stacks.RemoveAt(0);
        stacks.Add(oldest);
        oldest.Renew();
    }

    /// <summary>Takes a buff that has ended off its target.</summary>
    public void RemoveBuff(int target, int id, Buff buff)
    {
        if (StacksOf(target, id)?.Remove(buff) != true)
            return;
        EcsCache.CasterCache.Get(target).buffCount--;
        if (target == SceService.HeroService.heroEntity)
            SceService.EffectService.TrackCondition(EffectConditionType.REMOVE_BUFF, id, target);
        Buff.Release(buff);
    }

    /// <summary>The stacks of one buff on a unit, in the order in which they came; none when it never had any.</summary>
    public List<Buff>? StacksOf(int target, int id) =>
        EcsCache.CasterCache.Has(target) ? EcsCache.CasterCache.Get(target).buffs?.GetValueOrDefault(id) : null;

    /// <summary>At the end of the battle, while the services still answer.</summary>
    internal void ClearAllBuffs()
    {
        foreach (var unit in EcsCache.CasterCache.All)
            ClearBuffs(unit);
    }

    private void ClearBuffs(int target)
    {
        if (EcsCache.CasterCache.Get(target).buffs is not { } buffs)
            return;
        foreach (var stacks in buffs.Values)
        {
            while (stacks.Count > 0)
            {
                var buff = stacks[^1];
                buff.Clear();
                stacks.Remove(buff);
                Buff.Release(buff);
            }
            spareStacks.Push(stacks);
        }
        buffs.Clear();
        EcsCache.CasterCache.Get(target).buffCount = 0;
    }
}
