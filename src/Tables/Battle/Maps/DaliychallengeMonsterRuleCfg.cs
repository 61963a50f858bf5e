namespace GameConfig.Internal;

/// <summary>The monsters of one daily challenge, wave by wave.</summary>
public sealed class DaliychallengeMonsterRuleCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>One entry a wave.</summary>
    public WaveMonsterRule[] Rules { get; init; } = [];
}
