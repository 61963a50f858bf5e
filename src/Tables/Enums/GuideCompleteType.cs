namespace GameConfig.Enum;

public enum GuideCompleteType
{
    None = 0,
    AutoComplete = 1,
    EventComplete = 2,
}
