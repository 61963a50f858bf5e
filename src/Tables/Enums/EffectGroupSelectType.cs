namespace GameConfig.Enum;

/// <summary>For whom a group of effects runs.</summary>
public enum EffectGroupSelectType
{
    ME = 1,
    ALL_FRIEND = 2,
}
