namespace GameConfig.Enum;

/// <summary>How a skill is cast.</summary>
public enum SkillType
{
    /// <summary>By itself, again and again.</summary>
    NORMAL = 0,

    /// <summary>Once, at the start.</summary>
    PASSIVE = 1,

    /// <summary>Once, and then it ends.</summary>
    ONCE = 2,

    /// <summary>By a weapon that fires in bursts.</summary>
    WEAPON_ENERGY = 3,

    /// <summary>By a weapon.</summary>
    WEAPON = 4,

    /// <summary>With an animation; a monster's brain decides when.</summary>
    ANIMATION = 5,

    /// <summary>With an animation, by its button.</summary>
    HERO_ACTIVE = 6,

    /// <summary>With an animation, whenever there is a target.</summary>
    LOOP_CHECK_ANIMATION = 7,

    /// <summary>By its button, at once.</summary>
    HERO_ACTIVE_ONCE = 8,
}
