namespace GameConfig.Player;

public sealed class FunctionUnlock : BeanBase
{
    [Key]
    public int ID { get; init; }

    public UnLockType UnLockType { get; init; }

    public int[][] Tpye { get; init; } = [];

    [JsonPropertyName("parameter")]
    public double[][] Parameter { get; init; } = [];

    public bool ShowEnter { get; init; }
}
