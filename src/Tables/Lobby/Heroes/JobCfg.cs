namespace GameConfig.External;

public sealed class JobCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Tag { get; init; } = "";

    [JsonPropertyName("name")]
    public int Name { get; init; }

    [JsonPropertyName("desc")]
    public int Desc { get; init; }

    [JsonPropertyName("icon")]
    public string Icon { get; init; } = "";

    public int[] AvatarCfg { get; init; } = [];

    public int DefModelId { get; init; }

    [JsonPropertyName("def_idle")]
    public string DefIdle { get; init; } = "";

    [JsonPropertyName("def_atk")]
    public string DefAtk { get; init; } = "";

    [JsonPropertyName("def_atk_vfx")]
    public string DefAtkVfx { get; init; } = "";

    public string UnlockValue { get; init; } = "";

    public int Element { get; init; }

    public int[] DefAddBuff { get; init; } = [];

    public Struct.Attribute[] Attributes { get; init; } = [];
}
