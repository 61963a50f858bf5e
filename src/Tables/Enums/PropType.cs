/*
 * Gives each kind a fixed number; an unset field reads as Currency, 0.
 */
namespace GameConfig.Enum;

/// <summary>Kinds of item.</summary>
public enum PropType
{
    Currency = 0,
    Prop = 1,
    Equipment = 2,
    EquipmentS = 3,
    Hero = 4,
    HeroSkin = 5,
    FunctionItem = 6,
    Gem = 7,
    MagicCard = 8,
}
