namespace GameConfig.Enum;

/// <summary>What a task counts.</summary>
public enum TaskGroupDataType
{
    /// <summary>All that ever was.</summary>
    Total = 0,

    /// <summary>What happens from now on.</summary>
    Recalculate = 1,
}
