namespace Vexa.Game.Actors;

/// <summary>Says where characters stand on a map: the player's side at its start, and the enemies of each wave.</summary>
public sealed class MapPointHelper : Component
{
    [Setting] public List<MapWave> allWave { get; set; } = [];

    [Setting] public List<MapPoint> formationDefPoint { get; set; } = [];
}

/// <summary>Enemies that come together.</summary>
public sealed class MapWave
{
    [Setting] public List<MapPoint> mapMonsterPoint { get; set; } = [];

    [Setting] public List<MapPoint> mapElitePoint { get; set; } = [];

    [Setting] public List<MapPoint> mapBossPoint { get; set; } = [];
}

/// <summary>A place on a map, and who appears there.</summary>
public sealed class MapPoint
{
    [Setting] public Vector2 pos { get; set; }

    [Setting] public float angle { get; set; }

    [Setting] public int monsterId { get; set; }
}
