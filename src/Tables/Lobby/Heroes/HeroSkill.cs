namespace GameConfig.Struct;

/// <summary>A stage of a hero's skill.</summary>
public sealed class HeroSkill : BeanBase
{
    /// <summary>Skills, or for passive ones extensions.</summary>
    public int[] ID { get; init; } = [];

    /// <summary>Hero level that it needs.</summary>
    public int UnlockLevel { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    public string Name { get; init; } = "";
}
