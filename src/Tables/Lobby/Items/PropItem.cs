namespace GameConfig.External;

public sealed class PropItem : BeanBase
{
    [Key]
    public int ID { get; init; }

    public PropType PropType { get; init; }

    public string Icon { get; init; } = "";

    public string Name { get; init; } = "";

    public string Desc { get; init; } = "";

    public string BgSource { get; init; } = "";

    public bool BgSourceShaoguang { get; init; }

    public BackpackType BackpackType { get; init; }

    public bool CanUse { get; init; }

    public int Quality { get; init; }

    public int StackLimit { get; init; }

    public int PropEffect { get; init; }

    public EffetInfo[] UseEffect { get; init; } = [];
}
