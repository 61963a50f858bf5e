using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

/// <summary>The battle's clock: stands in a pause, runs up to twice as fast, and drives the engine's clock of that name.</summary>
public sealed class GameState
{
    public const float TimeSacleMin = 1;
    public const float TimeScaleMax = 2;

    private static Clocks? clocks;
    private static float _timeScale = 1;
    private static bool isRunning;
    private static double start;

    /// <summary>Starts a battle's time; there is one at a time.</summary>
    public GameState(Clocks clocks)
    {
        GameState.clocks = clocks;
        (IsOver, IsWon, IsStart, _timeScale, start) = (false, false, false, 1, clocks.Battle.Now);
        IsRunning = true;
        GameEventMgr.Instance.AddEventListener(CommonGameEvent.OnGamePause, OnGamePause);
        GameEventMgr.Instance.AddEventListener(CommonGameEvent.OnGameResume, OnGameResume);
    }

    /// <summary>Battle time flows.</summary>
    public static bool IsRunning
    {
        get => isRunning;
        private set
        {
            isRunning = value;
            Drive();
        }
    }

    /// <summary>The battle has ended.</summary>
    public static bool IsOver { get; set; }

    /// <summary>The level is passed, and its victory is about to be shown: nothing that still happens takes it away.</summary>
    public static bool IsWon { get; set; }

    /// <summary>The fight proper has begun.</summary>
    public static bool IsStart { get; set; }

    public static float TimeScale
    {
        get => _timeScale;
        set
        {
            _timeScale = Math.Clamp(value, TimeSacleMin, TimeScaleMax);
            Drive();
        }
    }

    /// <summary>Battle seconds that this frame lasts.</summary>
    public static float DeltaTime => isRunning && clocks is not null ? clocks.Engine.Step * _timeScale : 0;

    /// <summary>Battle seconds since this battle began: what its states, cooldowns and waits count by.</summary>
    public static float Now => clocks is null ? 0 : (float)(clocks.Battle.Now - start);

    public void Release()
    {
        IsRunning = false;
        (IsOver, IsWon, IsStart, _timeScale) = (true, false, false, 1);
        clocks = null;
        GameEventMgr.Instance.RemoveEventListener(CommonGameEvent.OnGamePause, OnGamePause);
        GameEventMgr.Instance.RemoveEventListener(CommonGameEvent.OnGameResume, OnGameResume);
    }

    private void OnGamePause() => IsRunning = false;

    private void OnGameResume() => IsRunning = true;

    private static void Drive()
    {
        if (clocks is not null)
            clocks.Battle.Scale = isRunning ? _timeScale : 0;
    }
}
