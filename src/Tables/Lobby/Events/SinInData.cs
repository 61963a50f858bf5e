namespace GameConfig.Struct;

public sealed class SinInData : BeanBase
{
    public int ID { get; init; }

    public PropInfo SignInRewards { get; init; } = new();

    public bool IsHighlight { get; init; }

    public PropInfo BigRewards { get; init; } = new();
}
