namespace GameConfig.External;

/// <summary>A star of one pet; star 0 tells what the pet is.</summary>
public sealed class PetCfg : CollectionStar
{
    /// <summary>The pet.</summary>
    public int PetId { get; init; }

    public override int ItemId => PetId;

    /// <summary>What it does in battle.</summary>
    [Row(nameof(Tables.InSkillExt), OrNone = true)]
    public int Entry { get; init; }

    /// <summary>Its figure in the windows.</summary>
    public string Spine { get; init; } = "";

    /// <summary>Its figure in the town.</summary>
    [Asset("Prefab/Monster/{0}", OrNone = true)]
    public string Prefab { get; init; } = "";
}
