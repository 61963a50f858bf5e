using Vexa.Engine.Text;

namespace Vexa.Game.UI;

/// <summary>Shows the time that is left, or that has passed, in a text.</summary>
public sealed class UITimerChange : Component
{
    [NotCopied] private double elapsedTime;
    [NotCopied] private Func<TimeSpan>? timeLeft;

    [Setting] public TimerMode mode { get; set; }

    /// <summary>Takes hours, minutes and seconds, or with <see cref="showDay"/> days, hours and minutes.</summary>
    [Setting] public string timeFormat { get; set; } = "{0}:{1}:{2}";

    /// <summary>Seconds from which a countdown starts.</summary>
    [Setting] public float initialDuration { get; set; } = 300;

    [Setting] public bool showDay { get; set; }

    /// <summary>If not named, the text on this node.</summary>
    [Setting] public Label? timerText { get; set; }

    /// <summary>Heard when a countdown has run down.</summary>
    public Signal OnTimerComplete { get; } = new();

    public TimeSpan currentTime { get; private set; }

    public bool isRunning { get; private set; }

    public void SetDuration(TimeSpan duration) => SetDuration((float)duration.TotalSeconds);

    public void SetDuration(float seconds)
    {
        (initialDuration, timeLeft) = (seconds, null);
        ResetTimer();
    }

    /// <summary>Counts down by a calendar, which goes on while the machine sleeps and knows what comes after the end.</summary>
    public void Follow(Func<TimeSpan> timeLeft)
    {
        SetDuration(timeLeft());
        this.timeLeft = timeLeft;
        StartTimer();
    }

    public void StartTimer() => isRunning = true;

    public void StopTimer() => isRunning = false;

    /// <summary>Back to the start; a running timer runs on from there.</summary>
    public void ResetTimer()
    {
        elapsedTime = 0;
        Show(mode == TimerMode.Countdown ? initialDuration : 0);
    }

    protected override void OnCreated() => ResetTimer();

    protected override void OnFrame()
    {
        if (!isRunning)
            return;
        elapsedTime += Clock.Delta;
        if (mode == TimerMode.Stopwatch)
        {
            Show(elapsedTime);
            return;
        }
        var left = timeLeft?.Invoke().TotalSeconds ?? initialDuration - elapsedTime;
        Show(Math.Max(0, left));
        if (left > 0)
            return;
        isRunning = false;
        OnTimerComplete.Raise();
    }

    private void Show(double seconds)
    {
        var time = currentTime = TimeSpan.FromSeconds(seconds);
        if ((timerText.Exists() ? timerText : Get<Label>()) is { } text)
        {
            text.Text = showDay
                ? string.Format(timeFormat, time.Days, time.Hours, time.Minutes)
                : string.Format(timeFormat, (int)time.TotalHours, time.Minutes, time.Seconds);
        }
    }
}
