namespace GameConfig.External;

public sealed class GetDescCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Name { get; init; }
}
