namespace Vexa.Game.UI;

/// <summary>The way in which a <see cref="UITimerChange"/> counts.</summary>
public enum TimerMode
{
    Countdown = 0,
    Stopwatch = 1,
}
