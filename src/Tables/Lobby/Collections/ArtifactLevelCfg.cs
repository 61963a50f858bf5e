namespace GameConfig.External;

/// <summary>Price of an artifact's level; the key is the level before.</summary>
public sealed class ArtifactLevelCfg : CollectionLevel;
