/*
 * Carries one skill talent as init-only values; no property has a Row attribute, so nothing here
 * ties its groups or skill to another table.
 */
namespace GameConfig.External;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class SkillTalentCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Name { get; init; } = "";

    public string Desc { get; init; } = "";

    public int LevelGroup { get; init; }

    public int RepulsionGroup { get; init; }

    public int Group { get; init; }

    public int UnLockLv { get; init; }

    public string Attr { get; init; } = "";

    /// <summary>
    /// Text, unlike the numeric key above.
    /// </summary>
    public string SkillId { get; init; } = "";
}
