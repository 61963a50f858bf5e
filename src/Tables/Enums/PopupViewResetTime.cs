namespace GameConfig.Enum;

/// <summary>When a count of pop-ups starts anew.</summary>
public enum PopupViewResetTime
{
    None = 0,
    WholeGame = 1,
    OneDay = 2,
}
