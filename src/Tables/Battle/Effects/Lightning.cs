namespace GameConfig.Internal;

/// <summary>Lightning that strikes several enemies.</summary>
public abstract class Lightning : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Template of the bolt.</summary>
    [Asset("Prefab/Effect/{0}")]
    public string ResName { get; init; } = "";

    /// <summary>Half the box in which enemies are found.</summary>
    [Above(0, Or = "it finds nobody")]
    public Vector2 Size { get; init; }

    /// <summary>Enemies it reaches.</summary>
    [AtLeast(1)]
    public int Count { get; init; } = 1;

    /// <summary>What it does to each.</summary>
    [Filled(Or = "it only looks like lightning")]
    public EffetInfo[] Effects { get; init; } = [];

    /// <summary>Played when it hits.</summary>
    [Asset("Sound/Battle/{0}")]
    public string HitSound { get; init; } = "";
}
