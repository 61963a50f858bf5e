namespace GameConfig.Internal;

/// <summary>What falls to the ground together: sure things, draws, and extras from talents.</summary>
public sealed class DropCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Falls every time.</summary>
    public DropInfo[] MustProp { get; init; } = [];

    /// <summary>One of these falls at each draw.</summary>
    public DropInfo[] DropRandoms { get; init; } = [];

    /// <summary>Number of draws.</summary>
    public int RandomTims { get; init; }

    /// <summary>Extras once talents for drawings are learned.</summary>
    public DropInfo[] TanlentDraw { get; init; } = [];

    /// <summary>Extras once talents for coins are learned.</summary>
    public DropInfo[] TanlentCoin { get; init; } = [];

    /// <summary>Extras once talents for equipment are learned.</summary>
    public DropInfo[] TalentEquip { get; init; } = [];

    /// <summary>Extras once talents for boxes are learned.</summary>
    public DropInfo[] TalentBox { get; init; } = [];

    /// <summary>The first entry weighs against the extras: nothing more falls.</summary>
    public DropInfo[] TalentNull { get; init; } = [];
}
