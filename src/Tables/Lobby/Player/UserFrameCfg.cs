namespace GameConfig.External;

/// <summary>A frame around that picture.</summary>
[Distinct(nameof(IconName))]
public sealed class UserFrameCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The frame.</summary>
    [JsonPropertyName("iconName")]
    [Sprite("Frame/Frame")]
    public string IconName { get; init; } = "";

    /// <summary>Stage that must be passed.</summary>
    [JsonPropertyName("unlockChapter")]
    [Row(nameof(Tables.TbAreaChapter), OrNone = true)]
    public int UnlockChapter { get; init; }
}
