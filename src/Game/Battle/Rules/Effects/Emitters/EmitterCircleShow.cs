/*
 * Shoots bullets one direction after another round the owner, ring by ring. Emit places each shot
 * by the base's count, BeginAgain moves on to the next ring, and IsResting puts a pause between
 * rings.
 */
namespace Vexa.Game.Battle.Rules;

/// <summary>Shoots rings.</summary>
[Effect(EffectType.EMI_CIRLCE)]
public sealed class EmitterCircleShow : EmitterShow
{
    private EffectEmitterCircleCfg config = null!;
    private float startAngle;
    private int currentStep;
    private float stepIntervalTimer;
    private int configCount;

    protected override (float Delay, float Interval, int Count) Pace => (config.Delay, config.Interval, configCount);

    public override void OnInit()
    {
        base.OnInit();
        config = Rows.InEffectEmitterCircle.Get(Id);
        // Taken once, so all rings keep the heading from the start even if the owner turns.
        startAngle = float.RadiansToDegrees(MathCommonFunction.Angle(GetDir(config.EmitterDir, Battle.PlaceOf(ownerEntity))));
        (currentStep, stepIntervalTimer, configCount) = (0, 0, config.Count + More);
    }

    protected override bool IsResting(float dt)
    {
        // Rests only before the first shot of a later ring; the first ring and a ring under way
        // are not held up.
        if (currentStep == 0 || count > 0 || stepIntervalTimer >= config.StepInterval)
            return false;
        stepIntervalTimer += dt;
        return true;
    }

    protected override bool BeginAgain()
    {
        if (++currentStep >= config.StepCount)
            return false;
        (count, stepIntervalTimer, interval) = (0, 0, config.Interval);
        return true;
    }

    protected override void Emit()
    {
        // The far end is left out: four shots over 0 to 360 stand at 0, 90, 180 and 270, so none
        // doubles the first.
        var angle = startAngle + config.Angle.X + (config.Angle.Y - config.Angle.X) * count / configCount;
        var direction = MathCommonFunction.Direction(float.DegreesToRadians(config.Clockwise ? angle : -angle));
        var position = Battle.PlaceOf(ownerEntity) + direction * MathCommonFunction.GetArrayValue(config.Radius, currentStep, config.Radius[0]);
        foreach (var id in config.BulletIDs)
        {
            var reach = config.GenTargetPos ? MathCommonFunction.General.Between(config.TargetPosRandom.X, config.TargetPosRandom.Y) : 0;
            CreateBullet(id, position, direction, !config.UseCasterToParent, position + direction * reach);
        }
    }
}
