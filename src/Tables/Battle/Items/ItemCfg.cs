namespace GameConfig.Internal;

/// <summary>A pick-up on the battlefield.</summary>
public sealed class ItemCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>A note for us.</summary>
    public string Name { get; init; } = "";

    /// <summary>Shows the icon of the equipment inside.</summary>
    public bool LoadSprite { get; init; }

    /// <summary>How it behaves and who is drawn to it.</summary>
    public InItemType Type { get; init; }

    /// <summary>Seconds of its flight to the hero.</summary>
    [Above(0)]
    public float PickFlyDuration { get; init; } = 0.4f;

    /// <summary>Its art.</summary>
    [Asset("Prefab/Item/{0}")]
    public Resource Res { get; init; } = new();

    /// <summary>Size; 0 counts as 1.</summary>
    public float Scale { get; init; }

    /// <summary>What it does to the hero who gets it.</summary>
    public EffetInfo Effect { get; init; } = new();

    /// <summary>Played when it arrives.</summary>
    [Asset("Sound/Battle/{0}")]
    public string PickSound { get; init; } = "";

    /// <summary>Counted in the run's report.</summary>
    public bool TA { get; init; }
}
