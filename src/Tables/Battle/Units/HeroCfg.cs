namespace GameConfig.Internal;

public sealed class HeroCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public Struct.Attribute[] Attributes { get; init; } = [];

    public int WeaponID { get; init; }

    public int[] Skills { get; init; } = [];

    public int CollisionLevel { get; init; }

    public int Mass { get; init; }

    public CollisionShape Shape { get; init; }

    public Vector2 ShapeSize { get; init; }

    public EffetInfo[] ReviveEffects { get; init; } = [];
}
