namespace GameConfig.Player;

/// <summary>The thirty days of a sign-in calendar.</summary>
public sealed class SignIn : BeanBase
{
    /// <summary>The calendar, from 1; later ones without a row take the one before.</summary>
    [Key]
    public int CircleID { get; init; }

    /// <summary>The days.</summary>
    [Length(30)]
    public SinInData[] SignInData { get; init; } = [];
}
