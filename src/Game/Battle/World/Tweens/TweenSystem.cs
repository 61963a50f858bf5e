/*
 * Advances eight kinds of tween by the battle time of the frame. Six of them act on transforms and
 * share the loop in Play, which hands each entity to a step method; the step writes the new
 * position or scale and returns true once the tween is over, and Finish then ends it and tells the
 * callback. The two colour tweens have loops of their own, Flash and Tint, which just take their
 * component off at the end. Progress is kept in the tween's own component, not in the system.
 */
using Vexa.Engine.Entities;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

/// <summary>Moves, squashes and colours entities over battle time, and ends each such change when it is done.</summary>
public sealed class TweenSystem : IRunSystem
{
    private readonly Filter<MoveToComponent, TransformComponent> moves = new();
    private readonly Filter<MoveToTargetComponent, TransformComponent> pursuits = new();
    private readonly Filter<MoveLerpToComponent, TransformComponent> approaches = new();
    private readonly Filter<MoveLerpToTargetComponent, TransformComponent> targetApproaches = new();
    private readonly Filter<MoveToTargetBezierComponent, TransformComponent> bows = new();
    private readonly Filter<ExtrusionToComponent, TransformComponent> squashes = new();
    private readonly Filter<ColorLerpComponent, ColorComponent> flashes = new();
    private readonly Filter<ColorChangeComponent, ColorComponent> tints = new();
    private readonly Pool<TransformComponent> transforms = null!;
    private readonly World world = null!;

    /// <summary>
    /// True means that the tween is over. The tween comes by ref, so that a step can store its time
    /// or its first scale in the component.
    /// </summary>
    private delegate bool Step<T>(ref T tween, ref TransformComponent transform, Pool<TransformComponent> places);

    public void Run()
    {
        Play(moves, MoveTo);
        Play(pursuits, MoveToTarget);
        Play(approaches, MoveLerpTo);
        Play(targetApproaches, MoveLerpToTarget);
        Play(bows, MoveToTargetBezier);
        Play(squashes, ExtrusionTo);
        // While no time passes the colour loops are skipped, but the transform steps still run, so
        // a move without a duration ends even then.
        if (GameState.DeltaTime is > 0 and var dt)
        {
            Flash(dt);
            Tint(dt);
        }
    }

    private void Play<T>(Filter<T, TransformComponent> tweens, Step<T> step) where T : struct, ITween
    {
        foreach (var entity in tweens)
        {
            // The ref points into the component that Finish may remove, so the flag and the
            // callback are read out before that call and the ref isn't used after it.
            ref var tween = ref tweens.First(entity);
            if (step(ref tween, ref tweens.Second(entity), transforms))
                Finish<T>(entity, tween.AutoDelete, tween.OnComplete);
        }
    }

    private static bool MoveTo(ref MoveToComponent tween, ref TransformComponent transform, Pool<TransformComponent> places)
    {
        var share = Advance(ref tween.time, tween.duration);
        transform.position = Vector2.Lerp(tween.from, tween.to, share);
        return share >= 1;
    }

    private static bool MoveToTarget(ref MoveToTargetComponent tween, ref TransformComponent transform, Pool<TransformComponent> places)
    {
        var share = Advance(ref tween.time, tween.duration);
        // The start is fixed, but the goal is looked up anew in each run, so the path follows a
        // target that moves and meets it when the share reaches 1.
        transform.position = Vector2.Lerp(tween.from, PlaceOf(tween.target, places, transform), share);
        return share >= 1;
    }

    private static bool MoveLerpTo(ref MoveLerpToComponent tween, ref TransformComponent transform, Pool<TransformComponent> places) =>
        Approach(ref transform, tween.to, tween.speed, tween.min);

    /// <summary>
    /// If the target is gone, the goal is the entity's own position: the distance is 0 and the
    /// tween ends at once.
    /// </summary>
    private static bool MoveLerpToTarget(ref MoveLerpToTargetComponent tween, ref TransformComponent transform, Pool<TransformComponent> places) =>
        Approach(ref transform, PlaceOf(tween.target, places, transform), tween.speed, tween.min);

    private static bool MoveToTargetBezier(ref MoveToTargetBezierComponent tween, ref TransformComponent transform, Pool<TransformComponent> places)
    {
        var share = Advance(ref tween.time, tween.duration);
        transform.position = MathCommonFunction.Bezier(tween.p1, tween.p2, PlaceOf(tween.target, places, transform), share);
        return share >= 1;
    }

    /// <summary>Leaves the scale as it was before.</summary>
    private static bool ExtrusionTo(ref ExtrusionToComponent tween, ref TransformComponent transform, Pool<TransformComponent> places)
    {
        // Leaves before the scale is stored or written, so it stays untouched.
        if (tween.duration <= 0)
            return true;
        // The first step stores the scale, and later steps reckon from it. Reckoned from the
        // current scale, the squashes would add up.
        if (tween.time == 0)
            tween.scale = transform.scale;
        var share = Advance(ref tween.time, tween.duration);
        // At the end the squash is 0 whatever the curve says, which brings the stored scale back.
        // In between, a curve value of 0.2 turns a scale of (1, 1) into (0.8, 1.2).
        var squash = share < 1 ? CurveMgr.Instance.Evaluate((int)BattleDefine.Curve.DAMAGE_EXTRUSION, share) : 0;
        transform.scale = new Vector2(tween.scale.X - squash, tween.scale.Y + squash);
        return share >= 1;
    }

    private void Flash(float dt)
    {
        foreach (var entity in flashes)
        {
            ref var tween = ref flashes.First(entity);
            ref var colour = ref flashes.Second(entity).lerpColor;
            if (tween.time == 0)
                colour = new Vector4(tween.color, colour.W);
            tween.time += dt;
            // Strength is the curve's value times what isn't kept: with kept at 0.25, a value of
            // 0.8 gives 0.6.
            colour.W = (1 - tween.kept) * CurveMgr.Instance.Evaluate(tween.curveID, tween.time / tween.duration);
            if (tween.time >= tween.duration)
                world.Pool<ColorLerpComponent>().Remove(entity);
        }
    }

    private void Tint(float dt)
    {
        foreach (var entity in tints)
        {
            ref var tween = ref tints.First(entity);
            ref var colour = ref tints.Second(entity).mainColor;
            // Stores the colour it starts from, so that each blend goes from there and not from
            // the last frame's result.
            if (tween.time == 0)
                tween.color = colour;
            tween.time += dt;
            // The clamp holds the blend between both colours even where the curve swings below 0
            // or above 1.
            var share = Math.Clamp(CurveMgr.Instance.Evaluate(tween.curveID, tween.time / tween.duration), 0, 1);
            colour = Vector4.Lerp(tween.color, tween.destColor, share);
            if (tween.time >= tween.duration)
                world.Pool<ColorChangeComponent>().Remove(entity);
        }
    }

    /// <summary>Takes the tween off first, so that whoever is told can start the next one.</summary>
    private void Finish<T>(int entity, bool autoDelete, Action? onComplete) where T : struct
    {
        if (!autoDelete)
            world.Pool<T>().Remove(entity);
        Guarded.Call(onComplete);
        // Deleted only after the callback, which can therefore still reach the entity.
        if (autoDelete)
            world.Delete(entity);
    }

    /// <summary>The share of the way that is done; without a duration all of it.</summary>
    private static float Advance(ref float time, float duration)
    {
        // Also keeps the division from zero, and Math.Clamp from throwing over a maximum below 0.
        if (duration <= 0)
            return 1;
        // Stops right at the duration, so the last share is exactly 1: 0.95 plus 0.1 of a duration
        // of 1 gives 1, not 1.05.
        time = Math.Clamp(time + GameState.DeltaTime, 0, duration);
        return time / duration;
    }

    /// <summary>
    /// Covers a part of the remaining way in each run, so it slows down near the goal: at speed 5
    /// and a delta of 0.02 that is a tenth, and a distance of 10 becomes 9, then 8.1. As that alone
    /// need not arrive, coming within near ends it. Without a speed it jumps there and is done.
    /// </summary>
    private static bool Approach(ref TransformComponent transform, Vector2 goal, float speed, float near)
    {
        var share = speed <= 0 ? 1 : MathF.Min(1, speed * GameState.DeltaTime);
        transform.position = Vector2.Lerp(transform.position, goal, share);
        return speed <= 0 || Vector2.DistanceSquared(transform.position, goal) <= near * near;
    }

    /// <summary>Where the target is; one that is gone leaves the entity where it stands.</summary>
    private static Vector2 PlaceOf(int target, Pool<TransformComponent> places, in TransformComponent transform) =>
        places.Has(target) ? places.Get(target).position : transform.position;
}
