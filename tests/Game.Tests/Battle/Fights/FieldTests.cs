/*
 * Checks standing places and drawing order in chapter 1, which each test enters through
 * EntryFixture. A test then sets down units or moves the hero, steps the host, and reads the
 * outcome from the battle's caches, its events or the scene's list of drawn things. RankOf turns
 * that list into a number, so that two pictures can be compared.
 */
using System.Numerics;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Flow;

namespace Vexa.Game.Tests.Battle;

/// <summary>Where on a field one can stand, and who hides whom there.</summary>
public sealed class FieldTests : EntryFixture
{
    private const int ToadKing = 1301;
    private const int Toast = 1501;

    private static GameBattleManager Battle => GameBattleManager.Instance;

    [Fact]
    public void A_boss_stays_inside_the_fence_with_all_of_his_body()
    {
        EnterChapter(1);
        // The edge is expected at x = 6. The king appears at x = 9 and has to be brought back
        // until his middle plus half his width lies between 5 and 6: at the fence, not somewhere
        // in the centre.
        Services.MapService.SetAirBounds(Shape.Rect, 6, 4, 0, 0);
        var king = Battle.CreateMonster(new Vector2(9, 0), ToadKing, null);
        Host.StepSeconds(0.35);
        var half = Battle.EcsCache.ColliderCache.Get(king).Size.X;
        Assert.InRange(half, 0.5f, 3);
        Assert.InRange(Battle.PlaceOf(king).X + half, 5, 6.01f);
    }

    [Fact]
    public void A_friend_who_has_caught_up_stands_still()
    {
        EnterChapter(1);
        // A timeline without tracks, so that nothing from the level comes between the friend and
        // the hero.
        Services.MapService.Director.Timeline = new Timeline("Level", 60, []);
        var friend = Battle.CreateMonster(Services.HeroService.HeroPosition + new Vector2(6, 0), Toast, null);
        Host.StepSeconds(4);
        var place = Battle.PlaceOf(friend);
        Assert.InRange(Vector2.Distance(place, Services.HeroService.HeroPosition), 0, 3.5f);
        Host.Step();
        // Compared exactly: one more frame must not move him at all, so trembling around his place
        // fails as well.
        Assert.Equal(place, Battle.PlaceOf(friend));
    }

    /// <summary>The screen turned red, and what waits for the hero's wounds was gone before he had any.</summary>
    [Fact]
    public void A_friends_wounds_are_not_the_heros()
    {
        EnterChapter(1);
        Host.StepSeconds(1.5);
        var (friend, king) = (Battle.CreateMonster(new Vector2(3, 0), Toast, null), Battle.CreateMonster(new Vector2(5, 0), ToadKing, null));
        Host.Step(3);
        var flashes = 0;
        GameEventMgr.Instance.AddEventListener(BattleEvent.ShowScreenEffect, _ => flashes++);
        // The count is not set back between the two turns. The friend must come first and leave it
        // at 0, then the hero brings it to 1.
        foreach (var (target, expected) in new[] { (friend, 0), (Services.HeroService.heroEntity, 1) })
        {
            var health = Battle.AttributesOf(target)!.GetValue(AttrType.HP);
            Battle.CreateEffect(new EffetInfo(EffectType.DAMAGE, 100001, []), king, king, king, 1, [new EffectParmas.TargetInfo(target, king)]);
            Host.Step(2);
            // Shows that the blow has landed; without this, no flash for the friend would prove
            // nothing.
            Assert.True(Battle.AttributesOf(target)!.GetValue(AttrType.HP) < health);
            Assert.Equal(expected, flashes);
        }
    }

    [Fact]
    public void A_flag_hides_who_is_behind_it_and_nobody_in_front()
    {
        EnterChapter(1);
        Host.StepSeconds(1.5);
        Host.Drawing.IsOn = true;
        var post = GameRun.Scene.Find("Standing")!.Children.Last(static plant => plant.Name == "banner").Get<SpriteView>()!;
        var hero = Services.HeroService.heroEntity;
        // Half a unit above the post is behind it, half a unit below is in front.
        foreach (var (above, isHidden) in new[] { (0.5f, true), (-0.5f, false) })
        {
            Battle.EcsCache.TransformCache.Get(hero).position = post.Node.Position.AsVector2() + new Vector2(0, above);
            Host.Step(2);
            Assert.Equal(isHidden, RankOf(post) > RankOf(Battle.NodeOf(hero)!.GetAll<Figure>().First()));
        }
    }

    private static int RankOf(Component picture)
    {
        // What stands later in the list covers what stands earlier, so the higher rank is in
        // front. First throws if the picture is not drawn.
        var drawn = GameRun.Scene.System<SceneRenderer>().List;
        return Enumerable.Range(0, drawn.Count).First(rank => (int)drawn[rank].Owner == picture.Id);
    }
}
