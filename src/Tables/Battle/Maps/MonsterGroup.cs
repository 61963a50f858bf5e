namespace GameConfig.Struct;

/// <summary>A name for a monster on one map.</summary>
public sealed class MonsterGroup : BeanBase
{
    /// <summary>What spawn points, timelines and waves call it.</summary>
    [Filled]
    public string Name { get; init; } = "";

    /// <summary>The monster.</summary>
    [Row(nameof(Tables.InMonster))]
    public int ID { get; init; }

    /// <summary>Whether it plays one of the map's bosses.</summary>
    public bool IsBoss => Name.StartsWith("BOSS", StringComparison.Ordinal);
}
