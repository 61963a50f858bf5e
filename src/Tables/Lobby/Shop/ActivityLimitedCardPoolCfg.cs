namespace GameConfig.External;

public sealed class ActivityLimitedCardPoolCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public RandomPropWeight[] PropWeight { get; init; } = [];
}
