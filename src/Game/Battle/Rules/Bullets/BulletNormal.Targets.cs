namespace Vexa.Game.Battle.Rules;

public sealed partial class BulletNormal
{
    /// <summary>From one enemy to the next it looks so far.</summary>
    private static readonly Vector2 sight = new(6, 4.5f);
    private static readonly List<int> around = [];

    /// <summary>Where any enemy in the box is; without one the caster's own place.</summary>
    public Vector2 GetRandomTargetPos(AABB box)
    {
        if (!IsHeros)
            return Services.HeroService.HeroPosition;
        return Battle.PlaceOf(Battle.GetRandomMonster(box, out var target) ? target : CasterEntity);
    }

    /// <summary>Fills the list with enemies in the box, the nearest first.</summary>
    public bool GetNearestTarget(AABB box, List<int> found)
    {
        if (IsHeros)
            return Battle.GetNearestMonster(box, found, sort: true);
        found.Clear();
        found.Add(Services.HeroService.heroEntity);
        return true;
    }

    /// <summary>The enemy nearest to it but for the one that it has just struck; -1 without one. Whom it still touches it would pass without a blow.</summary>
    private int NextTo(int struck)
    {
        var box = AABB.New(sight, Battle.PlaceOf(Entity));
        GetNearestTarget(box, around);
        box.Release();
        around.Remove(struck);
        return around.Count > 0 ? around[Math.Max(0, around.FindIndex(enemy => !Touches(enemy)))] : -1;
    }

    private bool Touches(int enemy) => CollisionHelper.Test(ShapeOf(Entity), ShapeOf(enemy).Figure, out _);

    private static BodyShape ShapeOf(int entity) => new(Battle.EcsCache.ColliderCache.Get(entity), Battle.EcsCache.TransformCache.Get(entity));
}
