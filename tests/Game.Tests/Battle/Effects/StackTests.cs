/*
 * Applies buffs through ToyField.Battle and steps the Host's time to check how they stack, end,
 * last longer and strike at intervals. The tests that follow a single buff prepare a ToyField
 * themselves before they take its hero or slimes. The interval tests hand a toy and a buff row to
 * CountChanges, which prepares the field, adds the buff and counts how often the toy's look
 * changes.
 */
using GameConfig;
using GameConfig.Enum;
using GameConfig.Internal;
using GameConfig.Struct;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Tests.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

public sealed class StackTests : UIFixture
{
    [Fact]
    public void A_buff_is_shown_until_its_last_stack_is_taken()
    {
        using var field = new ToyField(Host);
        field.Prepare();
        var (battle, hero, slime) = (ToyField.Battle, field.Hero, field.Slimes[0]);
        // Overlays above 1 leaves room for the two stacks added below, and ResID above 0 picks a
        // row with a picture to follow.
        var buff = TableManager.Instance.Config.InEffectBuff.DataList.First(static row => row is { ResID: > 0, Overlays: > 1 });
        EffectParamsInterface[] told = [new EffectParmas.TargetInfo(slime, hero)];
        for (var i = 0; i < 2; i++)
            battle.AddBuff(buff, 60, hero, hero, slime, hero, 1, told);
        var stacks = battle.StacksOf(slime, buff.ID)!;
        // Taken while a stack exists, because the list is empty after the second removal.
        var picture = stacks[0].effectEntity;
        foreach (var left in new[] { 1, 0 })
        {
            battle.CreateEffect(new EffetInfo(EffectType.REMOVE_BUFF, buff.ID, [new EffetParam { Type = EffectParamType.VALUE, Value = 1 }]), hero, hero, hero, 1, told);
            Assert.Equal((left, left > 0), (stacks.Count, battle.theEcsWorld.IsAlive(picture)));
        }
    }

    [Fact]
    public void A_buff_that_is_taken_off_while_it_ends_is_lost_once()
    {
        using var field = new ToyField(Host);
        field.Prepare();
        var (battle, hero, losses) = (ToyField.Battle, field.Hero, 0);
        var (rows, row) = (TableManager.Instance.Config, TableManager.Instance.Config.InEffectCondBuff.DataList[0]);
        var buff = battle.AddBuff(rows.InEffectBuff.Get(row.Group[0]), 0.1f, hero, hero, hero, hero, 1, null)!;
        var loss = new EffectCondition { Type = EffectConditionType.REMOVE_BUFF, ID = row.ID };
        // The handler removes the very buff whose loss is being reported. If that removal were
        // reported too, losses would pass 1.
        ToyField.Services.EffectService.RegisterCondition(loss, (_, _, _, _) =>
        {
            losses++;
            battle.RemoveBuff(hero, buff.id, buff);
        });
        Host.StepSeconds(0.5);
        battle.RemoveBuff(hero, buff.id, buff);
        Assert.Equal(1, losses);
    }

    [Fact]
    public void Whoever_gets_up_is_safe_for_as_much_longer_as_his_gear_says()
    {
        const int Risen = 2300004;
        using var field = new ToyField(Host);
        field.Prepare();
        // ExtDurationInfo(2) asks for two seconds more: a row of 5 seconds should give a stack of
        // 7.
        ToyField.Battle.CreateEffect(new EffetInfo(EffectType.BUFF, Risen, []), field.Hero, field.Hero, field.Hero, 1, [new EffectParmas.ExtDurationInfo(2)]);
        Assert.Equal(TableManager.Instance.Config.InEffectBuff[Risen].Duration + 2, ToyField.Battle.StacksOf(field.Hero, Risen)![0].duration);
    }

    /// <summary>He sees red already, and is hurt once more just before he calms down.</summary>
    [Fact]
    public void The_last_cause_of_what_the_hero_feels_counts_too()
    {
        const int SeeingRed = 2303571;
        using var field = new ToyField(Host);
        field.Prepare(Toy.All[0]);
        var row = TableManager.Instance.Config.InEffectBuff[SeeingRed];
        // The stack is full before the late wound comes, so that one has to count on top of it.
        // With a Duration of 5, wounds fall at 0 and 4.5, and the look at 5.5 should find one
        // stack.
        for (var wound = 0; wound < row.Overlays; wound++)
            Hurt();
        Host.StepSeconds(row.Duration - 0.5);
        Hurt();
        Host.StepSeconds(1);
        Assert.Single(ToyField.Battle.StacksOf(field.Hero, SeeingRed)!);

        void Hurt() => ToyField.Battle.CreateEffect(new EffetInfo(EffectType.BUFF, SeeingRed, []), field.Hero, field.Hero, field.Hero);
    }

    /// <summary>Burns, poison, frostbite, paralysis: as often as the rules of the cards tell.</summary>
    [Fact]
    public void A_state_strikes_at_every_interval()
    {
        using var field = new ToyField(Host);
        // The ID stands on both sides so that a failure names its row. The cast cuts off a started
        // interval: 5 seconds at 2 apiece give 2 strikes.
        foreach (var row in TableManager.Instance.Config.InEffectBuff.DataList.Where(static row => row.Effects is [{ Type: EffectType.DAMAGE }, ..]))
            Assert.Equal((row.ID, (int)(row.Duration / row.Interval)), (row.ID, CountChanges(field, Toy.All[0], row)));
    }

    /// <summary>Seconds between two strikes, seconds that it lasts, and how often it strikes.</summary>
    [Theory]
    [InlineData(1, 5, 5)]
    [InlineData(0.25f, 2, 8)]
    [InlineData(3, 6, 2)]
    public void A_buff_strikes_at_the_very_end_too(float interval, float duration, int strikes)
    {
        using var field = new ToyField(Host);
        // With 3 and 6 the strikes are due at 3 and 6, the second one together with the end of the
        // buff.
        Assert.Equal(strikes, CountChanges(field, Toy.All[0], new EffectBuffCfg { ID = 1, Duration = duration, Interval = interval, Effects = [new EffetInfo(EffectType.DAMAGE, 100001, [])] }));
    }

    /// <summary>
    /// An interval of 1 fits three times into 3.5 seconds. Energy is given at each of them, while a
    /// summons or a drop may change the field just once.
    /// </summary>
    [Theory]
    [InlineData(EffectType.RESUME_WEAPON_ENERGY, 3)]
    [InlineData(EffectType.SUMMON_MONSTER, 1)]
    [InlineData(EffectType.DROP_ITEM, 1)]
    public void A_buff_repeats_what_is_given_and_calls_once(EffectType kind, int times)
    {
        using var field = new ToyField(Host);
        var toy = Toy.All.First(toy => toy.Kind == kind);
        Assert.Equal(times, CountChanges(field, toy, new EffectBuffCfg { ID = 1, Duration = 3.5f, Interval = 1, Effects = [new EffetInfo(kind, toy.Id, [])] }));
    }

    /// <summary>
    /// Compares the toy's look after each step with the one before. Two changes within one step
    /// count as one, and the toy must have a Told function.
    /// </summary>
    private int CountChanges(ToyField field, Toy toy, EffectBuffCfg buff)
    {
        field.Prepare(toy);
        ToyField.Battle.AddBuff(buff, buff.Duration, field.Hero, field.Hero, field.Slimes[0], field.Hero, 1, toy.Told!(field));
        var (changes, last) = (0, toy.Look(field));
        // The condition returns false so that StepUntil runs its full time, one second past the
        // buff's end, where a late strike would still be counted.
        Host.StepUntil(() =>
        {
            changes += toy.Look(field) != last ? 1 : 0;
            last = toy.Look(field);
            return false;
        }, buff.Duration + 1);
        return changes;
    }
}
