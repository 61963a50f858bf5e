namespace GameConfig.Internal;

public sealed class ModifySkillEffectCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public EffetInfo[] Value { get; init; } = [];

    public MathMethod Method { get; init; }
}
