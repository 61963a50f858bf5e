namespace GameConfig.External;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class GetDescCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Name { get; init; }
}
