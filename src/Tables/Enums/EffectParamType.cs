namespace GameConfig.Enum;

public enum EffectParamType
{
    VALUE = 0,
    EXT_DURATION = 1,
    VALUE2 = 2,
}
