namespace Vexa.Game.Actors;

/// <summary>Lets a part of a mind look about only now and then.</summary>
internal struct Pace
{
    public const float Usual = 0.5f;

    private double currTime;

    public bool IsDue(Clock clock, float frequency)
    {
        if (clock.Now - currTime < frequency)
            return false;
        currTime = clock.Now;
        return true;
    }
}
