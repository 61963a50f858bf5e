namespace GameConfig.Internal;

/// <summary>A hit.</summary>
public sealed class EffectDamageCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What it counts as; only a bullet's hit feeds conditions and statistics.</summary>
    public DamageType Type { get; init; } = DamageType.BULLET;

    /// <summary>Its element.</summary>
    public Element EleType { get; init; } = Element.PHYSICS;

    /// <summary>Share of the attacker's damage; 0 leaves only the points that the effect brings.</summary>
    [Share(100)]
    public float DamageRatio { get; init; } = 1;

    /// <summary>Can be critical, and all bonuses apply.</summary>
    public bool ComplexLogic { get; init; } = true;

    /// <summary>Shown at the target.</summary>
    [Optional]
    [Asset("Prefab/Effect/{0}")]
    public Resource? HurtRes { get; init; }

    /// <summary>That picture follows the target.</summary>
    public bool HurtEffectFloow { get; init; }

    /// <summary>The damage is shown as a number.</summary>
    public bool HasText { get; init; } = true;

    [Unused]
    public string DamageTextD { get; init; } = "";

    /// <summary>The target flashes.</summary>
    public bool HasFlush { get; init; } = true;

    /// <summary>Colour of the flash: red, green and blue from 0 to 1.</summary>
    [Between(0, 1)]
    public Vector3 FlushColor { get; init; } = Vector3.One;

    [Unused]
    public bool Vibration { get; init; }
}
