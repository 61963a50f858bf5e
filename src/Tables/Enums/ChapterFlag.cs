namespace GameConfig.Enum;

/// <summary>Kinds of battle; a set of 0 stands for all.</summary>
[Flags]
public enum ChapterFlag
{
    ALL = 0,
    MAIN = 1,
    CHALLENGE = 2,
    DAILY_CHALLENGE = 4,
    DEFENCE_PLAY = 8,
    LOBBY = 16,
    AREA_CHAPTER = 32,
    ENDLESS = 64,
}
