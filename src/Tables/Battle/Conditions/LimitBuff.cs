namespace GameConfig.Struct;

public sealed class LimitBuff : BeanBase
{
    public int ID { get; init; }

    public int Layer { get; init; }
}
