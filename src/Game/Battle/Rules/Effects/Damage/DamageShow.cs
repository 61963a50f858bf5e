/*
 * Carries out one hit within a single update. OnUpdate drops hits that cannot count, then sends
 * neutral targets to Chip and the others to Hurt. Hurt works out the damage, writes the new
 * health, settles stolen and returned health, and only then reports to statistics, conditions and
 * the screen, so those reports see the health that is left. The helpers share the config, hit and
 * bullet fields, which OnUpdate must fill before it calls them.
 */
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Rules;

/// <summary>A hit: the one place where somebody's hit points fall.</summary>
[Effect(EffectType.DAMAGE)]
public sealed class DamageShow : BaseShow
{
    private const float FlashSeconds = 0.3f;

    /// <summary>A boss is hit all the time, and his face should still be seen; nobody should lose sight of the hero.</summary>
    private const float KeptOfFaces = 0.65f;
    private const float ProtectedSeconds = 0.1f;

    private static readonly EffetInfo hitReaction = new(EffectType.ANIM_HIT, 1, []);

    private EffectDamageCfg config = null!;
    private EffectParmas.TargetInfo hit;
    private EffectParmas.BulletInfo bullet;

    /// <summary>
    /// True for players and bosses; Flash then keeps part of their own colours under the flash.
    /// </summary>
    private bool HasFace => Battle.EcsCache.PlayerCache.Has(hit.target) || (Battle.EcsCache.MonsterCache.TryGet(hit.target, out var monster) && monster.IsBoss);

    public override void OnUpdate(float dt)
    {
        // Ending first means that each early return below also leaves the effect finished.
        Exit();
        if (Id == 0 || !GetUserParmas(out hit) || !Battle.ExistCaster(Caster) || !Battle.ExistCaster(hit.target))
            return;
        config = Rows.InEffectDamage.Get(Id);
        // Without a bullet the id becomes -1, which the tests further down take as "no bullet".
        if (!GetUserParmas(out bullet))
            bullet.id = -1;
        ref var target = ref Battle.EcsCache.CasterCache.Get(hit.target);
        var attributes = target.attributes!;
        // Several hits may reach a unit in a row; once its health is used up, the later ones do
        // nothing and are not counted.
        if (attributes.GetValue(AttrType.HP) <= 0)
            return;
        // Only the hero's camp has this short pause between hits; HurtHero starts it.
        if (target.camp == CharacterCamp.HERO && attributes.GetValue<bool>(AttrType.IS_DAMAGE_PROTECTED))
            return;
        if (target.camp == CharacterCamp.NEUTRAL)
            Chip(attributes);
        else
            Hurt(attributes, target.camp);
    }

    /// <summary>Crates and their like take as many hits as they have points, from the hero's side alone.</summary>
    private void Chip(Attrs target)
    {
        if (Battle.EcsCache.CasterCache.Get(Caster).camp != CharacterCamp.HERO)
            return;
        // The configured damage plays no part here: a crate with 3 points breaks at the third hit,
        // however strong.
        target.SetValue(AttrType.HP, target.GetValue(AttrType.HP) - 1);
        React();
        Flash();
    }

    private void Hurt(Attrs target, CharacterCamp camp)
    {
        // Sent before the health changes, so this condition sees the target as it was before the
        // hit.
        if (camp == CharacterCamp.MONSTER)
            Services.EffectService.TrackCondition(EffectConditionType.TARGET_HP, target, -1);
        var caster = Battle.AttributesOf(Caster)!;
        var isWeapon = bullet.id > 0 && Rows.InBullet.Get(bullet.id).DoType is SkillDoBySubType.DEF or SkillDoBySubType.REMOTE_DEF;
        var isSkill = bullet.id > 0 && Rows.InBullet.Get(bullet.id).DoType == SkillDoBySubType.ActiveSKILL;
        TryGetValue(out var extra, 0);
        var damage = CharAttrFormula.CalculateDamage(caster, target, config.ComplexLogic, config.Type, config.EleType,
            damagePercentage * config.DamageRatio, extra, isWeapon, isSkill, out var real, out var crit, out var superCrit, out var miss);
        var left = target.GetValue(AttrType.HP) - damage;
        // With 30 health and 50 damage 20 are missing: a target with NO_DIE is left with 1,
        // another gets the -20 as it is.
        target.SetValue(AttrType.HP, left <= 0 && target.GetValue<bool>(AttrType.NO_DIE) ? 1 : left);
        var (stolen, returned) = (damage * caster.GetValue(GameConfig.Enum.Attribute.SUCK_BLOOD), damage * target.GetValue(GameConfig.Enum.Attribute.REVERSE_DAMAGE));
        if (stolen != 0 || returned != 0)
        {
            var health = caster.GetValue(AttrType.HP);
            // Stolen health is cut to what the caster lacks, before the returned damage is taken
            // off. At 90 of 100, stealing 25 and getting 4 back gives 90 + 10 - 4 = 96.
            stolen = Math.Min(stolen, caster.GetValue(AttrType.MAX_HP) - health);
            caster.SetValue(AttrType.HP, health + stolen - returned);
        }
        React();
        var isHeros = Battle.EcsCache.CasterCache.Get(Caster).camp == CharacterCamp.HERO;
        if (camp == CharacterCamp.MONSTER && real > 0)
            CountFor(real, isHeros);
        if (camp == CharacterCamp.MONSTER && config.Type == DamageType.BULLET)
            Count(target, damage, crit, isHeros);
        if (camp == CharacterCamp.HERO)
            HurtHero(target, damage);
        if (isHeros && config.Type == DamageType.BULLET)
            GameEventMgr.Instance.Send(BattleEvent.HeroDamageTarget);
        // An unseen target has lost its health and been counted by now; only the picture and the
        // numbers are left out, as they would give its place away.
        if (target.GetValue<bool>(AttrType.IN_VISIBLE))
            return;
        ShowWound();
        Flash();
        ShowNumbers(damage, stolen, returned, crit || superCrit, miss && isHeros);
    }

    private void React()
    {
        // Chip and Hurt both come here after writing the health. Targets under GOD_LOVE or
        // IN_VISIBLE do not play the hit animation.
        var target = Battle.AttributesOf(hit.target)!;
        if (!target.GetValue<bool>(AttrType.GOD_LOVE) && !target.GetValue<bool>(AttrType.IN_VISIBLE))
            Battle.CreateEffect(hitReaction, hit.target, hit.target, hit.target);
    }

    /// <summary>The hit as it counts for the skill or card behind it; burns and their like belong to who has lit them.</summary>
    private void CountFor(float real, bool isHeros)
    {
        // The source may be a living skill entity, which then keeps its own sum, whichever side it
        // belongs to. The statistics below are for the hero's side alone.
        var isOfSkill = Battle.EcsCache.SkillCache.Has(hit.source);
        if (isOfSkill)
            Battle.EcsCache.SkillCache.Get(hit.source).damage += real;
        if (!isHeros)
            return;
        // A bullet carries the records of whoever shot it, so they are read from there; a hit
        // without a bullet uses the records of this effect.
        EffectParmas.GetUserParmas(bullet.id > 0 ? bullet.attributes.userParams : userParams, out EffectParmas.LevelInfo origin);
        Services.StatisticsService.CountCard(bullet.id > 0 ? MagicCardService.CardOfBullet(bullet.id) : origin.card, real);
        // Left out when the skill entity has already added the damage to its own sum. A skill of 0
        // means that no origin was told.
        if (!isOfSkill && origin.skill > 0)
            Services.StatisticsService.StatisticDamage(origin.skill, real);
    }

    /// <summary>The hit as it counts for conditions.</summary>
    private void Count(Attrs target, float damage, bool crit, bool isHeros)
    {
        if (bullet.id < 0 || !isHeros)
            return;
        // About leaves the monster type at its default, so it is filled in here for conditions
        // that ask for it.
        var about = About(target, damage) with { monsterType = Battle.EcsCache.MonsterCache.TryGet(hit.target, out var monster) ? monster.type : default };
        if (about.targetHp < 0)
            Services.EffectService.TrackCondition(EffectConditionType.BULLET_KILLS, about, hit.target);
        Services.EffectService.TrackCondition(EffectConditionType.HIT_ENTITY, about, hit.target);
        if (crit)
            Services.EffectService.TrackCondition(EffectConditionType.HIT_PRO_ENTITY, about, hit.target);
        Services.EffectService.TrackCondition(EffectConditionType.HIT_BUFF_ENTITY, about, hit.target);
    }

    private void HurtHero(Attrs target, float damage)
    {
        // The interval is written before the flag is updated, and before the return below, so even
        // a hit of zero damage starts the protection.
        target.SetValue(AttrType.DAMAGE_PROTECTED_INTERVAL, ProtectedSeconds);
        target.UpdateValue(AttrType.IS_DAMAGE_PROTECTED);
        // Whoever fights at his side has wounds of his own.
        if (damage <= 0 || Battle.EcsCache.MonsterCache.Has(hit.target))
            return;
        Services.EffectService.TrackCondition(EffectConditionType.HURT, About(target, damage), hit.target);
        GameEventMgr.Instance.Send(BattleEvent.ShowScreenEffect, ScreenEffect.HeroFlush);
    }

    /// <summary>
    /// Reads the health at the time of the call. Both callers run after Hurt has written it, so
    /// targetHp is what remains after the hit.
    /// </summary>
    private EffectParmas.DamageDonditionInfo About(Attrs target, float damage) => new(
        damage, config.Type, hit.target, target.GetValue(AttrType.HP), target.GetValue(AttrType.MAX_HP), Caster, bullet.id,
        Battle.PlaceOf(hit.target), default);

    private void ShowWound()
    {
        if (config.HurtRes is not { } wound)
            return;
        var entity = Battle.CreateDisplay(wound.Type, wound.ID, ResPath.Effect, Battle.PlaceOf(hit.target));
        // Unattached, the wound stays where the hit landed; attached, it goes along with the
        // target.
        if (config.HurtEffectFloow)
            Battle.Attach(entity, hit.target, Vector2.Zero);
    }

    private void Flash()
    {
        if (!config.HasFlush)
            return;
        var cache = Battle.EcsCache;
        // A flash that is still running is left alone, so quick hits do not restart it. The squash
        // below is checked on its own, as either may be present without the other.
        if (!cache.ColorLerpCache.Has(hit.target))
        {
            cache.ColorLerpCache.Add(hit.target) = new ColorLerpComponent
            {
                color = config.FlushColor, kept = HasFace ? KeptOfFaces : 0, duration = FlashSeconds, curveID = (int)BattleDefine.Curve.DAMAGE_COLOR_LERP,
            };
        }
        if (!cache.ExtrustionToCache.Has(hit.target))
        {
            ref var squash = ref cache.ExtrustionToCache.Add(hit.target);
            (squash.duration, squash.curveId) = (FlashSeconds, (int)BattleDefine.Curve.DAMAGE_EXTRUSION);
            // Takes the scale as it stands when the squash begins; a hit during the squash does
            // not take it again.
            squash.scale = cache.TransformCache.Get(hit.target).scale;
        }
    }

    private void ShowNumbers(float damage, float stolen, float returned, bool isBig, bool isMissed)
    {
        var (place, own) = (Battle.PlaceOf(hit.target), Battle.PlaceOf(Caster));
        var style = ResPathDefine.GetDmgTextResPath(isBig, superCrit: false, miss: false);
        // A miss is written near the caster, moved sideways by up to 1 so that several do not
        // cover each other.
        if (isMissed)
            Battle.CreateText("Miss", own + new Vector2(MathCommonFunction.General.Between(-1, 1), 0), style);
        else if (damage > 0 && config.HasText && Battle.ShowDamageText)
        {
            var isOwn = Battle.EcsCache.PlayerCache.Has(hit.target);
            var number = GameUITool.GetHitNumber(damage);
            // A loss of 12 reads "-12" on a player, "12!" for a critical hit on others and "12"
            // otherwise.
            Battle.CreateText(isOwn ? $"-{number}" : isBig ? $"{number}!" : number, place, isOwn ? ResPathDefine.OwnLoss : style);
        }
        // Tiny amounts are hidden: 0.4 rounds to 0 and shows nothing, 0.6 shows.
        if (MathF.Round(stolen) > 0)
            Battle.CreateText(GameUITool.GetHitNumber(stolen), own, style);
        if (MathF.Round(returned) > 0)
            Battle.CreateText(GameUITool.GetHitNumber(returned), own, style);
    }
}
