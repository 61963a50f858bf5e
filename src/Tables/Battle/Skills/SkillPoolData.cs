namespace GameConfig.Struct;

/// <summary>Pools, one of which is drawn.</summary>
public sealed class SkillPoolData : BeanBase
{
    /// <summary>The pools.</summary>
    [Row(nameof(Tables.InSkillPool))]
    [Filled]
    public int[] PoolID { get; init; } = [];

    /// <summary>How likely each of them is.</summary>
    [ForEach(nameof(PoolID))]
    public int[] Weight { get; init; } = [];
}
