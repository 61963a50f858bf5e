namespace GameConfig.External;

/// <summary>A picture for the player's profile.</summary>
[Distinct(nameof(IconName))]
public sealed class UserHeadCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The picture.</summary>
    [JsonPropertyName("iconName")]
    [Sprite("Frame/Head")]
    public string IconName { get; init; } = "";

    /// <summary>Stage that must be passed.</summary>
    [JsonPropertyName("unlockChapter")]
    [Row(nameof(Tables.TbAreaChapter), OrNone = true)]
    public int UnlockChapter { get; init; }
}
