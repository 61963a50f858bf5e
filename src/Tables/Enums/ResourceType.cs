namespace GameConfig.Enum;

/// <summary>What a piece of art is.</summary>
public enum ResourceType
{
    /// <summary>A frame animation.</summary>
    FRAME = 0,

    /// <summary>An object template.</summary>
    TEMPLATE = 1,
}
