namespace GameConfig.Internal;

public sealed class EffectResourceCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public Resource Res { get; init; } = new();

    public Vector2 Offset { get; init; }

    public Vector2 Anchor { get; init; }
}
