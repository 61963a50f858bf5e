namespace GameConfig.Enum;

/// <summary>What an attack counts as.</summary>
public enum SkillDoBySubType
{
    /// <summary>Nothing special.</summary>
    NORMAL = 0,

    /// <summary>The hero's normal attack.</summary>
    DEF = 1,

    /// <summary>The same from afar.</summary>
    REMOTE_DEF = 2,

    /// <summary>One of his active skills.</summary>
    ActiveSKILL = 3,
    FIRE_SKILL = 4,
    ICE_SKILL = 5,
    POISON_SKILL = 6,
    FLASH_SKILL = 7,
    HOLY_SKILL = 8,
}
