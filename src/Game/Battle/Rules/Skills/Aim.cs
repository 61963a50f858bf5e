namespace Vexa.Game.Battle.Rules;

/// <summary>Whom the hero has his eyes on.</summary>
internal static class Aim
{
    private const float Reach = 5;

    private static GameBattleManager Battle => GameBattleManager.Instance;

    /// <summary>False without a living enemy near. Who stands still looks for the next one only here.</summary>
    public static bool HasTarget()
    {
        var target = (int)Battle.SceService.HeroService.HeroAttributes.GetValue(AttrType.HATRED);
        return (target > 0 && Battle.CheackHaveMomonster(target)) || FindTarget() > 0;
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
