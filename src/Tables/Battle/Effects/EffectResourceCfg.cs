namespace GameConfig.Internal;

/// <summary>A picture or a play of light that many things show.</summary>
public sealed class EffectResourceCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The art.</summary>
    [Asset("Prefab/Effect/{0}")]
    public Resource Res { get; init; } = new();

    /// <summary>Where it sits on a unit.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>The same in halves of the unit's body: 0 and 1 sits on its head.</summary>
    public Vector2 Anchor { get; init; }
}
