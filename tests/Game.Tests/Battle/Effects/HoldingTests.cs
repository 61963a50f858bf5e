/*
 * Drives a battle on a ToyField and checks how long states laid on a unit last, such as
 * protection, loss of steering, sleep and frost, and whom they reach. A test prepares the field,
 * creates effects through the static ToyField.Battle, advances the Host by steps or seconds, and
 * then reads attributes, states or positions. The stepped times carry the meaning: they fall just
 * before and just after the moment when a state has to end, so changed durations in the config
 * call for changed times here. SendToSleep does the set-up for both sleep tests and calls Prepare
 * itself.
 */
using System.Numerics;
using GameConfig;
using GameConfig.Enum;
using GameConfig.Internal;
using GameConfig.Struct;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Tests.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

/// <summary>What keeps somebody safe, or holds him, lasts as long as anything asks for it, and no longer.</summary>
public sealed class HoldingTests : UIFixture
{
    private const int Bubble = 2300004;
    private const int LongerBubble = 2300033;
    private const int King = 1301;

    [Fact]
    public void Of_two_bubbles_the_last_one_bursts()
    {
        using var field = new ToyField(Host);
        field.Prepare();
        // Both run on the hero at once, so when one ends the other still asks for the same
        // GOD_LOVE flag.
        foreach (var bubble in new[] { Bubble, LongerBubble })
            ToyField.Battle.CreateEffect(new EffetInfo(EffectType.BUFF, bubble, []), field.Hero, field.Hero, field.Hero);
        // The two readings, at 4 and at 7 seconds, bracket the end of the longer bubble.
        Host.StepSeconds(4);
        Assert.True(ToyField.Has(field.Hero, AttrType.GOD_LOVE));
        Host.StepSeconds(3);
        Assert.False(ToyField.Has(field.Hero, AttrType.GOD_LOVE));
    }

    [Fact]
    public void Whoever_is_carried_twice_steers_again_after_the_second_time()
    {
        const int Short = 901110, Long = 1600901;
        using var field = new ToyField(Host);
        field.Prepare();
        ToyField.Battle.CreateEffect(new EffetInfo(EffectType.MOVE, Long, []), field.Hero, field.Hero, field.Hero);
        ToyField.Battle.CreateEffect(new EffetInfo(EffectType.RUSH, Short, []), field.Hero, field.Hero, field.Hero);
        // At 0.42 s steering must still be off and at 0.72 s it must be back, so the effect that
        // ends first may not hand control back while the other still carries him.
        Host.StepSeconds(0.42);
        Assert.False(ToyField.Has(field.Hero, AttrType.IS_CTRL_ENABLE));
        Host.StepSeconds(0.3);
        Assert.True(ToyField.Has(field.Hero, AttrType.IS_CTRL_ENABLE));
    }

    /// <summary>Also at double speed.</summary>
    [Theory]
    [InlineData(GameState.TimeSacleMin)]
    [InlineData(GameState.TimeScaleMax)]
    public void A_rush_that_should_take_no_time_ends_where_it_leads(float speed)
    {
        // The row with this ID is overwritten in the loaded table, reached by a cast to a writable
        // dictionary, so that the rush covers 2 units in 0 seconds.
        const int Rush = 1;
        using var field = new ToyField(Host);
        field.Prepare();
        ((IDictionary<int, EffectRushCfg>)TableManager.Instance.Config.InEffectRush.DataMap)[Rush] = new EffectRushCfg { ID = Rush, Distance = 2, Duration = 0 };
        GameState.TimeScale = speed;
        ToyField.Battle.CreateEffect(new EffetInfo(EffectType.RUSH, Rush, []), field.Hero, field.Hero, field.Hero);
        Host.StepSeconds(0.3);
        // Rounding to one decimal lets 1.96 pass as 2 but not 1.94; the second half demands that
        // he steers again even though the rush had no duration to run out.
        Assert.Equal((2, true), (MathF.Round(field.HeroWay, 1), ToyField.Has(field.Hero, AttrType.IS_CTRL_ENABLE)));
    }

    [Fact]
    public void What_makes_his_bullets_grow_leaves_others_alone()
    {
        const int Shot = 1105;
        using var field = new ToyField(Host);
        field.Prepare();
        // Two shots of the same kind and figures differ only in their owner, so any difference in
        // growth comes from whose they are.
        var shots = new[] { field.Hero, field.Slimes[0] }.Select(static unit =>
        {
            var figures = ToyField.Services.BulletService.NewAttributes(Shot);
            return ToyField.Battle.CreateBullet(Shot, unit, unit, unit, 1, ref figures);
        }).ToArray();
        var before = shots.Select(SizeOf).ToArray();
        // The attribute changes while both shots already exist, and no step follows before they
        // are measured, so the new size must show at once.
        ToyField.Service.HeroAttributes.SetValue(AttrType.BULLET_SIZE, 2f);
        Assert.Equal([2 * before[0], before[1]], shots.Select(SizeOf));

        static float SizeOf(int shot) => ToyField.Battle.EcsCache.TransformCache.Get(shot).scale.X;
    }

    [Fact]
    public void Whoever_digs_below_the_hero_hurts_him_only_once_he_is_up()
    {
        const int Digging = 2302214;
        using var field = new ToyField(Host);
        field.Prepare();
        var (digger, before) = (field.Slimes[0], field.HeroHealth);
        ToyField.Battle.CreateEffect(new EffetInfo(EffectType.BUFF, Digging, []), digger, digger, digger);
        // False means that the full 1.2 s passed without a wound; the digger must then be
        // invisible, and hurt the hero within the next 2 s.
        Assert.False(Host.StepUntil(IsHurt, 1.2));
        Assert.True(ToyField.Has(digger, AttrType.IN_VISIBLE));
        Assert.True(Host.StepUntil(IsHurt, 2));

        // Asking has a side effect: it puts the digger back onto the hero before it reads his
        // health, so distance can never be the reason why he is unhurt.
        bool IsHurt()
        {
            ToyField.Battle.EcsCache.TransformCache.Get(digger).position = ToyField.Battle.PlaceOf(field.Hero);
            return field.HeroHealth < before;
        }
    }

    [Fact]
    public void A_king_takes_no_place_among_those_who_freeze()
    {
        const int EightFreeze = 4632215, Slime = 1101;
        using var field = new ToyField(Host);
        field.Prepare();
        var place = ToyField.Battle.PlaceOf(field.Hero);
        ToyField.Battle.CreateMonster(place + new Vector2(1, 0), King, null);
        // Five more slimes stand 2 to 6 units to the left, all farther off than the king at 1. If
        // he used up one of the places, a slime would be left unfrozen.
        int[] slimes = [.. field.Slimes, .. Enumerable.Range(2, 5).Select(away => ToyField.Battle.CreateMonster(place - new Vector2(away, 0), Slime, null))];
        Host.Step(3);
        ToyField.Battle.CreateEffect(new EffetInfo(EffectType.SELECT_TARGET, EightFreeze, []), field.Hero, field.Hero, field.Hero);
        Host.Step(3);
        Assert.All(slimes, static slime => Assert.True(ToyField.Battle.IsIn(slime, State.FREEZE)));
    }

    [Fact]
    public void Whoever_runs_past_sleeps_where_he_is()
    {
        const int Runner = 1106;
        using var field = new ToyField(Host);
        var runner = SendToSleep(field, Runner, beside: 0);
        Host.Step(3);
        // Three steps after the sleep began this is where he lies; he must be at exactly the same
        // spot 1 s later, and elsewhere after 5.5 s in all.
        var place = ToyField.Battle.PlaceOf(runner);
        Host.StepSeconds(1);
        Assert.Equal(place, ToyField.Battle.PlaceOf(runner));
        Host.StepSeconds(4.5);
        Assert.NotEqual(place, ToyField.Battle.PlaceOf(runner));
    }

    [Fact]
    public void Nobody_shoots_in_his_sleep()
    {
        const int Shooter = 1102;
        using var field = new ToyField(Host);
        SendToSleep(field, Shooter, beside: 1);
        Host.StepSeconds(1);
        // With the second before it this makes 4.8 s of sleep without a bullet; the next line
        // gives him 3.5 s more to wake and shoot.
        Assert.False(Host.StepUntil(() => field.Bullets > 0, 3.8));
        Assert.True(Host.StepUntil(() => field.Bullets > 0, 3.5));
    }

    [Fact]
    public void Nobody_freezes_a_king()
    {
        using var field = new ToyField(Host);
        field.Prepare();
        var king = ToyField.Battle.CreateMonster(ToyField.Battle.PlaceOf(field.Slimes[0]), King, null);
        Host.Step(3);
        // The slime gets the same freeze as the king and serves as the control: without it, an
        // effect that froze nobody would pass too.
        foreach (var target in new[] { king, field.Slimes[0] })
            ToyField.Battle.CreateEffect(new EffetInfo(EffectType.FREEZE, 1100901, []), field.Hero, field.Hero, field.Hero, 1, [new EffectParmas.TargetInfo(target, field.Hero)]);
        Host.Step(3);
        Assert.Equal((false, true), (ToyField.Battle.IsIn(king, State.FREEZE), ToyField.Battle.IsIn(field.Slimes[0], State.FREEZE)));
        Host.StepSeconds(2.5);
        Assert.False(ToyField.Battle.IsIn(field.Slimes[0], State.FREEZE));
    }

    [Fact]
    public void Whoever_freezes_in_his_run_stays_there()
    {
        const int Beetle = 1106;
        using var field = new ToyField(Host);
        field.Prepare();
        var beetle = ToyField.Battle.CreateMonster(ToyField.Battle.PlaceOf(field.Hero) + new Vector2(8, 0), Beetle, null);
        Host.Step(3);
        ToyField.Battle.CreateEffect(new EffetInfo(EffectType.FREEZE, 1100901, []), field.Hero, field.Hero, field.Hero, 1, [new EffectParmas.TargetInfo(beetle, field.Hero)]);
        Host.Step(3);
        var place = ToyField.Battle.PlaceOf(beetle);
        // Half a second is well inside the frost, which in the test above has to be over after
        // about 2.5 s.
        Host.StepSeconds(0.5);
        Assert.Equal(place, ToyField.Battle.PlaceOf(beetle));
    }

    /// <summary>
    /// Puts a new monster of the given kind where the field's slime number beside stands, lets
    /// three steps pass, and sends it to sleep with the hero as source. The returned id is that of
    /// the sleeper; the caller does the stepping from there on.
    /// </summary>
    private int SendToSleep(ToyField field, int kind, int beside)
    {
        field.Prepare();
        var monster = ToyField.Battle.CreateMonster(ToyField.Battle.PlaceOf(field.Slimes[beside]), kind, null);
        Host.Step(3);
        ToyField.Battle.CreateEffect(new EffetInfo(EffectType.SLEEP, 0, []), field.Hero, field.Hero, field.Hero, 1, [new EffectParmas.TargetInfo(monster, field.Hero)]);
        return monster;
    }
}
