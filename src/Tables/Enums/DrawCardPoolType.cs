/*
 * Numbers the draw pools from 0 to 9 without gaps; GreenPool is the default.
 */
namespace GameConfig.Enum;

/// <summary>Kinds of draw pool.</summary>
public enum DrawCardPoolType
{
    GreenPool = 0,
    PurplePool = 1,
    EternalPool = 2,
    GemPool = 3,
    MagicPool = 4,
    FirePool = 5,
    IcePool = 6,
    PoisonPool = 7,
    FlashPool = 8,
    HolyPool = 9,
}
