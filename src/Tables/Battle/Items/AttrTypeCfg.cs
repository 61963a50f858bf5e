namespace GameConfig.Internal;

public sealed class AttrTypeCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string EnumKey { get; init; } = "";

    public string Tag { get; init; } = "";

    public string Key { get; init; } = "";

    public string Format { get; init; } = "";

    public int Scale { get; init; }
}
