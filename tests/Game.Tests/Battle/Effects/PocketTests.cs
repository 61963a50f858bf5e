/*
 * Uses the things that a hero carries and checks that their effect shows, ends in time and is not
 * paid for in vain. Some tests create the effect straight from the item's UseEffect row, which
 * leaves the count in the bag out of it; others add props to GameDataManager and press X, so that
 * waiting times and counts take part. The table of things ties each usable item to one reading of
 * the battle, and the first test runs through all of it. The last tests turn the hero into other
 * shapes and look at what remains of skills and wings.
 */
using System.Numerics;
using GameConfig;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Game.Tests.UI;
using Vexa.Samples;
using Attribute = GameConfig.Enum.Attribute;

namespace Vexa.Game.Tests.Battle;

/// <summary>What the hero carries in his pockets does what it says, and then everything is as before.</summary>
public sealed class PocketTests : UIFixture
{
    /// <summary>
    /// Look gives the number that must change once the item is used, with flags turned into 1 and
    /// 0. Lasts is the time in seconds after which that number must be back where it was; 0 means
    /// that its return is not checked.
    /// </summary>
    private static readonly (int Item, Func<ToyField, float> Look, float Lasts)[] things =
    [
        (2003001, static field => field.HeroHealth, 0),
        (2003002, static field => ToyField.Of(field.Hero, AttrType.TotalDAMAGE), 10),
        (2003003, static field => field.Monsters, 0),
        (2003004, static field => ToyField.Battle.StacksOf(field.Slimes[2], 2300041) is { Count: > 0 } ? 1 : 0, 8),
        (2003005, static field => ToyField.Battle.EcsCache.TransformCache.Get(field.Hero).scale.X, 12),
        (2003006, static field => ToyField.Has(field.Hero, AttrType.GOD_LOVE) ? 1 : 0, 6),
        (2003007, static field => ToyField.Battle.IsIn(field.Slimes[2], State.SLEEP) ? 1 : 0, 5),
        (2003008, static field => field.HeroHealth, 0),
        (2003009, static field => field.Monsters, 20),
        (2003010, static field => field.EnemyHealth, 0),
        (2003011, static field => field.EnemyHealth, 0),
        (2003012, static field => field.EnemyHealth, 0),
        (2003014, static field => ToyField.Has(field.Hero, AttrType.NO_DIE) ? 1 : 0, 10),
        (2003015, static _ => AttributeBridgeManager.Instance.transformId, 8),
        (2003016, static _ => ToyField.Services.StatisticsService.MonsterKills, 0),
        (2003017, static field => ToyField.Of(field.Hero, Attribute.MOVE_SPEED), 10),
        (2003018, static field => field.HeroWay, 0),
        (2003019, static field => ToyField.Of(field.Hero, AttrType.MAGNET), 0),
        (2003020, static _ => ToyField.Services.StatisticsService.Coin, 0),
        (2003021, static _ => ToyField.Services.BulletService.NewAttributes(1002).Scale, 0),
        (2003022, static field => ToyField.Of(field.Hero, Attribute.EXT_PRE_DAMAGE), 0),
        (2003023, static _ => ToyField.Services.MagicCardService.ActiveCardList.Count, 0),
        (2003013, static _ => ToyField.Service.Level, 0), // opens a window
    ];

    [Fact]
    public void Everything_in_the_heros_pockets_works()
    {
        var wrong = new List<string>();
        using (var field = new ToyField(Host))
        {
            // The table must name exactly the items that the config marks as usable, so a new one
            // there fails here until it has a row.
            var usable = TableManager.Instance.Config.TbExternalPropItem.DataList.Where(static row => row.CanUse).Select(static row => row.ID).Order();
            Assert.Equal(usable, things.Select(static thing => thing.Item).Order());
            foreach (var (item, look, lasts) in things)
            {
                // Item 2003016 is judged by the number of kills, so it alone gets the Weaken step
                // beforehand.
                field.Prepare(Toy.All[0] with { Before = item == 2003016 ? Toy.Weaken : null });
                var before = look(field);
                ToyField.Battle.CreateEffects(TableManager.Instance.Config.TbExternalPropItem[item].UseEffect, field.Hero, field.Hero, field.Hero);
                // Failures are gathered instead of asserted, so one run names all the items that
                // do not work.
                if (!Host.StepUntil(() => look(field) != before, 3))
                    wrong.Add($"{item} does nothing");
                // Only an upper limit, counted from the moment the change was seen: with Lasts at
                // 10 it has to be undone within 12 s, and an earlier end passes as well.
                if (lasts > 0 && !Host.StepUntil(() => look(field) == before, lasts + 2))
                    wrong.Add($"{item} never ends");
            }
        }
        Assert.True(wrong.Count == 0, string.Join(", ", wrong));
    }

    [Fact]
    public void A_bomb_spares_whoever_fights_at_the_heros_side()
    {
        const int Whistle = 2003009, Bomb = 2003003;
        using var field = new ToyField(Host);
        field.Prepare();
        foreach (var item in new[] { Whistle, Bomb })
        {
            ToyField.Battle.CreateEffects(TableManager.Instance.Config.TbExternalPropItem[item].UseEffect, field.Hero, field.Hero, field.Hero);
            Host.StepSeconds(1);
        }
        // No enemy health is left, yet two monsters remain: they are the ones that the whistle
        // called.
        Assert.Equal((0, 2), ((int)field.EnemyHealth, field.Monsters));
    }

    /// <summary>Measured from the middle of its picture, which reaches a step up and down.</summary>
    [Theory]
    [InlineData(-0.9f, true)]
    [InlineData(0.9f, true)]
    [InlineData(1.1f, false)]
    public void A_blanket_heals_whoever_stands_on_it_and_nobody_beside_it(float above, bool isHealed)
    {
        const int Blanket = 2003008;
        using var field = new ToyField(Host);
        field.Prepare();
        // Out of reach of harm, so that a slime's blow cannot hide the healing.
        ToyField.Service.HeroAttributes.SetValue(AttrType.GOD_LOVE, true);
        ToyField.Battle.CreateEffects(TableManager.Instance.Config.TbExternalPropItem[Blanket].UseEffect, field.Hero, field.Hero, field.Hero);
        // Single throws unless exactly one blanket lies in the scene, so the hero is surely
        // measured against the right one.
        var picture = Host.Scene.Roots.SelectMany(static root => root.GetAll<SpriteView>()).Single(static view => view.Sprite?.Name == "blanket");
        ToyField.Battle.EcsCache.TransformCache.Get(field.Hero).position = picture.Node.Position.AsVector2() + new Vector2(0, above);
        var before = field.HeroHealth;
        Host.StepSeconds(1);
        Assert.Equal(isHealed, field.HeroHealth > before);
    }

    [Fact]
    public void A_pause_makes_nothing_ready_sooner()
    {
        const int Soup = 2003005;
        using var field = new ToyField(Host);
        field.Prepare();
        GameDataManager.Instance.AddProp(Soup, 2);
        // Takes the first of the two soups and starts the wait for the next.
        field.Press(Key.X);
        Host.StepSeconds(0.5);
        GameEventMgr.Instance.Send(CommonGameEvent.OnGamePause);
        Host.StepSeconds(12);
        GameEventMgr.Instance.Send(CommonGameEvent.OnGameResume);
        // 12.5 s have gone by, but only 0.5 s of them outside the pause, so this press must be
        // refused and one soup stay in the bag.
        field.Press(Key.X);
        Assert.Equal(1, GameDataManager.Instance.GetPropCount(Soup));
        // Brings the time played to 10.5 s, after which the second soup must go.
        Host.StepSeconds(10);
        field.Press(Key.X);
        Assert.Equal(0, GameDataManager.Instance.GetPropCount(Soup));
    }

    [Fact]
    public void A_second_one_lasts_as_long_as_the_first()
    {
        const int Soup = 2003005;
        using var field = new ToyField(Host);
        field.Prepare();
        var attack = ToyField.Of(field.Hero, AttrType.TotalDAMAGE);
        GameDataManager.Instance.AddProp(Soup, 2);
        // The second soup is eaten 10.5 s after the first, and the loop ends at 21 s.
        foreach (var _ in new[] { 1, 2 })
        {
            field.Press(Key.X);
            Host.StepSeconds(10.5);
        }
        // At 23 s, which is 12.5 s after the second soup, the bonus must still hold; 2 s later it
        // must be gone, with the attack exactly as at the start, so neither soup leaves a
        // remainder.
        Host.StepSeconds(2);
        Assert.True(ToyField.Of(field.Hero, AttrType.TotalDAMAGE) > attack);
        Host.StepSeconds(2);
        Assert.Equal((0, attack), (GameDataManager.Instance.GetPropCount(Soup), ToyField.Of(field.Hero, AttrType.TotalDAMAGE)));
    }

    /// <summary>His weapon is as wide as it gets, and both cards are awake.</summary>
    [Theory]
    [InlineData(2003021)]
    [InlineData(2003023)]
    public void Nobody_spends_a_second_one_for_nothing(int thing)
    {
        using var field = new ToyField(Host);
        field.Prepare();
        GameDataManager.Instance.AddProp(thing, 2);
        foreach (var _ in new[] { 1, 2 })
        {
            field.Press(Key.X);
            Host.StepSeconds(10.5);
        }
        // The first press takes the count from 2 to 1; a second one that was accepted would bring
        // it to 0.
        Assert.Equal(1, GameDataManager.Instance.GetPropCount(thing));
    }

    [Fact]
    public void Another_shape_lasts_when_an_earlier_one_ends_and_leaves_no_skill_behind()
    {
        const int Slime = 1101, Mushroom = 1102;
        using var field = new ToyField(Host);
        var own = Skills();
        // Returns the id of the effect, which RemoveEffect needs to end this one shape and not the
        // other.
        int Turn(int shape) => ToyField.Battle.CreateEffect(new EffetInfo(EffectType.TRANSFORM, shape, []), field.Hero, field.Hero, field.Hero);
        var (first, second) = (Turn(Slime), Turn(Mushroom));
        // The older shape ends while the newer one is worn; undoing it must not bring back his own
        // looks, so the skin has to stay the mushroom's.
        ToyField.Battle.RemoveEffect(first);
        Host.Step(2);
        Assert.Equal("Mushroom", ToyField.Services.OutSideAttributeInfo.TransformSkinID);
        ToyField.Battle.RemoveEffect(second);
        Host.Step(2);
        Assert.Equal(own, Skills());

        // Sorted, because the order in the cache may differ after the shapes have come and gone;
        // as a list it also shows a skill that is there twice.
        List<int> Skills()
        {
            var skills = new List<int>();
            foreach (var skill in ToyField.Battle.EcsCache.SkillCache.All)
                skills.Add(ToyField.Battle.EcsCache.SkillCache.Get(skill).id);
            return [.. skills.Order()];
        }
    }

    [Fact]
    public void A_slime_has_no_wings()
    {
        const int Slime = 1101, Leaves = 1;
        using var field = new ToyField(Host);
        var back = ToyField.Service.HeroSceneObject!.Find("Skeleton/Wing")!;
        // What hangs on his back without wings, the number to which it must return.
        var bare = back.Children.Count;
        ToyField.Service.ChangeHeroWingAsset(Leaves);
        // Makes sure that the wings were put on at all; otherwise the last check would pass
        // without showing anything.
        Assert.True(back.Children.Count > bare);
        ToyField.Battle.CreateEffect(new EffetInfo(EffectType.TRANSFORM, Slime, []), field.Hero, field.Hero, field.Hero);
        Host.Step(2);
        Assert.Equal(bare, back.Children.Count);
    }
}
