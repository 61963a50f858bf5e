namespace GameConfig.Internal;

/// <summary>Shakes the camera.</summary>
public sealed class EffectCameraShakeCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>A note for us.</summary>
    public string Desc { get; init; } = "";

    /// <summary>Seconds.</summary>
    [Above(0, Or = "nothing shakes")]
    public float Duration { get; init; } = 0.3f;

    [Unused]
    public float Rotation { get; init; }

    /// <summary>The view also pulses.</summary>
    public bool SizeAnim { get; init; }
}
