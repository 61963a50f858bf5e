/*
 * Carries a skill from its setup to its end and turns its row into effects. OnInit stores who
 * casts and who carries it, the first OnUpdate runs OnStart through Begin, and from then on the
 * derived class decides when to call Cast. A class that overrides OnUpdate must call the base or
 * Begin itself, or OnStart never runs.
 */
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Rules;

/// <summary>The base of all ways of casting. A skill is an entity of its own, and all that it sets going ends with it.</summary>
public abstract partial class SkillBase : SkillBehaviourInterface
{
    /// <summary>
    /// The body that carries the skill; it may be another than Caster, as with a companion.
    /// </summary>
    protected int ownerEntity { get; private set; }

    /// <summary>The skill's own entity.</summary>
    protected int entity { get; private set; }

    protected bool isBegin { get; private set; }

    public int Caster { get; private set; }

    public SkillCfg SkillConfig { get; private set; } = null!;

    public SkillParamsInterface? Params { get; private set; }

    protected static Tables Rows => TableManager.Instance.Config;

    protected static GameBattleManager Battle => GameBattleManager.Instance;

    protected static ServiceCenter Services => Battle.SceService;

    protected static HeroService Hero => Services.HeroService;

    protected bool IsHeros => Caster == Hero.heroEntity;

    /// <summary>
    /// Clears isBegin as well, so that an instance used again goes through OnStart again.
    /// </summary>
    public virtual void OnInit(SkillCfg config, int caster, int entity, int ownerEntity, SkillParamsInterface? skillParams)
    {
        (SkillConfig, Caster, this.entity, this.ownerEntity) = (config, caster, entity, ownerEntity);
        (Params, isBegin) = (skillParams, false);
    }

    public virtual void OnUpdate(float dt)
    {
        if (!isBegin)
            Begin();
    }

    public virtual bool IsEnable() => !Battle.IsDirty(Caster) && !Battle.IsDirty(ownerEntity);

    /// <summary>Its end; what the hero's skills have done counts for the report.</summary>
    public virtual void OnExit()
    {
        if (IsHeros && Battle.EcsCache.SkillCache.Has(entity))
            Services.StatisticsService.StatisticDamage(SkillConfig.ID, Battle.EcsCache.SkillCache.Get(entity).damage);
    }

    public virtual void Clear() { }

    public void Release() => MemoryPool.Release(this);

    public virtual void Cast() => OnCast();

    /// <summary>
    /// The main effects pass through the skill's modifiers first; the extra ones are added just as
    /// the row lists them.
    /// </summary>
    public virtual void OnCast()
    {
        AddMainEffect();
        foreach (var effect in SkillConfig.ExtraEffects)
            AddEffect(effect);
    }

    /// <summary>Its first turn.</summary>
    protected virtual void OnStart() { }

    protected void Begin()
    {
        // Set before OnStart, so that an update from within it can't begin the skill twice.
        isBegin = true;
        OnStart();
    }

    protected int AddEffect(EffetInfo effect) =>
        Battle.CreateEffect(effect, Caster, ownerEntity, entity, DamageRatio, [new EffectParmas.SkillInfo(SkillConfig.Type, Params)]);
}
