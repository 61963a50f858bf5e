/*
 * Offers two ways to use an ActorSkill. AnimSkill begins its one cast in OnStart, perhaps after a
 * delay, and stops being enabled when that cast is over. LoopCheckAnimSkill stays and looks each
 * turn whether its cooldown, the cast under way, the hero's shared pause and his target allow
 * another.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>One cast with a clip; the skill is over with it.</summary>
[Skill(SkillType.ANIMATION)]
public sealed class AnimSkill : ActorSkill
{
    /// <summary>
    /// Needed because isCastOver is true before the first cast as well; on its own it would end the
    /// skill before it began.
    /// </summary>
    private bool hasCast;

    public override void OnInit(SkillCfg config, int caster, int entity, int ownerEntity, SkillParamsInterface? skillParams)
    {
        base.OnInit(config, caster, entity, ownerEntity, skillParams);
        hasCast = false;
        ShowCast();
    }

    public override bool IsEnable() => base.IsEnable() && !(hasCast && isCastOver);

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        // A limit of 0 or less means none. With 2, a cast begun at 10 is ended in the first turn
        // after 12.
        if (SkillConfig.SkillLimitTime > 0 && GameState.Now - time > SkillConfig.SkillLimitTime)
            EndCast();
        FollowFlip();
    }

    protected override void OnStart()
    {
        BeginCast();
        hasCast = true;
        AddFontEffect();
        if (SkillConfig.AnimDelay <= 0)
        {
            Cast();
            return;
        }
        // Copied, so that the delayed call asks about the entity it was meant for, whatever the
        // field holds by then. If that skill is gone or over in the meantime, nothing is cast.
        var skill = entity;
        Battle.DelayExe(() =>
        {
            if (Battle.EcsCache.SkillCache.Has(skill) && !Battle.IsDirty(skill) && IsEnable())
                Cast();
        }, SkillConfig.AnimDelay);
    }
}

/// <summary>Casts with a clip whenever it can, as long as the hero has somebody to fight.</summary>
[Skill(SkillType.LOOP_CHECK_ANIMATION)]
public sealed class LoopCheckAnimSkill : ActorSkill
{
    private TimerCdCool cool;

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (!Hero.IsLive)
            return;
        if (cool.IsEnable() && isCastOver && IsReady())
        {
            // The cooldown starts over when the cast begins, not when it ends.
            cool.ResetRunning();
            BeginCast();
            Cast();
            // Shared by the hero's skills: cast at 10 with a GCD of 0.5, none that checks it
            // begins before 10.5.
            if (IsHeros)
                Hero.skillGCD = GameState.Now + SkillConfig.GCD;
        }
        cool.Update(dt, SkillConfig.FixedCD);
        // Unlike in AnimSkill, 0 is not exempt here: the cast then ends in the next turn in which
        // time has moved on.
        if (!isCastOver && GameState.Now - time > SkillConfig.SkillLimitTime)
            EndCast();
    }

    protected override void OnStart()
    {
        cool = new TimerCdCool { caster = Caster };
        cool.max = cool.originMax = CD;
        cool.ResetRunning();
    }

    protected override void OnAnimCast(int index)
    {
        // A negative moment stands for the whole cast at once: the main effect and all the extra
        // ones.
        if (index >= 0)
        {
            base.OnAnimCast(index);
            return;
        }
        AddMainEffect();
        for (var i = 0; i < SkillConfig.ExtraEffects.Length; i++)
            AddMainExpandEffect(i, doAll: false, useExpand: false);
    }

    /// <summary>
    /// HATRED keeps the target's entity as a float, with 0 for none, so it is rounded before the
    /// test. Skills of other casters skip the hero's pause but still need his target.
    /// </summary>
    private bool IsReady() =>
        (!IsHeros || GameState.Now >= Hero.skillGCD) && MathF.Round(Hero.HeroAttributes.GetValue(AttrType.HATRED)) >= 1;
}
