/*
 * Puts single equipment entries on the hero of a ToyField and checks that each does what it
 * promises. Most tests prepare the field, add an entry with AddSkillExt, bring about its cause and
 * step the Host until the effect shows or time runs out. Causes are mostly reported straight to
 * EffectService or sent as battle events, so no real fight has to produce them. The Promises table
 * joins entry, cause and measured value, and its helpers serve the other tests too.
 */
using GameConfig;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Framework;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle;
using Vexa.Game.Flow;
using Vexa.Game.Tests.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

/// <summary>What equipment promises from purple on, each promise put on the hero by itself.</summary>
public sealed class EquipmentEntryTests : UIFixture
{
    /// <summary>
    /// These looks have to stand above Promises: static fields are initialised in the order of the
    /// text, and further down they would still be null when the table copies them.
    /// </summary>
    private static readonly Func<ToyField, float> Health = static field => field.HeroHealth;
    private static readonly Func<ToyField, float> EnemyHealth = static field => field.EnemyHealth;
    private static readonly Func<ToyField, float> Bullets = static field => field.Bullets;
    private static readonly Func<ToyField, float> EnemyWay = static field => field.EnemyWay;
    private static readonly Func<ToyField, float> Items = static field => field.Items;

    /// <summary>More than any promise waits for.</summary>
    private const int Many = 1000;

    /// <summary>The entry, what has to happen, and what changes then.</summary>
    private static readonly (int Entry, Action<ToyField> Happens, Func<ToyField, float> Look)[] Promises =
    [
        (32001, Strikes(Many), Bullets), (32002, Strikes(Many), Bullets), (32003, Hits(Many), EnemyWay), (32004, Hits(1), Bullets),
        (32005, Hits(1), static field => ToyField.Battle.StacksOf(field.Slimes[0], 2332005)?.Count ?? 0), (32006, Hits(1), static field => ToyField.Of(field.Slimes[2], AttrType.HP)),
        (32007, static _ => ToyField.Service.LevelUp(), Health),
        (32101, Tracks(EffectConditionType.KILLS, Many), Health), (32106, static _ => GameEventMgr.Instance.Send(BattleEvent.OnHeroStand, 1), Health),
        (32110, static _ => GameEventMgr.Instance.Send(BattleEvent.OnWaveSettle), Health),
        (32104, Tracks(EffectConditionType.MOVE, 1), HeroHas(AttrType.EXT_PRE_DAMAGE)), (32201, static _ => GameEventMgr.Instance.Send(BattleEvent.OnWaveStart), HeroHas(AttrType.EXT_PRE_DAMAGE)),
        (32113, static _ => GameEventMgr.Instance.Send(BattleEvent.OnHeroActiveSkillCast), HeroHas(AttrType.EXT_CRIT_RATE)),
        (32114, EliteFalls, Items), (32217, Tracks(EffectConditionType.KILLS, Many), Items),
        (32208, Strikes(Many), static field => ToyField.Battle.IsIn(field.Slimes[0], State.DIZZINESS) ? 1 : 0), (32210, Strikes(Many), Bullets), (32213, Hits(Many), EnemyHealth),
        (32214, Tracks(EffectConditionType.KILLS, Many), Bullets), (32220, Tracks(EffectConditionType.MOVE, 1), Bullets),
    ];

    /// <summary>
    /// Entries whose value never moves are collected, so that a failure lists all of them and not
    /// just the first.
    /// </summary>
    [Fact]
    public void Every_promise_is_kept()
    {
        var broken = new List<int>();
        using (var field = new ToyField(Host))
        {
            foreach (var (entry, happens, look) in Promises)
            {
                // Prepared anew for every entry, so that what one promise did is not measured with
                // the next.
                field.Prepare(new Toy(EffectType.DAMAGE, 100001, "", look));
                ToyField.Service.AddSkillExt(entry, 0);
                // Gives time for what the entry changes merely by being put on, which must not be
                // taken for the effect of its cause.
                Host.StepSeconds(0.1);
                var before = look(field);
                happens(field);
                // A change in either direction will do, because some values rise, such as bullets
                // and items, while the enemy's health falls.
                if (!Host.StepUntil(() => look(field) != before, 0.5))
                    broken.Add(entry);
            }
        }
        Assert.Empty(broken);
    }

    /// <summary>Those near him are slow, he is strong on the move, and tough when he is weak: all the time, however his health jumps.</summary>
    [Fact]
    public void What_is_promised_for_as_long_as_something_lasts_has_no_gaps()
    {
        const int Chill = 32218, Stride = 32104, Skin = 32107;
        using var field = new ToyField(Host);
        field.Prepare();
        Array.ForEach([Chill, Stride, Skin], entry => ToyField.Service.AddSkillExt(entry, 0));
        var hero = ToyField.Battle.AttributesOf(field.Hero)!;
        // Health goes down, up and down again, so that the entry for the weak is switched on, off
        // and on before the long look begins.
        foreach (var share in new[] { 0.2f, 0.5f, 0.2f })
        {
            hero.SetValue(AttrType.HP, share * hero.GetValue(AttrType.MAX_HP));
            Host.Step(3);
        }
        // The key is never let go, so the hero stays on the move for the rest of the test.
        Host.Scene.Input.Feed(new Engine.InputEvent(Engine.InputKind.KeyDown, Key: Engine.Key.D));
        Host.StepSeconds(1.2);
        // The condition describes a gap, so StepUntil must run its full 4 seconds without finding
        // one. No stacks at all, which is null, counts as a gap just like a count of zero.
        var gap = Host.StepUntil(() => ToyField.Battle.StacksOf(field.Slimes[0], 2332218) is not { Count: > 0 }
            || hero.GetValue(AttrType.EXT_PRE_DAMAGE) <= 0 || hero.GetValue(AttrType.EXT_PRE_ARMOR) <= 0, 4);
        Assert.False(gap);
    }

    /// <summary>Some of it counts by waves, and a chapter has them too.</summary>
    [Fact]
    public void A_wave_of_a_chapter_begins_and_is_over_once()
    {
        using var field = new ToyField(Host);
        field.Prepare();
        var news = new List<string>();
        // Both listeners are added before the wave is made, or its start could go unheard.
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnWaveStart, () => news.Add("start"));
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnWaveSettle, () => news.Add("end"));
        ToyField.Services.MapService.GenWaveMonster(new GenWaveMonsterData { index = 1, createDelay = 0.01f, pointLoopCountRandomMin = 1, pointLoopCountRandomMax = 1 }, record: true);
        // Monsters are removed as soon as they appear, at every step, since a wave is over only
        // when none is left. It stops with the second message, whichever that is, and the
        // comparison below settles the order.
        var isOver = Host.StepUntil(() =>
        {
            foreach (var monster in ToyField.Battle.EcsCache.MonsterCache.All)
                ToyField.Services.MonsterService.RemoveMonster(monster);
            return news.Count > 1;
        }, 5);
        Assert.True(isOver);
        Assert.Equal(["start", "end"], news);
    }

    /// <summary>
    /// All five hits are reported at once, and the way is then given one second to grow beyond 1.
    /// </summary>
    [Fact]
    public void Who_is_sent_flying_lands_more_than_a_step_away()
    {
        const int FifthHitFlies = 32003;
        using var field = new ToyField(Host);
        field.Prepare(Toy.All[0]);
        ToyField.Service.AddSkillExt(FifthHitFlies, 0);
        Host.Step(2);
        Hits(5)(field);
        Assert.True(Host.StepUntil(() => field.EnemyWay > 1, 1));
    }

    [Fact]
    public void What_a_weapon_does_besides_counts_as_its_damage()
    {
        const int Cutlass = 3001009, TenthHitThrice = 42213, Blow = 1029;
        using var field = new ToyField(Host);
        field.Prepare();
        // The weapon is named before the entry is added, so that the extra blow can be booked to
        // it. An absent key reads as zero below, so the wait simply goes on until damage arrives.
        ToyField.Services.OutSideAttributeInfo.WeaponsID = Cutlass;
        ToyField.Service.AddSkillExt(TenthHitThrice, 0);
        Hits(Many)(field);
        Assert.True(Host.StepUntil(static () => ToyField.Services.StatisticsService.DamageCached.GetValueOrDefault(Blow) > 0, 1));
    }

    /// <summary>Half the time between two blows means twice as many, also for who plays four notes and takes a breath.</summary>
    [Fact]
    public void Quick_hands_play_the_harp_as_much_faster_as_they_say()
    {
        const int Harp = 1013;
        using var field = new ToyField(Host);
        field.Prepare();
        var tunes = 0;
        // A tune is counted when the energy reported as left is zero; the notes in between add
        // nothing.
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnHeroWeaponEnergy, left => tunes += left == 0 ? 1 : 0);
        ToyField.Service.AddActiveSKill(Harp);
        ToyField.Battle.AttributesOf(field.Hero)!.SetValue(AttrType.EXT_PRE_ATK_INTERVAL, 0.5f);
        Host.StepSeconds(9);
        // Nine to ten tunes in nine seconds allow between 0.9 and 1 second for each, breath
        // included. Haste that shortened only the notes or only the breath would give fewer.
        Assert.InRange(tunes, 9, 10);
    }

    /// <summary>What he has learned, bought and drunk can leave no time between two blows: then one falls at every step.</summary>
    [Fact]
    public void Nobody_is_too_quick_to_strike()
    {
        const int Staff = 1002;
        using var field = new ToyField(Host);
        field.Prepare();
        var blows = 0;
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnHeroWeaponFire, () => blows++);
        // A haste of 1.1 takes away more than the whole interval, 1 - 1.1 = -0.1, so something has
        // to bound the time between two blows.
        ToyField.Battle.AttributesOf(field.Hero)!.SetValue(AttrType.EXT_PRE_ATK_INTERVAL, 1.1f);
        ToyField.Service.AddActiveSKill(Staff);
        Host.StepSeconds(1);
        // The lower end catches a weapon that stalls at a negative interval, the upper end one
        // that fires without bound.
        Assert.InRange(blows, 40, 50);
    }

    /// <summary>Blows fall on whole steps of the battle: even the least haste that a piece brings must save one.</summary>
    [Fact]
    public void A_little_haste_counts_with_every_weapon()
    {
        const int LeastHaste = 31061;
        // Only tables are compared here, so the content is loaded directly and no field is set up.
        GameStart.LoadContent();
        var tables = TableManager.Instance.Config;
        // The table holds a percentage: a value of 5 would leave 0.95 of the interval.
        var left = 1 - tables.InSkillExt[LeastHaste].DescValue[0] / 100;
        Assert.All(tables.InWeapon.DataList.Select(weapon => tables.InSkill[weapon.SkilGroup].CD), seconds => Assert.True(Steps(left * seconds) < Steps(seconds)));

        // A blow waits for the next whole step, hence the rounding up. If there were 50 steps in a
        // second, 1 second would take 50 and 0.99 seconds, being 49.5, would still take 50: such
        // haste would be worth nothing.
        static double Steps(float seconds) => Math.Ceiling(seconds * Engine.Clocks.StepsPerSecond);
    }

    [Fact]
    public void A_little_more_gold_adds_up_coin_by_coin()
    {
        using var field = new ToyField(Host);
        field.Prepare();
        ToyField.Service.AddSkillExt(31121, 0);
        var coin = TableManager.Instance.Config.InItem[1005011].Effect;
        var before = ToyField.Services.StatisticsService.Coin;
        // 215 is no multiple of 41, as 41 × 5 = 205 and 41 × 6 = 246. Equal coins can reach it
        // only if the fraction of each is carried on to the next instead of being rounded away.
        for (var picked = 0; picked < 41; picked++)
            ToyField.Battle.CreateEffect(coin, field.Hero, field.Hero, -1);
        Assert.Equal(before + 215, ToyField.Services.StatisticsService.Coin);
    }

    /// <summary>The cause comes again after three quarters of the promised seconds: then they begin anew.</summary>
    [Fact]
    public void What_is_promised_for_some_seconds_lasts_as_long_the_second_time()
    {
        const int Luck = 32113, Guard = 32112, Flight = 32111, Slow = 32005;
        using var field = new ToyField(Host);
        foreach (var (entry, buff, cause) in new (int, int, Action<ToyField>)[]
        {
            (Luck, 2332113, static _ => GameEventMgr.Instance.Send(BattleEvent.OnHeroActiveSkillCast)),
            (Guard, 2332112, static _ => GameEventMgr.Instance.Send(BattleEvent.OnHeroActiveSkillCast)),
            (Flight, 2332111, static field => ToyField.Services.EffectService.TrackCondition(EffectConditionType.HURT, EffectParmas.DamageDonditionInfo.Of(field.Slimes[0]), field.Hero)),
            (Slow, 2332005, Hits(1)),
        })
        {
            field.Prepare();
            ToyField.Service.AddSkillExt(entry, 0);
            var seconds = TableManager.Instance.Config.InEffectBuff[buff].Duration;
            // With a duration d the cause comes at 0 and at 0.75 d, and the look is at 1.5 d. The
            // first run would have ended at d, while one begun anew lasts until 1.75 d.
            for (var time = 0; time < 2; time++)
            {
                cause(field);
                Host.StepSeconds(0.75 * seconds);
            }
            // Exactly one stack is asked for: none would mean the time was not renewed, two that
            // the second cause was added to the first. Slow sits on the slime that was hit, the
            // others on the hero.
            Assert.True(ToyField.Battle.StacksOf(entry == Slow ? field.Slimes[0] : field.Hero, buff)?.Count == 1, $"Entry {entry}");
        }
    }

    /// <summary>He sees it coming, or he doesn't.</summary>
    [Fact]
    public void A_blow_that_misses_is_no_wound()
    {
        const int Fright = 32111;
        using var field = new ToyField(Host);
        // The blow that lands is the counterproof: without it, an entry that never works would
        // pass as well.
        foreach (var isMissed in new[] { true, false })
        {
            field.Prepare();
            ToyField.Service.AddSkillExt(Fright, 0);
            ToyField.Battle.AttributesOf(field.Hero)!.SetValue(AttrType.DODGE, isMissed ? 1f : 0);
            var slime = field.Slimes[0];
            // Here the slime strikes and the hero is the target, the reverse of the usual call.
            ToyField.Battle.CreateEffect(new EffetInfo(EffectType.DAMAGE, 100011, []), slime, slime, slime, 1, [new EffectParmas.TargetInfo(field.Hero, slime)]);
            Host.StepSeconds(0.2);
            // The entry shows itself as extra speed, so the speed must be zero exactly when the
            // blow was dodged.
            Assert.Equal(isMissed, ToyField.Of(field.Hero, AttrType.EXT_PRE_MOVE_SPEED) == 0);
        }
    }

    /// <summary>
    /// No cause is staged, as the entry acts by itself from time to time. The 17 seconds leave room
    /// for that.
    /// </summary>
    [Fact]
    public void A_gust_blows_those_near_the_hero_far_away()
    {
        const int Gust = 32211;
        using var field = new ToyField(Host);
        field.Prepare(Toy.All[0]);
        ToyField.Service.AddSkillExt(Gust, 0);
        Assert.True(Host.StepUntil(() => field.EnemyWay > 3, 17));
    }

    /// <summary>All that he wears is put on him anew when a card wakes.</summary>
    [Fact]
    public void Who_has_lost_much_health_gets_no_strength_of_good_health()
    {
        const int Fit = 32109;
        using var field = new ToyField(Host);
        field.Prepare(Toy.All[0]);
        // The entry comes in with the equipment and RefreshPlayer puts it on, where other tests
        // call AddSkillExt. That is the way on which health has to be weighed before the strength
        // is granted; its level is as Prepare leaves it.
        ToyField.Services.OutSideAttributeInfo.ModuleAttr.EntryArr = [Fit];
        ToyField.Service.RefreshPlayer();
        Host.Step(3);
        Assert.Equal(0, ToyField.Of(field.Hero, AttrType.EXT_PRE_DAMAGE));
    }

    /// <summary>
    /// The death is reported straight after the monster is made, without a blow, and as the
    /// player's kill. He appears where the first slime stands.
    /// </summary>
    private static void EliteFalls(ToyField field) =>
        ToyField.Services.MonsterService.OnMonsterDie(ToyField.Battle.CreateMonster(ToyField.Battle.PlaceOf(field.Slimes[0]), 1201, null), 0, isPlayerKill: true);

    private static Func<ToyField, float> HeroHas(int attribute) => field => ToyField.Of(field.Hero, attribute);

    /// <summary>
    /// Makes one report that carries the number, not that many reports, so a thousand kills arrive
    /// as a single sum.
    /// </summary>
    private static Action<ToyField> Tracks(EffectConditionType what, int times) =>
        _ => ToyField.Services.EffectService.TrackCondition(what, times, -1);

    private static Action<ToyField> Strikes(int times) => Tracks(EffectConditionType.WEAPON_ATTACK, times);

    /// <summary>The first slime is hit by the blade.</summary>
    private static Action<ToyField> Hits(int times) => field =>
    {
        // Hits are counted by reports, unlike the sums in Tracks, so each one is sent separately.
        // No step passes between them, and all carry the first slime's place at that moment.
        for (var i = 0; i < times; i++)
        {
            ToyField.Services.EffectService.TrackCondition(
                EffectConditionType.HIT_ENTITY, EffectParmas.DamageDonditionInfo.Of(field.Hero) with { bulletId = 1, pos = ToyField.Battle.PlaceOf(field.Slimes[0]) }, field.Slimes[0]);
        }
    };
}
