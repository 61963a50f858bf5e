namespace GameConfig.Enum;

public enum EffectGroupSelectType
{
    ME = 1,
    ALL_FRIEND = 2,
}
