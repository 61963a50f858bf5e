namespace GameConfig.Enum;

/// <summary>How shots are spread.</summary>
public enum EmitterShape
{
    CIRCLE = 0,
}
