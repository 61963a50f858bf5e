namespace GameConfig.Enum;

public enum TaskGroupDataType
{
    Total = 0,
    Recalculate = 1,
}
