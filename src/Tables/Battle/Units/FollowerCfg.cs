namespace GameConfig.Internal;

public sealed class FollowerCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public Resource Res { get; init; } = new();

    public int[] Skills { get; init; } = [];

    public float Scale { get; init; }

    public Vector2 Offset { get; init; }

    public float Speed { get; init; }
}
