namespace GameConfig.External;

public sealed class InnerTask : BeanBase
{
    [Key]
    public int ID { get; init; }

    public InnerTaskType Type { get; init; }

    public int[] Target { get; init; } = [];

    public string Desc { get; init; } = "";

    public string[] DisplayValue { get; init; } = [];
}
