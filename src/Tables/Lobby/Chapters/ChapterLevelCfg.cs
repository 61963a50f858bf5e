/*
 * Holds a level as init-only data under an integer key; strings and arrays start empty, not null,
 * when a row leaves them out.
 */
namespace GameConfig.Chapter;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class ChapterLevelCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Chapter { get; init; }

    public string Desc { get; init; } = "";

    /// <summary>
    /// Text, unlike the integer Enegry of ChapterMain, so it must be parsed before any arithmetic.
    /// </summary>
    public string StaminaCost { get; init; } = "";

    public string Bgm { get; init; } = "";

    public string[] DropsShow { get; init; } = [];

    public int[] MonsterInfo { get; init; } = [];

    public string[] Condition { get; init; } = [];

    public string ConditionKey { get; init; } = "";

    public string Reward1 { get; init; } = "";

    public string Reward2 { get; init; } = "";

    public string Reward3 { get; init; } = "";
}
