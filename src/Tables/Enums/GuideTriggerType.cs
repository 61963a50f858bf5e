namespace GameConfig.Enum;

public enum GuideTriggerType
{
    None = 0,
    EvnetTrigger = 1,
    LvTrigger = 2,
    FunctionUnlock = 3,
}
