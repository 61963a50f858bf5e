/*
 * Replaces a hit by a fan of new bullets around the old heading, each one generation further on.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Splits the bullet that hit.</summary>
[Effect(EffectType.BULLET_SPLIT)]
public sealed class BulletSplitShow : BaseShow
{
    protected override void OnStart()
    {
        Exit();
        var config = Rows.InEffectBulletSplit.Get(Id);
        // With SplitTimes 1 the first bullet splits; its pieces carry 1, and 1 + 1 is too many.
        if (!GetUserParmas(out EffectParmas.BulletInfo hit) || hit.attributes.splitTimes + 1 > config.SplitTimes)
            return;
        var origin = Battle.PlaceOf(hit.entity);
        var heading = MathCommonFunction.Angle(hit.attributes.direction);
        var id = config.Value < 1 ? hit.id : config.Value;
        for (var i = 1; i <= config.SplitCount; i++)
        {
            // Dividing by one more than the count keeps pieces off the edges: two between -30 and
            // 30 degrees fly at -10 and 10.
            var turn = float.Lerp(config.Angle.X, config.Angle.Y, i / (config.SplitCount + 1f));
            var attributes = Services.BulletService.NewAttributes(id);
            attributes.direction = MathCommonFunction.Direction(heading + float.DegreesToRadians(turn));
            attributes.position = origin + attributes.direction;
            attributes.splitTimes = hit.attributes.splitTimes + 1;
            Battle.CreateBullet(id, Caster, ownerEntity, parent, damagePercentage, ref attributes);
        }
    }
}
