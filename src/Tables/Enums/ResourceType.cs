namespace GameConfig.Enum;

public enum ResourceType
{
    FRAME = 0,
    TEMPLATE = 1,
}
