namespace Vexa.Game.Battle.Rules;

/// <summary>Whom the hero has his eyes on.</summary>
internal static class Aim
{
    private static GameBattleManager Battle => GameBattleManager.Instance;

    /// <summary>False without a living enemy; a target that has fallen is forgotten.</summary>
    public static bool HasTarget()
    {
        var attributes = Battle.SceService.HeroService.HeroAttributes;
        var target = (int)attributes.GetValue(AttrType.HATRED);
        if (target < 1)
            return false;
        if (Battle.CheackHaveMomonster(target))
            return true;
        attributes.SetValue(AttrType.HATRED, 0f);
        return false;
    }
}
