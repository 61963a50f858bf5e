namespace GameConfig.Player;

/// <summary>A level of the base talents; rows run from 0 without a gap.</summary>
public sealed class TalentBaseLevel : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Gold up to the next level.</summary>
    public int Cost { get; init; }

    /// <summary>Value of talent 1.</summary>
    public float ValueA { get; init; }

    /// <summary>Value of talent 2.</summary>
    public float ValueB { get; init; }

    /// <summary>Value of talent 3.</summary>
    public float ValueC { get; init; }

    /// <summary>Value of talent 4.</summary>
    public float ValueD { get; init; }
}
