namespace GameConfig.Enum;

/// <summary>Whom an effect can be for.</summary>
[Flags]
public enum EffectTarget
{
    NONE = 0,
    SELF = 1,
    ENEMY = 2,
    FRIEND = 4,
}
