namespace GameConfig.Enum;

/// <summary>What a skill group counts as when a run makes its offers.</summary>
[Flags]
public enum SkillGroupType
{
    /// <summary>Active; six can be held.</summary>
    NORMAL = 1,

    /// <summary>Passive; six can be held.</summary>
    PASSIVE = 2,

    /// <summary>Grown out of others; needs a required or a replaced skill.</summary>
    HEIGHT = 4,

    /// <summary>Works once and can come again.</summary>
    DISPOSABLE = 8,

    /// <summary>Offered with coins.</summary>
    COIN = 16,

    /// <summary>Offered when nothing else is left.</summary>
    RESUME = 32,

    /// <summary>Offered as a contract.</summary>
    CONTRACT = 64,
}
