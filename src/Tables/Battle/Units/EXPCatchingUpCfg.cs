namespace GameConfig.Internal;

public sealed class EXPCatchingUpCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public ExpCatch[] Data { get; init; } = [];
}
