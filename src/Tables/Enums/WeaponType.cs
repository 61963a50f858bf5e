/*
 * Numbers the weapons from 1, so an unset field matches no member.
 */
namespace GameConfig.Enum;

/// <summary>Kinds of weapon.</summary>
public enum WeaponType
{
    Sword = 1,
    LongStaff = 2,
    ShortStaff = 3,
    Bow = 4,
    Crossbow = 5,
    SwordShield = 6,
    KNIFE = 7,
    TaiDao = 8,
    ShouLiJian = 9,
}
