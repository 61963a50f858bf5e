namespace GameConfig.Equipment;

public sealed class QualityShowInfo : BeanBase
{
    [Key]
    public int ID { get; init; }

    public PropQuality Quality { get; init; }

    public int Grade { get; init; }

    public string Name { get; init; } = "";

    public string BgSource { get; init; } = "";

    public string GradeSource { get; init; } = "";

    public string InfoViewBgSource { get; init; } = "";

    public string MarkerBgSource { get; init; } = "";

    public string TextColor { get; init; } = "";
}
