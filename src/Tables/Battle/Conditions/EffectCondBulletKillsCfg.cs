namespace GameConfig.Internal;

/// <summary>Met when one of these bullets kills.</summary>
public sealed class EffectCondBulletKillsCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The bullets.</summary>
    [Row(nameof(Tables.InBullet))]
    [Filled(Or = "it is never met")]
    public int[] Group { get; init; } = [];
}
