/*
 * Checks the damage formula and the way attributes depend on each other. Hits are worked out
 * directly on a target with 100 health, without firing a skill. The other tests collect every
 * change that Tell hears in told, so both the values and the order of the calls count.
 */
using GameConfig.Internal;
using Vexa.Game.Actors;
using static Vexa.Game.Actors.KovraStructManager;
using static Vexa.Game.Actors.KovraStructManager.ATTR_TYPE;

namespace Vexa.Game.Tests.Actors;

/// <summary>What an actor can take and deal.</summary>
public sealed class AttributeTests : ActorFixture
{
    private readonly List<(ATTR_TYPE, int, int)> told = [];

    /// <summary>Kind of skill, its amounts, both actors' attributes, the damage.</summary>
    public static TheoryData<int, string, (ATTR_TYPE, int)[], (ATTR_TYPE, int)[], int> Hits => new()
    {
        { 1, "7,10", [(BASE_ATK, 50)], [(BASE_DEF, 20)], 40 },
        { 1, "7,10", [(BASE_ATK, 50), (PROBALLIY_PRO, 101), (BASE_PRO, 50)], [(BASE_DEF, 20)], 70 },
        { 1, "", [(BASE_ATK, 10)], [(BASE_DEF, 30)], 0 },
        { 1, "7,0", [(BASE_ATK, 5), (PROBALLIY_PRO, 101), (BASE_PRO, -50)], [], 2 },
        { 1, "7,0", [(BASE_ATK, 7), (PROBALLIY_PRO, 101), (BASE_PRO, -50)], [], 4 },
        { 2, "7,99|10,5", [(BASE_ATK, 10), (BASE_FIRE_ATK, 20), (BASE_ICE_ATK, 99)], [(BASE_DEF, 3), (BASE_FIRE_DEF, 2), (BASE_ICE_DEF, 99)], 30 },
        { 5, "19,5", [(BASE_POISON_ATK, 20)], [(BASE_POISON_DEF, 2)], 23 },
        { 6, "3,30", [(BASE_ATK, 50)], [], 30 },
        { 6, "3,-30", [], [(REAL_HP, 50)], 20 },
        { 9, "7,10", [(BASE_ATK, 50)], [], 0 },
        { 1, "a lot", [(BASE_ATK, 50)], [], 0 },
    };

    [Theory]
    [MemberData(nameof(Hits), DisableDiscoveryEnumeration = true)]
    public void A_hit_takes_attack_less_armour(int kind, string amounts, (ATTR_TYPE, int)[] own, (ATTR_TYPE, int)[] others, int damage)
    {
        var target = Enter();
        // Clears the hero's own attack and chance first; the entries of own come later and
        // override them. A chance of 0 keeps the increase out, and 101 makes it certain.
        Set(Hero, [(BASE_ATK, 0), (PROBALLIY_PRO, 0), .. own]);
        Set(target, others);
        // The amount joins the attack, then the share applies, then armour is taken off: (50 + 10)
        // * 1.5 - 20 = 70. Halves go to the even number, so 2.5 gives 2 and 3.5 gives 4. Kind 2
        // adds two parts: 10 - 3 and 20 + 5 - 2 make 30.
        Hero.PlayerFormulaControl.ComputeSkillAttr(Hero, target, new BattleSkillCfg { SkillType = kind, AttrArray = amounts });
        Assert.Equal(100 - damage, Read(target, REAL_HP));
    }

    [Fact]
    public void Health_starts_full_and_never_passes_its_maximum()
    {
        var actor = Enter();
        var attributes = actor.PlayerAttrComputeControl;
        attributes.AddAttributeChangedListener(REAL_HP, Tell);
        attributes.AddAttributeChangedListener(LIMIT_HP, Tell);
        Assert.Equal((100, 100, 3, 0), (Read(actor, LIMIT_HP), Read(actor, REAL_HP), Read(actor, WARNING_DISTANCE), Read(actor, ATK)));
        attributes.ReAttrValue(REAL_HP, 30);
        attributes.AddAttrValue(REAL_HP, 50);
        attributes.ReAttrValue(REAL_HP, 10);
        attributes.SetBaseAttributeValue(BASE_HP, 60);
        attributes.SetBaseAttributeValue(BASE_HP, 60);
        attributes.SetBaseAttributeValue(PRO_HP, 100);
        // Adding 50 to 70 stops at 100. Lowering the maximum to 60 is told first and then pulls
        // health from 90 to 60. Setting 60 again tells nothing, and a share of 100 doubles the
        // maximum without healing.
        Assert.Equal([(REAL_HP, 100, 70), (REAL_HP, 70, 100), (REAL_HP, 100, 90), (LIMIT_HP, 100, 60), (REAL_HP, 90, 60), (LIMIT_HP, 60, 120)], told);
    }

    [Fact]
    public void Listeners_hear_of_what_follows_before_what_was_changed()
    {
        var actor = Enter();
        var attributes = actor.PlayerAttrComputeControl;
        attributes.AddAttributeChangedListener(BASE_ATK, Tell);
        attributes.AddAttributeChangedListener(ATK, Tell);
        Set(actor, (BASE_ATK, 10), (BASE_ATK, 10), (ATK, 7));
        // While ATK has a formula, setting it to 7 is told but leaves 10. The 7 is kept and shows
        // once the formula is removed.
        Assert.Equal([(ATK, 0, 10), (BASE_ATK, 0, 10), (ATK, 10, 10)], told);
        attributes.RemoveFormula(ATK);
        Assert.Equal(7, Read(actor, ATK));
        attributes.RemoveAttributeChangedListener(ATK, Tell);
        Set(actor, (BASE_ATK, 20), (ATK, 8));
        Assert.Equal((BASE_ATK, 10, 20), Assert.Single(told[3..]));
        Assert.Equal(8, Read(actor, ATK));
    }

    private void Tell(ATTR_TYPE attribute, int oldValue, int newValue) => told.Add((attribute, oldValue, newValue));
}
