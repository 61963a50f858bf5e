namespace Vexa.Game.Actors;

/// <summary>Shines from the weapon to the target and burns him now and then.</summary>
public sealed class SummonRay : SummonLook
{
    [NotCopied] private float passed;
    [NotCopied] private float nextHit;

    [Setting] public float Seconds { get; set; } = 1;

    /// <summary>Seconds between two hits.</summary>
    [Setting] public float Interval { get; set; } = 0.5f;

    protected override void GoOn()
    {
        var (target, weapon) = (Points[0], Points[1]);
        Node.Position = new Vector3(weapon, Node.Depth);
        Get<LaserHelper>().OrNone()?.SetPos(target);
        passed += Clock.Step;
        if (passed >= Seconds)
            End();
        else if (passed >= nextHit)
        {
            nextHit += Interval;
            Hit(target);
        }
    }
}
