namespace GameConfig.External;

public sealed class RandomProp : BeanBase
{
    [Key]
    public int ID { get; init; }

    public RandomPropWeight[] PropWeight { get; init; } = [];
}
