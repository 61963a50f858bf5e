namespace GameConfig.Equipment;

public sealed class Synthesis : BeanBase
{
    [Key]
    public int ID { get; init; }

    public PropQuality Quality { get; init; }

    public bool Synthesisable { get; init; }

    public PropQuality BaseQuality { get; init; }

    public PropQuality MatQuality { get; init; }

    public int MatCount { get; init; }

    public bool Similar { get; init; }

    public bool Decompose { get; init; }

    public PropQuality DecQuality { get; init; }

    public int DecMatCount { get; init; }
}
