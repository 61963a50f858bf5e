namespace GameConfig.Enum;

public enum TaskNodeType
{
    Order = 0,
    Enumeration = 1,
}
