namespace GameConfig.Enum;

public enum TaskGroupType
{
    DailyTask = 0,
    WeekTask = 1,
    AchieveTask = 2,
    SevenDayTask = 3,
}
