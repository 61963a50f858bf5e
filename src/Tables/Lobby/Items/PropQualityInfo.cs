namespace GameConfig.Struct;

public sealed class PropQualityInfo : BeanBase
{
    public PropQualityInfo()
    {
    }

    public PropQualityInfo(int propID, PropQuality quality) =>
        (PropID, Quality) = (propID, quality);

    public int PropID { get; init; }

    public PropQuality Quality { get; init; }
}
