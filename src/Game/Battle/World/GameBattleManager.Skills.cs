using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    /// <summary>Gives a unit a skill; -1 when the unit is gone or dead.</summary>
    /// <param name="ownerEntity">Where it is cast from; -1 stands for the caster.</param>
    public int AddSkill(int id, int casterEntity, int ownerEntity = -1, SkillParamsInterface? skillParams = null)
    {
        var owner = ownerEntity == -1 ? casterEntity : ownerEntity;
        if (IsDirty(casterEntity) || IsDirty(owner) || !EcsCache.CasterCache.Get(casterEntity).IsLive)
            return -1;
        var row = Rows.InSkill.Get(id);
        var entity = theEcsWorld.NewEntity();
        var behaviour = SceService.SkillService.GetBehaviourt(row.Type);
        ref var skill = ref EcsCache.SkillCache.Add(entity);
        (skill.casterEntity, skill.id, skill.parent, skill.behaviour) = (casterEntity, id, owner, behaviour);
        behaviour?.OnInit(row, casterEntity, entity, owner, skillParams);
        AddRef(owner, entity);
        return entity;
    }

    public int AddHeroSkill(int id) => AddSkill(id, SceService.HeroService.heroEntity);

    /// <summary>Ends a skill, and what it has set going.</summary>
    public void RemoveSkill(int entity)
    {
        if (!EcsCache.SkillCache.Has(entity))
            return;
        EcsCache.SkillCache.Get(entity).Leave();
        SetAllDirty(entity, false);
    }

    /// <summary>Takes the skill of that row from the hero.</summary>
    public void RemoveHeroByIDSkill(int id)
    {
        foreach (var entity in EcsCache.SkillCache.All)
        {
            var skill = EcsCache.SkillCache.Get(entity);
            if (skill.casterEntity == SceService.HeroService.heroEntity && skill.id == id)
                RemoveSkill(entity);
        }
    }

    public void RemoveHeroSkill(int entity) => DelayExe(() => RemoveSkill(entity), 0);
}
