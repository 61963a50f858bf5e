namespace GameConfig.Struct;

public sealed class QualityIcon : BeanBase
{
    public PropQuality Quality { get; init; }

    public int IconID { get; init; }
}
