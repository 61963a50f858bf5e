namespace GameConfig.Internal;

public sealed class BulletWarningCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public WarningType Type { get; init; }

    public Resource Res { get; init; } = new();

    public float Diffusion { get; init; }

    public float Duration { get; init; }

    public Vector2 Size { get; init; }

    public bool IsOriginSize { get; init; }
}
