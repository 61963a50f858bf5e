namespace GameConfig.Internal;

public sealed class SkillGroupCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Name { get; init; } = "";

    public int[] Group { get; init; } = [];

    public int[] Statisics { get; init; } = [];

    public int Weight { get; init; }

    public int Icon { get; init; }

    public int[] Fetters { get; init; } = [];

    public int[] RequireGroup { get; init; } = [];

    public int[] RequireID { get; init; } = [];

    public int SelectWeight { get; init; }

    public SkillQuality Quality { get; init; }

    public SkillGroupType Type { get; init; }

    public int[] RemoveID { get; init; } = [];

    public int[] ChangeWeightGroup { get; init; } = [];

    public ChapterFlag ChapterFlag { get; init; }

    public bool NoviceUnlock { get; init; }
}
