namespace GameConfig.Player;

/// <summary>A player level.</summary>
public sealed class Upgrade : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    public int Level { get; init; }

    /// <summary>Experience up to the next level.</summary>
    [Above(0)]
    [AnySize]
    public float Exp { get; init; }

    /// <summary>Rewards for leaving it.</summary>
    public PropInfo[] PropArray { get; init; } = [];

    /// <summary>Skill points that a player of this level has had in all.</summary>
    public int SkillPoint { get; init; }
}
