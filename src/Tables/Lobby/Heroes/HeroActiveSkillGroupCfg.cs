namespace GameConfig.External;

/// <summary>A row of a job's skill tree.</summary>
public sealed class HeroActiveSkillGroupCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The job.</summary>
    public Job Job { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    [Row(nameof(Tables.LocalzationUI), OrNone = true)]
    public string Name { get; init; } = "";

    [Unused]
    public int PointLimit { get; init; }

    /// <summary>Up to four skills; -1 leaves a gap, but not in the first place.</summary>
    [Row(nameof(Tables.TbHeroActiveSkill), OrNone = true)]
    [Length(1, 4)]
    public int[] Skills { get; init; } = [];

    /// <summary>Items that go well with it.</summary>
    [Row(nameof(Tables.TbExternalPropItem))]
    public int[] Recommend { get; init; } = [];
}
