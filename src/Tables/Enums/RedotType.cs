namespace GameConfig.Enum;

/// <summary>What a badge shows.</summary>
public enum RedotType
{
    ShowCount = 0,
    ShowIcon = 1,
    ShowExclamation = 2,
}
