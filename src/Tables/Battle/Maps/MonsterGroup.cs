namespace GameConfig.Struct;

public sealed class MonsterGroup : BeanBase
{
    public string Name { get; init; } = "";

    public int ID { get; init; }
}
