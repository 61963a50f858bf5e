namespace GameConfig.Struct;

/// <summary>So many monsters of one name.</summary>
public sealed class MonsterGruop : BeanBase
{
    /// <summary>One of the map's monster names, or a monster's id.</summary>
    public string Name { get; init; } = "";

    /// <summary>How many appear.</summary>
    [AtLeast(1)]
    public int Count { get; init; } = 1;
}
