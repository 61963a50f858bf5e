/*
 * Runs the entries of Toy.All and Occasion.All on a ToyField and checks that these tables cover
 * exactly the kinds found by MarkedClasses. The long loops collect the kinds that fail and assert
 * after the field is disposed, so one run names them all. Two more tests look at the bullet table
 * and at a group effect that repeats.
 */
using GameConfig;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Framework;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Tests.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

/// <summary>Every kind of effect, one after another on the same small field.</summary>
public sealed class ToyTests : UIFixture
{
    [Fact]
    public void Every_kind_of_effect_changes_what_it_is_for()
    {
        var idle = new List<string>();
        using (var field = new ToyField(Host))
        {
            foreach (var toy in Toy.All)
            {
                field.Prepare(toy);
                // A look that changes within 0.1 seconds before the effect starts proves nothing
                // about the effect, so such a toy is reported as restless.
                var before = toy.Look(field);
                Host.StepSeconds(0.1);
                var isRestless = toy.Look(field) != before;
                field.Do(toy);
                // A restless toy is not waited for. The others get their own Seconds and one more.
                if (isRestless || !Host.StepUntil(() => toy.Look(field) != before, toy.Seconds + 1))
                    idle.Add(isRestless ? $"{toy.Kind} (before it began)" : $"{toy.Kind}");
            }
        }
        Assert.True(idle.Count == 0, string.Join(", ", idle));
    }

    /// <summary>
    /// Both sides are sorted but keep duplicates, so a kind listed twice fails as well as a missing
    /// one.
    /// </summary>
    [Fact]
    public void None_is_missing() =>
        Assert.Equal(MarkedClasses<EffectAttribute, EffectType>.All.Select(static kind => kind.Kind).Order(), Toy.All.Select(static toy => toy.Kind).Order());

    [Fact]
    public void Something_flies_in_every_way()
    {
        TableManager.Instance.Active();
        // What is left after Except are the marked ways to fly that no bullet row uses.
        Assert.Empty(MarkedClasses<FlightAttribute, BulletMoveType>.All.Select(static flight => flight.Kind).Except(TableManager.Instance.Config.InBullet.DataList.Select(static row => row.MoveType)));
    }

    [Fact]
    public void What_comes_every_second_for_three_seconds_comes_three_times()
    {
        using var field = new ToyField(Host);
        // Just the group table is replaced; the others still come from their assets. Its row
        // repeats a Value of 1 at an Interval of 1 for a Duration of 3, hence three coins.
        TableManager.Instance.Load(static name => name == "ineffectgroup"
            ? """[{ "ID": 1, "Interval": 1, "Duration": 3, "SelectType": 1, "Effects": [{ "Type": 20, "ID": 0, "Params": [{ "Type": 0, "Value": 1 }] }] }]"""
            : ResMgr.Instance.GetStringFromAsset($"Text/ConfigJson/GroupA/{name}.txt")!);
        var coins = ToyField.Services.StatisticsService.Coin;
        ToyField.Battle.CreateEffect(new EffetInfo(EffectType.GROUP, 1, []), field.Hero, field.Hero, field.Hero);
        // One second more than the group lasts, so that a fourth coin would show.
        Host.StepSeconds(4);
        Assert.Equal(coins + 3, ToyField.Services.StatisticsService.Coin);
    }

    [Fact]
    public void Whatever_effects_wait_for_happens()
    {
        var silent = new List<EffectConditionType>();
        using (var field = new ToyField(Host))
        {
            foreach (var occasion in Occasion.All)
            {
                field.Prepare();
                if (!field.Await(occasion))
                    silent.Add(occasion.Kind);
            }
        }
        Assert.Empty(silent);
        // The right side is not sorted, so Occasion.All has to list its kinds in ascending order.
        Assert.Equal(MarkedClasses<ConditionAttribute, EffectConditionType>.All.Select(static condition => condition.Kind).Order(), Occasion.All.Select(static occasion => occasion.Kind));
    }
}
