namespace GameConfig.Enum;

/// <summary>Whether a task's steps come one by one or all at once.</summary>
public enum TaskNodeType
{
    Order = 0,
    Enumeration = 1,
}
