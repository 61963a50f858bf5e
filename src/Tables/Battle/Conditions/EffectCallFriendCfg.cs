namespace GameConfig.Internal;

/// <summary>Met when the hero summons somebody.</summary>
public sealed class EffectCallFriendCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Who counts; empty allows all.</summary>
    [Row(nameof(Tables.InMonster))]
    public int[] LimitMonsterId { get; init; } = [];
}
