using System.Numerics;
using Vexa.Engine.Entities;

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

    public void Run()
    {
        var dt = GameState.DeltaTime;
        foreach (var entity in moves)
        {
            ref var tween = ref moves.First(entity);
            if (MoveTo(ref tween, ref moves.Second(entity), dt))
                Finish<MoveToComponent>(entity, tween.autoDelete, tween.onComplete);
        }
        foreach (var entity in pursuits)
        {
            ref var tween = ref pursuits.First(entity);
            if (MoveToTarget(ref tween, ref pursuits.Second(entity), dt))
                Finish<MoveToTargetComponent>(entity, tween.autoDelete, tween.onComplete);
        }
        foreach (var entity in approaches)
        {
            ref var tween = ref approaches.First(entity);
            if (MoveLerpTo(ref tween, ref approaches.Second(entity), dt))
                Finish<MoveLerpToComponent>(entity, tween.autoDelete, tween.onComplete);
        }
        foreach (var entity in targetApproaches)
        {
            ref var tween = ref targetApproaches.First(entity);
            if (MoveLerpToTarget(ref tween, ref targetApproaches.Second(entity), dt))
                Finish<MoveLerpToTargetComponent>(entity, tween.autoDelete, tween.onComplete);
        }
        foreach (var entity in bows)
        {
            ref var tween = ref bows.First(entity);
            if (MoveToTargetBezier(ref tween, ref bows.Second(entity), dt))
                Finish<MoveToTargetBezierComponent>(entity, tween.autoDelete, tween.onComplete);
        }
        foreach (var entity in squashes)
        {
            ref var tween = ref squashes.First(entity);
            if (ExtrusionTo(ref tween, ref squashes.Second(entity), dt))
                Finish<ExtrusionToComponent>(entity, tween.autoDelete, null);
        }
        Flash(dt);
        Tint(dt);
    }

    private static bool MoveTo(ref MoveToComponent tween, ref TransformComponent transform, float dt)
    {
        var share = Advance(ref tween.time, tween.duration, dt);
        transform.position = Vector2.Lerp(tween.from, tween.to, share);
        return share >= 1;
    }

    private bool MoveToTarget(ref MoveToTargetComponent tween, ref TransformComponent transform, float dt)
    {
        var share = Advance(ref tween.time, tween.duration, dt);
        transform.position = Vector2.Lerp(tween.from, PlaceOf(tween.target, transform), share);
        return share >= 1;
    }

    private static bool MoveLerpTo(ref MoveLerpToComponent tween, ref TransformComponent transform, float dt) =>
        Approach(ref transform, tween.to, tween.speed, tween.min, dt);

    private bool MoveLerpToTarget(ref MoveLerpToTargetComponent tween, ref TransformComponent transform, float dt) =>
        Approach(ref transform, PlaceOf(tween.target, transform), tween.speed, tween.min, dt);

    private bool MoveToTargetBezier(ref MoveToTargetBezierComponent tween, ref TransformComponent transform, float dt)
    {
        var share = Advance(ref tween.time, tween.duration, dt);
        transform.position = MathCommonFunction.Bezier(tween.p1, tween.p2, PlaceOf(tween.target, transform), share);
        return share >= 1;
    }

    /// <summary>Leaves the scale as it was before.</summary>
    private static bool ExtrusionTo(ref ExtrusionToComponent tween, ref TransformComponent transform, float dt)
    {
        if (tween.duration <= 0)
            return true;
        if (tween.time == 0)
            tween.scale = transform.scale;
        var share = Advance(ref tween.time, tween.duration, dt);
        var squash = share < 1 ? CurveMgr.Instance.Evaluate((int)BattleCurve.DAMAGE_EXTRUSION, share) : 0;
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
            colour.W = CurveMgr.Instance.Evaluate(tween.curveID, tween.time / tween.duration);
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
            if (tween.time == 0)
                tween.color = colour;
            tween.time += dt;
            var share = Math.Clamp(CurveMgr.Instance.Evaluate(tween.curveID, tween.time / tween.duration), 0, 1);
            colour = Vector4.Lerp(tween.color, tween.destColor, share);
            if (tween.time >= tween.duration)
                world.Pool<ColorChangeComponent>().Remove(entity);
        }
    }

    /// <summary>Takes the tween off first, so that whoever is told can start the next one.</summary>
    private void Finish<T>(int entity, bool autoDelete, Action? onComplete) where T : struct
    {
        var done = world.RefTo(entity);
        if (!autoDelete)
            world.Pool<T>().Remove(entity);
        onComplete?.Invoke();
        if (autoDelete)
            world.Delete(done);
    }

    /// <summary>The share of the way that is done; without a duration all of it.</summary>
    private static float Advance(ref float time, float duration, float dt)
    {
        if (duration <= 0)
            return 1;
        time = Math.Clamp(time + dt, 0, duration);
        return time / duration;
    }

    private static bool Approach(ref TransformComponent transform, Vector2 goal, float speed, float near, float dt)
    {
        var share = speed <= 0 ? 1 : MathF.Min(1, speed * dt);
        transform.position = Vector2.Lerp(transform.position, goal, share);
        return speed <= 0 || Vector2.DistanceSquared(transform.position, goal) <= near * near;
    }

    /// <summary>Where the target is; one that is gone leaves the entity where it stands.</summary>
    private Vector2 PlaceOf(int target, in TransformComponent transform) =>
        transforms.Has(target) ? transforms.Get(target).position : transform.position;
}
