namespace GameConfig.Internal;

public sealed class EffectDamageCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public DamageType Type { get; init; }

    public Element EleType { get; init; }

    public float DamageRatio { get; init; }

    public bool ComplexLogic { get; init; }

    [Optional]
    public Resource? HurtRes { get; init; }

    public bool HurtEffectFloow { get; init; }

    public bool HasText { get; init; }

    public string DamageTextD { get; init; } = "";

    public bool HasFlush { get; init; }

    public Vector3 FlushColor { get; init; }

    public bool Vibration { get; init; }
}
