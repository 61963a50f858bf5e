namespace GameConfig.Struct;

/// <summary>A picture from one quality on.</summary>
public sealed class QualityIcon : BeanBase
{
    /// <summary>The quality.</summary>
    public PropQuality Quality { get; init; }

    /// <summary>The picture.</summary>
    [Sprite("Icons/Equip")]
    public int IconID { get; init; }
}
