namespace GameConfig.External;

public sealed class UserFrameCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [JsonPropertyName("iconName")]
    public string IconName { get; init; } = "";

    [JsonPropertyName("unlockChapter")]
    public int UnlockChapter { get; init; }
}
