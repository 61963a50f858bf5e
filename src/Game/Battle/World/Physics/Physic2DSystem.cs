/*
 * Each frame of a running battle gives new bodies a broadphase entry, moves the bodies, refills
 * the grid, reports contacts, pushes solid pairs apart and casts the rays. The order in Run
 * matters: the grid keeps the boxes and shapes as they stood right after the move, and contacts
 * are judged on those, while pushes and rays read the live transforms again. Solid pairs travel
 * from the contact pass to the push rounds in one shared list. Mutual pushes gather in each body's
 * broadphase component until the end of a round.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Moves all bodies, finds out who touches whom, tells them, and pushes solid ones apart.</summary>
public sealed class Physic2DSystem : IInitSystem, IRunSystem
{
    /// <summary>
    /// The share of an impulse lost per second: at a frame of 0.02 it is 0.24 of what is left.
    /// </summary>
    private const float ImpulseDecay = 12;

    /// <summary>Rounds of pushing in a frame: so far does a push travel through a crowd, and without it crowds tremble.</summary>
    private const int PushRounds = 3;

    /// <summary>As many pushes at once move a body in full; more of them would throw it about, and share that way.</summary>
    private const float FullPushes = 3;

    private readonly BodyGrid grid = GameBattleManager.Instance.Bodies;
    /// <summary>
    /// Adding the broadphase component takes an entity out of this filter and into the one below,
    /// so each is taken in once.
    /// </summary>
    private readonly Filter<TransformComponent, ColliderComponent, RigBodyComponent> newcomers =
        new Filter<TransformComponent, ColliderComponent, RigBodyComponent>().Without<BroadphaseRefComponent>();
    private readonly Filter<TransformComponent, ColliderComponent, RigBodyComponent, BroadphaseRefComponent> bodies =
        new Filter<TransformComponent, ColliderComponent, RigBodyComponent, BroadphaseRefComponent>().Without<DirtyComponent>();
    private readonly Filter<RayComponent, TransformComponent, ColliderComponent> rays = new();
    private readonly Pool<BroadphaseRefComponent> places = null!;
    private readonly Pool<RigBodyDisableComponent> disabled = null!;

    private readonly List<(int EntityA, int EntityB)> solids = new(4096);
    /// <summary>
    /// One bit mask per layer number, narrowed for each body by its collider's Ignores. It is empty
    /// without a GameCollision; then bodies still move, but none enters the grid.
    /// </summary>
    private int[] meets = [];
    private int shots;

    /// <summary>Whether contacts move bodies.</summary>
    public bool CollisonAffectPosition { get; set; } = true;

    public void Init(SystemGroup systems) =>
        (meets, shots) = (GameCollision.Instance?.MeetsOfAll() ?? [], GameCollision.GetCollisionLayer("HeroBullet")?.LayerIndex ?? -1);

    public void Run()
    {
        if (!GameState.IsRunning)
            return;
        TakeInNewcomers();
        // Nothing moves until the world has bounds. Trace relies on this check when it reads them
        // without one of its own.
        if (BroadphaseHelper.WorldBounds is not { } area)
            return;
        grid.Begin(area);
        Move(area, GameState.DeltaTime);
        grid.FindPairs();
        ResloveCollisions();
        Raytracing();
    }

    private void TakeInNewcomers()
    {
        foreach (var entity in newcomers)
        {
            ref var place = ref places.Add(entity);
            place.Entity = entity;
            // Move later rewrites the corners of this same box instead of making a new one each
            // frame.
            place.AABB = AABB.New(newcomers.Second(entity).Size, newcomers.First(entity).position);
        }
    }

    private void Move(AABB area, float dt)
    {
        foreach (var entity in bodies)
        {
            ref var collider = ref bodies.Second(entity);
            ref var body = ref bodies.Third(entity);
            ref var place = ref bodies.Fourth(entity);
            var box = place.AABB!;
            ref var transform = ref bodies.First(entity);
            transform.position += dt * (body.Velocity + body.Inertia + body.Impulse);
            body.Inertia -= dt * body.Inertia;
            // The cap makes a frame longer than 1/12 clear the impulse; without it the factor
            // would pass 1 and turn the push round.
            body.Impulse -= MathF.Min(1, ImpulseDecay * dt) * body.Impulse;
            var shape = new BodyShape(collider, transform);
            (box.Min, box.Max) = shape.Bounds;
            // A body outside the area, or on a layer beyond the table, stays out of the grid: it
            // keeps moving, but has no contacts, no pushes and no ray hits in this frame.
            place.IsOutOfBounds = !box.Overlap(area);
            if (!place.IsOutOfBounds && collider.Layer < meets.Length)
                grid.Add(entity, box, shape, collider.Layer, meets[collider.Layer] & ~collider.Ignores, body.IsStatic);
        }
    }

    private void ResloveCollisions()
    {
        GameCollision.DecreEvent();
        solids.Clear();
        foreach (var (bodyA, bodyB) in grid.Pairs)
        {
            var (a, b) = (grid.EntityOf(bodyA), grid.EntityOf(bodyB));
            // The event of an earlier pair can have taken a body out of the filter since the grid
            // was filled, and its components must not be read then.
            if (!bodies.Has(a) || !bodies.Has(b))
                continue;
            var (layerA, layerB) = (grid.LayerOf(bodyA), grid.LayerOf(bodyB));
            // The pair is listed before the exact test, because a push in one round can bring two
            // near bodies into touch for the next. Triggers and disabled bodies still get their
            // events below.
            if (CollisonAffectPosition && !GameCollision.CheckTrigger(layerA, layerB) && !disabled.Has(a) && !disabled.Has(b))
                solids.Add((a, b));
            // Each side is shaped by the other's layer: against the hero's bullets a body counts
            // with its Figure, while the push rounds use the plain shape.
            if (CollisionHelper.Test(ShapeFor(layerB, bodyA), ShapeFor(layerA, bodyB), out var contact))
                GameCollision.HandleEvent(a, b, layerA, layerB, contact);
        }
        GameCollision.HandleExitEvent();
        for (var round = 0; round < PushRounds; round++)
            PushApart();
    }

    /// <summary>
    /// Mutual pushes are applied only after all pairs are tested, so they do not disturb each other
    /// within a round. One-sided pushes move the body at once, and later pairs see that.
    /// </summary>
    private void PushApart()
    {
        foreach (var (a, b) in solids)
        {
            if (bodies.Has(a) && bodies.Has(b) && CollisionHelper.Test(ShapeOf(a), ShapeOf(b), out var contact))
                Push(a, b, contact.Normal * contact.Penetration);
        }
        // A body may stand in several pairs; the first GiveWay empties what it gathered, and
        // further calls do nothing.
        foreach (var (a, b) in solids)
        {
            GiveWay(a);
            GiveWay(b);
        }
    }

    /// <summary>Shares the way out by mass. What does not give way, for its mass or its level, keeps the other out at once.</summary>
    private void Push(int a, int b, Vector2 way)
    {
        ref var bodyA = ref bodies.Third(a);
        ref var bodyB = ref bodies.Third(b);
        // A higher level counts as weight 0 against a lower one. The way points from a to b: with
        // weights 1 and 3 and a way of 4, a goes back by 1 and b goes on by 3. If both weights are
        // 0, neither moves.
        var weightA = bodyA.CollisionLevel > bodyB.CollisionLevel ? 0 : bodyA.InvMass;
        var weightB = bodyB.CollisionLevel > bodyA.CollisionLevel ? 0 : bodyB.InvMass;
        if (weightA > 0 && weightB > 0)
        {
            bodies.Fourth(a).Take(-way * (weightA / (weightA + weightB)));
            bodies.Fourth(b).Take(way * (weightB / (weightA + weightB)));
        }
        else if (weightA > 0)
        {
            bodies.First(a).position -= way;
        }
        else if (weightB > 0)
        {
            bodies.First(b).position += way;
        }
    }

    private void GiveWay(int entity)
    {
        if (!bodies.Has(entity))
            return;
        ref var place = ref bodies.Fourth(entity);
        if (place.Pushes == 0)
            return;
        // Two pushes leave the divisor at 1; six make it 2, so the gathered push is halved.
        bodies.First(entity).position += place.Push / MathF.Max(1, place.Pushes / FullPushes);
        (place.Push, place.Pushes) = (Vector2.Zero, 0);
    }

    private void Raytracing()
    {
        foreach (var entity in rays)
        {
            ref var ray = ref rays.First(entity);
            ray.Source = rays.Second(entity).position;
            ray.Rotation = rays.Second(entity).rotation;
            // Dir is used as it stands and is not turned by Rotation. The share counts only on a
            // hit, so HitPoint is zero without one and Hit must be read first.
            ray.Hit = Trace(entity, ray.Source, ray.Dir * ray.Length, rays.Third(entity).Layer, out var share);
            ray.HitPoint = ray.Hit ? Vector2.Lerp(ray.Source, ray.Target, share) : Vector2.Zero;
        }
    }

    /// <summary>Goes from cell to cell, and ends in the first one that holds what the ray meets.</summary>
    private bool Trace(int own, Vector2 source, Vector2 way, int layer, out float nearest)
    {
        nearest = float.PositiveInfinity;
        foreach (var (cell, end) in new CellWalk(source, way, BroadphaseHelper.WorldBounds!.Centre))
        {
            foreach (var body in grid.BodiesAt(cell))
            {
                var entity = grid.EntityOf(body);
                // Only the layers decide here; a collider's Ignores play no part.
                if (entity != own && bodies.Has(entity) && GameCollision.CheckCollision(layer, bodies.Second(entity).Layer)
                    && CollisionHelper.OnIntersection(source, way, ShapeOf(entity), out var share))
                    nearest = MathF.Min(nearest, share);
            }
            // A body can reach over several cells, so a hit found here may lie beyond this cell,
            // with a nearer body still to come. The walk ends only when the nearest share lies
            // within the part of the way covered so far.
            if (nearest <= end)
                return true;
        }
        return false;
    }

    /// <summary>With what a body meets that layer.</summary>
    private BodyShape ShapeFor(int layer, int body) => layer == shots ? grid.ShapeOf(body).Figure : grid.ShapeOf(body);

    /// <summary>
    /// Built from the live transform, so each push round sees what the rounds before it moved.
    /// </summary>
    private BodyShape ShapeOf(int entity) => new(bodies.Second(entity), bodies.First(entity));
}
