namespace GameConfig.Struct;

public sealed class DropInfo : BeanBase
{
    public int ID { get; init; }

    public int Count { get; init; }

    public int Weight { get; init; }
}
