namespace GameConfig.Internal;

public sealed class EffectCallFriendCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int[] LimitMonsterId { get; init; } = [];
}
