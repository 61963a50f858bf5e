namespace Vexa.Game.Battle;

/// <summary>Pick-ups that a clip puts on the field.</summary>
public sealed class GenItemData
{
    [Setting] public List<GenItemSubData> Datas { get; init; } = [];

    /// <summary>They jump out instead of lying there.</summary>
    [Setting] public bool isDrop { get; init; }

    /// <summary>Seconds after the clip.</summary>
    [Setting] public float delay { get; init; }
}

/// <summary>Some pick-ups of one kind.</summary>
public sealed class GenItemSubData
{
    [Setting] public int ID { get; init; }

    [Setting] public int Count { get; init; }

    /// <summary>How near and how far from the centre they lie; from the middle of the map, the place itself.</summary>
    [Setting] public Vector2 Range { get; init; }

    [Setting] public PositionType positionType { get; init; }
}
