namespace GameConfig.Enum;

/// <summary>Groups of tasks, as reports call them.</summary>
public enum TaskGroupType
{
    DailyTask = 0,
    WeekTask = 1,
    AchieveTask = 2,
    SevenDayTask = 3,
}
