namespace GameConfig.External;

public sealed class SystemBaseCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("key")]
    public string Key { get; init; } = "";

    [JsonPropertyName("value")]
    public string Value { get; init; } = "";

    public string Tag { get; init; } = "";
}
