namespace GameConfig.Enum;

/// <summary>How a monster behaves.</summary>
public enum MonsterAIType
{
    /// <summary>Stands there.</summary>
    NONE = 0,

    /// <summary>Walks to the hero.</summary>
    NORMAL = 1,

    /// <summary>Runs past him.</summary>
    RUSH = 2,

    /// <summary>Flies straight on.</summary>
    REMOTELY = 3,

    /// <summary>Chooses its skills by distance.</summary>
    SMART = 4,

    /// <summary>Follows a brain template.</summary>
    BRAINAI = 5,
}
