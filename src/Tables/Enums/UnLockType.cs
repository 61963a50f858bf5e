namespace GameConfig.Enum;

/// <summary>How a part of the game opens.</summary>
public enum UnLockType
{
    None = 0,
    AutoUnlock = 1,
    TriggerUnlock = 2,
}
