namespace GameConfig.Internal;

/// <summary>Answers to the player's kills.</summary>
public sealed class EffectMonsterDieCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Buffs that the monster must have carried.</summary>
    public LimitBuff[] LimitBuff { get; init; } = [];

    /// <summary>What the monster must have been; empty for anything.</summary>
    public MonsterType[] MonsterType { get; init; } = [];

    /// <summary>What happens where the monster died.</summary>
    [Filled(Or = "it does nothing")]
    public EffetInfo[] Effects { get; init; } = [];
}
