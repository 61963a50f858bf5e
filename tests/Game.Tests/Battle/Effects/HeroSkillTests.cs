using System.Numerics;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Tests.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

/// <summary>What heroes do at the press of a button reaches those of whom its text speaks.</summary>
public sealed class HeroSkillTests : UIFixture
{
    /// <summary>The skill, the hits that it promises, and how hard each is.</summary>
    private static readonly (int Skill, int Hits, float Ratio)[] Promises = [(1101, 4, 1.2f), (1601, 5, 1.5f)];

    [Fact]
    public void Nobody_is_missed()
    {
        using var field = new ToyField(Host);
        foreach (var (skill, hits, ratio) in Promises)
        {
            field.Prepare();
            ToyField.Battle.EcsCache.TransformCache.Get(field.Slimes[0]).position = ToyField.Battle.PlaceOf(field.Hero) + new Vector2(0, 1.1f);
            var before = field.EnemyHealth;
            field.Cast(skill);
            Host.StepSeconds(2);
            Assert.True(before - field.EnemyHealth > 0.9f * hits * ratio * ToyField.Of(field.Hero, AttrType.TotalDAMAGE), $"{skill} took {before - field.EnemyHealth}");
        }
    }

    [Fact]
    public void A_clean_sweep_leaves_a_heap()
    {
        const int CleanSweep = 1121;
        using var field = new ToyField(Host);
        field.Prepare(Toy.All[0]);
        Vector2[] places = [new(1.4f, 0), new(2.6f, 1.5f), new(2.6f, -1.5f)];
        foreach (var (slime, place) in field.Slimes.Zip(places))
            ToyField.Battle.EcsCache.TransformCache.Get(slime).position = ToyField.Battle.PlaceOf(field.Hero) + place;
        field.Cast(CleanSweep);
        Host.StepSeconds(3);
        Assert.InRange(Vector2.Distance(ToyField.Battle.PlaceOf(field.Slimes[1]), ToyField.Battle.PlaceOf(field.Slimes[2])), 0, 1.5f);
    }

    /// <summary>The nearest enemy stands on the other side, and that is where the hero looks.</summary>
    [Theory]
    [InlineData(1211)]
    [InlineData(1311)]
    public void Whoever_runs_away_gets_away(int skill)
    {
        using var field = new ToyField(Host);
        field.Prepare();
        Host.Scene.Input.Feed(new InputEvent(InputKind.KeyDown, Key: Key.A));
        Host.StepSeconds(0.1);
        var before = ToyField.Battle.PlaceOf(field.Hero).X;
        field.Cast(skill);
        Host.StepSeconds(0.6);
        Assert.True(ToyField.Battle.PlaceOf(field.Hero).X < before - 3, $"{ToyField.Battle.PlaceOf(field.Hero).X - before}");
    }

    /// <summary>All of them at once are on top of him: he has to get away first, or strike.</summary>
    [Fact]
    public void Whoever_calls_everybody_to_his_table_is_not_eaten_himself()
    {
        using var field = new ToyField(Host);
        field.Prepare();
        var (enemies, health) = (field.EnemyHealth, field.HeroHealth);
        field.Cast(1411);
        Host.StepSeconds(1.5);
        Assert.True(field.EnemyHealth < enemies && field.EnemyWay > 2);
        Assert.Equal(health, field.HeroHealth);
    }

    /// <summary>His blows and his dash go the same way, wherever he has walked before.</summary>
    [Fact]
    public void Whoever_stands_still_dashes_through_his_enemies()
    {
        using var field = new ToyField(Host);
        field.Prepare();
        var before = field.EnemyHealth;
        field.Cast(1111);
        Host.StepSeconds(0.6);
        Assert.True(field.EnemyHealth < before);
    }

    /// <summary>A slime knows no sword dance: nothing would happen, and its button would wait all the same.</summary>
    [Fact]
    public void What_he_cannot_do_in_another_shape_is_ready_when_he_is_himself_again()
    {
        const int Whirl = 1101, Slime = 1101;
        using var field = new ToyField(Host);
        field.Prepare();
        var casts = 0;
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnHeroActiveSkillCast, () => casts++);
        var shape = ToyField.Battle.CreateEffect(new EffetInfo(EffectType.TRANSFORM, Slime, []), field.Hero, field.Hero, field.Hero);
        field.Cast(Whirl);
        Host.StepSeconds(1);
        Assert.Equal(0, casts);
        ToyField.Battle.RemoveEffect(shape);
        Host.Step(2);
        field.Press(Key.Q);
        Assert.Equal(1, casts);
    }

    /// <summary>The slimes stand still, so one blow into the air would mean that all of them are.</summary>
    [Fact]
    public void What_casts_itself_waits_for_somebody_whom_it_reaches()
    {
        using var field = new ToyField(Host);
        foreach (var skill in (int[])[1101, 1401])
        {
            field.Prepare(Toy.All[0]);
            Place(3.5f);
            ToyField.Battle.AddHeroSkill(skill);
            ToyField.Service.SetAuto(true);
            var before = field.EnemyHealth;
            Host.StepSeconds(2);
            Place(1.1f);
            Host.StepSeconds(2);
            ToyField.Service.SetAuto(false);
            Assert.True(field.EnemyHealth < before, $"{skill} was gone when they came.");
        }

        void Place(float away)
        {
            foreach (var slime in field.Slimes)
                ToyField.Battle.EcsCache.TransformCache.Get(slime).position = ToyField.Battle.PlaceOf(field.Hero) + new Vector2(0, away);
        }
    }

    /// <summary>Whoever falls with frostbite bursts, also when it is the frostbite that fells him, and bosses too.</summary>
    [Fact]
    public void Nobody_asks_what_an_enemy_died_of()
    {
        const int CrushedIce = 1231, Frostbite = 2300003, Slime = 1101, Elite = 1201, Boss = 1301;
        using var field = new ToyField(Host);
        var whole = new List<int>();
        foreach (var kind in new[] { Slime, Elite, Boss })
        {
            field.Prepare();
            ToyField.Battle.AddHeroSkill(CrushedIce);
            var enemy = ToyField.Battle.CreateMonster(ToyField.Battle.PlaceOf(field.Slimes[1]), kind, null);
            Host.Step(3);
            ToyField.Battle.AttributesOf(enemy)!.SetValue(AttrType.HP, 0.5f);
            ToyField.Battle.CreateEffect(new EffetInfo(EffectType.BUFF, Frostbite, []), field.Hero, field.Hero, field.Hero, 1, [new EffectParmas.TargetInfo(enemy, field.Hero)]);
            if (!Host.StepUntil(() => field.Bullets > 0, 1.5))
                whole.Add(kind);
        }
        Assert.Empty(whole);
    }
}
