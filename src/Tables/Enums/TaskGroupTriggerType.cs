namespace GameConfig.Enum;

public enum TaskGroupTriggerType
{
    Time = 0,
    Event = 1,
}
