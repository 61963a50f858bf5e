namespace GameConfig.Player;

/// <summary>Texts of an old talent.</summary>
public sealed class TalentContent : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its title.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Title { get; init; } = "";

    /// <summary>The attribute, with a place for the value.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    public string Attribute { get; init; } = "";

    /// <summary>What it does.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    public string Desc { get; init; } = "";
}
