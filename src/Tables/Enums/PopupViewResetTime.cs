namespace GameConfig.Enum;

public enum PopupViewResetTime
{
    None = 0,
    WholeGame = 1,
    OneDay = 2,
}
