namespace Vexa.Game.Battle;

/// <summary>Flashes over the whole battle display.</summary>
public enum ScreenEffect
{
    Flush = 0,
    Flush_Red = 1,
    HeroFlush = 2,

    /// <summary>Goes on for as long as the hero is in danger.</summary>
    HeroFlushLoop = 3,
}
