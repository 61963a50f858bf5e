namespace GameConfig.Internal;

public sealed class MonsterCardCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Active { get; init; }

    public Resource Res { get; init; } = new();

    public MonsterType Type { get; init; }

    public string Name { get; init; } = "";

    public int GroupArea { get; init; }

    public string Icon { get; init; } = "";

    public float UIScale { get; init; }

    public string Desc { get; init; } = "";

    public string Level { get; init; } = "";

    public Element[] Element { get; init; } = [];

    public Element[] Weakness { get; init; } = [];

    public PropInfo[] KillRewards { get; init; } = [];

    public int[] KillRewardLimit { get; init; } = [];
}
