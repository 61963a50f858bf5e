namespace Vexa.Engine;

/// <summary>The clocks of a scene, by name.</summary>
public sealed class Clocks
{
    public const int StepsPerSecond = 48;
    public const double StepSeconds = 1.0 / StepsPerSecond;

    private const long WholeStep = 1 << 24;

    private readonly Dictionary<string, Clock> byName = [];
    private readonly List<Clock> derived = [];
    private long engineProgress;
    private long fixedTicks;

    public Clocks()
    {
        Real = Register(new Clock("Real"));
        Engine = Register(new Clock("Engine"));
        Fixed = Register(new Clock("Fixed"));
        Battle = Add("Battle", Engine);
    }

    /// <summary>Wall-clock time; in a run stepped by hand, the steps.</summary>
    public Clock Real { get; }

    /// <summary>The game's own time, which can be slowed down to a stand.</summary>
    public Clock Engine { get; }

    /// <summary>Advances in equal steps of engine time.</summary>
    public Clock Fixed { get; }

    /// <summary>The battlefield's time: stands in a pause, runs up to twice as fast.</summary>
    public Clock Battle { get; }

    public Clock this[string name] =>
        byName.TryGetValue(name, out var clock) ? clock
            : throw new ArgumentException($"There is no clock '{name}'. Known: {string.Join(", ", byName.Keys)}.");

    /// <summary>Adds a clock that runs on another one.</summary>
    public Clock Add(string name, Clock source)
    {
        var clock = Register(new Clock(name, source));
        derived.Add(clock);
        return clock;
    }

    /// <summary>Starts a step and tells how many fixed steps fall into it.</summary>
    internal int Advance(double realSeconds)
    {
        Real.Advance(realSeconds);
        Engine.Advance(StepSeconds);
        foreach (var clock in derived)
            clock.Advance(0);
        engineProgress += (long)Math.Round(Math.Max(0, Engine.Scale) * WholeStep);
        var due = (int)(engineProgress / WholeStep);
        engineProgress %= WholeStep;
        Fixed.SetDelta(due * StepSeconds);
        return due;
    }

    internal void TickFixed() => Fixed.Tick(++fixedTicks);

    private Clock Register(Clock clock)
    {
        byName.Add(clock.Name, clock);
        return clock;
    }
}
