namespace GameConfig.Enum;

/// <summary>A hero's job.</summary>
public enum Job
{
    ALL = 0,
    SWORDSMAN = 1,
    MAGIC = 2,
    ARCHER = 3,
    KNIGHT = 4,
}
