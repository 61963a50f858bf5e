namespace GameConfig.Player;

public sealed class TalentContent : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string Title { get; init; } = "";

    public string Attribute { get; init; } = "";

    public string Desc { get; init; } = "";
}
