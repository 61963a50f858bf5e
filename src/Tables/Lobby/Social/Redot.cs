namespace GameConfig.External;

public sealed class Redot : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int[] FuncID { get; init; } = [];

    public RedotType Type { get; init; }

    public RedotPath[] RedotPath { get; init; } = [];
}
