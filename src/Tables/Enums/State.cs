namespace GameConfig.Enum;

/// <summary>What keeps a unit from acting.</summary>
public enum State
{
    DIZZINESS = 1,
    FREEZE = 2,
    SLEEP = 3,
    SILENT = 4,
    ANIM_HIT = 5,
    DO_SKILL = 6,
    STIFFNESS = 7,
}
