namespace GameConfig.Enum;

/// <summary>What starts a group of tasks.</summary>
public enum TaskGroupTriggerType
{
    Time = 0,
    Event = 1,
}
