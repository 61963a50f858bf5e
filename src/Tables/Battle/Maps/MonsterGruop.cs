namespace GameConfig.Struct;

public sealed class MonsterGruop : BeanBase
{
    public string Name { get; init; } = "";

    public int Count { get; init; }
}
