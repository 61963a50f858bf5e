namespace GameConfig.Internal;

/// <summary>Shoots once from a fixed point of the view.</summary>
public sealed class EffectEmitterFixedPointCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What is fired.</summary>
    [Row(nameof(Tables.InBullet))]
    public int BulletID { get; init; }

    /// <summary>It vanishes with the caster, otherwise with what started the effect.</summary>
    public bool UseCasterToParent { get; init; }

    /// <summary>Seconds before it.</summary>
    public float Delay { get; init; }

    /// <summary>Where: 0 and 0 is the lower left corner, 1 and 1 the upper right.</summary>
    public Vector2 VeiwPoint { get; init; }

    /// <summary>Where it flies, in degrees from up.</summary>
    [Signed]
    public float Rotation { get; init; }
}
