/*
 * Holds the rules by which KovraPlayerAttrControl derives one attribute from others. That class
 * asks GetDependencies whether a change concerns a formula, then calls Calculate with its two
 * tables and stores the result. Most rules here are a BonusFormula that differs only in the pair
 * of attributes it reads; health has a rule of its own. Formulas keep no values between calls, so
 * a result depends only on the tables and the fixed percentage.
 */
using static Vexa.Game.Actors.KovraStructManager;
using static Vexa.Game.Actors.KovraStructManager.ATTR_TYPE;

namespace Vexa.Game.Actors;

public sealed partial class KovraPlayerFormulaControl
{
    /// <summary>How an attribute follows from others.</summary>
    /// <param name="percentage">A share that is added to the result; 0.1 makes it a tenth larger.</param>
    public abstract class FormulaBase(double percentage, params ATTR_TYPE[] dependencies)
    {
        protected double Percentage => percentage;

        /// <summary>The attributes that it reads.</summary>
        public IReadOnlyList<ATTR_TYPE> GetDependencies() => dependencies;

        /// <summary>
        /// Works on the live tables, which must contain what it reads: a missing key throws.
        /// REAL_HP apart, the caller stores the result only as a current value.
        /// </summary>
        public abstract int Calculate(IReadOnlyDictionary<ATTR_TYPE, int> baseValues, IReadOnlyDictionary<ATTR_TYPE, int> currentValues);
    }

    /// <summary>A base value with its bonus in percent.</summary>
    public abstract class BonusFormula(double percentage, ATTR_TYPE amount, ATTR_TYPE bonus) : FormulaBase(percentage, amount, bonus)
    {
        /// <summary>Single precision, cut off: 5 percent of 100 make 104.</summary>
        public override int Calculate(IReadOnlyDictionary<ATTR_TYPE, int> baseValues, IReadOnlyDictionary<ATTR_TYPE, int> currentValues)
        {
            // The cast comes before the division, as 5 / 100 in whole numbers would be 0. Both
            // inputs are base values, so bonuses do not build on earlier results.
            var value = ((float)baseValues[bonus] / 100 + 1) * baseValues[amount];
            // The percentage multiplies what the bonus has already raised: 200 with a bonus of 50
            // is 300, and a percentage of 0.5 makes it 450, not 400. The cast drops the fraction
            // without rounding.
            return (int)((1 + Percentage) * value);
        }
    }

    /// <summary>
    /// The amount goes first and the bonus second. Swapped, they would still compile, but 200 and
    /// 50 would give 150 instead of 300.
    /// </summary>
    public sealed class LimitHpFormula(double percentage = 0) : BonusFormula(percentage, BASE_HP, PRO_HP);
    public sealed class AtkFormula(double percentage = 0) : BonusFormula(percentage, BASE_ATK, PRO_ATK);
    public sealed class FireAtkFormula(double percentage = 0) : BonusFormula(percentage, BASE_FIRE_ATK, PRO_FIRE_ATK);
    public sealed class IceAtkFormula(double percentage = 0) : BonusFormula(percentage, BASE_ICE_ATK, PRO_ICE_ATK);
    public sealed class FlashAtkFormula(double percentage = 0) : BonusFormula(percentage, BASE_FLASH_ATK, PRO_FLASH_ATK);
    public sealed class PoisonAtkFormula(double percentage = 0) : BonusFormula(percentage, BASE_POISON_ATK, PRO_POISON_ATK);
    public sealed class DefFormula(double percentage = 0) : BonusFormula(percentage, BASE_DEF, PRO_DEF);
    /// <summary>
    /// Unlike health, this is worked out entirely from BASE_MP and PRO_MP; the base value of
    /// REAL_MP itself is not read.
    /// </summary>
    public sealed class RealMpFormula(double percentage = 0) : BonusFormula(percentage, BASE_MP, PRO_MP);
    public sealed class FireDefFormula(double percentage = 0) : BonusFormula(percentage, BASE_FIRE_DEF, PRO_FIRE_DEF);
    public sealed class IceDefFormula(double percentage = 0) : BonusFormula(percentage, BASE_ICE_DEF, PRO_ICE_DEF);
    public sealed class FlashDefFormula(double percentage = 0) : BonusFormula(percentage, BASE_FLASH_DEF, PRO_FLASH_DEF);
    public sealed class PoisonDefFormula(double percentage = 0) : BonusFormula(percentage, BASE_POISON_DEF, PRO_POISON_DEF);
    public sealed class DodgeFormula(double percentage = 0) : BonusFormula(percentage, BASE_DODGE, PRO_DODGE);
    public sealed class RealMagicSpeedFormula(double percentage = 0) : BonusFormula(percentage, BASE_MAGIC_SPEED, PRO_MAGIC_SPEED);
    public sealed class MoveSpeedFormula(double percentage = 0) : BonusFormula(percentage, BASE_MOVE_SPEED, PRO_MOVE_SPEED);
    public sealed class HpReturnFormula(double percentage = 0) : BonusFormula(percentage, BASE_HP_RETURN, PRO_HP_RETURN);

    /// <summary>Health never passes its maximum.</summary>
    public sealed class RealHpFormula() : FormulaBase(0, LIMIT_HP, BASE_HP, PRO_HP)
    {
        /// <summary>
        /// The maximum is read from the current values because LIMIT_HP is itself a result. With
        /// 300 stored and a maximum of 200 this gives 200. There is no lower bound: 10 less a hit
        /// of 30 is -20. REAL_HP need not be listed as a dependency, since setting it already
        /// recalculates it.
        /// </summary>
        public override int Calculate(IReadOnlyDictionary<ATTR_TYPE, int> baseValues, IReadOnlyDictionary<ATTR_TYPE, int> currentValues) =>
            Math.Min(baseValues[REAL_HP], currentValues[LIMIT_HP]);
    }
}
