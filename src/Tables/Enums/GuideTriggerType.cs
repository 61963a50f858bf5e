namespace GameConfig.Enum;

/// <summary>What starts a group of tutorial steps.</summary>
public enum GuideTriggerType
{
    None = 0,
    EvnetTrigger = 1,
    LvTrigger = 2,
    FunctionUnlock = 3,
}
