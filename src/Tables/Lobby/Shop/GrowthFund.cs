namespace GameConfig.Player;

/// <summary>A step of a fund.</summary>
public sealed class GrowthFund : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>One list for the free line and one for each of the two paid ones.</summary>
    [Length(3)]
    public PropInfo[][] Rewards { get; init; } = [];

    /// <summary>Passed chapters that it needs.</summary>
    public int Lv { get; init; }

    /// <summary>The fund: 1 growth, 2 elite, 3 expert, 4 epic.</summary>
    [Between(1, 4)]
    public int Type { get; init; } = 1;
}
