namespace GameConfig.Internal;

/// <summary>Runs effects on units near the hero.</summary>
public sealed class EffectSelectCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What each of them gets.</summary>
    [Filled(Or = "it does nothing")]
    public EffetInfo[] Effects { get; init; } = [];

    /// <summary>They must carry this buff.</summary>
    [Row(nameof(Tables.InEffectBuff), OrNone = true)]
    public int LimitBuffId { get; init; }

    /// <summary>So many stacks of it.</summary>
    public int LimitBuffLayer { get; init; }

    /// <summary>Only those whom something can hold: no bosses.</summary>
    public bool CanBeHeld { get; init; }

    /// <summary>Friends rather than monsters.</summary>
    public bool IsFriend { get; init; }

    /// <summary>Most units, the nearest first; 0 means all.</summary>
    public int Count { get; init; }

    /// <summary>Each effect runs as often as units were found.</summary>
    public bool RealCountIsFor { get; init; }

    /// <summary>Spares the target of what started this.</summary>
    public bool ExcludeParamTarget { get; init; }
}
