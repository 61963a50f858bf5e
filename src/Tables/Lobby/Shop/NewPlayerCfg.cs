namespace GameConfig.External;

public sealed class NewPlayerCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public PropInfo[] FreeProp { get; init; } = [];
}
