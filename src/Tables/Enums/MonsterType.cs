namespace GameConfig.Enum;

/// <summary>What a monster is.</summary>
public enum MonsterType
{
    /// <summary>An ordinary enemy.</summary>
    NORMAL = 0,

    /// <summary>One that shoots, and drops nothing.</summary>
    REMOTELY = 1,

    /// <summary>A box to break.</summary>
    BOX = 2,

    /// <summary>A strong enemy.</summary>
    ADVANCED = 3,

    /// <summary>An elite.</summary>
    ELITE = 4,

    /// <summary>A boss of the first kind.</summary>
    BOSS1 = 5,

    /// <summary>A boss of the second kind.</summary>
    BOSS2 = 6,

    /// <summary>A boss of the third kind.</summary>
    BOSS3 = 7,

    /// <summary>Nobody's enemy.</summary>
    NEUTRAL = 8,

    /// <summary>On the hero's side.</summary>
    FRIEND = 9,
}
