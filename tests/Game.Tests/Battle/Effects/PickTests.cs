/*
 * Learns picks from the skill group pool, or fires their skill directly, and checks the outcome in
 * a running battle: damage, coins, bonuses, health and revival. Begin builds and prepares a field,
 * Learn finds a pick by its group and hands it to the SkillGroupService, and the Host then
 * advances until the effect must show. Results are read from the battle's attributes, from the
 * StatisticsService or from the items lying on the field. Expected numbers come from the config,
 * so a balance change there has to be matched here.
 */
using System.Numerics;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Battle.Services;
using Vexa.Game.Tests.UI;
using Vexa.Game.UI;
using Vexa.Samples;
using Attribute = GameConfig.Enum.Attribute;
using AttrRatio = Vexa.Game.Battle.AttrRatio;

namespace Vexa.Game.Tests.Battle;

/// <summary>Picks do in the fight what their cards say.</summary>
public sealed class PickTests : UIFixture
{
    private const int Coin = 1005011;
    private const int Elite = 1201;
    private const int Poison = 2300002;
    private const int Fireball = 301;
    private const int Thunderstorm = 305;
    private const int Snowball = 334;
    private const int PartingShot = 353;
    private const int Thorns = 355;
    private const int StandFirm = 356;
    private const int PiggyBank = 369;
    private const int HeavyChest = 370;
    private const int BigHeart = 313;
    private const int GlassHeart = 391;

    [Fact]
    public void Parting_shots_strike_whoever_follows()
    {
        using var field = Begin();
        foreach (var other in field.Slimes[1..])
            ToyField.Services.MonsterService.RemoveMonster(other);
        Learn(PartingShot);
        Host.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.D));
        // One second of walking goes by before health is read, so only what strikes during the
        // following three seconds counts.
        Follow(1);
        var health = ToyField.Of(field.Slimes[0], AttrType.HP);
        Follow(3);
        Assert.True(ToyField.Of(field.Slimes[0], AttrType.HP) < health);

        // The condition never comes true, so StepUntil runs for the whole time; it serves to set
        // the slime 2 units to the left of the hero, behind him as he walks right, whenever it is
        // asked.
        void Follow(double seconds) => Host.StepUntil(() =>
        {
            ToyField.Battle.EcsCache.TransformCache.Get(field.Slimes[0]).position = ToyField.Battle.PlaceOf(field.Hero) - new Vector2(2, 0);
            return false;
        }, seconds);
    }

    /// <summary>A fireball flies along the ground, and lightning falls onto the feet.</summary>
    [Theory]
    [InlineData(Fireball)]
    [InlineData(Thunderstorm)]
    public void Tall_enemies_are_hit_from_head_to_foot(int pick)
    {
        const int TallElite = 1222;
        using var field = Begin();
        foreach (var other in field.Slimes)
            ToyField.Services.MonsterService.RemoveMonster(other);
        // With a MOVE_SPEED ratio of 0 the elite is to stay 2.6 units away instead of walking into
        // the hero.
        AttrRatio[] still = [new() { attribute = Attribute.MOVE_SPEED, ratio = 0 }];
        var tall = ToyField.Battle.CreateMonster(ToyField.Battle.PlaceOf(field.Hero) + new Vector2(2.6f, 0), TallElite, still);
        var health = ToyField.Of(tall, AttrType.HP);
        Learn(pick);
        Host.StepSeconds(5);
        Assert.True(ToyField.Of(tall, AttrType.HP) < health);
    }

    /// <summary>The first two stand so close that the ball still touches one when it strikes the other: the third is next.</summary>
    [Fact]
    public void A_snowball_bounces_from_enemy_to_enemy()
    {
        using var field = Begin();
        // The first slime's health is the yardstick for all, which holds only while they start out
        // with the same amount.
        var health = ToyField.Of(field.Slimes[0], AttrType.HP);
        field.Fire(Snowball);
        Host.StepSeconds(1.5);
        Assert.All(field.Slimes, slime => Assert.True(ToyField.Of(slime, AttrType.HP) < health));
    }

    [Fact]
    public void Whoever_stands_firm_keeps_nothing_of_the_level_before()
    {
        using var field = Begin();
        var pick = Learn(StandFirm);
        // The bonus expected after standing still on the first and on the second level. If the
        // first were kept when the pick grows, the second reading would be 0.6 + 1.1 = 1.7.
        foreach (var more in new[] { 0.6f, 1.1f })
        {
            Host.StepSeconds(6);
            Assert.Equal(more, ToyField.Of(field.Hero, AttrType.EXT_PRE_DAMAGE), 1e-4f);
            ToyField.Services.SkillGroupService.Learn(pick);
        }
    }

    [Fact]
    public void A_heavy_chest_pays_for_elites_that_poison_has_felled()
    {
        using var field = Begin();
        // The same elite dies once without the chest and once with it, so the 3 extra coins can
        // only be the chest's.
        var coins = CoinsOfElite(field);
        Learn(HeavyChest);
        Assert.Equal(coins + 3, CoinsOfElite(field));
    }

    [Fact]
    public void A_piggy_bank_pays_in_time_however_often_it_grows()
    {
        using var field = Begin();
        var coins = ToyField.Services.StatisticsService.Coin;
        Learn(PiggyBank);
        Host.StepSeconds(12);
        // Growing must not start the wait anew: measured from the first Learn, coins have to come
        // within 12 + 8 = 20 s.
        Learn(PiggyBank);
        Assert.True(Host.StepUntil(() => ToyField.Services.StatisticsService.Coin > coins, 8));
    }

    [Fact]
    public void Thorns_are_credited_with_what_they_do()
    {
        using var field = Begin();
        var pick = Learn(Thorns);
        Host.StepSeconds(0.2);
        // The slime is the source and the hero the target, so this is the blow that the thorns
        // answer.
        ToyField.Battle.CreateEffect(new EffetInfo(EffectType.DAMAGE, 100001, []), field.Slimes[0], field.Slimes[0], field.Slimes[0], 1, [new EffectParmas.TargetInfo(field.Hero, field.Slimes[0])]);
        Host.StepSeconds(0.2);
        // Damage is booked by skill ID; a missing key means that the thorns' damage was booked
        // elsewhere or not at all.
        Assert.Contains(pick.GetSkillID(), ToyField.Services.StatisticsService.DamageCached.Keys);
    }

    [Theory]
    [InlineData(BigHeart, 230)]
    [InlineData(GlassHeart, 150)]
    public void Health_follows_what_it_can_be(int group, int most)
    {
        using var field = Begin();
        ToyField.Battle.AttributesOf(field.Hero)!.SetValue(AttrType.HP, 200f);
        var share = 0f;
        // The first argument of the event is the share of health that is left, and the last one
        // sent is kept.
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnHeroHPChange, (now, _, _) => share = now);
        Learn(group);
        Host.StepSeconds(0.2);
        // With 200 health, a maximum of 230 gives 200 / 230, about 0.87, and a maximum of 150 is
        // capped at 1.
        Assert.Equal(MathF.Min(1, 200f / most), share, 1e-4f);

        // The second half fells him: the window of defeat must open by itself and is closed before
        // he is revived and the procedure popped. He then has to stand up with the new maximum,
        // not the one from before the pick.
        ToyField.Battle.AttributesOf(field.Hero)!.SetValue(AttrType.HP, 0f);
        Assert.True(Host.StepUntil(static () => UIManager.Instance.GetWindow<LandscapeHeroDieView>() is not null, 5));
        UIManager.Instance.CloseWindow<LandscapeHeroDieView>();
        ToyField.Service.Revive(isAuto: false);
        GameEventMgr.Instance.Send(BattleEvent.PopProcedure);
        Host.StepSeconds(1);
        Assert.Equal((most, most), ((int)field.HeroHealth, (int)ToyField.Of(field.Hero, AttrType.MAX_HP)));
    }

    [Fact]
    public void Who_gets_up_by_himself_has_half_his_health()
    {
        using var field = Begin();
        ToyField.Service.AutoReviveTimes = 1;
        ToyField.Battle.AttributesOf(field.Hero)!.SetValue(AttrType.HP, 0f);
        // A single step is enough for him to count as dead; looking later could miss it, since he
        // gets up unaided.
        Host.Step();
        Assert.False(ToyField.Service.IsLive);
        Assert.True(Host.StepUntil(static () => ToyField.Service.IsLive, 5));
        Host.StepSeconds(0.2);
        Assert.Equal(0.5f, field.HeroHealth / ToyField.Of(field.Hero, AttrType.MAX_HP), 1e-2f);
    }

    /// <summary>
    /// Throws when the pool holds no unit of that group. The unit is returned so that a test can
    /// learn it again or ask for its skill ID.
    /// </summary>
    private static SkillGroupUnit Learn(int group)
    {
        var pick = ToyField.Services.SkillGroupService.SkillGroupPool.First(unit => unit.GroupID == group);
        ToyField.Services.SkillGroupService.Learn(pick);
        return pick;
    }

    /// <summary>
    /// Counts the coins that one elite leaves behind. It starts with 1 health, so the poison fells
    /// it within the 2 s, and coins already lying there are subtracted.
    /// </summary>
    private int CoinsOfElite(ToyField field)
    {
        var (battle, before) = (ToyField.Battle, Coins());
        var elite = battle.CreateMonster(battle.PlaceOf(field.Hero) + new Vector2(3, 1), Elite, null);
        battle.AttributesOf(elite)!.SetValue(AttrType.HP, 1f);
        battle.CreateEffect(new EffetInfo(EffectType.BUFF, Poison, []), field.Hero, field.Hero, field.Hero, 1, [new EffectParmas.TargetInfo(elite, field.Hero)]);
        Host.StepSeconds(2);
        return Coins() - before;
    }

    /// <summary>
    /// Looks at items on the field, not at the coins already credited in the StatisticsService.
    /// </summary>
    private static int Coins()
    {
        var coins = 0;
        foreach (var item in ToyField.Battle.EcsCache.ItemCache.All)
            coins += ToyField.Battle.EcsCache.ItemCache.Get(item).id == Coin ? 1 : 0;
        return coins;
    }

    /// <summary>
    /// The caller owns the field and has to dispose of it, hence the using at each call.
    /// </summary>
    private ToyField Begin()
    {
        var field = new ToyField(Host);
        field.Prepare();
        return field;
    }
}
