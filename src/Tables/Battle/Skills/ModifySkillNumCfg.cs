namespace GameConfig.Internal;

public sealed class ModifySkillNumCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    public float Value { get; init; }

    public MathMethod Method { get; init; }
}
