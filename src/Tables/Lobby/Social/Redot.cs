namespace GameConfig.External;

/// <summary>A badge.</summary>
public sealed class Redot : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Functions that must be open.</summary>
    [Row(nameof(Tables.TbFunctionUnlock))]
    public int[] FuncID { get; init; } = [];

    /// <summary>A number or a dot.</summary>
    public RedotType Type { get; init; }

    /// <summary>Its place in the tree; parents show the sum of their children.</summary>
    public RedotPath[] RedotPath { get; init; } = [];
}
