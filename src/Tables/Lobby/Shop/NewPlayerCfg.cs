namespace GameConfig.External;

/// <summary>What a new player starts with; only the first row counts.</summary>
public sealed class NewPlayerCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The items.</summary>
    public PropInfo[] FreeProp { get; init; } = [];
}
