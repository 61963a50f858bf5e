namespace GameConfig.Enum;

/// <summary>How an effect finds its direction.</summary>
public enum EmitterDir
{
    /// <summary>Up.</summary>
    NONE = 0,

    /// <summary>Where the caster goes.</summary>
    DIRECTION = 1,

    /// <summary>Where the owner looks.</summary>
    FACE = 2,

    /// <summary>At the caster's target, as he last aimed.</summary>
    LOCKED = 3,

    /// <summary>At the target as it stands now.</summary>
    LOCKED_IM = 4,

    /// <summary>Up.</summary>
    FIXED_UP = 5,

    /// <summary>Opposite to where the caster goes.</summary>
    UN_DIRECTION = 6,

    /// <summary>Where the target will be.</summary>
    LOCKED_PREDICTION = 7,

    /// <summary>Where the stick points.</summary>
    JOYSTK_DIRECTION = 8,

    /// <summary>Left.</summary>
    FIXED_LEFT = 9,
}
