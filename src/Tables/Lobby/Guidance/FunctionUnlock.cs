namespace GameConfig.Player;

/// <summary>When a part of the game opens.</summary>
public sealed class FunctionUnlock : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>By itself, or at the first tap.</summary>
    public UnLockType UnLockType { get; init; } = UnLockType.AutoUnlock;

    /// <summary>Groups of conditions, one of which must hold: 1 player level, 2 stage, 3 equipment, 4 minutes survived, 5 road.</summary>
    [Between(1, 5)]
    public int[][] Tpye { get; init; } = [];

    /// <summary>Their numbers.</summary>
    [JsonPropertyName("parameter")]
    public double[][] Parameter { get; init; } = [];

    /// <summary>Is shown at all.</summary>
    public bool ShowEnter { get; init; } = true;
}
