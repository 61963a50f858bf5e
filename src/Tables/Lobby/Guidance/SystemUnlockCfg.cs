namespace GameConfig.External;

/// <summary>Old player levels that open things.</summary>
public sealed class SystemUnlockCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Unused.</summary>
    public string ShowIcon { get; init; } = "";

    /// <summary>The level.</summary>
    public int LevelLimit { get; init; }

    /// <summary>Unused.</summary>
    public string Name { get; init; } = "";
}
