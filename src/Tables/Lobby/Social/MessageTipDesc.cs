namespace GameConfig.External;

/// <summary>A short tip; the key is its number in MessageTip.</summary>
public sealed class MessageTipDesc : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The tip.</summary>
    [Row(nameof(Tables.LocalzationMessageTip))]
    public string Desc { get; init; } = "";
}
