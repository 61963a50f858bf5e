namespace GameConfig.Enum;

/// <summary>How a tutorial step ends.</summary>
public enum GuideCompleteType
{
    None = 0,
    AutoComplete = 1,
    EventComplete = 2,
}
