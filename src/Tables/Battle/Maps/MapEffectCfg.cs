namespace GameConfig.Internal;

/// <summary>A handicap of a chapter task or challenge.</summary>
public sealed class MapEffectCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    public string Name { get; init; } = "";

    /// <summary>What it does, with places for the values.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Desc { get; init; } = "";

    /// <summary>Its icon.</summary>
    [Sprite("Icons/Common")]
    public string DebuffIcon { get; init; } = "";

    /// <summary>Values for the places in the text.</summary>
    public string[] DescValue { get; init; } = [];

    /// <summary>What is put on the hero when the battle starts.</summary>
    public EffetInfo[] Effects { get; init; } = [];
}
