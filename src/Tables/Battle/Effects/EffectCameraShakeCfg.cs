namespace GameConfig.Internal;

public sealed class EffectCameraShakeCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Desc { get; init; } = "";

    public float Duration { get; init; }

    public float Rotation { get; init; }

    public bool SizeAnim { get; init; }
}
