/*
 * Checks how a set of attributes stores values, runs formulas over them and tells its listeners. A
 * slot has a base value, formulas turn it into the effective one, and Hear records what listeners
 * are told so that tests can compare the whole list. Later tests run the character formulas on
 * filled slots and drive the timed ones through Update. They end with the numbering of the slots.
 */
using System.Numerics;
using Vexa.Framework;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Tests.Battle;

public class AttrTests
{
    /// <summary>
    /// xUnit makes a new instance for each test, so this list starts empty every time.
    /// </summary>
    private readonly List<(float New, float Old, int Reason)> heard = [];
    private readonly Attrs set = Attrs.New();

    [Fact]
    public void Formulas_run_in_a_chain_and_only_changes_are_told()
    {
        var attr = set.AddAttribute(AttrType.MOVE_SPEED, 10f).AddChangeListener(Hear);
        FormulaFuncion<float> twice = (float _, ref float value) => value *= 2;
        FormulaFuncion<float> plusBase = (float baseValue, ref float value) => value += baseValue;
        // Formulas run in the order in which they were added: 10 * 2 = 20, then 20 + 10 = 30. The
        // other order would give 40.
        attr.AddFormular(twice).AddFormular(plusBase);
        Assert.Equal(30, attr.Value);
        // The base is already 10, so nothing is told for this call and its reason 5 does not show
        // up; the update tells the result of the formulas.
        attr.SetValue(10, 5);
        set.Update(0.1f);
        Assert.Equal([(30, 10, 0)], heard);

        // The new base is told first, with its reason and the old base 10. Then comes the result
        // 20 * 2 + 20 = 60, with reason 0 and the old result 30.
        attr.SetValue(20, 5);
        Assert.Equal(60, attr.Value);
        Assert.Equal([(30, 10, 0), (20, 10, 5), (60, 30, 0)], heard);
    }

    [Fact]
    public void The_end_of_the_last_formula_is_told_at_the_next_update()
    {
        var attr = set.AddAttribute(AttrType.PICK_RANGE, 10f).AddChangeListener(Hear);
        FormulaFuncion<float> twice = (float _, ref float value) => value *= 2;
        attr.AddFormular(twice).UpdateValue();
        // The value reads as the bare base 10 from here on, but listeners still have to hear of
        // the step from 20 to 10. The second update below must add nothing.
        attr.RemoveFormular(twice);
        Assert.Equal(10, attr.Value);
        attr.UpdateValue();
        attr.UpdateValue();
        Assert.Equal([(20, 10, 0), (10, 20, 0)], heard);
    }

    [Fact]
    public void A_filled_slot_keeps_its_formulas_and_listeners()
    {
        set.AddAttribute(AttrType.CRIT_RATE, 0.1f, CharAttrFormula.AttrCalculaterCritRate).AddChangeListener(Hear);
        set.SetValue(AttrType.EXT_CRIT_RATE, 0.5f);
        // Filling the slot again without a formula keeps the first one: 0.1 + 0.5 = 0.6, and 0.7
        // once the base is 0.2.
        set.AddAttribute(AttrType.CRIT_RATE, 0.1f);
        Assert.Empty(heard);
        Assert.Equal(0.6f, set.GetValue(AttrType.CRIT_RATE), 1e-6f);
        set.AddAttribute(AttrType.CRIT_RATE, 0.2f);
        Assert.Equal(0.7f, set.GetValue(AttrType.CRIT_RATE), 1e-6f);
    }

    [Fact]
    public void An_empty_slot_reads_as_zero_and_stays_empty()
    {
        Assert.Equal(0, set.GetValue(AttrType.ARMOR));
        Assert.Equal(Vector2.Zero, set.GetValue<Vector2>(AttrType.DIRECTION));
        Assert.Equal(7, set.GetOr(AttrType.ARMOR, 7f));
        Assert.False(set.Has(AttrType.ARMOR));
        // Asking for the attribute itself fills the slot with a float 0, unlike the reads above,
        // so GetOr no longer falls back to 7. Asked for as a bool, the same slot gives null.
        set.GetAttribute(AttrType.ARMOR);
        Assert.Equal((true, 0), (set.Has(AttrType.ARMOR), set.GetOr(AttrType.ARMOR, 7f)));
        Assert.Null(set.GetAttribute<bool>(AttrType.ARMOR));
        set.RemoveAttribute(AttrType.ARMOR);
        Assert.False(set.Has(AttrType.ARMOR));
    }

    [Fact]
    public void A_returned_set_is_as_new()
    {
        // Sets left in the pool by other tests would be handed out too; with the pool empty, New
        // has to return the one released here.
        MemoryPool.RemoveAll<Attrs>();
        set.AddAttribute(AttrType.HP, 5f).AddChangeListener(Hear);
        set.AddFormula(DoDamageProtectedDecre.Shared);
        set.Release();
        var again = Attrs.New();
        Assert.Same(set, again);
        Assert.False(again.Has(AttrType.HP));
        // This change would reach Hear if the listener had outlived the release.
        again.AddAttribute(AttrType.HP, 1f).Value = 2;
        Assert.Empty(heard);
    }

    [Theory]
    [InlineData(AttrType.MAX_HP, 2 * (100 + 10 + 20 * 1.5f))]
    [InlineData(AttrType.TotalDAMAGE, (20 * 1.5f + 100 + 10) * 2)]
    [InlineData(AttrType.ARMOR, 200)]
    [InlineData(AttrType.MOVE_SPEED, (10 + 1.5f * 4) * 2)]
    [InlineData(AttrType.BULLET_SIZE, 1.5f * 4 * 2)]
    public void Effective_values_are_made_from_the_configured_ones(int slot, float expected)
    {
        int[] bases = [AttrType.BASE_HP, AttrType.BASE_DAMAGE, AttrType.BASE_ARMOR];
        int[] extras = [AttrType.EXT_HP, AttrType.EXT_DAMAGE, AttrType.EXT_MOVE_SPEED];
        int[] worn = [AttrType.EQUIPMENT_HP, AttrType.EQUIPMENT_DAMAGE];
        int[] doubling = [AttrType.EXT_PRE_HP, AttrType.EXT_PRE_DAMAGE, AttrType.EXT_PRE_ARMOR, AttrType.EXT_PRE_MOVE_SPEED, AttrType.EXT_PRE_BULLET_SIZE];
        int[] halfMore = [AttrType.PRE_EQUOP_BASE_ATTR, AttrType.PRE_BASE_MOVE_SPEED, AttrType.PRE_BULLET_BASE_SIZE];
        // A share of 1 doubles and one of 0.5 gives a factor of 1.5. Maximum health is therefore 2
        // * (100 + 10 + 20 * 1.5) = 280.
        foreach (var (slots, value) in new[] { (bases, 100f), (extras, 10f), (worn, 20f), (doubling, 1f), (halfMore, 0.5f) })
            Array.ForEach(slots, each => set.SetValue(each, value));
        var formula = slot switch
        {
            AttrType.MAX_HP => CharAttrFormula.AttrCalculateMaxHp,
            AttrType.TotalDAMAGE => CharAttrFormula.AttrCalculateDamage,
            AttrType.ARMOR => CharAttrFormula.AttrCalculateArmor,
            AttrType.MOVE_SPEED => CharAttrFormula.AttrCalculateMoveSpeed,
            _ => CharAttrFormula.AttrCaculateBulletSize,
        };
        // The slot's own base 4 counts for move speed, (10 + 6) * 2 = 32, and bullet size, 6 * 2 =
        // 12. The other three results are made without it.
        Assert.Equal(expected, set.AddAttribute(slot, 4f, formula).Value, 1e-3f);
    }

    [Fact]
    public void Regeneration_and_protection_count_in_frames()
    {
        var healed = new List<float>();
        set.SetValue(AttrType.MAX_HP, 500f);
        set.SetValue(AttrType.RESUME_HP1, 0.02f);
        set.SetValue(AttrType.DAMAGE_PROTECTED_INTERVAL, 0.1f);
        set.AddAttribute(AttrType.IS_DAMAGE_PROTECTED, true, CharAttrFormula.AttrIsDamageProtected);
        set.AddFormula(new DoResumeHP5(healed.Add));
        set.AddFormula(DoDamageProtectedDecre.Shared);
        // A sixteenth of a second adds up without rounding. One frame stays below the interval of
        // 0.1; all 201 make 12.5625 seconds, time for two heals of 500 * 0.02 = 10.
        set.Update(0.0625f);
        Assert.True(set.GetValue<bool>(AttrType.IS_DAMAGE_PROTECTED));
        for (var i = 0; i < 200; i++)
            set.Update(0.0625f);
        Assert.False(set.GetValue<bool>(AttrType.IS_DAMAGE_PROTECTED));
        Assert.Equal([10, 10], healed);
    }

    [Fact]
    public void Slots_of_the_battle_follow_those_of_the_configuration()
    {
        // The battle's own slots begin at HP, right behind the configured attributes, so a new
        // configured attribute has to move them all up by one.
        Assert.Equal(AttrType.HP, System.Enum.GetValues<GameConfig.Enum.Attribute>().Length);
        Assert.Equal(107, AttrType.Length);
    }

    private void Hear(float newValue, float oldValue, int reason) => heard.Add((newValue, oldValue, reason));
}
