namespace Vexa.Game.Actors;

/// <summary>Pulls all enemies around the caster together.</summary>
public sealed class KovraSkillTractionControl : KovraSkillSubControl
{
    private const double Pull = 0.3;

    /// <summary>How far from each other those end who are pulled.</summary>
    private const float Nearest = 0.2f, Farthest = 0.5f;

    protected override void Cast()
    {
        ShowCastOnCaster();
        WorkAtCastPoints(Work);
    }

    private void Work()
    {
        Summon();
        if (!IsActivity)
            return;
        var middle = Player.Place + Offset();
        foreach (var enemy in RPG.PlayerManager.GetAllEnemyList(Player, isRemove: true) ?? [])
        {
            if (!enemy.PlayerStateControl.CanBeAttack || Player.DistanceTo(enemy) >= Show.TractionDistance)
                continue;
            enemy.PlayerNavControl.StopMove();
            Tween.StopAll(enemy.PlayerObjRoot);
            var way = enemy.Place - middle;
            var place = middle + (way == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(way)) * RPG.Chance.Between(Nearest, Farthest);
            Tween.Of(enemy.PlayerObjRoot).At(Show.TractionDelay).MoveInWorld(enemy.PlayerObjRoot, place, Pull, Ease.Linear);
        }
    }

    /// <summary>From the caster to the place to which he pulls, as "x,y".</summary>
    private Vector2 Offset() => Show.TractionOffsetPosArray.Split(',') is [var x, var y]
        ? new Vector2(AuthoredNumber.Read(x), AuthoredNumber.Read(y)) : Vector2.Zero;
}
