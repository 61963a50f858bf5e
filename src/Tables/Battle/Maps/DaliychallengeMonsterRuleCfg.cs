namespace GameConfig.Internal;

public sealed class DaliychallengeMonsterRuleCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public WaveMonsterRule[] Rules { get; init; } = [];
}
