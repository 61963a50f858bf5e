namespace GameConfig.Enum;

/// <summary>The window of a tutorial step.</summary>
public enum GuideViewType
{
    None = 0,
    UnlockView = 1,
    GuideView = 2,
    PlayGuideView = 3,
}
