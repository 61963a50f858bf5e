namespace GameConfig.Internal;

public sealed class ItemCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Name { get; init; } = "";

    public bool LoadSprite { get; init; }

    public InItemType Type { get; init; }

    public float PickFlyDuration { get; init; }

    public Resource Res { get; init; } = new();

    public float Scale { get; init; }

    public EffetInfo Effect { get; init; } = new();

    public string PickSound { get; init; } = "";

    public bool TA { get; init; }
}
