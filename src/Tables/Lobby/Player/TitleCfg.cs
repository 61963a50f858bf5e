namespace GameConfig.External;

public sealed class TitleCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string BgIcon { get; init; } = "";

    public string FaceIcon { get; init; } = "";

    public string Name { get; init; } = "";

    public string Bg2 { get; init; } = "";

    public Struct.Attribute Attributes { get; init; } = new();

    public RoadLimit[] UnlockLimit { get; init; } = [];
}
