namespace GameConfig.Internal;

/// <summary>A figure, or a part of one, in actor battles.</summary>
public sealed class ModelCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    [JsonPropertyName("desc")]
    public string Desc { get; init; } = "";

    /// <summary>5 the body, 6 a part of it.</summary>
    [JsonPropertyName("type")]
    [Between(5, 6)]
    public int Type { get; init; } = 5;

    /// <summary>1 a template, 2 an atlas with pieces.</summary>
    [Between(1, 2)]
    public int SourceType { get; init; } = 1;

    /// <summary>Where it lies.</summary>
    [JsonPropertyName("path")]
    public string Path { get; init; } = "";

    /// <summary>Its size.</summary>
    [JsonPropertyName("scale")]
    [Above(0)]
    public float Scale { get; init; } = 1;

    [Unused]
    [JsonPropertyName("is_main_body")]
    public bool IsMainBody { get; init; }

    [Unused]
    [JsonPropertyName("point_type")]
    public int PointType { get; init; }

    /// <summary>A colouring: colour, hue, saturation and value. One of the six is drawn.</summary>
    [JsonPropertyName("white_mt_array")]
    public string[] WhiteMtArray { get; init; } = [];

    /// <summary>Another one.</summary>
    [JsonPropertyName("green_mt_array")]
    public string[] GreenMtArray { get; init; } = [];

    /// <summary>Another one.</summary>
    [JsonPropertyName("blue_mt_array")]
    public string[] BlueMtArray { get; init; } = [];

    /// <summary>Another one.</summary>
    [JsonPropertyName("purple_mt_array")]
    public string[] PurpleMtArray { get; init; } = [];

    /// <summary>Another one.</summary>
    [JsonPropertyName("golden_mt_array")]
    public string[] GoldenMtArray { get; init; } = [];

    /// <summary>Another one.</summary>
    [JsonPropertyName("red_mt_array")]
    public string[] RedMtArray { get; init; } = [];

    /// <summary>Other animations, as "kind,name|…".</summary>
    [JsonPropertyName("replace_anims")]
    public string ReplaceAnims { get; init; } = "";

    /// <summary>Pieces it wears, as "slot,piece;…".</summary>
    public string SkeletonAttachments { get; init; } = "";
}
