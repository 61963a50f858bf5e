namespace GameConfig.Internal;

public sealed class ModelCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("desc")]
    public string Desc { get; init; } = "";

    [JsonPropertyName("type")]
    public int Type { get; init; }

    public int SourceType { get; init; }

    [JsonPropertyName("path")]
    public string Path { get; init; } = "";

    [JsonPropertyName("scale")]
    public float Scale { get; init; }

    [JsonPropertyName("is_main_body")]
    public bool IsMainBody { get; init; }

    [JsonPropertyName("point_type")]
    public int PointType { get; init; }

    [JsonPropertyName("white_mt_array")]
    public string[] WhiteMtArray { get; init; } = [];

    [JsonPropertyName("green_mt_array")]
    public string[] GreenMtArray { get; init; } = [];

    [JsonPropertyName("blue_mt_array")]
    public string[] BlueMtArray { get; init; } = [];

    [JsonPropertyName("purple_mt_array")]
    public string[] PurpleMtArray { get; init; } = [];

    [JsonPropertyName("golden_mt_array")]
    public string[] GoldenMtArray { get; init; } = [];

    [JsonPropertyName("red_mt_array")]
    public string[] RedMtArray { get; init; } = [];

    [JsonPropertyName("replace_anims")]
    public string ReplaceAnims { get; init; } = "";

    public string SkeletonAttachments { get; init; } = "";
}
