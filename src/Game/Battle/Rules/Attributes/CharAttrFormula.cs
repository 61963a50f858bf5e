/*
 * Holds shared formulas that derive a slot's value from other slots of the same set, and works out
 * hits and heals from the finished values. The formulas keep no state, so one instance can serve
 * all units; they take effect once added to a slot through Attrs. A hit runs through
 * CalculateDamage: Strength sets attack against armour, Passing applies the target's reductions,
 * and Sharpen adds health bonuses, criticals and fatal blows if asked to. Limits, fixed value,
 * dodge and spread follow. Nothing here changes a set, so the caller has to take off the damage.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>How a unit's effective values come about, and what a hit or a heal amounts to.</summary>
public static class CharAttrFormula
{
    /// <summary>
    /// A change of HP does not mark the slot with this formula dirty, so its value follows at the
    /// next update of that slot, not at once.
    /// </summary>
    public static readonly FormulaInterface<bool> AttrIsLive = new SlotFormula<bool>(static (set, _) => set.GetValue(AttrType.HP) > 0);

    /// <summary>
    /// Protection lasts as long as the remaining seconds are above 0; the formula only reads them
    /// and does not count them down.
    /// </summary>
    public static readonly FormulaInterface<bool> AttrIsDamageProtected = new SlotFormula<bool>(static (set, _) =>
        set.GetValue(AttrType.DAMAGE_PROTECTED_INTERVAL) > 0);

    /// <summary>
    /// Ignores the slot's own base value. With base 100, extra 20, equipment 50 raised by 0.1 and
    /// EXT_PRE_HP 0.2 it gives 1.2 * (100 + 20 + 55) = 210.
    /// </summary>
    public static readonly FormulaInterface<float> AttrCalculateMaxHp = new SlotFormula<float>(static (set, _) =>
        (1 + set.GetValue(AttrType.EXT_PRE_HP)) * (set.GetValue(AttrType.BASE_HP) + set.GetValue(AttrType.EXT_HP)
            + set.GetValue(AttrType.EQUIPMENT_HP) * (1 + set.GetValue(AttrType.PRE_EQUOP_BASE_ATTR))));

    /// <summary>
    /// Built like the maximum hit points: the equipment bonus touches the equipment alone,
    /// EXT_PRE_DAMAGE the whole sum.
    /// </summary>
    public static readonly FormulaInterface<float> AttrCalculateDamage = new SlotFormula<float>(static (set, _) =>
        (set.GetValue(AttrType.EQUIPMENT_DAMAGE) * (1 + set.GetValue(AttrType.PRE_EQUOP_BASE_ATTR))
            + set.GetValue(AttrType.BASE_DAMAGE) + set.GetValue(AttrType.EXT_DAMAGE)) * (1 + set.GetValue(AttrType.EXT_PRE_DAMAGE)));

    /// <summary>
    /// Takes BASE_ARMOR and not the slot's own base value: 20 with a bonus of 0.5 gives 30.
    /// </summary>
    public static readonly FormulaInterface<float> AttrCalculateArmor = new SlotFormula<float>(static (set, _) =>
        set.GetValue(AttrType.BASE_ARMOR) * (1 + set.GetValue(AttrType.EXT_PRE_ARMOR)));

    public static readonly FormulaInterface<float> AttrCalculateReduceHurt = Plus(AttrType.EXT_REDUCE_HURT);

    /// <summary>
    /// The flat extra is added after the base bonus but before the overall one: base 5, bonus 0.1,
    /// extra 0.5 and overall 0.2 give (0.5 + 5.5) * 1.2 = 7.2.
    /// </summary>
    public static readonly FormulaInterface<float> AttrCalculateMoveSpeed = new SlotFormula<float>(static (set, value) =>
        (set.GetValue(AttrType.EXT_MOVE_SPEED) + (1 + set.GetValue(AttrType.PRE_BASE_MOVE_SPEED)) * value)
            * (1 + set.GetValue(AttrType.EXT_PRE_MOVE_SPEED)));

    public static readonly FormulaInterface<float> AttrCalculatePickRange = new SlotFormula<float>(static (set, value) =>
        (1 + set.GetValue(AttrType.EXT_PRE_PICK_RANGE)) * value);

    public static readonly FormulaInterface<float> AttrCalculaterCritRate = Plus(AttrType.EXT_CRIT_RATE);

    public static readonly FormulaInterface<float> AttrCalculateCritRateDamage = Plus(AttrType.EXT_CRIT_DAMAGE);

    public static readonly FormulaInterface<float> AttrCalculateReviveTimes = Plus(AttrType.EXT_REVIVE_TIMES);

    /// <summary>
    /// The two bonuses multiply instead of adding up: 0.2 and 0.5 make a base of 1 into 1.8, not
    /// 1.7.
    /// </summary>
    public static readonly FormulaInterface<float> AttrCaculateBulletSize = new SlotFormula<float>(static (set, value) =>
        (1 + set.GetValue(AttrType.PRE_BULLET_BASE_SIZE)) * value * (1 + set.GetValue(AttrType.EXT_PRE_BULLET_SIZE)));

    public static readonly FormulaInterface<float> AttrCaculateBulletSpeed = new SlotFormula<float>(static (set, value) =>
        (1 + set.GetValue(AttrType.PRE_BULLET_BASE_SPEED)) * value * (1 + set.GetValue(AttrType.EXT_PRE_BULLET_SPEED)));

    /// <summary>What even the weakest hit does.</summary>
    public const float LeastDamage = 1;

    /// <summary>
    /// Caps the damage before the fixed value is added.
    /// </summary>
    private const float MostDamage = 2147483648;
    /// <summary>
    /// The result varies by up to 5% either way: 100 becomes 95 to 105.
    /// </summary>
    private const float Spread = 0.05f;

    /// <summary>
    /// The damage to take off the target's hit points. The real damage is what counts for statistics: before the
    /// spread, and at most what the target had. The order of the random draws is part of the rules.
    /// </summary>
    public static float CalculateDamage(
        Attrs casterAttrs, Attrs targetAttrs, bool complexLogic, DamageType type, Element eleType, float damageRatio,
        float fixedValue, bool isDefAtk, bool isSkilAtk,
        out float realDamage, out bool crit, out bool superCrit, out bool miss)
    {
        (realDamage, crit, superCrit, miss) = (0, false, false, false);
        // Leaves before any random draw, with all out values at zero or false.
        if (!casterAttrs.IsLive || !targetAttrs.IsLive
            || targetAttrs.GetValue<bool>(AttrType.GOD_LOVE) || targetAttrs.GetValue<bool>(AttrType.IN_VISIBLE))
            return 0;

        // Strength has to stand first, since operands run from left to right and it sets deepen.
        // Attack 100 against armour 20 gives 80; deepening 0.25, reduction 0.1 and ratio 1.5 make
        // it 80 * 1.25 * 0.9 * 1.5 = 135.
        var damage = Strength(casterAttrs, targetAttrs, eleType, isDefAtk, isSkilAtk, out var deepen)
            * (1 + deepen) * Passing(targetAttrs, type) * damageRatio;
        var isFatal = false;
        // Without complexLogic there are no criticals, health bonuses or fatal blows, and none of
        // their draws.
        if (complexLogic)
            damage = Sharpen(casterAttrs, targetAttrs, damage, out crit, out superCrit, out isFatal);

        // Written as a comparison because NaN fails it and so becomes the cap too; MathF.Min would
        // pass NaN on.
        damage = damage < MostDamage ? damage : MostDamage;
        // The floor comes before the fixed value, so armour above the attack cannot eat into that:
        // -30 with a fixed 5 ends as 6.
        damage = MathF.Max(damage, LeastDamage) + fixedValue;
        // Reached when a negative fixed value outweighs the rest: 1 - 5 = -4 becomes 1.
        if (damage <= 0)
            damage = 1;
        // A hit of 100 on a target with 40 hit points left counts as 40.
        realDamage = MathF.Min(targetAttrs.GetValue(AttrType.HP), damage);
        // The draw is made even when DODGE is 0. On a miss, crit and superCrit keep what was drawn
        // before, so check miss first.
        miss = targetAttrs.GetValue(AttrType.DODGE) * 100 > MathCommonFunction.General.Below(100);
        if (miss)
            damage = realDamage = 0;
        // Whom one blow shall fell must not live on because it fell a little short.
        var spread = MathCommonFunction.General.Between(-Spread, Spread);
        // A fatal blow varies upwards only. The floor was applied earlier, so a hit of 1 can come
        // back as 0.95.
        return damage * (1 + (isFatal ? MathF.Abs(spread) : spread));
    }

    /// <summary>The attribute that says how much more an element hurts somebody.</summary>
    public static int WeaknessTo(Element element) =>
        ElementSlots.Of(element)?.Deepen ?? throw new ArgumentException($"Nobody can be weak to {element}: it is no element.");

    /// <summary>The hit points that a heal gives.</summary>
    public static float CaculateCure(Attrs casterAttrs, float value, float percent) =>
        (casterAttrs.GetValue(AttrType.MAX_HP) * percent + value) * (1 + casterAttrs.GetValue(AttrType.EXT_PRE_CURE));

    /// <summary>Attack against armour, before anything that lessens or deepens it; may be negative.</summary>
    private static float Strength(Attrs caster, Attrs target, Element element, bool isDefAtk, bool isSkilAtk, out float deepen)
    {
        deepen = target.GetValue(AttrType.ALL_HURT_DEEPEN_PRO);
        // isDefAtk wins when both flags are set; with neither, share and extra are 0.
        var (share, extra) = isDefAtk ? (caster.GetValue(AttrType.MORE_DEF_ATK_PRO), caster.GetValue(AttrType.MORE_DEF_ATK_VALUE))
            : isSkilAtk ? (caster.GetValue(AttrType.MORE_SKILL_ATK_PRO), caster.GetValue(AttrType.MORE_SKLL_ATK_VALUE))
            : default;
        var attack = caster.GetValue(AttrType.TotalDAMAGE);
        // Armour counts by its size: -20 takes off as much as 20.
        var armour = MathF.Abs(target.GetValue(AttrType.ARMOR));
        // Stays as it is, without armour or extras, for an element that is neither PHYSICS nor in
        // ElementSlots.
        var strength = attack;
        if (element == Element.PHYSICS)
        {
            // Armour comes off after the share: 1.2 * (100 + 10) - 30 = 102.
            strength = (1 + share) * (attack + extra) - armour;
        }
        else if (ElementSlots.Of(element) is { } slots)
        {
            // The shares add up before they multiply, and the target's defence share enlarges its
            // armour: 1.3 * (100 + 20 + 10) - 1.5 * 30 = 124.
            strength = (1 + caster.GetValue(slots.Share) + share) * (attack + caster.GetValue(slots.Value) + extra)
                - (1 + target.GetValue(slots.Defence)) * armour;
            deepen += target.GetValue(slots.Deepen);
        }
        return caster.GetValue(AttrType.DLINDNESS) > 0 ? 0 : strength;
    }

    /// <summary>The share of a hit that the target's reductions let through.</summary>
    private static float Passing(Attrs target, DamageType type)
    {
        var reduction = target.GetValue(AttrType.REDUCE_HURT) + type switch
        {
            DamageType.BULLET => target.GetValue(AttrType.PRE_REDUCE_BULLET),
            DamageType.COLLISION => target.GetValue(AttrType.PRE_REDUCE_COLLISION),
            _ => 0,
        };
        // Reductions of 0.3 and 0.2 let 0.5 through; a sum beyond 1 lets nothing through, and only
        // the floor in CalculateDamage remains.
        return Math.Clamp(1 - MathF.Abs(reduction), 0, 1);
    }

    private static float Sharpen(Attrs caster, Attrs target, float damage, out bool crit, out bool superCrit, out bool isFatal)
    {
        var random = MathCommonFunction.random;
        var isSpecial = target.GetValue<bool>(AttrType.IS_SPECIAL_MONSTER);
        damage *= ByHealth(caster, target);
        damage *= 1 + caster.GetValue(isSpecial ? AttrType.EXT_PRE_SPECIAL_DAMAGE : AttrType.EXT_PRE_NORMAL_MONSTER_DAMAGE);
        crit = random.NextFloat() < caster.GetValue(AttrType.CRIT_RATE);
        // Short-circuits, so a critical hit uses up one draw less. Reordering these tests changes
        // the outcomes that follow from the same random sequence.
        superCrit = !crit && random.NextFloat() < caster.GetValue(AttrType.PRE_DAMAGE_10);
        if (crit)
            damage *= 2 * (1 + caster.GetValue(AttrType.CRIT_DAMAGE));
        else if (superCrit)
            damage *= 10;
        var killRate = caster.GetValue(AttrType.PRE_KILL_NORMAL_MONSTER);
        // The special monster is tested last, so the draw is used up for it as well; without a
        // kill rate there is none.
        isFatal = killRate > 0 && random.NextFloat() < killRate && !isSpecial;
        if (isFatal)
            damage = MathF.Max(damage, target.GetValue(AttrType.HP));
        return damage;
    }

    private static float ByHealth(Attrs caster, Attrs target)
    {
        var more = caster.GetValue(AttrType.EXT_PRE_HP_HURT);
        var moreWhenFull = caster.GetValue(AttrType.EXT_PRE_HP_FULL_HURT);
        // Returns before the division, so MAX_HP matters only when one of the bonuses is set.
        if (!(more > 0 || moreWhenFull > 0))
            return 1;
        var health = target.GetValue(AttrType.HP) / target.GetValue(AttrType.MAX_HP);
        var factor = health >= 1 ? 1 + moreWhenFull : 1;
        // At full health both bonuses multiply: 0.5 when full and 0.2 by health give 1.5 * 1.2 =
        // 1.8.
        return more > 0 ? factor * (1 + more * health) : factor;
    }

    /// <summary>
    /// Adds another slot's effective value to the base value: 0.05 and an extra 0.1 give 0.15.
    /// </summary>
    private static SlotFormula<float> Plus(int slot) => new((set, value) => value + set.GetValue(slot));

    /// <summary>Replaces a slot's value by one made from its base value and the rest of the set.</summary>
    private sealed class SlotFormula<T>(Func<Attrs, T, T> formula) : FormulaInterface<T>
    {
        /// <summary>
        /// Works from baseValue and drops what earlier formulas of the slot left in value, so it
        /// belongs before any that build on it.
        /// </summary>
        public void InvokeFormula(Attrs attributies, T baseValue, ref T value) => value = formula(attributies, baseValue);
    }

    /// <summary>The four slots that an element has.</summary>
    private readonly record struct ElementSlots(int Share, int Value, int Defence, int Deepen)
    {
        /// <summary>
        /// A new element needs a line here, or its hits ignore armour and WeaknessTo throws. The
        /// four numbers are all int, so the compiler does not notice a wrong order.
        /// </summary>
        public static ElementSlots? Of(Element element) => element switch
        {
            Element.ICE => new(AttrType.ICE_PRO, AttrType.ICE_VALUE, AttrType.ICE_DEF_PRO, AttrType.ICE_HURT_DEEPEN_PRO),
            Element.FIRE => new(AttrType.FIRE_PRO, AttrType.FIRE_VALUE, AttrType.FIRE_DEF_PRO, AttrType.FIRE_HURT_DEEPEN_PRO),
            Element.FLASH => new(AttrType.FLASH_PRO, AttrType.FLASH_VALUE, AttrType.FLASH_DEF_PRO, AttrType.FLASH_HURT_DEEPEN_PRO),
            Element.POISON => new(AttrType.POISON_PRO, AttrType.POISON_VALUE, AttrType.POISON_DEF_PRO, AttrType.POISON_HURT_DEEPEN_PRO),
            Element.SACRED => new(AttrType.SACRED_PRO, AttrType.SACRED_VALUE, AttrType.SACRED_DEF_PRO, AttrType.SACRED_HURT_DEEPEN_PRO),
            _ => null,
        };
    }
}
