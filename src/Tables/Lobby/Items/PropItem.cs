namespace GameConfig.External;

/// <summary>Everything that a player can own: currencies, materials, equipment, gems, cards.</summary>
[Distinct(nameof(Name), nameof(Icon))]
public sealed class PropItem : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>What kind of thing it is.</summary>
    public PropType PropType { get; init; } = PropType.Prop;

    /// <summary>Its picture; equipment takes the one of its quality.</summary>
    [Sprite("Icons/Equip")]
    public string Icon { get; init; } = "";

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon))]
    public string Name { get; init; } = "";

    /// <summary>What it is for.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    public string Desc { get; init; } = "";

    /// <summary>Background of its cell.</summary>
    [Sprite("Icons/Equip")]
    public string BgSource { get; init; } = "";

    /// <summary>A gleam runs over that background.</summary>
    public bool BgSourceShaoguang { get; init; }

    /// <summary>Its section of the bag; for equipment, where it is worn.</summary>
    public BackpackType BackpackType { get; init; } = BackpackType.NotIn;

    /// <summary>Can be used in battle.</summary>
    public bool CanUse { get; init; }

    /// <summary>Its grade, a number of PropQuality.</summary>
    [Between(0, 10)]
    public int Quality { get; init; }

    [Unused]
    public int StackLimit { get; init; }

    /// <summary>What getting it does: 100000 activates the permanent card, a magic card names its card.</summary>
    public int PropEffect { get; init; }

    /// <summary>What using it in battle does.</summary>
    public EffetInfo[] UseEffect { get; init; } = [];
}
