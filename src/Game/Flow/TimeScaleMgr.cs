namespace Vexa.Game.Flow;

/// <summary>Freezes or slows the game for a moment of real time.</summary>
public sealed class TimeScaleMgr : VexaSingleton<TimeScaleMgr>
{
    /// <summary>Game seconds between two of them, so that a busy fight doesn't stutter.</summary>
    private const double cd = 0.25;

    private int resetTimer = -1;
    private double phaseStartTime;
    private double lastTime = double.NegativeInfinity;
    private float FreezeDuration;

    private static Clocks Clocks => GameRun.Scene.Clocks;

    public void Play(float freezeDuration, float scaleTime, bool igornCd)
    {
        if (!igornCd && Clocks.Engine.Now - lastTime < cd)
            return;
        (FreezeDuration, phaseStartTime, lastTime) = (freezeDuration, Clocks.Real.Now, Clocks.Engine.Now);
        Clocks.Engine.Scale = scaleTime;
        TimerMgr.Instance.RemoveTimer(resetTimer);
        resetTimer = TimerMgr.Instance.AddTimer(_ => OnTimerCall(), 0, isLoop: true, isUnscaled: true);
    }

    private void OnTimerCall()
    {
        if (Clocks.Real.Now - phaseStartTime < FreezeDuration)
            return;
        Clocks.Engine.Scale = 1;
        TimerMgr.Instance.RemoveTimer(resetTimer);
        resetTimer = -1;
    }
}
