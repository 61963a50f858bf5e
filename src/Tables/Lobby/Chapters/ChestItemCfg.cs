namespace GameConfig.External;

public sealed class ChestItemCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Items { get; init; } = "";
}
