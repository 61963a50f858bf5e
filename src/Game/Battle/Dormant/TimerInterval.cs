namespace Vexa.Game.Battle.Rules;

/// <summary>Calls back at intervals for as long as it lasts; a negative length has no end, a negative interval no pause.</summary>
public struct TimerInterval
{
    public float duration;
    public float interval;
    private Action<int>? callbacks;
    private float intervalDt;
    private int excuteTimes;
    private float durationDt;

    /// <summary>Hears how often it was called before.</summary>
    public event Action<int> call
    {
        add => callbacks += value;
        remove => callbacks -= value;
    }

    /// <summary>False once its time is over.</summary>
    public bool Update(float dt)
    {
        durationDt += dt;
        if (duration >= 0 && durationDt >= duration)
            return false;
        intervalDt += dt;
        if (interval >= 0 && intervalDt <= interval)
            return true;
        callbacks?.Invoke(excuteTimes++);
        intervalDt = 0;
        return true;
    }
}
