namespace Vexa.Game.Battle;

/// <summary>How a battlefield's ground is laid, and where it ends.</summary>
public enum MapType
{
    /// <summary>Endless in every direction.</summary>
    SlicedFull,

    /// <summary>Endless up and down; the box on the map limits its width.</summary>
    SliceUpDown,

    /// <summary>One field, as large as the box on the map.</summary>
    Fixed,

    /// <summary>One field, with outlines that say where one can walk.</summary>
    Pathfinding,

    /// <summary>Endless to both sides; the box on the map limits its height.</summary>
    SliceLeftRight,
}
