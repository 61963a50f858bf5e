namespace GameConfig.Enum;

/// <summary>What the road looks at.</summary>
public enum RoadLimitType
{
    /// <summary>A finished step of the tutorial.</summary>
    GUIDE = 1,

    /// <summary>A passed chapter.</summary>
    AREA_CHAPTER = 2,

    /// <summary>Layers of endless tower 1.</summary>
    ENDLESS = 3,

    /// <summary>Layers of endless tower 2.</summary>
    BOSS1 = 4,

    /// <summary>Layers of endless tower 3.</summary>
    BOSS2 = 5,

    /// <summary>Layers of endless tower 4.</summary>
    BOSS3 = 6,

    /// <summary>Layers of endless tower 5.</summary>
    BOSS4 = 7,

    /// <summary>Layers of endless tower 6.</summary>
    BOSS5 = 8,
}
