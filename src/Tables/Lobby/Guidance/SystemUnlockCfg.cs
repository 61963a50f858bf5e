namespace GameConfig.External;

/// <summary>Old player levels that open things.</summary>
[Unused]
public sealed class SystemUnlockCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    public string ShowIcon { get; init; } = "";

    /// <summary>The level.</summary>
    public int LevelLimit { get; init; }

    [Unused]
    public string Name { get; init; } = "";
}
