namespace GameConfig.Shop;

public sealed class Diamonds : BeanBase
{
    [Key]
    public int ID { get; init; }

    public int ShopID { get; init; }

    public float RMBPrice { get; init; }

    public int Count { get; init; }

    public int IconSource { get; init; }

    public string Desc { get; init; } = "";
}
