namespace GameConfig.Enum;

/// <summary>What a heal counts as.</summary>
public enum CureType
{
    NORMAL = 1,
    BOX = 2,
}
