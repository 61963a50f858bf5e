namespace GameConfig.Player;

public sealed class SignIn : BeanBase
{
    [Key]
    public int CircleID { get; init; }

    public SinInData[] SignInData { get; init; } = [];
}
