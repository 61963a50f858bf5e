using Vexa.Framework;

namespace Vexa.Game.Battle;

/// <summary>Events of the battle's own clockwork.</summary>
public static class CommonGameEvent
{
    public static readonly int OnGameStart = StringId.StringToHash("BattleEventCore.OnGameStart");
    public static readonly int OnGamePause = StringId.StringToHash("BattleEventCore.OnGamePause");
    public static readonly int OnGameResume = StringId.StringToHash("BattleEventCore.OnGameResume");
    public static readonly int OnGameDestroy = StringId.StringToHash("BattleEventCore.OnGameDestroy");
}
