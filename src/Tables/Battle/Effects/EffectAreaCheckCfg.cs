namespace GameConfig.Internal;

/// <summary>A field on the ground that works on the caster while he stands in it.</summary>
public sealed class EffectAreaCheckCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Seconds between two tests.</summary>
    public float Interval { get; init; } = 0.5f;

    /// <summary>Seconds that it lies there.</summary>
    [Above(0, Or = "it is gone at once")]
    public float Time { get; init; }

    /// <summary>Its art, whose border is the field's.</summary>
    [Row(nameof(Tables.InEffectResource))]
    public int EffectRes { get; init; }

    /// <summary>What it does.</summary>
    [Filled(Or = "it does nothing")]
    public EffetInfo[] TriggerEffect { get; init; } = [];
}
