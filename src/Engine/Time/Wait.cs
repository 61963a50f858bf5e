namespace Vexa.Engine;

/// <summary>Something a routine can wait for; asked once a step.</summary>
public interface IWait
{
    bool IsOver { get; }
}

/// <summary>
/// What a routine can hand out to pause: nothing (the next step), a number of seconds, one of these, another routine,
/// or an inner sequence, which starts at once.
/// </summary>
public static class Wait
{
    /// <summary>Goes on with the next fixed step.</summary>
    public static object FixedStep { get; } = new();

    /// <summary>Goes on when this step's picture has been put together.</summary>
    public static object EndOfFrame { get; } = new();

    public static object Seconds(double seconds, Clock? clock = null) => new TimeWait(seconds, clock);

    public static object Until(Func<bool> condition) => new ConditionWait(condition);

    internal sealed record TimeWait(double Length, Clock? Clock);

    private sealed class ConditionWait(Func<bool> condition) : IWait
    {
        public bool IsOver => condition();
    }
}
