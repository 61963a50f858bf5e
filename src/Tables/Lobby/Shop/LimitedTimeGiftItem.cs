namespace GameConfig.Struct;

public sealed class LimitedTimeGiftItem : BeanBase
{
    public string Parameterstr { get; init; } = "";

    public float ParameterFloat { get; init; }

    public float[] ParameterArrayFloat { get; init; } = [];

    public EquipmentInfo[] ParameterArrayEuipment { get; init; } = [];
}
