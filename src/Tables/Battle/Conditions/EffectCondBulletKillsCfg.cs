namespace GameConfig.Internal;

public sealed class EffectCondBulletKillsCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int[] Group { get; init; } = [];
}
