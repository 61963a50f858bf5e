/*
 * Checks small building blocks of the battle without any window: the state machine, cooldowns,
 * interval timers and limited counters. The tests call these directly and feed time in by hand, in
 * steps of 0.25 or 0.5 that binary floats hold exactly. State changes are written to a shared
 * list, so their order can be compared as one string.
 */
using Vexa.Framework;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Tests.Battle;

public class StateAndTimerTests : BattleFixture
{
    /// <summary>
    /// The list is handed to the base class as owner, so the states of one machine write into the
    /// same log.
    /// </summary>
    private sealed class Named(List<string> heard, string name) : StateBase<List<string>>(heard)
    {
        public override void OnEnter() => owner.Add($"+{name}");
        public override void OnExit() => owner.Add($"-{name}");
        public override void OnClear() => owner.Add($"x{name}");
    }

    [Fact]
    public void States_are_left_and_entered_in_turn()
    {
        var heard = new List<string>();
        var states = MemoryPool.Acquire<StateMemoryLogic<List<string>, Named>>();
        states.AddState(1, new Named(heard, "a"), isStart: true);
        states.AddState(2, new Named(heard, "b"), isStart: true);
        var current = states.Current;
        states.ChangeState(1);
        states.ChangeState(1);
        // No state has the number 9, and no state may be entered for it.
        states.ChangeState(9);
        Assert.NotSame(current, states.Current);
        MemoryPool.Release(states);
        // Adding b as a start enters it without leaving a. Changing to the current state leaves
        // and enters it again, hence "-a +a". Both are cleared at the end, in the order they were
        // added.
        Assert.Equal("+a +b -b +a -a +a -a xa xb", string.Join(' ', heard));
        Assert.Null(states.Current);
    }

    [Theory]
    [InlineData(0, false, 2)]
    [InlineData(0.25f, false, 1.5f)]
    [InlineData(0.25f, true, 2)]
    [InlineData(1.5f, false, 0)]
    public void The_attack_interval_shortens_a_cooldown(float shortening, bool keeps, float length)
    {
        var caster = Unit();
        var attributes = Pools.CasterCache.Add(caster).attributes = Attrs.New();
        attributes.SetValue(AttrType.EXT_PRE_ATK_INTERVAL, shortening);
        var cool = new TimerCdCool { caster = caster, max = 2, originMax = 2 };
        Assert.True(cool.Excute());
        Assert.False(cool.Excute());
        var updates = 0;
        while (!cool.IsEnable())
        {
            cool.Update(0.25f, keeps);
            updates++;
        }
        // A quarter off makes 2 * (1 - 0.25) = 1.5, which takes 6 updates of 0.25. With 1.5 off,
        // the length stops at 0 instead of -1, and one update is still needed.
        Assert.Equal((length, Math.Max(1, length * 4)), (cool.max, updates));
    }

    [Fact]
    public void An_interval_calls_once_it_is_over()
    {
        var calls = new List<int>();
        var timer = new TimerInterval { duration = 3.5f, interval = 1 };
        timer.call += calls.Add;
        var updates = 0;
        while (timer.Update(0.5f))
            updates++;
        // Six updates return true and the seventh, at 3.5, ends the timer.
        Assert.Equal((6, "0 1"), (updates, string.Join(' ', calls)));
    }

    [Fact]
    public void Counts_keep_to_their_ends()
    {
        var count = new AttrInterval(max: 5, min: 0);
        // The count starts at its maximum and the operators leave it unchanged: 5 - 4 + 2 is 3.
        Assert.Equal((5, 0, 3), ((count + 3).var, (count - 7).var, (count - 4 + 2).var));
        // -1 passes and 0 does not. Taking 5 from 2 must not end up passing as -1 does.
        Assert.Equal((true, false, true, false),
            (new AttrReduce(-1).Check(), new AttrReduce(0).Check(), (new AttrReduce(2) - 1).Check(), (new AttrReduce(2) - 5).Check()));
        // The first number must be below the second, unless that is -1.
        Assert.Equal((true, true, false), (new AttrIntCompare(9, -1).Check(), new AttrFloatCompare(1, 2).Check(), new AttrIntCompare(2, 2).Check()));
    }
}
