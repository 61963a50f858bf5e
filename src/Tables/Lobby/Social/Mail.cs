/*
 * Carries one mail as values set only at creation; the class-wide mark covers what other rows mark
 * property by property.
 */
namespace GameConfig.Player;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class Mail : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int MailType { get; init; }

    public string Title { get; init; } = "";

    public string Content { get; init; } = "";

    /// <summary>
    /// Lists within a list, empty rather than null by default.
    /// </summary>
    public PropInfo[][] Reward { get; init; } = [];

    public string SendTime { get; init; } = "";

    public int ActionTime { get; init; }

    public string LimitTime { get; init; } = "";

    public int SendType { get; init; }

    public int Condition { get; init; }
}
