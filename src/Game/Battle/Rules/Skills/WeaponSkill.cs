/*
 * Runs the hero's weapon, which hangs on its owner as an entity of its own and strikes without a
 * button. A plain weapon casts on the cooldown of NormalSkill; one with energy fires shot by shot
 * and uses that cooldown to gather new ones. OnCast only starts the attack clip, and the actor's
 * cast event then brings the effects through OnCastAnim; without an animator the blow falls at
 * once. OnInit creates the entity and subscribes, and OnExit must undo both.
 */
using WeaponCfg = GameConfig.Internal.WeaponCfg;

namespace Vexa.Game.Battle.Rules;

/// <summary>The hero's weapon: strikes by itself, in time with its own clip.</summary>
[Skill(SkillType.WEAPON)]
public class WeaponSkill : NormalSkill
{
    /// <summary>
    /// A weapon that the hero doesn't show is still attached and plays its clips, only far away, so
    /// its blows still come.
    /// </summary>
    private static readonly Vector2 OutOfSight = new(999, 999);

    private int weaponEntity = -1;
    private AnimatorEvent? animatorEvent;
    private WeaponCfg? weaponCfg;

    protected Animator? animator => animatorEvent.OrNone()?.Get<Animator>();

    public override void OnInit(SkillCfg config, int caster, int entity, int ownerEntity, SkillParamsInterface? skillParams)
    {
        base.OnInit(config, caster, entity, ownerEntity, skillParams);
        (weaponEntity, animatorEvent) = (-1, null);
        var record = Services.OutSideAttributeInfo;
        // A weapon named by the skill's row goes before the one the hero has equipped. Without a
        // row there is no entity, and OnCast strikes directly.
        weaponCfg = IsHeros ? Rows.InWeapon.GetOrDefault(config.WeaponID >= 1 ? config.WeaponID : record.WeaponsID) : null;
        if (weaponCfg is null)
            return;
        weaponEntity = Battle.CreateResContent(ResourceType.TEMPLATE, weaponCfg.LeftResourceID, ResPath.Weapon, Battle.PlaceOf(caster), out _);
        Battle.Attach(weaponEntity, ownerEntity, Rows.TbHeroInfo[record.HeroID].IsShowWeapon ? weaponCfg.Offset : OutOfSight);
        Hero.Weapon = Battle.NodeOf(weaponEntity);
        if (Battle.ActorOf(weaponEntity) is not { } actor)
            return;
        animatorEvent = actor;
        // Old listeners go first; in the other order this would remove the one added below.
        actor.ClearEvent();
        actor.OnCast += OnCastAnim;
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (IsInvisible)
            return;
        UpdateWeaponTransform(dt);
        UpdateWeaponCD(dt);
    }

    public override void OnCast()
    {
        if (animator is not { } states)
        {
            OnCastAnim(0);
            return;
        }
        // A quick hand swings the blade faster, so that every blow falls before the next begins: in the next step at the earliest.
        var length = states.Clips.LastOrDefault(static clip => clip.Name.Contains("attack", StringComparison.Ordinal))?.Length ?? 1;
        // A cooldown of 0 is raised to one step, which also keeps the division below from dividing
        // by zero.
        var seconds = Math.Max(Cool.max, (float)Engine.Clocks.StepSeconds);
        // A clip of 0.6 seconds on a cooldown of 0.5 plays at 2.4, so it is over in 0.25, half the
        // cooldown. One of 0.4 fits and plays at 1.
        states.Speed = length >= seconds ? 2 * length / seconds : 1;
        states.Play("attack", 0, 0);
    }

    public override void OnExit()
    {
        base.OnExit();
        if (animatorEvent.OrNone() is { } actor)
            actor.OnCast -= OnCastAnim;
        if (weaponEntity >= 0)
            Battle.Delete(weaponEntity);
        (weaponEntity, animatorEvent) = (-1, null);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (weaponCfg is not null)
            GameEventMgr.Instance.Send(BattleEvent.OnHeroWeaponInit, SkillConfig, weaponCfg.ID);
    }

    protected virtual void UpdateWeaponCD(float dt)
    {
        if (IsHeros)
            GameEventMgr.Instance.Send(BattleEvent.OnHeroWeaponCD, new HeroWeaponCD(Cool.max, Cool.current));
    }

    /// <summary>Points the weapon where it will strike.</summary>
    protected void UpdateWeaponTransform(float dt)
    {
        if (weaponEntity < 0 || !Battle.EcsCache.TransformCache.Has(weaponEntity))
            return;
        ref var place = ref Battle.EcsCache.TransformCache.Get(weaponEntity);
        if (weaponCfg!.AimType == WeaponAimType.DIRECTION_FACE)
        {
            place.isFlipX = Battle.EcsCache.TransformCache.Get(Caster).isFlipX;
        }
        else
        {
            var way = weaponCfg.AimType == WeaponAimType.DIRECTION
                ? Battle.AttributesOf(Caster)!.GetValue<Vector2>(AttrType.DIRECTION) : Hero.LockedDirection;
            place.rotation = MathCommonFunction.Angle(way);
            // Near zero the last flip is kept, so that the weapon doesn't jump from side to side.
            if (MathF.Abs(place.rotation) > 0.01f)
                place.isFlipX = place.rotation > 0;
        }
        // The flip carries the side and the angle is kept at zero or below: 30 becomes flipped at
        // -30, and -30 stays unflipped at -30.
        place.rotation = -MathF.Abs(place.rotation);
    }

    private void OnCastAnim(int step)
    {
        // Step 0 is the main effect and step n the extra entry n - 1, so with two extras the steps
        // 0 to 2 count and further clip events are ignored.
        if (step < 0 || step > SkillConfig.ExtraEffects.Length)
            return;
        if (step == 0)
            AddMainEffect();
        else
            AddMainExpandEffect(step - 1, doAll: false, useExpand: false);
        Services.EffectService.TrackCondition(EffectConditionType.WEAPON_ATTACK, null, -1);
        if (IsHeros)
            GameEventMgr.Instance.Send(BattleEvent.OnHeroWeaponFire);
    }
}

/// <summary>A weapon with shots: fires them one after the other, and then has to gather new ones.</summary>
[Skill(SkillType.WEAPON_ENERGY)]
public sealed class WeaponEnergySkill : WeaponSkill
{
    private SkillEnergyCfg energyCfg = null!;
    private int energyTimes;
    private float interval;

    public override void OnInit(SkillCfg config, int caster, int entity, int ownerEntity, SkillParamsInterface? skillParams)
    {
        base.OnInit(config, caster, entity, ownerEntity, skillParams);
        energyCfg = Rows.InSkillEnergy[config.ID];
        (energyTimes, interval) = (energyCfg.Count, energyCfg.Interval);
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnHeroResumeWeaponEnergy, ResumeEnergy);
    }

    public override void OnUpdate(float dt)
    {
        // Begins by itself and doesn't call the base update, which would cast on the cooldown
        // instead of by shots.
        if (!isBegin)
        {
            Begin();
            Tell();
        }
        if (IsInvisible)
            return;
        UpdateWeaponTransform(dt);
        if (energyTimes < 1)
            Recharge(dt);
        else
            Fire(dt);
        UpdateWeaponCD(dt);
    }

    public override void OnExit()
    {
        base.OnExit();
        GameEventMgr.Instance.RemoveEventListener(BattleEvent.OnHeroResumeWeaponEnergy, ResumeEnergy);
        // Emptied before Tell, so that listeners are left with a count of 0.
        energyTimes = 0;
        Tell();
    }

    private void ResumeEnergy(int value)
    {
        // Never above a full load. Shots gained while recharging end it early, since the next
        // update fires as soon as one is there.
        energyTimes = Math.Clamp(energyTimes + value, 0, energyCfg.Count);
        Tell();
    }

    private void Recharge(float dt)
    {
        Cool.Update(dt, SkillConfig.FixedCD);
        if (!Cool.Excute())
            return;
        energyTimes = energyCfg.Count;
        Tell();
    }

    private void Fire(float dt)
    {
        // The wait shrinks with the cooldown: an interval of 0.2 with a cooldown cut from 2 to 1.5
        // becomes 0.15.
        interval -= dt;
        if (interval >= 0)
            return;
        energyTimes--;
        Tell();
        base.OnCast();
        // Quick hands play as much faster as they reload.
        interval = Cool.originMax > 0 ? energyCfg.Interval * Cool.max / Cool.originMax : energyCfg.Interval;
        // Restarted with each shot, so that gathering new ones is timed from the last.
        Cool.ResetRunning();
        if (energyTimes == 0)
            animator?.Play("recharge", 0, 0);
    }

    private void Tell()
    {
        if (IsHeros)
            GameEventMgr.Instance.Send(BattleEvent.OnHeroWeaponEnergy, energyTimes);
    }
}
