namespace GameConfig.Struct;

/// <summary>An item shown in a frame of one quality.</summary>
public sealed class PropQualityInfo : BeanBase
{
    public PropQualityInfo()
    {
    }

    public PropQualityInfo(int propID, PropQuality quality) =>
        (PropID, Quality) = (propID, quality);

    /// <summary>The item.</summary>
    [Row(nameof(Tables.TbExternalPropItem))]
    public int PropID { get; init; }

    /// <summary>The frame.</summary>
    public PropQuality Quality { get; init; }
}
