namespace GameConfig.Struct;

/// <summary>How many active skills an offer holds.</summary>
public sealed class ActiveSkillWeight : BeanBase
{
    /// <summary>Number of skills learned from which this holds.</summary>
    public int Level { get; init; }

    /// <summary>How likely none, one, two … active skills are.</summary>
    public int[] Weight { get; init; } = [];
}
