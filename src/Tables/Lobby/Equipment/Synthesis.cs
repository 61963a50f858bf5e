namespace GameConfig.Equipment;

/// <summary>A step of forging and of taking apart.</summary>
public sealed class Synthesis : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Quality of the pieces that are taken apart.</summary>
    public PropQuality Quality { get; init; }

    /// <summary>Pieces can be forged.</summary>
    public bool Synthesisable { get; init; }

    /// <summary>Quality of the piece that is forged.</summary>
    public PropQuality BaseQuality { get; init; }

    /// <summary>Quality of the pieces it takes.</summary>
    public PropQuality MatQuality { get; init; }

    /// <summary>How many it takes.</summary>
    [Between(1, 2)]
    public int MatCount { get; init; } = 1;

    /// <summary>They must be the same item; otherwise anything for the same place will do.</summary>
    public bool Similar { get; init; }

    /// <summary>Pieces can be taken apart.</summary>
    public bool Decompose { get; init; }

    /// <summary>Quality of the material that this gives.</summary>
    public PropQuality DecQuality { get; init; }

    /// <summary>How much it gives.</summary>
    public int DecMatCount { get; init; }
}
