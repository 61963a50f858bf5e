namespace GameConfig.Internal;

/// <summary>A skill as a run offers it: a chain of levels.</summary>
[Distinct(nameof(Name), nameof(Icon))]
public sealed class SkillGroupCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its name in the statistics.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    [Row(nameof(Tables.LocalzationUI), OrNone = true)]
    public string Name { get; init; } = "";

    /// <summary>Its levels, the first one first.</summary>
    [Row(nameof(Tables.InSkill))]
    [Length(1, 5)]
    public int[] Group { get; init; } = [];

    /// <summary>Further skills whose damage counts as its own.</summary>
    [Row(nameof(Tables.InSkill))]
    public int[] Statisics { get; init; } = [];

    /// <summary>How likely it is offered.</summary>
    public int Weight { get; init; } = 100;

    /// <summary>Its icon.</summary>
    [Sprite("Icons/SkillArt")]
    public int Icon { get; init; }

    /// <summary>Groups that go well with it.</summary>
    [Row(nameof(Tables.InSkillGroup))]
    public int[] Fetters { get; init; } = [];

    /// <summary>Groups that must all be held before it is offered.</summary>
    [Row(nameof(Tables.InSkillGroup))]
    public int[] RequireGroup { get; init; } = [];

    /// <summary>Skills that must be the current level of held groups before it is offered.</summary>
    [Row(nameof(Tables.InSkill))]
    public int[] RequireID { get; init; } = [];

    [Unused]
    public int SelectWeight { get; init; }

    [Unused]
    public SkillQuality Quality { get; init; } = SkillQuality.BLUE;

    /// <summary>What it counts as when offers are made.</summary>
    public SkillGroupType Type { get; init; } = SkillGroupType.NORMAL;

    /// <summary>Skills whose groups it takes the place of.</summary>
    [Row(nameof(Tables.InSkill))]
    public int[] RemoveID { get; init; } = [];

    /// <summary>While one of these groups is held, the rule's factor applies to the weight.</summary>
    [Row(nameof(Tables.InSkillGroup))]
    public int[] ChangeWeightGroup { get; init; } = [];

    /// <summary>Kinds of battle in which it is offered.</summary>
    public ChapterFlag ChapterFlag { get; init; }

    [Unused]
    public bool NoviceUnlock { get; init; }
}
