using GameConfig.Enum;

namespace Vexa.Game.Battle.Services;

/// <summary>Loads the level and answers every question about its space, its waves and its loot.</summary>
public sealed partial class MapService : ServiceBase
{
    public bool HasAirBounds { get; private set; }

    /// <summary>Nobody is held in by a fence any more.</summary>
    public void RemoveAirBounds() => HasAirBounds = false;

    /// <summary>Scatters what a fallen monster leaves.</summary>
    public void MonsterDrop(float x, float y, MonsterType type, int monsterId) { }
}
