namespace GameConfig.Enum;

public enum GuideViewType
{
    None = 0,
    UnlockView = 1,
    GuideView = 2,
    PlayGuideView = 3,
}
