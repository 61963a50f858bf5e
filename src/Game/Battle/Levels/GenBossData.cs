namespace Vexa.Game.Battle;

/// <summary>The bosses of a clip, and the fence that keeps the hero with them.</summary>
public sealed class GenBossData
{
    [Setting] public BossData boss { get; init; } = new();

    [Setting] public PositionType positionType { get; init; }

    [Setting] public bool isFence { get; init; }

    /// <summary>The posts are monsters too.</summary>
    [Setting] public string fenceName { get; init; } = "";

    [Setting] public int fenceCount { get; init; }
    [Setting] public FenceShape fenceShape { get; init; }
    [Setting] public float fenceRadius { get; init; }
    [Setting] public float fenceWidth { get; init; }
    [Setting] public float fenceHeiight { get; init; }
}

/// <summary>Who comes, and where they stand.</summary>
public sealed class BossData
{
    /// <summary>Names out of the map's monster groups, or ids of monsters.</summary>
    [Setting] public List<string> names { get; init; } = [];

    /// <summary>How many of them come; at least one.</summary>
    [Setting] public int limitCount { get; init; }

    /// <summary>In any order.</summary>
    [Setting] public bool randomCreate { get; init; }

    /// <summary>From the map's centre to the middle of their row.</summary>
    [Setting] public Vector2 pos { get; init; }

    /// <summary>Between two of them, from 2.5 to 5.</summary>
    [Setting] public float space { get; init; }

    [Setting] public List<AttrRatio> attrRatio { get; init; } = [];
}

public enum FenceShape { Circle, Rect }
