namespace Vexa.Game.Battle.Rules;

/// <summary>Whom the hero has his eyes on.</summary>
internal static class Aim
{
    private const float Reach = 5;

    private static readonly List<int> near = [];

    private static GameBattleManager Battle => GameBattleManager.Instance;

    /// <summary>False without a living enemy near. Who stands still looks for the next one only here.</summary>
    private static bool HasTarget()
    {
        var target = (int)Battle.SceService.HeroService.HeroAttributes.GetValue(AttrType.HATRED);
        return (target > 0 && Battle.CheackHaveMomonster(target)) || FindTarget() > 0;
    }

    /// <summary>Whether an enemy is as near as a skill needs him to be; without a reach, any whom the hero sees will do.</summary>
    public static bool HasTarget(float reach)
    {
        if (reach <= 0)
            return HasTarget();
        var around = AABB.New(new Vector2(reach), Battle.SceService.HeroService.HeroPosition);
        Battle.GetNearestMonster(around, near, sort: false);
        around.Release();
        return near.Count > 0;
    }

    /// <summary>Turns his eyes to the nearest enemy; 0 for none.</summary>
    public static int FindTarget()
    {
        var hero = Battle.SceService.HeroService;
        var target = Battle.NearestMonster(hero.HeroPosition);
        var away = Vector2.Abs(Battle.PlaceOf(target) - hero.HeroPosition);
        if (target < 0 || MathF.Max(away.X, away.Y) > Reach)
            target = 0;
        hero.HeroAttributes.SetValue(AttrType.HATRED, (float)target);
        return target;
    }
}
