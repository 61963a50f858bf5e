namespace GameConfig.Struct;

public sealed class HeroSkill : BeanBase
{
    public int[] ID { get; init; } = [];

    public int UnlockLevel { get; init; }

    public string Name { get; init; } = "";
}
