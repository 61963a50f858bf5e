namespace GameConfig.Internal;

/// <summary>Puts the owner somewhere else.</summary>
public sealed class EffectTeleportCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Seconds before it happens.</summary>
    public float Delay { get; init; }

    /// <summary>Seconds that its picture stays afterwards.</summary>
    public float DisDelay { get; init; }

    /// <summary>To an enemy.</summary>
    public bool IsLocked { get; init; }

    /// <summary>To where the map's gate leads.</summary>
    public bool UseScenePosById { get; init; }

    /// <summary>To a fixed place.</summary>
    [Signed]
    public float PosX { get; init; }

    /// <summary>To a fixed place.</summary>
    [Signed]
    public float PosY { get; init; }

    /// <summary>Otherwise in this direction.</summary>
    public EmitterDir Dir { get; init; }

    /// <summary>And so far.</summary>
    public float Distance { get; init; }

    /// <summary>Shown on the way.</summary>
    [Row(nameof(Tables.InEffectResource), OrNone = true)]
    public int Vfx { get; init; }
}
