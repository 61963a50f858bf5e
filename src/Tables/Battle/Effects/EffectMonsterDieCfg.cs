namespace GameConfig.Internal;

/// <summary>Answers to every kill of the player.</summary>
public sealed class EffectMonsterDieCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What happens where the monster died.</summary>
    [Filled(Or = "it does nothing")]
    public EffetInfo[] Effects { get; init; } = [];
}
