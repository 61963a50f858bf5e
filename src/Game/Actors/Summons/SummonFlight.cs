namespace Vexa.Game.Actors;

/// <summary>Flies to its point and hits there.</summary>
public sealed class SummonFlight : SummonLook
{
    [NotCopied] private Vector2 start, bow;
    [NotCopied] private float passed;
    [NotCopied] private bool hasHit;

    /// <summary>Of the flight; 0 appears where it hits.</summary>
    [Setting] public float Seconds { get; set; }

    /// <summary>How long it stays there.</summary>
    [Setting] public float Stay { get; set; }

    /// <summary>How high it flies.</summary>
    [Setting] public float Height { get; set; }

    /// <summary>How far from the straight way it may go, to either side.</summary>
    [Setting] public float Bend { get; set; }

    protected override void Begin()
    {
        start = Node.Position.AsVector2();
        var way = Points[0] - start;
        var side = way == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(new Vector2(-way.Y, way.X));
        bow = new Vector2(0, Height) + side * Chance.Shared.Between(-Bend, Bend);
    }

    protected override void GoOn()
    {
        passed += Clock.Step;
        var share = Seconds > 0 ? Math.Min(passed / Seconds, 1) : 1;
        var place = Vector2.Lerp(start, Points[0], share) + bow * (4 * share * (1 - share));
        Node.Position = new Vector3(place, Node.Depth);
        if (share < 1)
            return;
        if (!hasHit)
        {
            hasHit = true;
            Hit(place);
        }
        else if (passed >= Seconds + Stay)
            End();
    }
}
