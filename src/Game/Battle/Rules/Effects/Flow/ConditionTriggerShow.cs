/*
 * Registers AddEffect as the callback of a condition and creates effects when it is called. A call
 * first applies the changes it brings, then rolls the chance and checks the cooldown, then serves
 * the caster's side at once and the target's side a moment later. OnUpdate only runs the cooldown
 * down. The field cond must hold the current registration, because OnExit removes just that one.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Waits for something to happen, and answers with effects.</summary>
[Effect(EffectType.CONDITION_TRIGGER)]
public sealed class ConditionTriggerShow : BaseShow
{
    private const float MoreALevel = 0.15f;
    private const float TargetDelay = 0.001f;

    private EffectConditionTriggerCfg config = null!;
    private EffectConditionInterface? cond;
    /// <summary>
    /// What realCd is refilled with when it runs out; Modify can replace it.
    /// </summary>
    private float fiexdCd;
    private float realCd;
    private bool hasTrigger;

    public override void OnInit()
    {
        config = Rows.InEffectConditionTrigger.Get(Id);
        (hasTrigger, fiexdCd, realCd) = (false, config.CD, config.CD);
        cond = Services.EffectService.RegisterCondition(config.Condition, AddEffect);
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (!hasTrigger)
            return;
        realCd -= dt;
        if (realCd <= 0)
            (hasTrigger, realCd) = (false, fiexdCd);
    }

    public override void OnExit()
    {
        if (cond is not null)
            Services.EffectService.RemoveCondition(cond);
        cond = null;
    }

    private void AddEffect(object? data, float modifyAddProbability, int targetEntity, EffectModifyConditionParamCfg? modify)
    {
        GetUserParmas(out EffectParmas.LevelInfo grade);
        if (Battle.EcsCache.SkillCache.TryGet(parent, out var skill))
            grade.skill = skill.id;
        // Some happenings are about a number or nobody: then the caster is meant.
        var about = data is EffectParmas.DamageDonditionInfo { casterEntity: >= 0 } told ? told : EffectParmas.DamageDonditionInfo.Of(Caster) with { pos = Battle.PlaceOf(Caster) };
        // Done before the roll, so the changes hold even if this call creates nothing.
        if (modify is not null)
            Modify(modify);
        // With a Probability of 0.2 at level 2 this is 0.2 * 1.3 = 0.26, plus what the call adds.
        var chance = config.Probability * (1 + grade.level * MoreALevel) + modifyAddProbability;
        if (MathCommonFunction.random.NextFloat() > chance || (hasTrigger && config.CD > 0))
            return;
        // Set before the unit is looked up, so a unit that is gone still uses up the cooldown.
        hasTrigger = true;
        var (unit, isThere) = (about.casterEntity, config.CasterEffectsUseTargetPos);
        if (!Battle.ExistCaster(unit))
            return;
        var (own, others) = (config.CasterEffects, config.TargetEffects);
        if (modify is not null)
        {
            // Spreading builds new arrays, so the row's own lists stay as they are for the next
            // call.
            own = modify.CasterIsReplace ? modify.CasterEffects : [.. own, .. modify.CasterEffects];
            others = modify.TargetIsReplace ? modify.TargetEffects : [.. others, .. modify.TargetEffects];
        }
        if (own.Length > 0)
        {
            CreateEffects(own, Caster, unit, unit, damagePercentage, about, grade,
                new EffectParmas.TransformInfo(isThere ? about.pos : Battle.PlaceOf(unit)), new EffectParmas.TargetInfo(isThere ? targetEntity : unit, unit));
        }
        if (targetEntity <= 0 || others.Length == 0)
            return;
        if (config.TargetEffectsRandomOne)
            others = [others[MathCommonFunction.General.Below(others.Length)]];
        CreateLater(others, unit, targetEntity, about, grade);
    }

    /// <summary>
    /// The ratio is copied now, since damagePercentage may differ once the delay is over. Both
    /// units are looked up only then, as either can be gone by that time.
    /// </summary>
    private void CreateLater(EffetInfo[] effects, int unit, int target, EffectParmas.DamageDonditionInfo about, EffectParmas.LevelInfo grade)
    {
        var ratio = damagePercentage;
        Battle.DelayExe(() =>
        {
            if (Battle.ExistCaster(unit) && Battle.ExistCaster(target))
                CreateEffects(effects, unit, target, target, ratio, about, grade,
                    new EffectParmas.TransformInfo(about.pos), new EffectParmas.TargetInfo(target, unit));
        }, TargetDelay);
    }

    private void Modify(EffectModifyConditionParamCfg modify)
    {
        if (modify.ModifyCD > 0)
            fiexdCd = modify.ModifyCD;
        // The same type and ID keep the present registration, so repeated calls with one change do
        // not register again and again.
        if (modify.ModifyCondition is not { ID: > 0 } other || cond is null || (cond.GetCondType(), cond.GetId()) == (other.Type, other.ID))
            return;
        Services.EffectService.RemoveCondition(cond);
        cond = Services.EffectService.RegisterCondition(other, AddEffect);
    }
}
