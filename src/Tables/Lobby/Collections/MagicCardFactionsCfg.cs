namespace GameConfig.External;

/// <summary>A kind of magic card; the key is its number in MagicGroup.</summary>
public sealed class MagicCardFactionsCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its emblem.</summary>
    [Sprite("Icons/Common")]
    public string Icon { get; init; } = "";

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Name { get; init; } = "";

    /// <summary>What it is good at.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Desc { get; init; } = "";

    /// <summary>Title of the advice.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Recommend { get; init; } = "";

    /// <summary>The advice.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string RecommendDesc { get; init; } = "";

    /// <summary>Three marks from 0 to 5.</summary>
    [Length(3)]
    [Between(0, 5)]
    public int[] Star { get; init; } = [];
}
