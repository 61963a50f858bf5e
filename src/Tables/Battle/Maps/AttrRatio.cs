namespace GameConfig.Struct;

public sealed class AttrRatio : BeanBase
{
    public Enum.Attribute Type { get; init; }

    public float Ratio { get; init; }
}
