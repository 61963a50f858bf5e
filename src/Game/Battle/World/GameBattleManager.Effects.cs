using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    /// <summary>Sets an effect going; -1 when somebody whom it belongs to is gone.</summary>
    /// <param name="casterEntity">In whose name it acts.</param>
    /// <param name="ownerEntity">Where it starts from.</param>
    /// <param name="parent">With whom it ends.</param>
    public int CreateEffect(EffetInfo effectInfo, int casterEntity, int ownerEntity, int parent, float damageRatio = 1,
        EffectParamsInterface[]? effectParams = null)
    {
        var (isCasterGone, isParentGone, isOwnerGone) = (IsDirty(casterEntity), IsDirty(parent), IsDirty(ownerEntity));
        if (isCasterGone || isParentGone || isOwnerGone)
        {
            Log.Error($"创建效果失败{effectInfo.Type},施法实体消失了，可能是技能时长不足。{isCasterGone} {isParentGone} {isOwnerGone}");
            return -1;
        }
        var behaviour = SceService.EffectService.GetBehaviour(effectInfo, casterEntity, ownerEntity, parent, damageRatio, effectParams);
        var entity = theEcsWorld.NewEntity();
        ref var effect = ref EcsCache.EffectCache.Add(entity);
        (effect.casterEntity, effect.id, effect.parent, effect.behaviour) = (casterEntity, effectInfo.ID, parent, behaviour);
        AddRef(parent, entity);
        return entity;
    }

    public void CreateEffects(EffetInfo[] effects, int casterEntity, int ownerEntity, int parent, float damageRatio = 1,
        EffectParamsInterface[]? effectParams = null)
    {
        foreach (var effect in effects)
            CreateEffect(effect, casterEntity, ownerEntity, parent, damageRatio, effectParams);
    }

    /// <summary>Ends an effect, and what it has set going.</summary>
    public void RemoveEffect(int entity)
    {
        if (!EcsCache.EffectCache.Has(entity))
            return;
        EcsCache.EffectCache.Get(entity).Leave();
        SetAllDirty(entity, false);
    }
}
