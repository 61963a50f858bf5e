namespace GameConfig.Internal;

/// <summary>Sends bullets one after another.</summary>
public abstract class BulletEmitter : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The bullet.</summary>
    [Row(nameof(Tables.InBullet))]
    public int BulletID { get; init; }

    /// <summary>How many.</summary>
    [Above(0, Or = "it fires nothing")]
    public int Count { get; init; } = 1;

    /// <summary>Seconds between them.</summary>
    public float Interval { get; init; }

    /// <summary>Seconds before the first.</summary>
    public float Delay { get; init; }

    /// <summary>They vanish with the caster, otherwise with what started the effect.</summary>
    public bool UseCasterToParent { get; init; }
}
