/*
 * Holds one shared id for each turn in a battle's run, so that senders and listeners refer to the
 * same event.
 */
namespace Vexa.Game.Battle;

/// <summary>Events of the battle's own clockwork.</summary>
public static class CommonGameEvent
{
    public static readonly EventId OnGameStart = new("BattleEventCore.OnGameStart");
    public static readonly EventId OnGamePause = new("BattleEventCore.OnGamePause");
    public static readonly EventId OnGameResume = new("BattleEventCore.OnGameResume");
    public static readonly EventId OnGameDestroy = new("BattleEventCore.OnGameDestroy");
}
