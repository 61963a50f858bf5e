namespace GameConfig.Common;

/// <summary>A text in every language; the key is the Chinese text.</summary>
public abstract class TranslatedText : BeanBase
{
    [Key]
    public string ID { get; init; } = "";

    public string EN { get; init; } = "";

    public string CNT { get; init; } = "";

    public string FR { get; init; } = "";

    public string ES { get; init; } = "";

    public string AR { get; init; } = "";

    public string DE { get; init; } = "";

    public string IN { get; init; } = "";

    public string RU { get; init; } = "";

    public string PT { get; init; } = "";
}
