/*
 * Rises with quality, so comparing numbers ranks two values: Purple2 (5) is below Yellow (6).
 */
namespace GameConfig.Enum;

/// <summary>Qualities, from poor to best.</summary>
public enum PropQuality
{
    White = 0,
    Green = 1,
    Blue = 2,
    Purple = 3,
    Purple1 = 4,
    Purple2 = 5,
    Yellow = 6,
    Yellow1 = 7,
    Yellow2 = 8,
    Yellow3 = 9,
    Red = 10,
}
