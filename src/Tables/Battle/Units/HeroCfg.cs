namespace GameConfig.Internal;

/// <summary>A hero in battle.</summary>
public sealed class HeroCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What he starts from; levels and stars are added.</summary>
    public Struct.Attribute[] Attributes { get; init; } = [];

    [Unused]
    public int WeaponID { get; init; }

    /// <summary>Skills he always has.</summary>
    [Row(nameof(Tables.InSkill))]
    public int[] Skills { get; init; } = [];

    /// <summary>Who pushes whom: the lower one gives way.</summary>
    public int CollisionLevel { get; init; }

    /// <summary>Heavier bodies give way less; 0 cannot be pushed.</summary>
    public int Mass { get; init; } = 1;

    /// <summary>Shape of his body.</summary>
    public CollisionShape Shape { get; init; } = CollisionShape.CIRCLE;

    [Unused]
    public Vector2 ShapeSize { get; init; }

    /// <summary>What happens when he revives; one of them must revive him.</summary>
    public EffetInfo[] ReviveEffects { get; init; } = [];
}
