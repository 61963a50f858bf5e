/*
 * Checks the attack formula and the state control on their own, with plain dictionaries and a
 * fresh object in place of a running stage.
 */
using Vexa.Game.Actors;
using static Vexa.Game.Actors.KovraStructManager;
using static Vexa.Game.Actors.KovraStructManager.ATTR_TYPE;

namespace Vexa.Game.Tests.Actors;

/// <summary>Rules that need no stage.</summary>
public sealed class RuleTests
{
    /// <summary>
    /// Fractions are dropped, not rounded. In single precision 100 times 1.05 lands just below 105,
    /// which explains the 104, while 15 percent gives a full 115.
    /// </summary>
    [Theory]
    [InlineData(5, 104)]
    [InlineData(15, 115)]
    [InlineData(-20, 80)]
    public void A_bonus_is_cut_off_to_whole_numbers(int bonus, int expected) => Assert.Equal(
        expected, new KovraPlayerFormulaControl.AtkFormula().Calculate(new Dictionary<ATTR_TYPE, int> { [BASE_ATK] = 100, [PRO_ATK] = bonus }, new Dictionary<ATTR_TYPE, int>()));

    /// <summary>Whether the actor can walk, cast, be chosen as a target and show a hit.</summary>
    [Theory]
    [InlineData(PlayerState.BINGDONG, false, false, true, false)]
    [InlineData(PlayerState.CHAOFENG, false, true, true, true)]
    [InlineData(PlayerState.CHENGMO, true, false, true, true)]
    [InlineData(PlayerState.WUDI, true, true, false, false)]
    [InlineData(PlayerState.DEATH, false, false, false, false)]
    [InlineData(PlayerState.MOVING, true, true, true, true)]
    public void States_forbid_things_until_the_last_cause_has_ended(PlayerState state, bool move, bool cast, bool beChosen, bool beHit)
    {
        var states = new KovraPlayerStateControl();
        // Causes are counted. After two additions and one removal the state must still hold, and
        // the second removal lifts every ban. Permissions reads the control anew at each call.
        states.AddState(state);
        states.AddState(state);
        states.RemoveState(state);
        Assert.Equal((move, cast, beChosen, beHit), Permissions());
        states.RemoveState(state);
        Assert.Equal((true, true, true, true), Permissions());

        (bool, bool, bool, bool) Permissions() => (states.CanMove, states.CanUseSkill, states.CanBeAttack, states.IsCanHit);
    }
}
