namespace GameConfig.Struct;

public sealed class WaveMonsterRule : BeanBase
{
    public int Wave { get; init; }

    public MonsterGruop[] MonsterGroupA { get; init; } = [];

    public AttrRatio[] AttrRatioA { get; init; } = [];

    public MonsterGruop[] MonsterGroupB { get; init; } = [];

    public AttrRatio[] AttrRatioB { get; init; } = [];

    public Vector2 Range { get; init; }
}
