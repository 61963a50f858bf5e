namespace GameConfig.Struct;

/// <summary>Pools, one of which is drawn.</summary>
public sealed class SkillPoolData : BeanBase
{
    /// <summary>The pools.</summary>
    [Row(nameof(Tables.InSkillPool))]
    public int[] PoolID { get; init; } = [];

    /// <summary>How likely each of them is.</summary>
    public int[] Weight { get; init; } = [];
}
