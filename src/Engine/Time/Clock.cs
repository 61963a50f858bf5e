namespace Vexa.Engine;

/// <summary>A named time: it advances once a step and stands still in between.</summary>
public sealed class Clock(string name, Clock? source = null)
{
    /// <summary>Sums of steps miss round times by less than this.</summary>
    internal const double Grain = 1e-9;

    public string Name { get; } = name;

    /// <summary>Seconds since the clock was made.</summary>
    public double Now { get; private set; }

    /// <summary>Seconds that the present step lasts on this clock.</summary>
    public double Delta { get; private set; }

    /// <summary>The same as a float, for the many places that move something.</summary>
    public float Step => (float)Delta;

    /// <summary>How fast the clock runs against its source; a change counts from the next step on.</summary>
    public double Scale { get; set; } = 1;

    internal void Advance(double seconds)
    {
        Delta = (source?.Delta ?? seconds) * Math.Max(0, Scale);
        Now += Delta;
    }

    internal void SetDelta(double seconds) => Delta = seconds;

    internal void Tick(long ticks)
    {
        Delta = Clocks.StepSeconds;
        Now = ticks * Clocks.StepSeconds;
    }
}
