/*
 * Checks the system that moves, squashes and tints entities over time. A test adds a component to
 * an entity, runs frames of a chosen length and compares the transform or colour with a value
 * worked out by hand. A finished effect removes its component, so the tests also look at which
 * components are left. Curves come from the shared CurveMgr and have to be set before the frame
 * that reads them.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Tests.Battle;

public class TweenTests : BattleFixture
{
    /// <summary>
    /// Starts at zero for each test, since xUnit creates a new instance of the class every time.
    /// </summary>
    private int calls;

    public TweenTests() => Run(new TweenSystem());

    [Fact]
    public void A_move_without_length_arrives_at_once_and_takes_its_entity_along()
    {
        var entity = Unit();
        // No duration is given, so the move ends in its first frame. The callback adds 1 if the
        // entity is still alive and 100 if not; a total of 1 therefore means told once, and before
        // the deletion.
        Pools.MoveToCache.Add(entity) = new MoveToComponent { to = new Vector2(3, 4), autoDelete = true, onComplete = () => calls += World.IsAlive(entity) ? 1 : 100 };
        Frame(0.1);
        Frame(0.1);
        Assert.Equal((1, false), (calls, World.IsAlive(entity)));
    }

    [Fact]
    public void Moves_follow_their_target_to_where_it_is()
    {
        var (target, straight, bowed, near, slow) = (Unit(8, 0), Unit(), Unit(), Unit(), Unit());
        World.Pool<MoveToTargetComponent>().Add(straight) = new MoveToTargetComponent { target = target, duration = 0.25f };
        // The curve is quadratic, with p1 as start and p2 as bend. Halfway it is at 0.25 * (0, 0)
        // + 0.5 * (0, 8) + 0.25 * (8, 0) = (2, 4).
        World.Pool<MoveToTargetBezierComponent>().Add(bowed) = new MoveToTargetBezierComponent { target = target, p1 = new Vector2(0, 0), p2 = new Vector2(0, 8), duration = 0.25f };
        World.Pool<MoveLerpToTargetComponent>().Add(near).target = target;
        World.Pool<MoveLerpToTargetComponent>().Get(near).speed = 4;
        // A frame covers speed * time = 4 * 0.125, half of what is left: 0 to 4 to 6. The
        // remaining 4 is above min, the remaining 2 is below 2.5 and ends the move.
        World.Pool<MoveLerpToComponent>().Add(slow) = new MoveLerpToComponent { to = new Vector2(8, 0), speed = 4, min = 2.5f };
        Frame(0.125);
        Assert.Equal([new(4, 0), new(2, 4), new(4, 0), new(4, 0)], new[] { straight, bowed, near, slow }.Select(PlaceOf));
        Assert.Equal((false, true), (World.Pool<MoveLerpToTargetComponent>().Has(near), World.Pool<MoveLerpToComponent>().Has(slow)));
        // The target jumps in mid-flight. The two timed moves must end at its new place, while
        // near has already lost its component and stays at (4, 0).
        Pools.TransformCache.Get(target).position = new Vector2(9, 9);
        Frame(0.125);
        Assert.Equal([new(9, 9), new(9, 9), new(4, 0), new(6, 0)], new[] { straight, bowed, near, slow }.Select(PlaceOf));
        Assert.False(World.Pool<MoveToTargetComponent>().Has(straight) || World.Pool<MoveLerpToComponent>().Has(slow));
    }

    [Fact]
    public void Whoever_is_told_of_the_end_can_start_the_next_move()
    {
        var entity = Unit();
        // The finished component must be gone before the callback runs, or the new move would
        // clash with it or be removed in its place.
        Pools.MoveToCache.Add(entity).onComplete = () => Pools.MoveToCache.Add(entity) = new MoveToComponent { from = Vector2.One, to = Vector2.One, duration = 5 };
        Frame(0.1);
        Frame(0.1);
        Assert.Equal(Vector2.One, PlaceOf(entity));
    }

    [Fact]
    public void A_squash_gives_the_scale_back()
    {
        var entity = Unit();
        Pools.TransformCache.Get(entity).scale = new Vector2(2, 2);
        Pools.ExtrustionToCache.Add(entity).duration = 0.3f;
        CurveMgr.Instance.Setting[(int)BattleDefine.Curve.DAMAGE_EXTRUSION] = Curve.Straight();
        Frame(0.15);
        // Half the time on a straight curve takes 0.5 from the width and adds 0.5 to the height.
        Assert.Equal(new Vector2(1.5f, 2.5f), Pools.TransformCache.Get(entity).scale);
        Frame(0.15);
        Assert.Equal((new Vector2(2, 2), false), (Pools.TransformCache.Get(entity).scale, Pools.ExtrustionToCache.Has(entity)));
    }

    [Fact]
    public void Who_grows_or_shrinks_during_a_squash_has_his_new_size_after_it()
    {
        var (entity, growth) = (Unit(), new BigShow());
        // The same entity goes through both cases: it grows from 1 to 1.5 during the first squash
        // and shrinks back during the second.
        foreach (var (size, change) in new (float, Action)[] { (1.5f, () => growth.OnInit(0, entity, entity, entity, 1, null)), (1, growth.OnExit) })
        {
            Pools.ExtrustionToCache.Add(entity).duration = 0.3f;
            Frame(0.1);
            change();
            // 0.1 + 0.3 is past the 0.3 of the squash, which must give back the size set meanwhile
            // and not the one it began with.
            Frame(0.3);
            Assert.Equal(size, Pools.TransformCache.Get(entity).scale.X, 1e-5f);
        }
    }

    [Fact]
    public void Tints_stay_between_their_ends_and_flashes_need_not()
    {
        var entity = Unit();
        Pools.ColorCache.Add(entity);
        // Both keys have the value 2, so the curve gives 2 at any time, well beyond the usual end
        // of 1.
        CurveMgr.Instance.Setting[0] = new Curve(new CurveKey(0, 2, 0, 0), new CurveKey(1, 2, 0, 0));
        Pools.ColorChangeCache.Add(entity) = new ColorChangeComponent { destColor = new Vector4(0.5f), duration = 1 };
        Pools.ColorLerpCache.Add(entity) = new ColorLerpComponent { color = new Vector3(1, 0, 0), duration = 1 };
        GameEventMgr.Instance.Send(CommonGameEvent.OnGamePause);
        // This half second is spent in a pause and must not count, so the colour is still
        // untouched.
        Frame(0.5);
        Assert.Equal(Vector4.One, Pools.ColorCache.Get(entity).mainColor);
        GameEventMgr.Instance.Send(CommonGameEvent.OnGameResume);
        Frame(0.5);
        var colours = Pools.ColorCache.Get(entity);
        // The tint stops at its goal; unclamped it would reach 1 + 2 * (0.5 - 1) = 0. The flash
        // keeps the 2 as its strength.
        Assert.Equal((new Vector4(0.5f), new Vector4(1, 0, 0, 2)), (colours.mainColor, colours.lerpColor));
        Frame(0.5);
        Assert.False(Pools.ColorChangeCache.Has(entity) || Pools.ColorLerpCache.Has(entity));
    }
}
