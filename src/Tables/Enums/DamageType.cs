namespace GameConfig.Enum;

/// <summary>What a hit counts as.</summary>
public enum DamageType
{
    ALL = 0,
    BULLET = 1,
    COLLISION = 2,
    OTHER = 3,
}
