namespace GameConfig.Enum;

/// <summary>How long a pack is offered.</summary>
public enum LimitedType
{
    Day = 0,
    Week = 1,
    Month = 2,
}
