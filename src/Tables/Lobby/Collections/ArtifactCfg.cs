namespace GameConfig.External;

/// <summary>A star of one artifact; star 0 tells what it is.</summary>
public sealed class ArtifactCfg : CollectionStar
{
    /// <summary>The artifact.</summary>
    public int ArtifactId { get; init; }

    public override int ItemId => ArtifactId;

    /// <summary>Its figure.</summary>
    public string Spine { get; init; } = "";
}
