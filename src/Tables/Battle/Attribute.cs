namespace GameConfig.Struct;

public sealed class Attribute : BeanBase
{
    public Enum.Attribute Type { get; init; }

    public float Value { get; init; }
}
