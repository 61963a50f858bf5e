namespace GameConfig.Player;

/// <summary>A day of the new player's report, from 0.</summary>
public sealed class RecruitsReport : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The first list is given, twice for an advert.</summary>
    [Filled]
    public PropInfo[][] Rewards { get; init; } = [];
}
