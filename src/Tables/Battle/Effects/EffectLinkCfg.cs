namespace GameConfig.Internal;

public sealed class EffectLinkCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string ResName { get; init; } = "";

    public Vector2 Size { get; init; }

    public int Count { get; init; }

    public EffetInfo[] Effects { get; init; } = [];

    public float Duration { get; init; }

    public float Interval { get; init; }

    public bool IsSort { get; init; }

    public string EnterSound { get; init; } = "";

    public string HitSound { get; init; } = "";
}
