namespace GameConfig.Internal;

/// <summary>Effects that stay on the hero for a whole battle, from equipment, gems, stars or cards.</summary>
public sealed class SkillExtCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    [Unused]
    public string Name { get; init; } = "";

    /// <summary>What it does, with places for the values.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    public string Desc { get; init; } = "";

    /// <summary>Values for the places in the description.</summary>
    [Signed]
    public float[] DescValue { get; init; } = [];

    [Unused]
    public int Level { get; init; }

    [Unused]
    public string[] Anims { get; init; } = [];

    [Unused]
    public SkillType Type { get; init; }

    [Unused]
    public float CD { get; init; }

    /// <summary>Factor on the damage of its effects; 0 counts as 1.</summary>
    [Share(100)]
    public float DamageRatio { get; init; }

    /// <summary>The first effect.</summary>
    public EffetInfo Effect { get; init; } = new();

    /// <summary>Further effects.</summary>
    public EffetInfo[] ExtraEffects { get; init; } = [];

    /// <summary>Kinds of battle in which it works.</summary>
    public ChapterFlag ChapterFlag { get; init; }
}
