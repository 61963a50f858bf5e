namespace Vexa.Game.Battle.Rules;

public sealed partial class BulletNormal
{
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
}
