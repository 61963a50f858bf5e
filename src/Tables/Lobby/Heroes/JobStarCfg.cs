/*
 * Shapes a row of star data for a job, keyed by ID, whose columns declare no link to another
 * table.
 */
namespace GameConfig.External;

/// <summary>Nothing reads these rows.</summary>
[Unused]
public sealed class JobStarCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int JobId { get; init; }

    public int Star { get; init; }

    /// <summary>
    /// Stays empty, not null, when nothing sets it.
    /// </summary>
    public string Attr { get; init; } = "";

    public int BasicAtk { get; init; }

    public string ESkill { get; init; } = "";

    public string UpgradeItem { get; init; } = "";
}
