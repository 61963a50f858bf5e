/*
 * Ties a skill to the clips of its caster. A subclass calls BeginCast, which subscribes to the
 * actor's events and marks the caster as busy; OnCast then plays a random clip, and the clip's
 * moments come back through OnAnimCast as effects. EndCast undoes all this, whether the clip, a
 * time limit or OnExit calls for it. Apart from that, ShowCast, FollowFlip and HideCast look after
 * one effect shown at the caster.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>The base of skills that the caster's own clips carry: the clip says when the blow falls.</summary>
public abstract class ActorSkill : SkillBase
{
    /// <summary>
    /// Minus one for none; ShowCast and HideCast keep it to one effect at a time.
    /// </summary>
    private int castVFXEntity = -1;

    /// <summary>No cast is under way.</summary>
    protected bool isCastOver { get; set; } = true;

    /// <summary>Battle time at which the cast began.</summary>
    protected float time { get; set; }

    protected AnimatorEvent? animatorEvent { get; private set; }

    protected Animator? animator => animatorEvent.OrNone()?.Get<Animator>();

    public override void OnInit(SkillCfg config, int caster, int entity, int ownerEntity, SkillParamsInterface? skillParams)
    {
        base.OnInit(config, caster, entity, ownerEntity, skillParams);
        (isCastOver, time) = (true, GameState.Now);
        animatorEvent = Battle.ActorOf(caster);
    }

    public override void OnCast()
    {
        if (animator is not { } states || SkillConfig.Anims.Length == 0)
        {
            // Nobody swings: the blow falls at once.
            OnAnimCast(0);
            return;
        }
        animatorEvent!.SetAnimScale(1, AnimSpeed);
        // Cast clips go on layer 1, which FreeActor stops afterwards, so that clips on layer 0
        // such as walking are left alone.
        states.Play(SkillConfig.Anims[MathCommonFunction.General.Below(SkillConfig.Anims.Length)], 1, 0);
    }

    public override void OnExit()
    {
        base.OnExit();
        HideCast();
        // A skill removed in mid-cast would otherwise leave its handlers on the actor and the
        // caster in DO_SKILL.
        if (!isCastOver)
            EndCast();
    }

    /// <summary>The caster's clips still play this cast, and none that has begun since.</summary>
    protected virtual bool HoldsActor => true;

    /// <summary>How fast the clip runs.</summary>
    protected virtual float AnimSpeed => SkillConfig.AnimScale > 0 ? SkillConfig.AnimScale : 1;

    /// <summary>A moment of the clip: the blow itself, or a later one.</summary>
    protected virtual void OnAnimCast(int index)
    {
        // Moment 0 is the main blow, and 1 to n are ExtraEffects 0 to n-1: moment 2 brings entry
        // 1. Other numbers do nothing here.
        if (index == 0)
            AddMainEffect();
        else if (index > 0 && index <= SkillConfig.ExtraEffects.Length)
            AddMainExpandEffect(index - 1, doAll: false, useExpand: false);
    }

    /// <summary>
    /// Must come before the cast itself, for the clip's moments are lost while nobody listens. Old
    /// handlers are cleared first, so that an earlier cast does not answer to this clip.
    /// </summary>
    protected void BeginCast()
    {
        (isCastOver, time) = (false, GameState.Now);
        if (animatorEvent.OrNone() is { } actor)
        {
            actor.ClearEvent();
            actor.OnCast += OnAnimCast;
            // Without UseAnimOver the clip's end is not heard, and the cast lasts until a time
            // limit or OnExit ends it.
            if (SkillConfig.UseAnimOver)
                actor.OnCastOver += EndCast;
        }
        Battle.SetState(Caster, State.DO_SKILL, SkillConfig.ID);
    }

    /// <summary>The caster is free again.</summary>
    protected virtual void EndCast()
    {
        // The clip, a time limit and OnExit can each get here; the flag lets only the first do the
        // work.
        if (isCastOver)
            return;
        isCastOver = true;
        if (animatorEvent.OrNone() is { } actor)
        {
            actor.OnCast -= OnAnimCast;
            // Taking off a handler that was never added does nothing, so UseAnimOver needs no
            // second test.
            actor.OnCastOver -= EndCast;
        }
        if (HoldsActor)
            FreeActor();
    }

    private void FreeActor()
    {
        Battle.RemoveState(Caster, State.DO_SKILL);
        Battle.ResetAnimHit(Caster);
        if (animatorEvent.OrNone() is not { } actor)
            return;
        actor.SetAnimScale(1, 1);
        // Only a living caster has its cast layer stopped here; a dying monster sees to that
        // itself in ShowDeath. Missing attributes count as not living.
        if (Battle.AttributesOf(Caster)?.GetValue(AttrType.HP) > 0)
            actor.StopLayer(1);
    }

    /// <summary>Shows the cast at the caster.</summary>
    protected void ShowCast()
    {
        HideCast();
        if (SkillConfig.CastVFX < 1)
            return;
        var (id, scale) = (SkillConfig.CastVFX, 1f);
        if (Params is SkillReplaceParams { SkillReplaceArr.Length: > 0 } other)
        {
            scale = other.bulletScale;
            // Text that is no number leaves the row's own effect in place, while the scale is
            // taken from the replacement either way.
            if (int.TryParse(other.Find(SkillReplaceType.SKILL_CAST), out var replaced))
                id = replaced;
        }
        castVFXEntity = Battle.CreateResContent(Rows.InEffectResource[id].Res, ResPath.Effect, Battle.PlaceOf(Caster), out _);
        Battle.EcsCache.TransformCache.Get(castVFXEntity).scale = new System.Numerics.Vector2(scale);
        if (SkillConfig.CastVFXFllowCaster)
            Battle.Attach(castVFXEntity, Caster, System.Numerics.Vector2.Zero);
    }

    protected void HideCast()
    {
        if (castVFXEntity >= 0)
            Battle.Delete(castVFXEntity);
        castVFXEntity = -1;
    }

    protected void FollowFlip()
    {
        // The caster can be gone before its skill is, hence the question whether it still has a
        // transform.
        if (castVFXEntity >= 0 && SkillConfig.CastVFXFllowCaster && Battle.EcsCache.TransformCache.Has(Caster))
            Battle.EcsCache.TransformCache.Get(castVFXEntity).isFlipX = Battle.EcsCache.TransformCache.Get(Caster).isFlipX;
    }
}
