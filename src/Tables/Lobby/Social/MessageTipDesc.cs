namespace GameConfig.External;

public sealed class MessageTipDesc : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Desc { get; init; } = "";
}
