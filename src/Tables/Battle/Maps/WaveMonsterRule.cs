namespace GameConfig.Struct;

/// <summary>One wave of a daily challenge.</summary>
public sealed class WaveMonsterRule : BeanBase
{
    /// <summary>The wave's number, from 1.</summary>
    [AtLeast(1)]
    public int Wave { get; init; }

    /// <summary>First set of monsters.</summary>
    public MonsterGruop[] MonsterGroupA { get; init; } = [];

    /// <summary>Factors on the attributes of the first set.</summary>
    public AttrRatio[] AttrRatioA { get; init; } = [];

    /// <summary>Second set of monsters.</summary>
    public MonsterGruop[] MonsterGroupB { get; init; } = [];

    /// <summary>Factors on the attributes of the second set.</summary>
    public AttrRatio[] AttrRatioB { get; init; } = [];

    /// <summary>x is the centre on both axes, y the radius within which they appear.</summary>
    public Vector2 Range { get; init; }
}
