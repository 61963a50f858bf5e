namespace GameConfig.Struct;

/// <summary>Some items of one kind: a price, a reward, a material.</summary>
public sealed class PropInfo : BeanBase
{
    public PropInfo()
    {
    }

    public PropInfo(int propID, int count) =>
        (PropID, Count) = (propID, count);

    /// <summary>The item.</summary>
    [Row(nameof(Tables.TbExternalPropItem))]
    public int PropID { get; init; }

    /// <summary>How many.</summary>
    [AtLeast(1)]
    public int Count { get; init; } = 1;
}
