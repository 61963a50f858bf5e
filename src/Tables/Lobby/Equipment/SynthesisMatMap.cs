namespace GameConfig.Equipment;

/// <summary>The forging material for one place and quality.</summary>
public sealed class SynthesisMatMap : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>The place.</summary>
    public BackpackType BackPackType { get; init; }

    /// <summary>The quality.</summary>
    public PropQuality Quality { get; init; }

    /// <summary>The material.</summary>
    [Row(nameof(Tables.TbExternalPropItem))]
    public int PropID { get; init; }
}
