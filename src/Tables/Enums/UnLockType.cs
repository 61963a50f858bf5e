namespace GameConfig.Enum;

public enum UnLockType
{
    None = 0,
    AutoUnlock = 1,
    TriggerUnlock = 2,
}
