/*
 * Judges hits, kills, hurts, casts and arrivals of friends against limits from configured rows.
 * OnInit loads the row, OnTrack takes in the latest happening, IsTrigger compares the two, and
 * OnTriiger runs the base's reaction, around which some classes also reset what they counted or
 * kept. Conditions built on DeedCondition share its stored record dt and the buff test Carries.
 * Tracking has to come before the check, because IsTrigger is given no data of its own.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>A condition on one happening between two units, which it keeps to look at.</summary>
public abstract class DeedCondition : EffectConditionBase
{
    protected EffectParmas.DamageDonditionInfo dt { get; private set; }

    public override void OnTrack(object? data, int targetEntity)
    {
        base.OnTrack(data, targetEntity);
        // Any other data puts an all-zero record here, so an earlier deed is not judged a second
        // time.
        dt = data is EffectParmas.DamageDonditionInfo deed ? deed : default;
    }

    /// <summary>Whether a unit carries enough stacks of every one of these buffs.</summary>
    public static bool Carries(int unit, LimitBuff[] buffs)
    {
        foreach (var buff in buffs)
        {
            // Without stacks the left side may be null, and null >= Layer is false, so the negated
            // test turns the unit down. An empty list of buffs passes.
            if (!(Battle.StacksOf(unit, buff.ID)?.Count >= buff.Layer))
                return false;
        }
        return true;
    }
}

/// <summary>A hero's bullet hit, and everything about that hit is as the row wants it.</summary>
[Condition(EffectConditionType.HIT_ENTITY, EffectConditionType.HIT_PRO_ENTITY, EffectConditionType.HIT_BUFF_ENTITY)]
public sealed class EffectHitEntity : DeedCondition
{
    private EffectCondHitCfg config = null!;
    private int time;
    private double dmgValue;

    public override bool IsTrigger()
    {
        // Checking changes state: each call counts as one hit, whatever the later tests say, so
        // call it once per tracked hit. The comparison below is strict: LimitTime 2 lets the third
        // hit through.
        time++;
        // The fraction is dropped hit by hit, so two hits of 9.8 add 18 and not 19.
        dmgValue += Math.Truncate(dt.value);
        // The bullet id is tested first, which keeps the row lookup from running with the 0 of an
        // empty record.
        return dt.bulletId >= 1 && time > config.LimitTime && dmgValue >= config.LimitDmgValue
            && IsRightBullet(Rows.InBullet.Get(dt.bulletId)) && IsRightWeapon() && IsRightTarget();
    }

    public override void OnTriiger()
    {
        time = 0;
        base.OnTriiger();
    }

    protected override void OnInit(int id) => (config, time, dmgValue) = (Rows.InEffectCondHit.Get(id), 0, 0);

    /// <summary>
    /// A missing damage row gives null, which equals no element.
    /// </summary>
    private static bool Deals(EffetInfo effect, Element element) =>
        effect.Type == EffectType.DAMAGE && Rows.InEffectDamage.GetOrDefault(effect.ID)?.EleType == element;

    /// <summary>
    /// A limit below 1, an empty list or INVALID switches its own test off; the limits that are set
    /// must all hold.
    /// </summary>
    private bool IsRightBullet(BulletCfg bullet) =>
        (config.LimitBulletId < 1 || config.LimitBulletId == dt.bulletId)
        && (config.LimitDoType.Length == 0 || Array.IndexOf(config.LimitDoType, bullet.DoType) >= 0)
        && (config.LimitDmgType == Element.INVALID || Array.Exists(bullet.HitEffects, effect => Deals(effect, config.LimitDmgType)));

    private bool IsRightWeapon() =>
        config.WeaponAttckLimit == Element.INVALID
        || (Rows.InWeapon.GetOrDefault(Battle.SceService.OutSideAttributeInfo.WeaponsID) is { } weapon
            && Rows.InSkill.GetOrDefault(weapon.SkilGroup)?.DmgType == config.WeaponAttckLimit);

    /// <summary>
    /// LimitMonsterHp is a share: 0.3 with a maximum of 200 accepts a target at 60 health or less,
    /// and 0 turns the test off.
    /// </summary>
    private bool IsRightTarget() =>
        (!config.LimitIsKill || dt.targetHp <= 0)
        && (config.MonsterType.Length == 0 || Array.IndexOf(config.MonsterType, dt.monsterType) >= 0)
        && (config.LimitMonsterHp <= 0 || dt.targetHp <= dt.targetMaxHp * config.LimitMonsterHp)
        && Carries(config.LimitBuffCastIsSelf ? dt.casterEntity : dt.targetEntity, config.LimitBuff);
}

/// <summary>One of its bullets killed.</summary>
[Condition(EffectConditionType.BULLET_KILLS)]
public sealed class EffectCondBulletKills : DeedCondition
{
    private int[] group = [];

    public override bool IsTrigger() => Array.IndexOf(group, dt.bulletId) >= 0;

    protected override void OnInit(int id) => group = Rows.InEffectCondBulletKills.Get(id).Group;
}

/// <summary>One of its bullets hit; it is told only which.</summary>
public sealed class EffectHitProEntity : EffectConditionBase
{
    private int[] group = [];
    private int bulletId = -1;

    public override bool IsTrigger() => Array.IndexOf(group, bulletId) >= 0;

    public override void OnTrack(object? data, int targetEntity)
    {
        base.OnTrack(data, targetEntity);
        bulletId = data is int bullet ? bullet : -1;
    }

    public override void OnTriiger()
    {
        base.OnTriiger();
        // Forgets the bullet only after the reaction, so the same hit is not matched again.
        bulletId = -1;
    }

    protected override void OnInit(int id) => (group, bulletId) = (Rows.InEffectCondBulletKills.Get(id).Group, -1);
}

/// <summary>The hero was hurt so many times, the last time by somebody with a certain buff.</summary>
[Condition(EffectConditionType.HURT)]
public sealed class EffectCondHurt : DeedCondition
{
    private EffectCondHurtCfg config = null!;
    private int times;

    public override bool IsTrigger() =>
        times >= config.Times && (config.CastHaveBuffId < 1 || Battle.StacksOf(dt.casterEntity, config.CastHaveBuffId) is { Count: > 0 });

    public override void OnTrack(object? data, int targetEntity)
    {
        base.OnTrack(data, targetEntity);
        // Only hurts of the wanted type count, yet dt has been replaced by whichever came, so the
        // buff test looks at whoever hurt last.
        if (config.Type == DamageType.ALL || config.Type == dt.type)
            times++;
    }

    public override void OnTriiger()
    {
        // Zeroed before the base call, so whatever that sets off finds a fresh count.
        times = 0;
        base.OnTriiger();
    }

    protected override void OnInit(int id) => (config, times) = (Rows.InEffectCondHurt.Get(id), 0);
}

/// <summary>The hero cast, carrying certain buffs.</summary>
[Condition(EffectConditionType.CAST_DEF, EffectConditionType.CAST_SKILL)]
public sealed class EffectCastEntity : DeedCondition
{
    private LimitBuff[] needed = [];

    public override bool IsTrigger() => Carries(dt.casterEntity, needed);

    /// <summary>
    /// Without a row the list is empty, and Carries then accepts any caster.
    /// </summary>
    protected override void OnInit(int id) => needed = Rows.InEffectCondCastSkill.GetOrDefault(id)?.LimitBuff ?? [];
}

/// <summary>Somebody came to the hero's side.</summary>
[Condition(EffectConditionType.CALL_FRIEND)]
public sealed class EffectCallFriend : DeedCondition
{
    private int[] wanted = [];

    /// <summary>
    /// An empty list accepts anybody; otherwise the newcomer must be in the monster cache under a
    /// listed id.
    /// </summary>
    public override bool IsTrigger() =>
        wanted.Length == 0 || (Battle.EcsCache.MonsterCache.TryGet(dt.targetEntity, out var friend) && Array.IndexOf(wanted, friend.id) >= 0);

    protected override void OnInit(int id) => wanted = Rows.InEffectCallFriend.GetOrDefault(id)?.LimitMonsterId ?? [];
}

/// <summary>A magic card woke.</summary>
[Condition(EffectConditionType.MAGIC_CARD_ACTIVE)]
public sealed class EffectMagicCardActive : EffectConditionBase;
