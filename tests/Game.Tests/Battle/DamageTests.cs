/*
 * Checks the formulas for damage and healing between two sets of attributes. Most cases are rows
 * of text that A_hit_deals turns into attributes and arguments before it calls CalculateDamage and
 * compares the damage and the flags. Other tests look at dodging over many tries, at the number of
 * random draws and at healing.
 */
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Tests.Battle;

public class DamageTests
{
    /// <summary>
    /// Without further words a hit deals 100 to a target at half of its health, which the expected
    /// numbers build on.
    /// </summary>
    private readonly Attrs caster = Unit((AttrType.TotalDAMAGE, 100));
    private readonly Attrs target = Unit((AttrType.HP, 500), (AttrType.MAX_HP, 1000));

    /// <summary>
    /// Armour counts by its size, so 30 and -30 both leave 70. Flat bonuses come before shares:
    /// (100 + 20) * 1.5 = 180. Reductions add up, 0.25 + 0.25 halving the hit. A hit is worth at
    /// least 1, and the fixed part is added without the ratio: 250 + 3 = 253. The health bonus
    /// follows the health left: 150 at half, and 100 * 2 * 6 = 1200 at full. The largest result is
    /// 2 to the power of 31.
    /// </summary>
    public static TheoryData<string, float> Hits => new()
    {
        { "", 100 },
        { "target ARMOR 30", 70 },
        { "target ARMOR -30", 70 },
        { "target ARMOR 30; element INVALID", 100 },
        { "target ARMOR 30; element ICE; caster ICE_PRO 0.5; caster ICE_VALUE 20; target ICE_DEF_PRO 1; target ICE_HURT_DEEPEN_PRO 0.1", 132 },
        { "element FIRE; caster ICE_PRO 0.5; target ALL_HURT_DEEPEN_PRO 0.5", 150 },
        { "caster MORE_DEF_ATK_PRO 0.5; caster MORE_DEF_ATK_VALUE 20; caster MORE_SKILL_ATK_PRO 9; default; skill", 180 },
        { "caster MORE_SKILL_ATK_PRO 0.5; caster MORE_SKLL_ATK_VALUE 20; skill", 180 },
        { "target REDUCE_HURT 0.25; target PRE_REDUCE_BULLET 0.25; target PRE_REDUCE_COLLISION 0.5", 50 },
        { "target REDUCE_HURT 0.25; target PRE_REDUCE_COLLISION 0.5; type COLLISION", 25 },
        { "target REDUCE_HURT 0.25; target PRE_REDUCE_BULLET 0.25; type OTHER", 75 },
        { "target REDUCE_HURT -1; fixed 7", 8 },
        { "target ARMOR 900", 1 },
        { "target ARMOR 900; fixed -5", 1 },
        { "caster DLINDNESS 1; fixed 3", 4 },
        { "ratio 2.5; fixed 3", 253 },
        { "complex; caster EXT_PRE_HP_HURT 1; caster EXT_PRE_HP_FULL_HURT 5", 150 },
        { "complex; target HP 1000; caster EXT_PRE_HP_HURT 1; caster EXT_PRE_HP_FULL_HURT 5", 1200 },
        { "complex; caster EXT_PRE_NORMAL_MONSTER_DAMAGE 1; caster EXT_PRE_SPECIAL_DAMAGE 2", 200 },
        { "complex; special; caster EXT_PRE_NORMAL_MONSTER_DAMAGE 1; caster EXT_PRE_SPECIAL_DAMAGE 2", 300 },
        { "complex; caster CRIT_RATE 1; caster CRIT_DAMAGE 0.5; caster PRE_DAMAGE_10 1", 300 },
        { "complex; caster PRE_DAMAGE_10 1", 1000 },
        { "complex; caster PRE_KILL_NORMAL_MONSTER 1", 500 },
        { "complex; special; caster PRE_KILL_NORMAL_MONSTER 1", 100 },
        { "caster TotalDAMAGE 1E20", 2147483648 },
        { "target DODGE 1; fixed 50", 0 },
        { "god", 0 },
        { "invisible", 0 },
        { "dead", 0 },
    };

    [Theory]
    [MemberData(nameof(Hits))]
    public void A_hit_deals(string situation, float expected)
    {
        var (element, type, ratio, extra, complex, isDefault, isSkill) = (Element.PHYSICS, DamageType.BULLET, 1f, 0f, false, false, false);
        // Parts are split at a semicolon with a space, and an empty text leaves the plain hit.
        foreach (var words in situation.Split("; ", StringSplitOptions.RemoveEmptyEntries).Select(part => part.Split(' ')))
        {
            switch (words[0])
            {
                case "caster" or "target":
                    (words[0] == "caster" ? caster : target).SetValue(Slot(words[1]), float.Parse(words[2]));
                    break;
                case "element": element = System.Enum.Parse<Element>(words[1]); break;
                case "type": type = System.Enum.Parse<DamageType>(words[1]); break;
                case "ratio": ratio = float.Parse(words[1]); break;
                case "fixed": extra = float.Parse(words[1]); break;
                case "complex": complex = true; break;
                case "default": isDefault = true; break;
                case "skill": isSkill = true; break;
                case "special": target.SetValue(AttrType.IS_SPECIAL_MONSTER, true); break;
                case "god": target.SetValue(AttrType.GOD_LOVE, true); break;
                case "invisible": target.SetValue(AttrType.IN_VISIBLE, true); break;
                case "dead": target.SetValue(AttrType.HP, 0f); break;
            }
        }
        // Read after the situation is set up, since words such as "dead" change it.
        var health = target.GetValue(AttrType.HP);
        var dealt = CharAttrFormula.CalculateDamage(caster, target, complex, type, element, ratio, extra, isDefault, isSkill,
            out var real, out var crit, out var superCrit, out var miss);
        // The damage dealt may vary by five percent, with a little room for rounding. The real
        // loss is compared almost exactly and never exceeds the health that was left.
        Assert.InRange(dealt, expected * 0.9499f, expected * 1.0501f);
        Assert.Equal(MathF.Min(health, expected), real, expected * 1e-5f);
        // The expected flags come from the words of the row. A row for the tenfold hit has to end
        // with "PRE_DAMAGE_10 1", and a crit keeps that hit from happening.
        Assert.Equal((situation.Contains("CRIT_RATE"), situation.EndsWith("PRE_DAMAGE_10 1") && !situation.Contains("CRIT_RATE"), situation.Contains("DODGE")),
            (crit, superCrit, miss));
    }

    [Fact]
    public void Whoever_is_felled_at_once_has_nothing_left()
    {
        caster.SetValue(AttrType.PRE_KILL_NORMAL_MONSTER, 1f);
        // Repeated because a spread of five percent could leave a single try above 500 by luck.
        for (var i = 0; i < 50; i++)
            Assert.True(CharAttrFormula.CalculateDamage(caster, target, true, DamageType.BULLET, Element.PHYSICS, 1, 0, false, false, out _, out _, out _, out _) >= 500);
    }

    /// <summary>
    /// 0.3f is slightly more than 0.3, so one more whole percent counts and 31 come out; 0.25 is
    /// exact and gives 25.
    /// </summary>
    [Theory]
    [InlineData(0f, 0)]
    [InlineData(0.25f, 25)]
    [InlineData(0.3f, 31)]
    [InlineData(1f, 100)]
    public void Dodging_counts_in_whole_percent(float dodge, int expected)
    {
        target.SetValue(AttrType.DODGE, dodge);
        MathCommonFunction.General = new Chance(3);
        var misses = 0;
        for (var i = 0; i < 20000; i++)
        {
            CharAttrFormula.CalculateDamage(caster, target, false, DamageType.ALL, Element.PHYSICS, 1, 0, false, false, out _, out _, out _, out var miss);
            misses += miss ? 1 : 0;
        }
        // Of 20000 tries, 200 make one percent. The margin of 1.5 is several times the usual
        // scatter for so many.
        Assert.InRange(misses / 200.0, expected - 1.5, expected + 1.5);
    }

    /// <summary>
    /// A simple hit draws nothing from this generator. A complex one draws twice, once if the crit
    /// succeeds, and a third time if there is a chance to fell at once.
    /// </summary>
    [Theory]
    [InlineData(false, 0f, 0f, 0)]
    [InlineData(true, 0f, 0f, 2)]
    [InlineData(true, 1f, 0f, 1)]
    [InlineData(true, 0f, 0.1f, 3)]
    public void Only_the_rolls_that_count_are_drawn(bool complex, float critRate, float killRate, int draws)
    {
        caster.SetValue(AttrType.CRIT_RATE, critRate);
        caster.SetValue(AttrType.PRE_KILL_NORMAL_MONSTER, killRate);
        // A twin with the same seed is moved on by the expected number of draws; equal states at
        // the end mean equal counts.
        var expected = new SharedRandom(77);
        for (var i = 0; i < draws; i++)
            expected.Next();
        MathCommonFunction.random.Seed(77);
        CharAttrFormula.CalculateDamage(caster, target, complex, DamageType.ALL, Element.PHYSICS, 1, 0, false, false, out _, out _, out _, out _);
        Assert.Equal(expected.State, MathCommonFunction.random.State);
    }

    [Fact]
    public void Healing_adds_a_share_of_the_maximum()
    {
        target.SetValue(AttrType.EXT_PRE_CURE, 0.5f);
        // The share belongs to the maximum and the bonus to the sum: (20 + 1000 * 0.1) * 1.5 =
        // 180.
        Assert.Equal(180, CharAttrFormula.CaculateCure(target, 20, 0.1f), 1e-3f);
    }

    private static Attrs Unit(params (int Slot, float Value)[] values)
    {
        var set = Attrs.New();
        set.AddAttribute(AttrType.HP, 1f);
        // Being alive is worked out by a formula, so the case "dead" needs to set nothing but the
        // health.
        set.AddAttribute(AttrType.IS_LIVE, true, CharAttrFormula.AttrIsLive);
        foreach (var (slot, value) in values)
            set.SetValue(slot, value);
        return set;
    }

    /// <summary>
    /// Names in the rows must match the constants of AttrType letter by letter; an unknown one
    /// finds no field and throws.
    /// </summary>
    private static int Slot(string name) => (int)typeof(AttrType).GetField(name)!.GetRawConstantValue()!;
}
