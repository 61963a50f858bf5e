namespace GameConfig.Struct;

/// <summary>What must have happened for a gift.</summary>
public sealed class LimitedTimeGiftItem : BeanBase
{
    [Unused]
    public string Parameterstr { get; init; } = "";

    /// <summary>The chapter.</summary>
    public float ParameterFloat { get; init; }

    /// <summary>The challenges.</summary>
    public float[] ParameterArrayFloat { get; init; } = [];

    /// <summary>The equipment; only the first entry counts.</summary>
    public EquipmentInfo[] ParameterArrayEuipment { get; init; } = [];
}
