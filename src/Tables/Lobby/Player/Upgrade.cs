namespace GameConfig.Player;

public sealed class Upgrade : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int Level { get; init; }

    public float Exp { get; init; }

    public PropInfo[] PropArray { get; init; } = [];

    public int SkillPoint { get; init; }
}
