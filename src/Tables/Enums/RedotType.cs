namespace GameConfig.Enum;

public enum RedotType
{
    ShowCount = 0,
    ShowIcon = 1,
    ShowExclamation = 2,
}
