using System.Numerics;
using GameConfig.Enum;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Services;
using Vexa.Game.Tests.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

public sealed class BossTests : UIFixture
{
    private const int Blows = 8;

    /// <summary>The king of the toads, who draws from his skills, and one of his kind with a brain from a template.</summary>
    [Theory]
    [InlineData(1301)]
    [InlineData(902)]
    public void No_two_fights_with_a_boss_are_alike_and_he_shows_all_that_he_can(int boss)
    {
        var (first, second) = (Fight(boss, 12_345), Fight(boss, 3_456_789_012));
        Assert.Equal([Blows, Blows], [first.Count, second.Count]);
        Assert.NotEqual(first, second);
        Assert.Equal([2101, 2102, 2103], first.Concat(second).Distinct().Order());
    }

    /// <summary>A slime burns well.</summary>
    [Fact]
    public void What_the_bestiary_calls_a_weakness_hurts_more()
    {
        using var field = new ToyField(Host);
        field.Prepare();
        Assert.Equal((0.25f, 0), (ToyField.Of(field.Slimes[0], AttrType.FIRE_HURT_DEEPEN_PRO), ToyField.Of(field.Slimes[0], AttrType.ICE_HURT_DEEPEN_PRO)));
    }

    /// <summary>That leaves time to step aside, and a mole's mark says when he strikes.</summary>
    [Fact]
    public void Who_comes_or_shows_himself_again_does_not_touch_at_once()
    {
        using var field = new ToyField(Host);
        field.Prepare();
        var health = field.HeroHealth;
        var near = ToyField.Battle.CreateMonster(ToyField.Battle.PlaceOf(field.Hero), 1101, null);
        MustWait();
        ToyField.Battle.AttributesOf(near)!.SetValue(AttrType.DLINDNESS, 1f);
        Host.StepSeconds(1);
        health = field.HeroHealth;
        ToyField.Battle.AttributesOf(near)!.SetValue(AttrType.DLINDNESS, 0f);
        MustWait();

        void MustWait()
        {
            Host.StepSeconds(0.4);
            Assert.Equal(health, field.HeroHealth);
            Assert.True(Host.StepUntil(() => field.HeroHealth < health, 1));
        }
    }

    /// <summary>The fight is won before anybody could walk to it, and he leaves it only once.</summary>
    [Fact]
    public void What_a_boss_leaves_the_first_time_comes_to_the_hero()
    {
        using var field = new ToyField(Host);
        field.Prepare();
        var boss = ToyField.Battle.CreateMonster(ToyField.Battle.PlaceOf(field.Hero) + new Vector2(6, 1), 1301, null);
        var loot = ToyField.Services.StatisticsService.RewardItems;
        Host.Step(3);
        ToyField.Battle.AttributesOf(boss)!.SetValue(AttrType.HP, 0f);
        Assert.True(Host.StepUntil(() => loot.Keys.Any(static item => !StatisticsService.IsCounted(item)), 3));
    }

    /// <summary>What he casts, one after another, while the hero stands his ground.</summary>
    private List<int> Fight(int id, uint seed)
    {
        using var field = new ToyField(Host);
        field.Prepare();
        MathCommonFunction.random.Seed(seed);
        var boss = ToyField.Battle.CreateMonster(ToyField.Battle.PlaceOf(field.Hero) + new Vector2(5, 1), id, []);
        var casts = new List<int>();
        var last = 0;
        Host.StepUntil(() =>
        {
            ToyField.Battle.AttributesOf(field.Hero)!.SetValue(AttrType.HP, ToyField.Of(field.Hero, AttrType.MAX_HP));
            var now = ToyField.Battle.GetAllState(boss) is { } states && states.TryGetValue((int)State.DO_SKILL, out var skill) ? (int)skill : 0;
            if (now != last && now != 0)
                casts.Add(now);
            last = now;
            return casts.Count == Blows;
        }, 60);
        return casts;
    }
}
