namespace GameConfig.Internal;

/// <summary>Effects that stay with a unit for a while.</summary>
public sealed class EffectBuffCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Seconds that it lasts; 0 means for as long as who gives it is there.</summary>
    public float Duration { get; init; }

    /// <summary>Seconds between two runs of its effects; 0 never repeats them, below 0 in each frame.</summary>
    [Signed]
    public float Interval { get; init; }

    /// <summary>They also run at once.</summary>
    public bool Immediate { get; init; }

    /// <summary>Most stacks on one unit.</summary>
    [AtLeast(1)]
    public int Overlays { get; init; } = 1;

    /// <summary>Shown on the unit.</summary>
    [Row(nameof(Tables.InEffectResource), OrNone = true)]
    public int ResID { get; init; }

    /// <summary>What it does.</summary>
    public EffetInfo[] Effects { get; init; } = [];

    /// <summary>Goes to the caster rather than to the target.</summary>
    public bool IsSelf { get; init; }

    /// <summary>Ends it early.</summary>
    [Optional]
    public EffectCondition? RemoveCondition { get; init; }

    /// <summary>Played when it begins.</summary>
    [Asset("Sound/Battle/{0}")]
    public string EnterSound { get; init; } = "";

    [Unused]
    public string HitSound { get; init; } = "";
}
