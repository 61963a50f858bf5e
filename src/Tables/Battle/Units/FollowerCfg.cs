namespace GameConfig.Internal;

/// <summary>A companion that flies beside its owner.</summary>
public sealed class FollowerCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its art.</summary>
    [Asset("Prefab/Follower/{0}")]
    public Resource Res { get; init; } = new();

    /// <summary>What it casts.</summary>
    [Row(nameof(Tables.InSkill))]
    public int[] Skills { get; init; } = [];

    /// <summary>Size; 0 counts as 1.</summary>
    public float Scale { get; init; }

    /// <summary>Its place beside the owner.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>How eagerly it follows; 0 never leaves its place.</summary>
    public float Speed { get; init; }
}
