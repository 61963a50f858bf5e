namespace GameConfig.Shop;

public sealed class DoubleDiamond : BeanBase
{
    [Key]
    public int ID { get; init; }

    public string RefreshTime { get; init; } = "";
}
