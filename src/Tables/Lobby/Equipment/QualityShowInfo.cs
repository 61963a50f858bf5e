namespace GameConfig.Equipment;

/// <summary>How a quality looks.</summary>
public sealed class QualityShowInfo : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The quality.</summary>
    public PropQuality Quality { get; init; }

    /// <summary>Number on the badge; 0 shows none.</summary>
    public int Grade { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Name { get; init; } = "";

    /// <summary>Background of a cell.</summary>
    [Sprite("Icons/Equip")]
    public string BgSource { get; init; } = "";

    /// <summary>The badge.</summary>
    [Sprite("Icons/Equip", OrNone = true)]
    public string GradeSource { get; init; } = "";

    /// <summary>Background of the large view.</summary>
    [Sprite("Icons/Equip")]
    public string InfoViewBgSource { get; init; } = "";

    /// <summary>Background of the mark on a cell.</summary>
    [Sprite("Icons/Equip")]
    public string MarkerBgSource { get; init; } = "";

    /// <summary>Colour of its texts.</summary>
    public string TextColor { get; init; } = "";
}
