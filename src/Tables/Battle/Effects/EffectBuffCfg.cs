namespace GameConfig.Internal;

public sealed class EffectBuffCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public float Duration { get; init; }

    public float Interval { get; init; }

    public bool Immediate { get; init; }

    public int Overlays { get; init; }

    public int ResID { get; init; }

    public EffetInfo[] Effects { get; init; } = [];

    public bool IsSelf { get; init; }

    [Optional]
    public EffectCondition? RemoveCondition { get; init; }

    public string EnterSound { get; init; } = "";

    public string HitSound { get; init; } = "";
}
